/*
 * Works out how a glitching text looks at a moment t from 0 to 1. Time is cut into steps, and
 * noise picks a jump for each step and seed, so the same input gives the same picture. The
 * envelope scales the jumps, and from t = 1 on everything rests.
 */
import { noise } from './fx';

/** A glitch jumps this often; between its jumps nothing moves. */
const STEPS = 9;

/**
 * Each band starts where the one before ends, so together they cover the whole height.
 */
export const BANDS = [
  [0, 0.36],
  [0.36, 0.64],
  [0.64, 1],
] as const;

/**
 * Rises until 0.12, holds at 1 and falls from 0.65: both 0.06 and 0.825 give 0.5.
 */
export function envelope(t: number): number {
  'worklet';
  return Math.min(1, t / 0.12) * Math.min(1, (1 - t) / 0.35);
}

export function ghostAt(t: number, seed: number, intensity: number, side: -1 | 1) {
  'worklet';
  if (t >= 1) return { opacity: 0, x: 0, y: 0 };
  const step = Math.floor(STEPS * t);
  const strength = envelope(t);
  // Different salts keep the two ghosts from mirroring each other.
  const salt = side < 0 ? 3 : 7;
  return {
    opacity: 0.9 * Math.min(1, 3 * strength),
    x: side * intensity * (0.55 + 0.9 * noise(step, seed + salt)) * strength,
    y: 0.8 * intensity * (noise(step, seed + salt + 5) - 0.5) * strength,
  };
}

/** How far band `k` has slipped sideways. */
export function bandShift(t: number, seed: number, intensity: number, k: number): number {
  'worklet';
  if (t >= 1) return 0;
  const step = Math.floor(STEPS * t);
  // A band slips only in steps whose noise is above one half; otherwise it stays in line.
  if (noise(step, seed + 11 + k) <= 0.5) return 0;
  return 5.2 * intensity * (noise(step, seed + 23 + k) - 0.5) * envelope(t);
}

/** Skew in degrees and swell of the whole text. */
export function kickAt(t: number, seed: number) {
  'worklet';
  if (t >= 1) return { skew: 0, scale: 1 };
  const step = Math.floor(STEPS * t);
  const strength = envelope(t);
  const kicks = noise(step, seed + 41) > 0.7;
  // The noise is centred on 0, so the skew stays within 7 degrees either way.
  return { skew: kicks ? 14 * (noise(step, seed + 43) - 0.5) * strength : 0, scale: 1 + 0.03 * strength };
}
