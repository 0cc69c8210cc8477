import { firstLink } from '@/core/posts/links';
import { type Post, sameUser } from '@/core/records/post';
import { serverNow } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';

/** What may be changed in a post that is out, for how long, and how it looks then. */

export const EDIT_WINDOW_MS = 7 * DAY_MS;
const EDIT_MAX = 500;
const LONGEST = 2000;

const EDITABLE: readonly string[] = ['text', 'image', 'video', 'gif', 'roast'];

type Kept = readonly string[] | undefined;

export function canEditPost({ user_id, type, share, status, created_at }: Post, myId: string | null | undefined, now = serverNow()): boolean {
  if (!sameUser(user_id, myId) || !EDITABLE.includes(type) || share) return false;
  if (status && status !== 'published' && status !== 'pending_review') return false;
  return now - Date.parse(created_at) <= EDIT_WINDOW_MS;
}

export const isEdited = ({ edited_at }: Post): boolean => !!edited_at;

/** A text that is longer than today's limit may stay as long as it is. */
export const editMaxFor = (content: string | null | undefined): number => Math.min(LONGEST, Math.max(EDIT_MAX, content?.length ?? 0));

const keptOf = ({ media }: Post, keepMedia: Kept) => (keepMedia ? media.filter(({ url }) => keepMedia.includes(url)) : media);

export const editDirty = (post: Post, text: string, keepMedia?: Kept): boolean =>
  (post.content ?? '').trim() !== text.trim() || (keepMedia !== undefined && keepMedia.length !== post.media.length);

/** Why an edit can't be saved, or null. */
export function editError(post: Post, text: string, keepMedia?: Kept): string | null {
  const kept = keptOf(post, keepMedia);
  if (post.media.length > 0 && kept.length === 0) return 'Keep at least one photo (or delete the post)';
  const words = text.trim();
  if (!words && kept.length === 0) return 'Write something first';
  const max = editMaxFor(post.content);
  return words.length > max ? `Posts can be up to ${max} characters` : null;
}

export function applyEdit(post: Post, text: string, keepMedia?: Kept, at = Date.now()): Post {
  const content = text.trim() || null;
  return {
    ...post,
    content,
    media: keptOf(post, keepMedia),
    edited_at: new Date(at).toISOString(),
    edit_count: (post.edit_count ?? 0) + 1,
    link_preview: firstLink(content) === firstLink(post.content) ? post.link_preview : null,
  };
}

/** The new copy in the place of an old one. How the post came into that feed stays true. */
export const inRowOf = ({ reroast_by, feed_at }: Post, post: Post): Post => ({ ...post, reroast_by, feed_at });

export function replaceInPage<Page>(page: Page, post: Post): Page {
  const posts = (page as { posts?: unknown } | null)?.posts;
  if (!Array.isArray(posts)) return page;
  const at = posts.findIndex((row: Post | null) => row?.id === post.id);
  return at < 0 ? page : { ...page, posts: posts.with(at, inRowOf(posts[at] as Post, post)) };
}

/** What a row of the edit history is called; the last one is the original only when none was dropped. */
export function versionLabel(index: number, count: number, dropped = 0): string {
  if (index === 0) return 'Current version';
  return index === count - 1 && dropped === 0 ? 'Original' : 'Earlier version';
}
