/*
 * Checks the star arithmetic at its rounding edges and with values that are not usable numbers.
 */
import { avgLabel, ratingAt, ratingCountLabel, starFills, starWord } from './starMaths';

test('stars go by halves', () => {
  // Doubling, rounding and halving turns 3.74 into 3.5 but 3.75 into 4.
  expect([3.74, 3.75, 4.24, 9, -1, NaN, '4'].map((x) => starFills(x).join(' '))).toEqual([
    '1 1 1 0.5 0', '1 1 1 1 0', '1 1 1 1 0', '1 1 1 1 1', '0 0 0 0 0', '0 0 0 0 0', '0 0 0 0 0',
  ]);
});

test('averages and counts in words', () => {
  expect([0, 4, 4.25, 7, null].map(avgLabel)).toEqual([null, '4.0', '4.3', '5.0', null]);
  expect([0, 1, 120_000].map((n) => ratingCountLabel(n))).toEqual([null, 'from 1 rating', 'from 1,20,000 ratings']);
  expect([starWord(0.4), starWord(4.5), starWord(2, ['Nope']), starWord(1, ['Nope'])]).toEqual(['', 'Blockbuster', 'Okay', 'Nope']);
});

test('a finger rates the fifth of the row that it is on', () => {
  // A fifth of 220 is 44, which still belongs to the first star; 44.1 is on the second.
  expect([0, 44, 44.1, 220, 400, -9].map((x) => ratingAt(x, 220))).toEqual([1, 1, 2, 5, 5, 1]);
  expect(ratingAt(90, 0)).toBe(1);
});
