/*
 * Checks the limits of the verdicts and the speed. For a zone of 0.25, perfect reaches 0.18 × 0.25
 * = 0.045 from the centre and good 0.125, its edge included.
 */
import { beatDuration, judgeBeat } from './beatRules';

test.each([
  [0.5, 0.5, 0.25, 'perfect'],
  [0.54, 0.5, 0.25, 'perfect'],
  [0.55, 0.5, 0.25, 'good'],
  [0.625, 0.5, 0.25, 'good'],
  [0.375, 0.5, 0.25, 'good'],
  [0.63, 0.5, 0.25, 'miss'],
  [1.01, 1, 0.25, 'miss'],
  [0.5, 0.5, 0, 'miss'],
  [Number.NaN, 0.5, 0.25, 'miss'],
  [0.5, 0.5, Number.POSITIVE_INFINITY, 'miss'],
])('a drop at %d for %d, %d wide, is %s', (position, centre, zone, judgement) => {
  expect(judgeBeat(position, centre, zone)).toBe(judgement);
});

test('each hit quickens the marker, up to a limit', () => {
  // On hard, 25 hits take off 550 and land exactly on the limit of 550; 100 hits would go far
  // below it.
  const sweeps = (difficulty: 'easy' | 'normal' | 'hard') => [0, 1, 25, 100].map((hits) => beatDuration(difficulty, hits));
  expect([sweeps('easy'), sweeps('normal'), sweeps('hard')]).toEqual([
    [1900, 1878, 1350, 550],
    [1500, 1478, 950, 550],
    [1100, 1078, 550, 550],
  ]);
});
