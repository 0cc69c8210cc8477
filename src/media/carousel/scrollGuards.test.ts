/*
 * Checks the plain rules behind scrolling: who owns a drag, when a lock runs out and when a list
 * may load its next page. Times are passed in as numbers, so no clock or timer is needed.
 */
import { LOAD_MORE_RETRY_MS, canLoadMore, finishLoadMore, newLoadMoreGate } from '../loadMoreGate';
import { lockExpired, railLock } from './scrollGuards';

test.each([
  [12, 8, null],
  [16, 10, 'h'],
  [15, 11, 'v'],
  [-20, 5, 'h'],
  [3, -11, 'v'],
  [Number.NaN, 0, 'v'],
])('a drag by %d, %d is decided as %s', (dx, dy, way) => {
  expect(railLock(dx, dy)).toBe(way);
});

test('a lock ends when its drag has been quiet for a while', () => {
  // 600 ms of quiet still hold the lock and 601 end it.
  expect([lockExpired(1000, 1500, 2100), lockExpired(1000, 1500, 2101), lockExpired(0, 5000, 9000)]).toEqual([false, true, false]);
});

test('a list asks for each page once, waits after a failure and stops after a page without news', () => {
  let gate = newLoadMoreGate();
  expect([canLoadMore(gate, null, 0), canLoadMore(gate, 'a', 0), canLoadMore({ ...gate, busy: true }, 'a', 0)]).toEqual([false, true, false]);
  gate = finishLoadMore({ ...gate, busy: true }, 'a', 20, 100);
  expect([canLoadMore(gate, 'a', 100), canLoadMore(gate, 'b', 100)]).toEqual([false, true]);
  gate = finishLoadMore({ ...gate, busy: true }, 'b', null, 5000);
  expect([LOAD_MORE_RETRY_MS - 1, LOAD_MORE_RETRY_MS].map((wait) => canLoadMore(gate, 'b', 5000 + wait))).toEqual([false, true]);
  // A page with 0 new items closes the gate for good, even for another cursor.
  gate = finishLoadMore(gate, 'b', 0, 9000);
  expect(canLoadMore(gate, 'c', 99_000)).toBe(false);
});
