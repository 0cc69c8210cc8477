/*
 * Turns readings of gravity into answers in two stages. calibrate first learns the side and the
 * resting pitch from a handful of readings; stepTracker then smooths each new one, measures its
 * pitch from that rest and hands it to the small state machine in stepHeld. A tracker is replaced
 * at each step, so the caller has to carry the returned one forward.
 */
import { clamp } from '@/core/clamp';
import { type AccelVector, angle, fold, isStill, lowPass, magnitude, screenUp, toG } from './gravity';

/** Tilts alone: down is right, up is a pass. Phones without a gyroscope need no more. */

export interface TiltState {
  /**
   * Goes from armed to holding once past the threshold, to waitNeutral with the answer, and back
   * to armed when level.
   */
  phase: 'armed' | 'holding' | 'waitNeutral';
  /** −1 down, 1 up. */
  dir: -1 | 0 | 1;
  since: number;
}

export const TILT_DEFAULTS = { threshold: 32, neutral: 13, holdMs: 200, alpha: 0.2, minG: 0.7, maxG: 1.3 };
export type TiltOptions = typeof TILT_DEFAULTS;

export interface TiltCalibration {
  /** Which of the two sideways holds it is. */
  side: 1 | -1;
  neutral: number;
  issue: 'none' | 'nodata' | 'shaky' | 'portrait' | 'flat';
}

export interface TiltTracker {
  cal: TiltCalibration;
  filt: AccelVector | null;
  tilt: TiltState;
  pitch: number;
  rejected: number;
}

export type TiltAnswer = 'correct' | 'pass';

export const initialTilt = (): TiltState => ({ phase: 'armed', dir: 0, since: 0 });

/** One step of a tilt in a direction that is already known. */
export function stepHeld(state: TiltState, dir: TiltState['dir'], level: boolean, t: number, holdMs: number): { state: TiltState; event: TiltAnswer | null } {
  if (state.phase === 'waitNeutral') return { state: level ? initialTilt() : state, event: null };
  // One reading short of the threshold ends the hold, and the time already held is lost.
  if (dir === 0) return { state: initialTilt(), event: null };
  // A swing straight from one direction to the other starts the clock again.
  if (state.phase === 'armed' || state.dir !== dir) return { state: { phase: 'holding', dir, since: t }, event: null };
  if (t - state.since < holdMs) return { state, event: null };
  // With a hold of 200 ms begun at 1000, the first reading at 1200 or later answers. The phase
  // changes in the same step, so a tilt that goes on can't answer twice.
  return { state: { phase: 'waitNeutral', dir, since: t }, event: dir < 0 ? 'correct' : 'pass' };
}

export function stepTilt(state: TiltState, pitch: number, t: number, { threshold, neutral, holdMs }: TiltOptions = TILT_DEFAULTS) {
  const dir = pitch <= -threshold ? -1 : pitch >= threshold ? 1 : 0;
  return stepHeld(state, dir, Math.abs(pitch) <= neutral, t, holdMs);
}

/** Learns how the phone is held from readings in which it should be still. */
export function calibrate(samples: readonly AccelVector[], ios: boolean, opts: TiltOptions = TILT_DEFAULTS): TiltCalibration {
  const kept = samples.map(toG).filter((g) => isStill(g, opts));
  if (!kept.length) return { side: 1, neutral: 0, issue: samples.length ? 'shaky' : 'nodata' };
  const mean = (axis: keyof AccelVector) => kept.reduce((sum, g) => sum + g[axis], 0) / kept.length;
  const [x, y, z] = [mean('x'), mean('y'), mean('z')];
  // Taken from x as the phone reports it; stepTracker multiplies the same raw x by it, so both
  // must treat the sign alike.
  const side = x >= 0 ? 1 : -1;
  const held = angle(screenUp(z, ios), side * x);
  const length = magnitude({ x, y, z }) || 1;
  // The first match is the one reported: a phone that is both upright and shaky is called
  // 'portrait'.
  const issue = Math.abs(y) / length > 0.6 ? 'portrait' : Math.abs(held) > 45 ? 'flat' : kept.length < samples.length / 2 ? 'shaky' : 'none';
  return { side, neutral: clamp(held, -30, 30), issue };
}

export const createTracker = (cal: TiltCalibration): TiltTracker => ({ cal, filt: null, tilt: initialTilt(), pitch: 0, rejected: 0 });

export function stepTracker(tracker: TiltTracker, v: AccelVector, t: number, ios: boolean, opts: TiltOptions = TILT_DEFAULTS): { tracker: TiltTracker; event: TiltAnswer | null } {
  const g = toG(v);
  // The hold's start time is kept, so time spent in such readings still counts towards it.
  if (!isStill(g, opts)) return { tracker: { ...tracker, rejected: tracker.rejected + 1 }, event: null };
  const filt = lowPass(tracker.filt, g, opts.alpha);
  const { side, neutral } = tracker.cal;
  const pitch = fold(angle(screenUp(filt.z, ios), side * filt.x) - neutral);
  const { state, event } = stepTilt(tracker.tilt, pitch, t, opts);
  return { tracker: { ...tracker, filt, tilt: state, pitch }, event };
}
