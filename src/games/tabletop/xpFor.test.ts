/*
 * Pins the XP of each place, odd ones included: 0 counts as first, 9 earns the last amount and NaN
 * falls back to 10.
 */
import { ordinal } from '@/games/results/ordinal';
import { xpFor } from './xpFor';

test('places earn XP, half of it with bots, and have names', () => {
  expect([0, 1, 2, 3, 4, 9, Number.NaN].map((place) => xpFor(place, false))).toEqual([40, 40, 25, 15, 10, 10, 10]);
  expect([1, 2, 3, 4].map((place) => xpFor(place, true))).toEqual([20, 13, 8, 5]);
  expect([1, 2, 3, 4, 11, 12, 21].map(ordinal)).toEqual(['1st', '2nd', '3rd', '4th', '11th', '12th', '21st']);
});
