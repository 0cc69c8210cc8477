/*
 * Changes the user's own reactions at once in the post store and brings the server in line
 * afterwards. Public reactions run through a queue per post: one request is open at a time, and
 * further wishes replace each other until it settles. Saving and sharing take a simpler path,
 * where a second toggle is dropped while the first is open. Both paths register a pending change
 * so that a refreshed post keeps the wish, undo it on failure, and ignore answers that arrive
 * after the session has changed.
 */
import { doubleTapLike, pickReaction, shouldPlayEffect, tapLike } from '@/core/posts/likeButtonRules';
import { getPost, updatePost } from '@/core/posts/livePosts';
import {
  newQueue,
  queueSettle,
  queueWant,
  type ReactionQueue,
  type ReactionWish,
  requestFor,
} from '@/core/posts/reactionQueue';
import {
  DEFAULT_REACTION,
  myPostReaction,
  type PostReaction,
  type PrivateAction,
  REACTION_META,
  reactionTotal,
  reconcile,
  type ReactResult,
  withMyReaction,
  withPrivate,
} from '@/core/posts/reactionRules';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { onSignOutReset } from '@/core/session/signOutResets';
import { announce } from '@/platform/announce';
import { haptic } from '@/ui/touch/haptic';
import { sfx } from '@/ui/sound/sfx';
import { toast } from '@/ui/layers/toast';
import { setPendingChange } from '../pendingChanges';
import { openPostSend, sendablePost } from '../share/postSend';

/** The one way to change the own reactions of a post: every view follows the post store. */

type ReactionSource = 'tap' | 'pick' | 'double';
/**
 * A `kind` of null means that the reaction was taken away.
 */
type ReactionListener = (postId: string, kind: ReactionWish, source: ReactionSource) => void;

/**
 * Entries stay after their request has settled; `activeQueue` is what tells a running one from a
 * leftover.
 */
const queues = new Map<string, ReactionQueue>();
/**
 * Holds keys of the form "postId:kind", so saving one post blocks neither sharing it nor saving
 * another.
 */
const busyPrivate = new Set<string>();
const listeners = new Set<ReactionListener>();
let lastEffectAt = 0;

// Open requests then find no queue when they return, and waiting wishes are never sent. Listeners
// stay registered, as they belong to views and not to a user.
onSignOutReset(() => {
  queues.clear();
  busyPrivate.clear();
});

function activeQueue(postId: string): ReactionQueue | undefined {
  const queue = queues.get(postId);
  // Compared with undefined, since null is a wish of its own: no reaction.
  return queue?.inflight === undefined ? undefined : queue;
}

export function myReactionNow(postId: string): ReactionWish {
  const queue = activeQueue(postId);
  return queue ? queue.desired : myPostReaction(getPost(postId)?.mine);
}

