import type { PostReaction } from '../records/reactionKinds';
import type { ReactionWish } from './reactionQueue';
import { DEFAULT_REACTION } from './reactionRules';

/** A quick second tap on the button doesn't take back what the first one added. */
export const BUTTON_DOUBLE_TAP_MS = 350;
/** The finger that leaves the tray must not tap the button. */
export const TAP_AFTER_HOLD_GUARD_MS = 700;
const EFFECT_GAP_MS = 120;

export const tapLike = (current: ReactionWish): ReactionWish => (current ? null : DEFAULT_REACTION);

/** Never takes a reaction away. */
export const doubleTapLike = (current: ReactionWish): PostReaction => current ?? DEFAULT_REACTION;

export const pickReaction = (_current: ReactionWish, picked: PostReaction): PostReaction => picked;

/** What a tap on the button asks for; undefined when it is to be ignored. */
export function likeButtonWant(current: ReactionWish, lastAddTapAt: number, now: number): ReactionWish | undefined {
  return current && now - lastAddTapAt < BUTTON_DOUBLE_TAP_MS ? undefined : tapLike(current);
}

export const tapAllowed = (holding: boolean, lastHoldAt: number, now: number): boolean =>
  !holding && now - lastHoldAt > TAP_AFTER_HOLD_GUARD_MS;

/** Sounds and haptics of quick taps must not pile up. */
export const shouldPlayEffect = (lastEffectAt: number, now: number, gap = EFFECT_GAP_MS): boolean =>
  now - lastEffectAt >= gap;
