/*
 * Pins down how levels rise, what sums are worth and how they are spoken.
 */
import { mathLevelFor, mathScore, patternLevelFor, spokenSum } from './questionRules';

test.each([
  ['easy', [1, 1, 2, 3, 3, 3, 3], [1, 1, 2, 2, 2, 2, 2]],
  ['normal', [1, 1, 2, 3, 4, 5, 6], [1, 1, 2, 3, 4, 5, 5]],
  ['hard', [3, 3, 4, 5, 6, 6, 6], [3, 3, 4, 5, 5, 5, 5]],
] as const)('%s questions get harder after three right answers', (difficulty, sums, patterns) => {
  // Counts just before and on a step of three, then 40, far beyond the top level. Hard begins at
  // 3, so nine right answers already reach 6.
  const rights = [0, 2, 3, 6, 9, 12, 40];
  expect(rights.map((right) => mathLevelFor(right, difficulty))).toEqual(sums);
  expect(rights.map((right) => patternLevelFor(right, difficulty))).toEqual(patterns);
});

test('a sum is worth more from the fourth level, a mistake costs one', () => {
  // Level 3 adds 1 and level 4 adds 2; a mistake takes 1 at any level but leaves 0 at 0.
  expect([mathScore(5, true, 3), mathScore(5, true, 4), mathScore(5, false, 6), mathScore(0, false, 1)]).toEqual([6, 7, 4, 0]);
});

test('sums are read as people say them', () => {
  // Covers two different minus characters and a sum without spaces.
  expect(['12 × 7', '12 − 5', '9 - 4', '8÷2+1'].map(spokenSum)).toEqual([
    '12 times 7 equals what?',
    '12 minus 5 equals what?',
    '9 minus 4 equals what?',
    '8 divided by 2 plus 1 equals what?',
  ]);
});
