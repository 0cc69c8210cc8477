/*
 * Pins down the rules by which chrome settles: the end it goes to, when settling is armed, and
 * which scroll offset is kept.
 */
import { isMidway, reconcileOffset, settleHide, shouldArmSettle } from './chromeSettle';

test.each([
  [0.5, 10, 1],
  [0.4999, 10, 0],
  [0.9, 0, 0],
  [NaN, 10, 0],
])('chrome %d hidden at offset %d settles at %d', (v, y, end) => expect(settleHide(v, y)).toBe(end));

// An unchanged value arms only after 120 ms, a newly reached end at once.
test.each([
  [0.3, 0.2, 1000, 1100, false],
  [0.3, 0.2, 1000, 1120, true],
  [1, 0.98, 1000, 1001, true],
  [0.5, null, 0, 5, true],
])('from %s to %s, armed at %d, at %d: %s', (v, prev, lastAt, now, arms) =>
  expect(shouldArmSettle(v, prev, lastAt, now)).toBe(arms),
);

// Content of 800 in a view of 600 can scroll 200, so 500 becomes 200.
test.each([
  [500, 800, 600, 200],
  [500, 0, 600, 500],
  [-3, 800, 600, 0],
  [50, 400, 600, 0],
])('offset %d of %d in %d becomes %d', (y, content, view, kept) => {
  expect(reconcileOffset(y, content, view, false)).toBe(kept);
  expect(reconcileOffset(y, content, view, true)).toBe(0);
});

test('the ends are not midway', () => expect([0.001, 0.0011, 0.999].map(isMidway)).toEqual([false, true, false]));
