/*
 * Pins down which row a path marks, trailing slash included, and how counts turn into badge text
 * at their limits.
 */
import { activeKey, badgeText } from './drawerModel';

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
