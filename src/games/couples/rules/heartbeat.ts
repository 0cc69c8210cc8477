/*
 * Measures how well two people's taps agree within a ten-second window, and gives the rituals that
 * can follow. `c2SyncPct` cleans both lists, takes a tempo from each and joins tempo and timing
 * into one percentage for `c2SyncTier` to name. `c2Bpm` and `alignment` rely on that cleaning and
 * don't check their input again.
 */
import close from '../content/heart-close.json';
import rituals from '../content/heart-rituals.json';
import type { C2Lang, Texts } from './languages';
import { leftOut } from './boundaries';

export const C2_HEART_MS = 10_000;
export const C2_HEART_MAX_TAPS = 40;
const APART_MS = 200;

export const C2_HEART_RITUALS: readonly Texts<C2Lang>[] = rituals;
export const C2_HEART_CLOSE: readonly { level: number; t: Texts<C2Lang> }[] = close;

export function c2CleanTaps(taps: readonly unknown[]): number[] {
  const inside = taps.filter((tap): tap is number => typeof tap === 'number' && tap >= 0 && tap <= C2_HEART_MS);
  const kept: number[] = [];
  // Sorting comes first because each tap is measured from the last one kept: of 0, 150 and 210,
  // the second is dropped and 210 stays, being 210 ms after 0.
  for (const tap of inside.map(Math.round).toSorted((a, b) => a - b)) {
    if (kept.length === 0 || tap - kept.at(-1)! >= APART_MS) kept.push(tap);
  }
  return kept.slice(0, C2_HEART_MAX_TAPS);
}

export function c2Bpm(taps: readonly number[]): number | null {
  if (taps.length < 3) return null;
  // Needs taps in ascending order. The middle gap is used so that one missed beat hardly matters:
  // gaps of 800, 820 and 1600 give 820, or 73 beats a minute.
  const gaps = taps.slice(1).map((tap, i) => tap - taps[i]!).toSorted((a, b) => a - b);
  const gap = gaps[Math.floor(gaps.length / 2)]!;
  return gap ? Math.round(60_000 / gap) : null;
}

/** How near one heart's taps are to the other's, from 0 to 1. */
function alignment(taps: readonly number[], others: readonly number[], reach: number): number {
  const nearness = taps.map((tap) => Math.max(0, 1 - Math.min(...others.map((other) => Math.abs(tap - other))) / reach));
  return nearness.reduce((sum, each) => sum + each, 0) / taps.length;
}

export function c2SyncPct(tapsA: readonly unknown[], tapsB: readonly unknown[]): { pct: number; bpm: [number | null, number | null] } {
  const [a, b] = [c2CleanTaps(tapsA), c2CleanTaps(tapsB)];
  const [bpmA, bpmB] = [c2Bpm(a), c2Bpm(b)];
  // Leaving here also keeps empty lists away from `alignment`, which would divide 0 by 0.
  if (bpmA === null || bpmB === null) return { pct: 0, bpm: [bpmA, bpmB] };
  const tempo = 1 - Math.abs(bpmA - bpmB) / Math.max(bpmA, bpmB);
  // Half a beat at the mean tempo is the reach. At 60 beats a minute that is 500 ms, so a tap 100
  // ms from its nearest partner scores 0.8, and one 500 ms away scores 0.
  const halfBeat = 30_000 / ((bpmA + bpmB) / 2);
  const aligned = (alignment(a, b, halfBeat) + alignment(b, a, halfBeat)) / 2;
  // Tempo and timing bring up to 50 points each: 0.8 and 0.6 make 70.
  return { pct: Math.round(50 * (tempo + aligned)), bpm: [bpmA, bpmB] };
}

export function c2SyncTier(pct: number): string {
  if (pct >= 85) return 'One heartbeat';
  if (pct >= 65) return 'Almost in step';
  return pct >= 40 ? 'Finding the rhythm' : 'Two drummers, one song';
}

export const c2RitualRefs = (): number[] => C2_HEART_RITUALS.map((_, ref) => ref);

/** What both may do after their ten seconds, without what they ruled out. */
export function c2RitualPool(level: number, bounds: readonly string[] = []): Texts<C2Lang>[] {
  if (level < 3) return [...C2_HEART_RITUALS];
  const out = leftOut('heartClose', bounds);
  // `ref` has to be the position in the full bank, which the ruled-out set refers to, so nothing
  // may be filtered out before this.
  return C2_HEART_CLOSE.filter((ritual, ref) => ritual.level <= level && !out.has(ref)).map(({ t }) => t);
}
