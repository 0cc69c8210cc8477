import { type Post, sameUser } from '@/core/records/post';

export type ReroastChoice = 'reroast' | 'undo' | 'quote';
export type ReroastState = Pick<Post, 'reroasted' | 'reroast_count'>;

/** The post as the user now passes it on, or no longer does. The same post when nothing changes. */
export const withReroast = (post: Post, on: boolean): Post =>
  post.reroasted === on
    ? post
    : { ...post, reroasted: on, reroast_count: Math.max(0, post.reroast_count + (on ? 1 : -1)) };

export const reconcileReroast = (post: Post, { reroasted, reroast_count }: ReroastState): Post =>
  post.reroasted === reroasted && post.reroast_count === reroast_count ? post : { ...post, reroasted, reroast_count };

/** What the reroast sheet offers; nothing while the post is under review. Takes without a name stay on their page. */
export function reroastChoices(
  post: Pick<Post, 'status' | 'user_id' | 'reroasted' | 'anonymous'>,
  ownId?: string | null,
): ReroastChoice[] {
  if (post.status !== 'published') return [];
  if (post.reroasted) return ['undo', 'quote'];
  return post.anonymous || sameUser(post.user_id, ownId) ? ['quote'] : ['reroast', 'quote'];
}
