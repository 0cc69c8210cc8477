/*
 * Keeps the user's hide, archive and mute choices in one store, changes it before the server
 * answers, and puts a single target back if the server refuses. A control starts a fold timer and
 * then goes through `take`, which publishes the change, sends the request and settles or restores.
 * `folds` and `newest` share one key for each post or author, so timers and requests about the
 * same target can be matched. Stored feeds are trimmed once a choice has both folded and been
 * accepted, in whichever order that happens.
 */
import { create } from 'zustand';
import { invalidate, patchCached } from '@/core/cache/responseCache';
import type { Post } from '@/core/records/post';
import { ApiError } from '@/core/rest/ApiError';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { haptic } from '@/ui/touch/haptic';
import { toast } from '@/ui/layers/toast';
import { failureText } from '@/core/failureText';
import {
  collapsed,
  type ControlKind,
  type ControlTarget,
  EMPTY_CONTROLS,
  type FeedControls,
  type MuteControl,
  type PostControlKind,
  restored,
  visiblePosts,
  withGone,
  withMute,
  withoutMute,
  withoutPost,
  withPost,
} from './feedControlRules';
import { FeedControlsApi } from './FeedControlsApi';

/** What the user takes out of their feeds: gone at once, undone at once, and the server follows. */

export const UNDO_MS = 5000;

type Change = (state: FeedControls) => FeedControls;

export const useFeedControls = create<FeedControls>()(() => EMPTY_CONTROLS);
/**
 * The second argument replaces the state instead of merging into it, so a change must return a
 * complete FeedControls.
 */
const publish = (change: Change) => useFeedControls.setState(change, true);

export const getControls = (): FeedControls => useFeedControls.getState();
export const muteEntry = (userId: string): MuteControl | undefined => getControls().users.get(userId);

/**
 * Running undo timers by target key, at most one for a target, because foldLater stops the earlier
 * one first.
 */
const folds = new Map<string, ReturnType<typeof setTimeout>>();
/** The last request under way about each post and author: an older one that fails late has no say any more. */
const newest = new Map<string, symbol>();
/**
 * The prefix keeps a post and an author with the same id apart, since both kinds share the maps.
 */
const keyOf = (target: ControlTarget) => ('post' in target ? `p:${target.post}` : `u:${target.user}`);

/**
 * Does nothing for a target without a timer: clearTimeout accepts undefined, and deleting an
 * absent key is harmless.
 */
function stopFold(target: ControlTarget): void {
  const key = keyOf(target);
  clearTimeout(folds.get(key));
  folds.delete(key);
}

/** Stored feeds show at the next start, before the server is asked. What an open "Undo" brings back stays in them. */
function dropFromStored(): void {
  const controls = getControls();
  // A mute takes the author's other posts out of view at once, even while "Undo" is open. Mutes
  // that have not folded are therefore left out here, or those posts would be lost from storage
  // before the window closes.
  const folded = { ...controls, users: new Map([...controls.users].filter(([, mute]) => mute.collapsed)) };
  patchCached(['feed:'], (page: { posts: readonly Post[] }) => {
    const posts = visiblePosts(page.posts, folded, 'feed');
    // Handing back the same page object when nothing was removed avoids a needless new one.
    return posts.length < page.posts.length ? { ...page, posts } : page;
  });
}

/**
 * Folds first, because dropFromStored reads the store and counts only folded mutes. With a request
 * still under way the trimming is left to `take`, which does it on success.
 */
export function foldNow(target: ControlTarget): void {
  publish((state) => collapsed(state, target));
  // What the server may still refuse comes back.
  if (!newest.has(keyOf(target))) dropFromStored();
}

function foldLater(target: ControlTarget): void {
  stopFold(target);
  const fold = () => {
    folds.delete(keyOf(target));
    foldNow(target);
  };
  folds.set(keyOf(target), setTimeout(fold, UNDO_MS));
}

/**
 * One change to one target: `now` alters the store at once, `send` tells the server.
 */
interface Step {
  target: ControlTarget;
  now: Change;
  send: () => Promise<void>;
  /** Cached lists that the server now answers differently. */
  stale: readonly string[];
}

/** What the server refuses goes back to how it was. */
async function take({ target, now, send, stale }: Step): Promise<void> {
  // Captured before the await, so that an answer arriving after sign-out can be recognised as
  // belonging to an earlier session.
  const stillSigned = sameSession();
  const key = keyOf(target);
  const step = Symbol(key);
  newest.set(key, step);
  // Must be read before publishing, as this is the state that a refusal goes back to.
  const before = getControls();
  publish(now);
  /** Whether nothing has been done about it since. */
  const settle = () => newest.get(key) === step && newest.delete(key);
  try {
    await send();
  } catch (error) {
    if (!stillSigned()) return;
    // Restores this target within the current state, so changes made to other posts meanwhile
    // survive. If a hide is followed by an undo and the hide fails late, `newest` holds the undo's
    // symbol and the store is left alone, though the error still reaches the caller.
    if (settle()) publish((state) => restored(state, before, target));
    throw error;
  }
  if (!stillSigned()) return;
  settle();
  dropFromStored();
  stale.forEach(invalidate);
}

