/*
 * Checks both ends of the percentage and the guess: 5 shared reactions give 52 + 10.7, so 63.
 */
import { matchPctOf } from './matchPct';

test.each([
  [120, 0, 99],
  [0.4, 0, 1],
  [0, 5, 63],
  [0, 20, 77],
  [0, 5000, 99],
  [0, -3, 52],
])('a score of %d with %d shared reactions is a match of %d %%', (score, overlap_count, pct) => {
  expect(matchPctOf({ score, overlap_count })).toBe(pct);
});