export function onReact(listener: ReactionListener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function playEffect(sound: 'likePop' | 'reactPick' | 'unlike'): void {
  const now = Date.now();
  // Sound and haptics are dropped together. A dropped effect doesn't move `lastEffectAt`, so fast
  // taps can't postpone the next sound for ever.
  if (!shouldPlayEffect(lastEffectAt, now)) return;
  lastEffectAt = now;
  sfx.play(sound);
  haptic[sound === 'unlike' ? 'tick' : 'tap']();
}

export function setReaction(postId: string, kind: ReactionWish, source: ReactionSource = 'tap'): void {
  const post = getPost(postId);
  if (!post) return;
  // Without an open request, a new queue starts from what the post holds now, as an old one could
  // be outdated by a refresh.
  const queue = activeQueue(postId) ?? newQueue(myPostReaction(post.mine));
  const previous = queue.desired;
  // An unchanged wish ends here, without a sound, a call to listeners or a request.
  if (kind === previous) return;

  // Kept as a function because it is applied more than once: to the store, for the announced
  // total, and as the pending change for refreshed copies.
  const react = (copy: typeof post) => withMyReaction(copy, kind);
  updatePost(postId, react);
  const total = reactionTotal(react(post).reactions);
  announce(kind ? `${REACTION_META[kind].label}. ${total} in all` : `Reaction removed. ${total} left`);
  // A first love by tap pops; a pick from the tray or a change from another reaction gets the
  // other sound.
  if (kind === null) playEffect('unlike');
  else playEffect(source === 'pick' || previous ? 'reactPick' : 'likePop');
  for (const listener of listeners) listener(postId, kind, source);

  // `send` is undefined while a request is open, and then only the wish is noted. For love, laugh,
  // wow in a row, love goes out and wow is what remains.
  const { q, send } = queueWant(queue, kind);
  queues.set(postId, q);
  setPendingChange(postId, 'reaction', react);
  if (send !== undefined) void sendWishes(postId, send, q.confirmed);
}

/**
 * Sends one wish, settles the queue and calls itself as long as another wish is waiting.
 */
async function sendWishes(postId: string, wish: ReactionWish, confirmed: ReactionWish): Promise<void> {
  const stillSigned = sameSession();
  // May give no request at all; the wish then settles as accepted without a call.
  const request = requestFor(wish, confirmed);
  let answer: ReactResult | null = null;
  let accepted = true;
  try {
    if (request) answer = await Api.react(postId, request.type, request.on);
  } catch {
    accepted = false;
  }
  // Read again after the wait, as `setReaction` may have stored a newer queue meanwhile.
  const queue = queues.get(postId);
  if (!queue || !stillSigned()) return;

  const { q, send, rollback } = queueSettle(queue, accepted);
  queues.set(postId, q);
  if (send !== undefined) return sendWishes(postId, send, q.confirmed);

  // Reached only when no wish is waiting. Until then the pending change has to stay, or a refresh
  // would show the old reaction.
  setPendingChange(postId, 'reaction', null);
  // Not every failure rolls back: if the last wish equals what was confirmed, there is nothing to
  // undo and no toast.
  if (rollback) {
    updatePost(postId, (post) => withMyReaction(post, q.confirmed));
    toast.err("Couldn't react. Check your connection.");
  } else if (answer) {
    const counted = answer;
    updatePost(postId, (post) => reconcile(post, counted));
  }
}

/**
 * Works from the current wish, not the confirmed one, so a second tap during an open request takes
 * the like back.
 */
export const tapLikeButton = (postId: string): void => setReaction(postId, tapLike(myReactionNow(postId)));

export const pickPostReaction = (postId: string, kind: PostReaction): void =>
  setReaction(postId, pickReaction(myReactionNow(postId), kind), 'pick');

/** Never takes a reaction away; gives the one that the post ends up with, for the burst. */
export function doubleTapPost(postId: string): PostReaction {
  // Has to be read before `setReaction` changes it, as the result is worked out from the earlier
  // state.
  const current = myReactionNow(postId);
  if (current) playEffect('likePop');
  else setReaction(postId, DEFAULT_REACTION, 'double');
  return doubleTapLike(current);
}

/** Shares or saves; while a request is open, further toggles of that kind are dropped. */
export async function togglePrivate(postId: string, kind: PrivateAction, on?: boolean, quiet = false): Promise<void> {
  const post = getPost(postId);
  if (!post) return;
  // Stands before the check below, so the send view opens even if the post was already shared or a
  // request is open.
  if (kind === 'share') openPostSend(sendablePost(post));
  const wanted = on ?? !post.mine.includes(kind);
  const key = `${postId}:${kind}`;
  if (post.mine.includes(kind) === wanted || busyPrivate.has(key)) return;

  const stillSigned = sameSession();
  // Set before the first await, so a second call in the same moment already finds it.
  busyPrivate.add(key);
  if (!quiet) haptic.tap();
  const toggle = (copy: typeof post) => withPrivate(copy, kind, wanted);
  updatePost(postId, toggle);
  if (kind === 'save') announce(wanted ? 'Saved' : 'No longer saved');
  setPendingChange(postId, kind, toggle);
  let saved = true;
  try {
    await Api.react(postId, kind, wanted);
  } catch {
    saved = false;
  }
  // Leaves the key alone, since sign-out has cleared the set and the same key may by now belong to
  // the next user's request.
  if (!stillSigned()) return;
  busyPrivate.delete(key);
  setPendingChange(postId, kind, null);
  if (saved) return;
  // Undoes just this kind on the latest copy, so a like given in the meantime stays. A failed
  // share is undone without a toast.
  updatePost(postId, (copy) => withPrivate(copy, kind, !wanted));
  if (kind === 'save') toast.err('Could not save. Try again.');
}