/**
 * The same lists go stale whether a control is switched on or undone, since `turn` serves both.
 */
const staleAfter: Record<ControlKind, readonly string[]> = {
  hide: ['me:hidden'],
  not_interested: ['me:hidden'],
  archive: ['me:archive', 'user:'],
  mute: ['me:mutes'],
};

const switches: Record<ControlKind, (post: Post, on: boolean) => Promise<void>> = {
  hide: ({ id }, on) => FeedControlsApi.hide(id, on),
  not_interested: ({ id }, on) => FeedControlsApi.notInterested(id, on),
  archive: ({ id }, on) => FeedControlsApi.archive(id, on),
  mute: ({ user_id }, on) => FeedControlsApi.mute(user_id, on),
};

/**
 * A mute is aimed at the author and the other kinds at the post. It has to agree with `put` and
 * `drop`, or a refusal would restore the wrong entry.
 */
const targetOf = (kind: ControlKind, post: Post): ControlTarget => (kind === 'mute' ? { user: post.user_id } : { post: post.id });
const put = (kind: ControlKind, post: Post): Change => (state) =>
  kind === 'mute' ? withMute(state, post) : withPost(state, post.id, kind);
const drop = (kind: ControlKind, post: Post): Change => (state) =>
  kind === 'mute' ? withoutMute(state, post.user_id) : withoutPost(state, post.id);

const turn = (kind: ControlKind, post: Post, on: boolean): Promise<void> =>
  take({
    target: targetOf(kind, post),
    now: (on ? put : drop)(kind, post),
    send: () => switches[kind](post, on),
    stale: staleAfter[kind],
  });

async function control(kind: ControlKind, post: Post, fallback: string): Promise<void> {
  haptic.success();
  // The undo window runs from the press, not from the server's answer.
  foldLater(targetOf(kind, post));
  try {
    await turn(kind, post, true);
  } catch (error) {
    // Failures end here as a toast, so callers may drop the promise.
    haptic.error();
    toast.err(failureText(error, fallback));
  }
}

const postControl = (kind: PostControlKind) => (post: Post) => control(kind, post, 'Could not update your feed');
export const hidePost = postControl('hide');
export const notInterested = postControl('not_interested');
export const archivePost = postControl('archive');
export const muteUser = (post: Post): Promise<void> => control('mute', post, 'Could not mute');

export async function undo(kind: ControlKind, post: Post): Promise<void> {
  haptic.tap();
  // Without this the pending timer would still fold the target after it was brought back.
  stopFold(targetOf(kind, post));
  try {
    await turn(kind, post, false);
  } catch (error) {
    toast.err(failureText(error, 'Could not undo'));
  }
}

/** Settings bring things back; their screens say what went wrong. */

export const unmuteUser = (userId: string): Promise<void> =>
  take({
    target: { user: userId },
    // Stored feeds have already lost these posts and trimming cannot add them again, hence 'feed'
    // among the stale lists.
    now: (state) => withoutMute(state, userId),
    send: () => FeedControlsApi.mute(userId, false),
    stale: ['feed'],
  });

export const unhidePost = (postId: string): Promise<void> =>
  take({
    target: { post: postId },
    now: (state) => withoutPost(state, postId),
    // Takes back both ways of putting a post aside, one after the other. A 404 from the second
    // call counts as done, but one from the first is passed on and the second is then not sent.
    send: async () => {
      await FeedControlsApi.hide(postId, false);
      // Most posts were put aside in one way only.
      await FeedControlsApi.notInterested(postId, false).catch((error: unknown) => {
        if (!(error instanceof ApiError && error.status === 404)) throw error;
      });
    },
    stale: ['feed'],
  });

export const unarchivePost = (postId: string): Promise<void> =>
  take({
    target: { post: postId },
    now: (state) => withoutPost(state, postId),
    send: () => FeedControlsApi.archive(postId, false),
    stale: ['feed', 'user:'],
  });

/** No list shows it any more, whatever it had loaded. */
export const setGone = (id: string, gone: boolean): void => publish((state) => withGone(state, id, gone));

/**
 * Stops the timers before forgetting them, as they could not be reached afterwards. Emptying
 * `newest` also keeps requests still under way from restoring anything, because their symbol no
 * longer matches.
 */
export function resetFeedControls(): void {
  for (const timer of folds.values()) clearTimeout(timer);
  folds.clear();
  newest.clear();
  publish(() => EMPTY_CONTROLS);
}
onSignOutReset(resetFeedControls);
