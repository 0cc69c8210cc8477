/*
 * Pins down the pager's arithmetic with plain numbers, without rendering anything. The tables feed
 * drags and dot rows through one function each, with values just on and just past a limit; the
 * last two tests cover page windows and going on to further pages.
 */
import {
  appendUnique,
  autoAdvanceNext,
  dotWindow,
  pageAt,
  pagerWindow,
  prefetchIndices,
  settleVertical,
  shouldLoadMore,
  snapPage,
} from './pagerRules';

// At a width of 360 the share needed is 0.3 × 360 = 108 px, and it must be exceeded: -108 stays on
// page 3, -109 goes on to 4. A speed of -501 is enough by itself.
test.each([
  ['exactly the share that is needed', 3, -108, 0, 3],
  ['a little more', 3, -109, 0, 4],
  ['back', 3, 109, 0, 2],
  ['a short fling', 3, -4, -501, 4],
  ['two pages at once', 3, -700, 0, 4],
  ['past the last', 4, -300, -900, 4],
  ['before the first', 0, 300, 0, 0],
])('a sideways drag: %s', (_, page, drag, velocity, target) => {
  expect(snapPage(page, drag, velocity, 360, 5)).toBe(target);
});

// At a height of 800 the limit is 0.18 × 800 = 144 px, so 145 turns the page and 100 doesn't.
test.each([
  ['too short', 1, -100, 0, 'stay'],
  ['up', 1, -145, 0, 'next'],
  ['up from the last', 2, -300, -900, 'stay'],
  ['down', 1, 20, 701, 'prev'],
  ['down from the first', 0, 150, 0, 'dismiss'],
])('a vertical drag: %s', (_, page, dy, vy, action) => {
  expect(settleVertical(page, 3, dy, vy, 800)).toEqual({ action });
});

// Capitals mark the active dot. Page 5 of 10 starts at 5 - 2 = 3 and shows 3 to 7, shrinking on
// both sides because pages are hidden on both.
test.each([
  [5, 10, 'sm3 md4 LG5 md6 sm7'],
  [0, 6, 'LG0 lg1 lg2 md3 sm4'],
  [9, 10, 'sm5 md6 lg7 lg8 LG9'],
  [1, 2, 'lg0 LG1'],
  [0, 1, ''],
])('the dots of page %d of %d', (index, count, dots) => {
  const { dots: shown } = dotWindow(index, count);
  expect(shown.map(({ i, size, active }) => (active ? size.toUpperCase() : size) + i).join(' ')).toBe(dots);
});

test('pages near a page', () => {
  expect([pagerWindow(0, 10), pagerWindow(9, 10), pagerWindow(20, 10)]).toEqual([[0, 1, 2], [8, 9], [8, 9]]);
  // On the last page nothing lies ahead, so just the page behind is left. From page 4 the two
  // ahead come first, then 3 before 2.
  expect([prefetchIndices(0, 3, 1, 1), prefetchIndices(2, 3, 2, 1), prefetchIndices(4, 9, 2, 2)]).toEqual([[1], [1], [5, 6, 3, 2]]);
  expect([pageAt(500, 360, 5), pageAt(9999, 360, 5), pageAt(500, 0, 5)]).toEqual([1, 4, 0]);
});

test('going on: more pages near the end, no post twice, nothing after the last', () => {
  expect([shouldLoadMore(6, 10, true), shouldLoadMore(5, 10, true), shouldLoadMore(9, 10, false)]).toEqual([true, false, false]);
  const posts = (ids: string) => Array.from(ids, (id) => ({ id }));
  expect(appendUnique(posts('ab'), posts('bcca'))).toEqual(posts('abc'));
  expect([autoAdvanceNext(0, 2, true, true), autoAdvanceNext(1, 2, true, true), autoAdvanceNext(0, 2, true, false)]).toEqual([1, null, null]);
});
