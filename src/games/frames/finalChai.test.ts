/*
 * Checks when the next chai is due, given the clock and the last one.
 */
import { FIN_NONE, nextFinalChai } from './finalChai';

// With 10.5 s left the mark at 10 is too near, so 6 counts: 45 + 10.5 - 6 = 49.5.
test.each([
  [45, 15, FIN_NONE, 50],
  [45, 10.5, FIN_NONE, 49.5],
  [45, 14, 49, 53],
  [49, 14, 49, 53],
  [45, 0.5, FIN_NONE, -1],
  [45, 0, FIN_NONE, -1],
  [45, Number.NaN, FIN_NONE, -1],
])('at %d with %d s left and the last at %d, chai is due at %d', (now, left, last, due) => {
  expect(nextFinalChai(now, left, last)).toBe(due);
});
