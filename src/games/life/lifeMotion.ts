import { Easing, FadeIn, FadeInDown, FadeInRight, FadeOut, FadeOutLeft } from 'react-native-reanimated';
import { startsFrom } from './startsFrom';

/** How Desi Life moves; in calm mode everything only fades. */

export const LIFE_EASE = Easing.out(Easing.cubic);
export const LIFE_SETTLE = { mass: 1, stiffness: 320, damping: 36, overshootClamping: true };
export const LIFE_LIFT_MS = 120;
/** Degrees. */
export const LIFE_TILT = 8;

const calmIn = FadeIn.duration(160);

export const lifeCardIn = (calm: boolean) =>
  calm ? calmIn : startsFrom(FadeInDown.duration(240).easing(LIFE_EASE), { translateY: 16 });
export const lifeSlideIn = (calm: boolean) =>
  calm ? calmIn : startsFrom(FadeInRight.duration(260).easing(LIFE_EASE), { translateX: 36 });
export const lifeSlideOut = (calm: boolean) => (calm ? FadeOut.duration(120) : FadeOutLeft.duration(180).easing(Easing.in(Easing.cubic)));
export const lifeItemIn = (calm: boolean, index = 0) => (calm ? calmIn : FadeIn.duration(200).delay(index * 50).easing(LIFE_EASE));
export const lifeTextIn = (calm: boolean, delay = 0) =>
  calm ? calmIn : startsFrom(FadeInDown.duration(240).delay(delay).easing(LIFE_EASE), { translateY: 8 });

/** Milliseconds that a flung card needs for the rest of its way, at points a second. */
export function flingMs(distance: number, velocity: number): number {
  'worklet';
  const ms = (Math.abs(distance) / Math.max(600, Math.abs(velocity))) * 1000;
  return Math.round(Math.min(260, Math.max(140, ms)));
}
