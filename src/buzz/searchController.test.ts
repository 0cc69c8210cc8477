/*
 * Tests the search controller together with the event queue and the filter for event properties.
 * Fake timers stand in for the pauses, so each test moves the clock itself.
 */
import { createEventQueue, cleanEventProps } from './buzzEvents';
import { createSearchController, type SearchRequest } from './searchController';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('searches once for each pause; only the latest answer counts', () => {
  const asked: SearchRequest[] = [];
  const search = createSearchController((request) => asked.push(request), { debounceMs: 200 });
  // Each text calls off the timer of the one before, so a single request is left, with its spaces
  // trimmed.
  for (const text of ['a', 'ab', ' abc ']) search.type(text);
  jest.advanceTimersByTime(200);
  // The same text as the last request, so no second one goes out.
  search.type('abc');
  jest.advanceTimersByTime(200);
  expect(asked).toEqual([{ q: 'abc', submit: false, seq: 1 }]);
  // The result tells whether the text is long enough, not whether a request was sent: the repeat
  // returns true but asks nothing.
  expect([search.submit('abc'), search.submit('abc'), search.submit('a')]).toEqual([true, true, false]);
  expect(asked.slice(1)).toEqual([{ q: 'abc', submit: true, seq: 2 }]);
  expect([search.isCurrent(1), search.isCurrent(2)]).toEqual([false, true]);
  // Emptying the field raises the number to 3, which makes the answer to request 2 stale.
  search.type('');
  expect(search.isCurrent(2)).toBe(false);
});

test('events leave one by one, together or after a moment, and a lost one holds nothing up', async () => {
  const sent: number[] = [];
  const queue = createEventQueue(async (event: number) => {
    if (event === 1) throw new Error('offline');
    sent.push(event);
  }, { delayMs: 1500, max: 3 });
  queue.push(1);
  await jest.advanceTimersByTimeAsync(1000);
  queue.push(2);
  // 1500 ms after the first push both events leave, though the second has waited just 500.
  await jest.advanceTimersByTimeAsync(500);
  expect([sent, queue.size()]).toEqual([[2], 0]);
  // Three events reach `max`, so they go without the delay.
  for (const event of [3, 4, 5]) queue.push(event);
  await jest.advanceTimersByTimeAsync(0);
  expect(sent).toEqual([2, 3, 4, 5]);
});

test('only plain values go with an event, ten of them', () => {
  expect(cleanEventProps({ n: 1, text: 'x'.repeat(200), list: [], nan: NaN })).toEqual({ n: 1, text: 'x'.repeat(120) });
  expect(Object.keys(cleanEventProps(Object.fromEntries(Array.from({ length: 12 }, (_, i) => [`p${i}`, i])))!)).toHaveLength(10);
  expect(cleanEventProps({ gone: undefined })).toBeUndefined();
});
