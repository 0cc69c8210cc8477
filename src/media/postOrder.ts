import type { Comment } from '@/core/records/comment';
import { type Post, type PostMedia, sameUser } from '@/core/records/post';

/** Which posts and replies come first, and what a viewer may do with them. */

export type MediaKind = PostMedia['type'];

export const postKind = (media: readonly PostMedia[]): MediaKind | null =>
  media.some(({ type }) => type === 'video') ? 'video' : media.some(({ type }) => type === 'image') ? 'image' : null;

const timeOf = (isoTime: string): number => Date.parse(isoTime) || 0;

/** 0 to 7: the same author counts most, then the community, then shared tags. */
export function relatedScore(candidate: Post, base: Post | null | undefined): number {
  if (!base || candidate.id === base.id) return 0;
  const sameAuthor = sameUser(candidate.user_id, base.user_id) ? 3 : 0;
  const sameCommunity = base.community_id && candidate.community_id === base.community_id ? 2 : 0;
  const sharedTags = (candidate.tags ?? []).filter((tag) => base.tags?.includes(tag)).length;
  return sameAuthor + sameCommunity + Math.min(2, sharedTags);
}

export function rankRelated(base: Post | null | undefined, posts: readonly Post[], kind: MediaKind | 'any' = 'any'): Post[] {
  return posts
    .filter(({ id, media }) => id !== base?.id && media.some(({ type }) => kind === 'any' || type === kind))
    .map((post) => ({ post, score: relatedScore(post, base), at: timeOf(post.created_at) }))
    .sort((a, b) => b.score - a.score || b.at - a.at)
    .map(({ post }) => post);
}

type Ranked = Pick<Comment, 'created_at'> & Partial<Pick<Comment, 'like_count' | 'mine'> & { replies: readonly unknown[] }>;

/** "newest", or else the most relevant: own replies first, then the liveliest. */
export function sortReplies<Reply extends Ranked>(replies: readonly Reply[], mode: string): Reply[] {
  const liveliness = ({ like_count = 0, replies: answers = [] }: Ranked) => like_count + 2 * answers.length;
  const newest = (a: Ranked, b: Ranked) => timeOf(b.created_at) - timeOf(a.created_at);
  const relevant = (a: Ranked, b: Ranked) =>
    Number(b.mine ?? false) - Number(a.mine ?? false) || liveliness(b) - liveliness(a) || newest(a, b);
  return [...replies].sort(mode === 'newest' ? newest : relevant);
}

/** People keep copies of their own posts only; an anonymous one would give them away. */
export const canDownload = ({ mine, anonymous }: { mine?: boolean; anonymous?: boolean }): boolean =>
  mine === true && anonymous !== true;
