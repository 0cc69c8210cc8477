import { Easing } from 'react-native-reanimated';
import { knowsCalm } from '@/ui/ease';
import { type HapticCue, haptic } from '@/ui/touch/haptic';
import { C, F } from '@/ui/tokens';

/** What text and touch effects share. */

export { fxSpring } from './springs';

/** Milliseconds. */
export const fxTime = {
  tap: 120,
  micro: 180,
  enter: 280,
  exit: 180,
  fade: 200,
  shake: 380,
};

/** The fade of every calm form; it must run where movement doesn't. */
export const fxFade = { duration: fxTime.fade, easing: Easing.out(Easing.quad), ...knowsCalm };

/** How words look that move, before their own style. */
export const fxText = { fontFamily: F.display, fontSize: 32, letterSpacing: -0.5, color: C.ink };

/** For the frame thread, which asks for a haptic by its name. */
export const buzz = (cue: HapticCue): void => haptic[cue]();

/** Looks random, and is the same for the same pair; from 0 to 1. */
export function noise(n: number, seed: number): number {
  'worklet';
  const s = Math.sin(n * 12.9898 + seed * 78.233) * 43758.5453;
  return s - Math.floor(s);
}

/** Follows `v` at first and never gets past `max`. */
export function soft(v: number, max: number): number {
  'worklet';
  return max <= 0 ? 0 : max * Math.tanh(v / max);
}
