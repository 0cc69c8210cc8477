/*
 * Checks the switch from minutes to seconds, and that fuel stays within 0 and 1.
 */
import { clockText, fuelOf } from './raceClock';

test('tells the time left in few letters, and as fuel', () => {
  expect([75, 60, 9, 0].map(clockText)).toEqual(['1:15', '1:00', '9s', '0s']);
  expect([90, 30, -3].map(fuelOf)).toEqual([1, 0.5, 0]);
});
