/*
 * Holds the rules for what a user has taken out of their feeds, as pure functions on a
 * FeedControls value. The with and without functions build the next state, gateFor turns a state
 * into a verdict for one post on one surface, and visiblePosts applies that verdict to a list.
 * Several of the functions return the very object they were given when nothing changes, so callers
 * can compare by identity. The rest covers texts, archive pages and the post menu.
 */
import type { Post } from '@/core/records/post';

export type PostControlKind = 'hide' | 'not_interested' | 'archive';
export type ControlKind = PostControlKind | 'mute';

interface PostControl {
  readonly kind: PostControlKind;
  /**
   * False while the row with the way back still stands in the post's place; true once that row is
   * gone too.
   */
  readonly collapsed: boolean;
}

export interface MuteControl {
  readonly username: string;
  /** The post on which the mute was made: it shows the way back. */
  readonly anchor: string;
  readonly collapsed: boolean;
}

/** What the user has taken out of their feeds since the app started. Never changed in place. */
export interface FeedControls {
  readonly posts: ReadonlyMap<string, PostControl>;
  /**
   * Keyed by the id of the muted person, not by post, so one entry covers everything they posted.
   */
  readonly users: ReadonlyMap<string, MuteControl>;
  /** Ids of posts that were deleted, people who were blocked and roasts that were put away: nothing shows a way back. */
  readonly gone: ReadonlySet<string>;
}

export type ControlTarget = { post: string } | { user: string };

/** Where posts are shown: "feed", "archive", or the name of another place. */
export type PostSurface = string;
/**
 * A placeholder names its kind, as in 'placeholder:hide', so the row can be drawn from the gate
 * alone.
 */
export type PostGate = 'show' | 'gone' | `placeholder:${ControlKind}`;

export interface ArchivePage {
  posts: Post[];
  next: string | null;
}

export type PostMenuItem =
  | 'edit' | 'archive' | 'unarchive' | 'delete'
  | 'hide' | 'not_interested' | 'mute' | 'report' | 'block'; // prettier-ignore

type Muted = Pick<Post, 'id' | 'user_id' | 'username'>;

export const EMPTY_CONTROLS: FeedControls = { posts: new Map(), users: new Map(), gone: new Set() };

function without<T>(entries: ReadonlyMap<string, T>, key: string): ReadonlyMap<string, T> {
  // Works on a copy. Map.delete tells whether the key was there; if not, the copy is dropped and
  // the original returned, which the identity checks in withoutPost and withoutMute depend on.
  const rest = new Map(entries);
  return rest.delete(key) ? rest : entries;
}

/**
 * A post has one entry at most, so a new kind replaces the old one, and the row starts unfolded
 * again.
 */
export const withPost = (state: FeedControls, postId: string, kind: PostControlKind): FeedControls => ({
  ...state,
  posts: new Map(state.posts).set(postId, { kind, collapsed: false }),
});

export function withoutPost(state: FeedControls, postId: string): FeedControls {
  const posts = without(state.posts, postId);
  return posts === state.posts ? state : { ...state, posts };
}

/**
 * Muting someone again moves the anchor to the latest post, and the earlier anchor then disappears
 * like their other posts.
 */
export const withMute = (state: FeedControls, { id, user_id, username }: Muted): FeedControls => ({
  ...state,
  users: new Map(state.users).set(user_id, { username: username ?? '', anchor: id, collapsed: false }),
});

export function withoutMute(state: FeedControls, userId: string): FeedControls {
  const users = without(state.users, userId);
  return users === state.users ? state : { ...state, users };
}

/**
 * An undefined entry means that there was none before, so restoring it removes the key.
 */
function put<T>(entries: ReadonlyMap<string, T>, key: string, entry: T | undefined): ReadonlyMap<string, T> {
  return entry ? new Map(entries).set(key, entry) : without(entries, key);
}

/** With this one entry as it was before. */
export const restored = (state: FeedControls, before: FeedControls, target: ControlTarget): FeedControls =>
  'post' in target
    ? { ...state, posts: put(state.posts, target.post, before.posts.get(target.post)) }
    : { ...state, users: put(state.users, target.user, before.users.get(target.user)) };

