import type { PostReaction } from '../records/reactionKinds';

/** The reaction that the user wants on a post; null for none. */
export type ReactionWish = PostReaction | null;

/** One request is open per post; of the wishes made meanwhile only the newest is kept. */
export interface ReactionQueue {
  /** What the server accepted last. */
  confirmed: ReactionWish;
  /** What the user wants, and what every view shows. */
  desired: ReactionWish;
  /** What the open request carries. Missing when none is open: null means that it removes the reaction. */
  inflight?: ReactionWish;
}

interface ReactionRequest {
  type: PostReaction;
  on: boolean;
}

export const newQueue = (confirmed: ReactionWish): ReactionQueue => ({ confirmed, desired: confirmed });

/** `send` is missing when nothing is to be sent now. */
export function queueWant(queue: ReactionQueue, desired: ReactionWish): { q: ReactionQueue; send?: ReactionWish } {
  const { confirmed, inflight } = queue;
  if (inflight !== undefined) return { q: { confirmed, desired, inflight } };
  if (desired === confirmed) return { q: newQueue(confirmed) };
  return { q: { confirmed, desired, inflight: desired }, send: desired };
}

/** The open request has ended. A failure also drops the wishes that waited for it. */
export function queueSettle(
  { confirmed, desired, inflight }: ReactionQueue,
  ok: boolean,
): { q: ReactionQueue; send?: ReactionWish; rollback: boolean } {
  if (!ok) return { q: newQueue(confirmed), rollback: desired !== confirmed };
  const accepted = inflight === undefined ? confirmed : inflight;
  if (desired === accepted) return { q: newQueue(accepted), rollback: false };
  return { q: { confirmed: accepted, desired, inflight: desired }, send: desired, rollback: false };
}

/** Switching from one kind to another only sets the new one. */
export function requestFor(wish: ReactionWish, confirmed: ReactionWish): ReactionRequest | null {
  if (wish) return { type: wish, on: true };
  return confirmed && { type: confirmed, on: false };
}
