/*
 * Checks the marked row, the badge text and the release rules of the drawer.
 */
import { activeKey, badgeText, closesOnRelease, opensOnRelease } from './drawerModel';

test.each([
  ['/settings/saved', 'saved'],
  ['/profile', 'profile'],
  ['/settings/', 'settings'],
  ['/', null],
  ['', null],
])('on %s the menu marks %s', (path, key) => expect(activeKey(path)).toBe(key));

test.each([
  [42, '42'],
  [99, '99'],
  [150, '99+'],
  [0, null],
  [-1, null],
  [NaN, null],
])('a count of %s shows %s', (count, text) => expect(badgeText(count)).toBe(text));

// At velocity 0 position decides: 0.45 opens, 0.35 doesn't. A flick overrides it: 600 opens from
// 0.05, and -300 keeps even 0.9 from opening.
test('a release opens past 40 %, closes below 60 %, and a flick decides from anywhere', () => {
  expect([opensOnRelease(0.45, 0), opensOnRelease(0.35, 0), opensOnRelease(0.05, 600), opensOnRelease(0.9, -300)]).toEqual([
    true, false, true, false,
  ]); // prettier-ignore
  expect([closesOnRelease(0.65, 0), closesOnRelease(0.55, 0), closesOnRelease(0.95, -600)]).toEqual([false, true, true]);
});
