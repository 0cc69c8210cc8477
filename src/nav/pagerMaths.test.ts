/*
 * Feeds the pager arithmetic with borderline, out-of-range and NaN input, where the answer must
 * still be a usable page, height or owner.
 */
import { blendCollapse, blendCollapseN, dirLock, edgeOwner, pagesToMount, snapPage } from './pagerMaths';

// Both minimums are 10 and must be exceeded, so 10 stays undecided; with a ratio of 1 an even
// diagonal goes to vertical.
test.each([
  [10, 0, null],
  [11, 0, 'h'],
  [10, 10, null],
  [20, 20, 'v'],
  [NaN, 50, null],
])('a drag of %d, %d locks %s', (dx, dy, lock) => expect(dirLock(dx, dy, 10, 10, 1)).toBe(lock));

// From page 1, position 2.8 flung on would aim at page 3, but one step from the start caps it at
// 2.
test.each([
  ['a fling back from past the start page', 1, 1.3, 2000, 1],
  ['a fling on never skips a page', 1, 2.8, -2000, 2],
  ['a short drag returns', 1, 1.2, 0, 1],
  ['a long drag moves on', 1, 1.6, 0, 2],
  ['the last page stays', 3, 3.4, -2000, 3],
  ['nonsense', NaN, NaN, -2000, 0],
])('%s', (_, start, pos, velocity, page) => expect(snapPage(start, pos, velocity, 4)).toBe(page));

test('mounts the visited pages, the current one and its neighbours, in order', () => {
  expect(pagesToMount([3, 0, 9], 1, 4, true)).toEqual([0, 1, 2, 3]);
  expect(pagesToMount([], 1, 0, true)).toEqual([]);
});

test('a header between pages blends their collapse, capped', () => {
  // Halfway, 100 is first capped to 60, so 30 and half of 20 add up to 40.
  expect(blendCollapse(0.5, 4, 100, 20, 0, 0, 60)).toBe(40);
  expect(blendCollapseN(0.5, [100, 20], 60)).toBe(40);
  expect(blendCollapse(7, 1, 100, 20, 0, 0, 60)).toBe(60);
  expect(blendCollapse(0.5, 4, 100, 20, 0, 0, 0)).toBe(0);
  expect(blendCollapseN(2, [], 60)).toBe(0);
});

test.each([
  [0, 5, 'outer'],
  [0, -5, 'inner'],
  [2, -5, 'outer'],
])('at item %d a drag of %d belongs to the %s pager', (index, dx, owner) => expect(edgeOwner(index, 3, dx)).toBe(owner));
