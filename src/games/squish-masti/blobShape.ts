import { RADII } from './snacks';
import { CMAX, SETTLE_AGE, type SquishWorld, lineOf } from './squishWorld';

/** The outline of each snack at rest, round a radius of 1: lobes and how far they stand out, width over height, weight towards the top, a tip. */
export const SHAPE_LOBES: readonly number[] = [0, 4, 0, 3, 8, 9, 0, 0, 3, 0, 0];
export const SHAPE_AMP: readonly number[] = [0, -0.055, 0, 0.125, 0.04, 0.014, 0, 0, -0.03, 0, 0];
export const SHAPE_ELONG: readonly number[] = [-0.13, 0, 0.02, 0.03, 0, 0, 0.03, 0.05, 0.02, -0.02, 0.03];
export const SHAPE_TAPER: readonly number[] = [-0.03, 0.06, 0, 0, 0, 0, 0, 0, -0.02, 0, 0];
export const SHAPE_TIP: readonly number[] = [0.14, 0, 0, 0.1, 0, 0, 0, 0, 0, 0.05, 0];

/** How far the outline at rest is from the middle, at an angle. */
export function radiusAt(tier: number, angle: number): number {
  const s = Math.sin(angle);
  const lobes = SHAPE_LOBES[tier]!;
  const r = 1 + (lobes > 0 ? SHAPE_AMP[tier]! * Math.cos(lobes * (angle + Math.PI / 2)) : 0) + SHAPE_ELONG[tier]! * Math.cos(2 * angle) - SHAPE_TAPER[tier]! * s;
  return s < 0 ? r + SHAPE_TIP[tier]! * s ** 6 : r;
}

/** How far the outline is pressed in towards a direction: most where something presses squarely. */
export function dentAt(w: SquishWorld, i: number, c: number, s: number): number {
  'worklet';
  let sum = 0;
  const end = i * CMAX + w.cN[i]!;
  for (let k = i * CMAX; k < end; k++) {
    const d = c * w.cX[k]! + s * w.cY[k]!;
    if (d > 0) sum += w.cD[k]! * d * d * d;
  }
  return sum;
}

/** What presses on it, all together. */
export function pressure(w: SquishWorld, i: number): number {
  'worklet';
  let sum = 0;
  const end = i * CMAX + w.cN[i]!;
  for (let k = i * CMAX; k < end; k++) sum += w.cD[k]!;
  return sum;
}

export const FACE_IDLE = 0;
export const FACE_BLINK = 1;
export const FACE_SQUINT = 2;
export const FACE_FALL = 3;
export const FACE_HAPPY = 4;
export const FACE_WORRY = 5;
/** In the order of their numbers. */
export const MOODS = ['idle', 'blink', 'squint', 'fall', 'happy', 'worry'] as const;
export const MOOD_N = MOODS.length;

/** The face that somebody in the jar makes. */
export function moodOf(w: SquishWorld, i: number): number {
  'worklet';
  if (w.hp[i]! > 0) return FACE_HAPPY;
  if (w.sq[i]! > 0.14 || pressure(w, i) > 0.3) return FACE_SQUINT;
  if (w.vy[i]! > 0.8 && w.cN[i] === 0) return FACE_FALL;
  if (w.dangerOn || (w.age[i]! > SETTLE_AGE / 2 && w.y[i]! - RADII[w.tier[i]!]! < lineOf(w) + 0.08)) return FACE_WORRY;
  const uid = w.uid[i]!;
  return (w.t + 1.37 * uid) % (3.1 + 0.3 * (uid % 5)) < 0.12 ? FACE_BLINK : FACE_IDLE;
}
