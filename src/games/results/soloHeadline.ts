/*
 * Words a solo score by the first case that fits, from a new best down to the gap.
 */
import { fmtScore } from './fmtScore';

/** A score against oneself, in a few words. */
export function soloHeadline(score: number, best: number | null | undefined, isNewBest: boolean, isFirst = false): string {
  if (isNewBest) return 'New personal best 📈';
  if (isFirst && score > 0) return 'First score on the board 🎯';
  if (score <= 0) return 'Warm-up round 😅';
  if (!best || best <= score) return 'Solid run';
  const gap = best - score;
  // For a best of 50, a gap of 5 is close and 6 is not; up to 20 the margin stays 2.
  return gap <= Math.max(2, best / 10) ? `So close! ${fmtScore(gap)} off your best 😤` : `${fmtScore(gap)} short of your best`;
}
