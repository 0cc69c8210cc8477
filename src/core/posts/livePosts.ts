import { useCallback, useEffect, useSyncExternalStore } from 'react';
import { deepEqualJson } from '../cache/equality';
import { outdateOpen } from '../cache/responseCache';
import type { Post } from '../records/post';
import { asNewest, asOldAs, isOlder } from './copyOrder';

/**
 * The current copy of every post on screen. Lists offer what they load, actions change it in place,
 * and every view of a post follows it here instead of the copy that it was given.
 */

export const POST_MAX = 400;

type PostChange = (post: Post) => Post;

// Oldest first, by when a loaded copy last replaced them.
const posts = new Map<string, Post>();
const listeners = new Map<string, Set<() => void>>();
const overlays = new Map<string, PostChange>();
/** Copies offered before. A list that renders again brings them back and must not undo what has changed since. */
const seen = new WeakSet<Post>();

/** Where answers with posts are kept. One that is on its way doesn't know of a change. */
const LISTS = ['feed', 'post:', 'ptab:', 'tag:', 'buzz:', 'me:'];

/** They tell how a post came into one feed, not what it is. */
const FEED_FIELDS = new Set(['reroast_by', 'feed_at']);

export const samePost = (a: Post | null | undefined, b: Post | null | undefined): boolean =>
  a === b || (!!a && !!b && a.id === b.id && deepEqualJson(a, b, FEED_FIELDS));

/** Some answers leave the tagged Buzz pages out. They still hold while the text is the same. */
export function keepEntities(previous: Post | null | undefined, next: Post): Post {
  const lost = !next.entities?.length && !!previous?.entities?.length && previous.content === next.content;
  return lost ? { ...next, entities: previous.entities } : next;
}

function tell(id: string): void {
  for (const listener of listeners.get(id) ?? []) listener();
}

/** Posts on screen, with a request open, or just loaded always stay. */
function trim(justLoaded: string): void {
  if (posts.size <= POST_MAX) return;
  for (const id of posts.keys()) {
    if (id === justLoaded || listeners.has(id) || overlays.has(id)) continue;
    posts.delete(id);
    if (posts.size <= POST_MAX) return;
  }
}

export const getPost = (id: string): Post | undefined => posts.get(id);

/** Offers a post that was just loaded or shown. */
export function seedPost(incoming: Post): void {
  const { id } = incoming;
  const stored = posts.get(id);
  if (stored && (stored === incoming || seen.has(incoming))) return;
  seen.add(incoming);
  // Another list's copy may be from before the last like, or from yesterday.
  if (stored && isOlder(incoming, stored)) return;
  const shown = keepEntities(stored, overlays.get(id)?.(incoming) ?? incoming);
  const same = stored && samePost(stored, shown);
  asOldAs(same ? stored : shown, incoming);
  if (same) return;
  posts.delete(id);
  posts.set(id, shown);
  tell(id);
  trim(id);
}

export function updatePost(id: string, change: PostChange): void {
  const stored = posts.get(id);
  if (!stored) return;
  const changed = asNewest(change(stored));
  LISTS.forEach(outdateOpen);
  if (changed === stored) return;
  posts.set(id, changed);
  tell(id);
}

/** While an action's request is open: laid over every copy that comes in, since the server doesn't know it yet. */
export function setPendingOverlay(id: string, overlay?: PostChange | null): void {
  if (overlay) overlays.set(id, overlay);
  else overlays.delete(id);
}

export function clearPosts(): void {
  posts.clear();
  overlays.clear();
  for (const id of listeners.keys()) tell(id);
}

function subscribe(id: string, listener: () => void): () => void {
  const following = listeners.get(id) ?? new Set();
  listeners.set(id, following.add(listener));
  return () => {
    following.delete(listener);
    if (following.size === 0 && listeners.get(id) === following) listeners.delete(id);
  };
}

/** The post as it is now; until the store knows it, the copy at hand. */
export function useLivePost(id: string, fallback: Post): Post;
export function useLivePost(id: string, fallback?: Post | null): Post | undefined;
export function useLivePost(id: string, fallback?: Post | null): Post | undefined {
  useEffect(() => {
    if (fallback) seedPost(fallback);
  }, [fallback]);
  const follow = useCallback((listener: () => void) => subscribe(id, listener), [id]);
  // One and the same before and after the store learns of it: a row that scrolls in is drawn once.
  const current = () => getPost(id) ?? fallback ?? undefined;
  return useSyncExternalStore(follow, current, current);
}