/**
 * Takes post ids and user ids alike, and makes a new state even when the id was already in or out.
 */
export function withGone(state: FeedControls, id: string, gone: boolean): FeedControls {
  const ids = new Set(state.gone);
  if (gone) ids.add(id);
  else ids.delete(id);
  return { ...state, gone: ids };
}

/**
 * Folding a missing or already folded entry changes nothing, so it may be asked for more than
 * once.
 */
function fold<T extends { readonly collapsed: boolean }>(entries: ReadonlyMap<string, T>, key: string): ReadonlyMap<string, T> {
  const entry = entries.get(key);
  return !entry || entry.collapsed ? entries : new Map(entries).set(key, { ...entry, collapsed: true });
}

export function collapsed(state: FeedControls, target: ControlTarget): FeedControls {
  if ('post' in target) {
    const posts = fold(state.posts, target.post);
    return posts === state.posts ? state : { ...state, posts };
  }
  const users = fold(state.users, target.user);
  return users === state.users ? state : { ...state, users };
}

/**
 * The order decides. A post that is gone by its own id is gone on all surfaces, the archive
 * included, while a person who is gone counts only in the feed. The archive then shows everything
 * else, and a post's own control comes before a mute of its author.
 */
export function gateFor(state: FeedControls, post: Pick<Post, 'id' | 'user_id'>, surface: PostSurface): PostGate {
  if (state.gone.has(post.id) || (surface === 'feed' && state.gone.has(post.user_id))) return 'gone';
  if (surface === 'archive') return 'show';
  const control = state.posts.get(post.id);
  if (control) return control.collapsed ? 'gone' : `placeholder:${control.kind}`;
  const mute = surface === 'feed' && state.users.get(post.user_id);
  if (!mute) return 'show';
  // If u1 is muted on post p1, the feed shows the mute row at p1 and drops u1's p2. Once the mute
  // is folded, p1 is dropped as well.
  return mute.anchor !== post.id || mute.collapsed ? 'gone' : 'placeholder:mute';
}

export function visiblePosts<P extends Pick<Post, 'id' | 'user_id'>>(
  list: readonly P[],
  state: FeedControls,
  surface: PostSurface,
): readonly P[] {
  // With nothing taken out the same array goes back, so lists that compare by identity need not
  // update. Posts behind a placeholder stay in the result, because their row needs the place.
  if (state.posts.size + state.users.size + state.gone.size === 0) return list;
  return list.filter((post) => gateFor(state, post, surface) !== 'gone');
}

export function placeholderText(kind: ControlKind, username?: string | null): string {
  switch (kind) {
    case 'hide':
      return 'Post hidden';
    case 'not_interested':
      return "We'll show fewer posts like this";
    case 'mute':
      return `@${username || 'user'} muted`;
    case 'archive':
      return 'Post archived';
  }
}

/**
 * Pages may overlap when the archive changes between two requests: a, b followed by b, c gives a,
 * b, c. The cursor is taken from the newer page, or the same page would be asked for again.
 */
export function mergeArchivePage(page: ArchivePage, next: ArchivePage): ArchivePage {
  const known = new Set(page.posts.map(({ id }) => id));
  return { posts: [...page.posts, ...next.posts.filter(({ id }) => !known.has(id))], next: next.next };
}

/**
 * The same page comes back when the post wasn't on it; the cursor is kept either way.
 */
export function withoutArchived(page: ArchivePage, postId: string): ArchivePage {
  const posts = page.posts.filter(({ id }) => id !== postId);
  return posts.length === page.posts.length ? page : { ...page, posts };
}

interface MenuQuestion {
  mine: boolean;
  canEdit: boolean;
  surface: PostSurface;
}

/**
 * Other people's posts get the same list on each surface. In the archive one's own posts can't be
 * edited, whatever canEdit says.
 */
export function postMenuItems({ mine, canEdit, surface }: MenuQuestion): PostMenuItem[] {
  if (!mine) return ['hide', 'not_interested', 'mute', 'report', 'block'];
  if (surface === 'archive') return ['unarchive', 'delete'];
  return canEdit ? ['edit', 'archive', 'delete'] : ['archive', 'delete'];
}
