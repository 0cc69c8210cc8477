import { setPendingOverlay } from '@/core/posts/livePosts';
import type { Post } from '@/core/records/post';
import { onSignOutReset } from '@/core/session/signOutResets';

type PostChange = (post: Post) => Post;

/** The post store lays one change over a post, but several actions on it may be under way. */
const pending = new Map<string, Map<string, PostChange>>();
onSignOutReset(() => pending.clear());

/** What `action` holds true of the post while its request is open; null once that has ended. */
export function setPendingChange(postId: string, action: string, change: PostChange | null): void {
  const changes = pending.get(postId) ?? new Map<string, PostChange>();
  if (change) pending.set(postId, changes.set(action, change));
  else changes.delete(action);
  if (changes.size === 0) pending.delete(postId);
  setPendingOverlay(postId, changes.size > 0 ? (post) => [...changes.values()].reduce((now, apply) => apply(now), post) : null);
}
