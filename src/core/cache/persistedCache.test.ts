/*
 * Runs the persisted cache against an in-memory storage and a fake clock: which keys are kept,
 * when entries expire, what is refused, who is evicted and when the index reaches the storage.
 * Times are mostly passed in as small numbers, so ages can be read off the calls.
 */
import { memoryStorage } from '@/platform/memoryStorage';
import type { LocalStorage } from '@/platform/storage.types';
import { flushIndex, INDEX_FLUSH_MS, INDEX_KEY, MAX_BYTES, persistable, readEntry, removeEntries, writeEntry } from './persistedCache';

const DAY = 24 * 60 * 60 * 1000;

let storage: LocalStorage;
beforeEach(() => {
  jest.useFakeTimers();
  storage = memoryStorage();
});
afterEach(() => {
  // The set of changed indexes and their timer belong to the module and would reach into the next
  // test. This runs while the fake timers that made the timer are still in place.
  flushIndex();
  jest.useRealTimers();
});

const index = () => JSON.parse(storage.getItem(INDEX_KEY) ?? 'null');

test.each([
  ['league', true],
  ['league:x', true],
  ['games:community:skip', true],
  ['user:', false],
  ['user:a', true],
  ['post:a', false],
  ['tag:a', false],
  ['', false],
])('%j is kept: %s', (key, kept) => expect(persistable(key)).toBe(kept));

test('entries go a week after they were written, however often they are read', () => {
  writeEntry(storage, 'feed:all', { posts: [] }, 0);
  expect(readEntry(storage, 'feed:all', 6 * DAY)).toEqual({ posts: [] });
  // An age of exactly seven days is still accepted; one millisecond more is not, and that read
  // also removes the entry.
  expect(readEntry(storage, 'feed:all', 7 * DAY + 1)).toBeUndefined();
  expect(storage.getItem('lc1:feed:all')).toBeNull();
});

// The same value is refused under `user:`, for want of a display name, and accepted under `ptab:`.
// The entry without a time is unusable as well.
test('old profiles and broken entries are not read', () => {
  writeEntry(storage, 'user:a', { cover_url: null });
  writeEntry(storage, 'ptab:a', { cover_url: null });
  storage.setItem('lc1:events', '{"t":');
  storage.setItem('lc1:shop', '{"d":1}');
  expect(['user:a', 'ptab:a', 'events', 'shop'].map((key) => readEntry(storage, key))).toEqual([
    undefined,
    { cover_url: null },
    undefined,
    undefined,
  ]);
  // Text that cannot be parsed is reported as absent, but the read leaves it in the storage.
  expect(storage.getItem('lc1:events')).not.toBeNull();
});

test('what is too long is refused, and what was there stays', () => {
  // The wrapper around the text takes 14 characters, so 199,986 of them fill the limit of 200,000
  // exactly, and one more is too many.
  const fits = 'x'.repeat(MAX_BYTES - '{"t":1,"d":""}'.length);
  expect(writeEntry(storage, 'shop', fits, 1)).toBe(true);
  expect(writeEntry(storage, 'shop', `${fits}x`, 1)).toBe(false);
  expect(readEntry(storage, 'shop', 1)).toBe(fits);
  expect(writeEntry(storage, 'shop', undefined)).toBe(false);
  expect(writeEntry(storage, 'shop', { big: 1n })).toBe(false);
});

test('the oldest of 101 goes; writing a known key again evicts nothing', () => {
  // Entry 7 is the eighth to be written but carries the time 0. It goes when entry 100 makes the
  // count 101, which shows that age is taken from the time and not from the order of writing.
  for (let n = 0; n <= 100; n++) writeEntry(storage, `feed:${n}`, n, n === 7 ? 0 : 1000 + n);
  expect(storage.getItem('lc1:feed:7')).toBeNull();
  writeEntry(storage, 'feed:8', 8);
  expect(Object.keys(index())).toHaveLength(100);
  expect(storage.getItem('lc1:feed:0')).not.toBeNull();
});

test('the index is written at once for a new key and later for a known one', () => {
  writeEntry(storage, 'shop', 1, 1);
  expect(index()).toEqual({ shop: 1 });
  writeEntry(storage, 'shop', 2, 2);
  // The entry itself already holds 2; only the time in the stored index lags behind.
  expect(index()).toEqual({ shop: 1 });
  jest.advanceTimersByTime(INDEX_FLUSH_MS);
  expect(index()).toEqual({ shop: 2 });
  writeEntry(storage, 'shop', 3, 3);
  flushIndex();
  expect(index()).toEqual({ shop: 3 });
  // Flushing early also cancels the timer, as no index is left to write.
  expect(jest.getTimerCount()).toBe(0);
});

test('removal by prefix goes by the index; removal of everything by what is there', () => {
  for (const key of ['buzz:e:a', 'buzz:home:x', 'shop']) writeEntry(storage, key, 1, 1);
  // Written past the cache, so the index does not know it; only the removal of everything, which
  // looks at the storage's own keys, can find it.
  storage.setItem('lc1:stray', 'x');
  storage.setItem('pref.theme', 'dark');
  removeEntries(storage, 'buzz:e:');
  expect(index()).toEqual({ 'buzz:home:x': 1, shop: 1 });
  removeEntries(storage);
  expect(Array.from({ length: storage.length }, (_, i) => storage.key(i))).toEqual(['pref.theme']);
});

test('a storage that fails is no storage', () => {
  // Whatever property is asked for, the proxy gives a function that throws, so each method call on
  // the storage fails.
  const broken = new Proxy(storage, {
    get: () => () => {
      throw new Error('full');
    },
  });
  expect(writeEntry(broken, 'shop', 1)).toBe(false);
  expect(readEntry(broken, 'shop')).toBeUndefined();
  expect(() => removeEntries(broken)).not.toThrow();
});
