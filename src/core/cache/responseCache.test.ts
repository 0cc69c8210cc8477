/*
 * Exercises the cache from request to storage under a fake clock: sharing of requests, delayed
 * writes, freshness, eviction, and the change of user. Many cases turn on order, namely whether a
 * question went out before or after a change to the same key, and they set that order by holding
 * an answer back or by taking a number with `askedNow` first.
 */
import { storage } from '@/platform/storage';
import {
  askedNow,
  clearCache,
  expireFresh,
  fetchCached,
  flushCacheWrites,
  invalidate,
  isFreshCache,
  patchCached,
  peekCache,
  prefetch,
  putCache,
  seed,
} from './responseCache';

/**
 * Reads the entry straight from the storage, past the memory that `peekCache` would consult first.
 */
const stored = (key: string) => JSON.parse(storage.getItem(`lc1:${key}`) ?? 'null')?.d;
/**
 * Lets promises that are already settled run their callbacks without moving the clock.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  // The cache is module state and outlives a test. A flush timer left behind would also block
  // later writes, since a new one is set only when none is pending.
  clearCache();
});
afterEach(() => void jest.useRealTimers());

test('an unchanged answer keeps the old object and is not written again', async () => {
  const first = putCache('feed:all', { posts: [{ id: 'a', like_count: 1 }] });
  flushCacheWrites();
  // With the stored copy gone, a second write would show itself by bringing it back.
  storage.removeItem('lc1:feed:all');
  const again = await fetchCached('feed:all', async () => ({ posts: [{ id: 'a', like_count: 1 }] }));
  flushCacheWrites();
  expect(again).toBe(first);
  expect(stored('feed:all')).toBeUndefined();
  // A changed count alters the fingerprint, so the new object takes the old one's place.
  expect(putCache('feed:all', { posts: [{ id: 'a', like_count: 2 }] })).not.toBe(first);
});

test('those who want a key at the same time share one request', async () => {
  const fetcher = jest.fn(async () => ({ n: 1 }));
  const [a, b] = await Promise.all([fetchCached('shop', fetcher), fetchCached('shop', fetcher)]);
  expect(a).toBe(b);
  expect(fetcher).toHaveBeenCalledTimes(1);
  const failure = new Error('offline');
  await expect(fetchCached('shop', () => Promise.reject(failure))).rejects.toBe(failure);
  // The failed request leaves the earlier answer where it was.
  expect(peekCache('shop')).toBe(a);
});

test('writes wait, then reach the storage two at a time', () => {
  for (const key of ['feed:1', 'feed:2', 'feed:3']) putCache(key, 1);
  // Setting a key that already waits keeps its place in the queue and replaces its value, so
  // `feed:1` is still among the first two and arrives as 2.
  putCache('feed:1', 2);
  jest.advanceTimersByTime(599);
  expect(stored('feed:1')).toBeUndefined();
  jest.advanceTimersByTime(1);
  expect(['feed:1', 'feed:2', 'feed:3'].map(stored)).toEqual([2, 1, undefined]);
  // The third key waits for the next round, 32 ms after the first.
  jest.advanceTimersByTime(32);
  expect(stored('feed:3')).toBe(1);
});

test('a restart finds what was written', async () => {
  putCache('feed:all', { posts: [] });
  flushCacheWrites();
  // The isolated modules begin with an empty memory, so the value can come only from the entry
  // copied into their storage.
  await jest.isolateModulesAsync(async () => {
    const { peekCache: peekLater }: typeof import('./responseCache') = require('./responseCache');
    const { storage: later }: typeof import('@/platform/storage') = require('@/platform/storage');
    later.setItem('lc1:feed:all', storage.getItem('lc1:feed:all')!);
    expect(peekLater('feed:all')).toEqual({ posts: [] });
  });
});

test('prefetched keys stay fresh for half a minute, and are fetched again after their own time', async () => {
  const fetcher = jest.fn(async () => ({}));
  // A bare `user:` names nobody and is passed over, which is why one call is counted below and not
  // two.
  prefetch('user:', fetcher);
  prefetch('user:a', fetcher);
  await settle();
  expect([isFreshCache('user:a'), fetcher.mock.calls.length]).toEqual([true, 1]);
  // At an age of 25 seconds the answer is within the default 30 but beyond the 20 asked for next,
  // so only the second prefetch reaches the fetcher.
  jest.advanceTimersByTime(25_000);
  prefetch('user:a', fetcher);
  expect(fetcher).toHaveBeenCalledTimes(1);
  prefetch('user:a', fetcher, 20_000);
  await settle();
  expect(fetcher).toHaveBeenCalledTimes(2);
  // Freshness now counts from the second answer. It ends at exactly 30,000 ms, when nothing is
  // left.
  jest.advanceTimersByTime(29_999);
  expect(isFreshCache('user:a')).toBe(true);
  jest.advanceTimersByTime(1);
  expect(isFreshCache('user:a')).toBe(false);
  prefetch('user:b', () => Promise.reject(new Error('offline')));
  await settle();
  expect(isFreshCache('user:b')).toBe(false);
});

test.each([invalidate, expireFresh])('what was asked for before a change spares no screen its request', async (change) => {
  const fetcher = jest.fn(async () => ['as they were']);
  prefetch('friends', fetcher);
  // The change takes the open request out of the shared ones, so the next fetch starts its own
  // instead of joining a question asked too early.
  change('friends');
  void fetchCached('friends', fetcher);
  expect(fetcher).toHaveBeenCalledTimes(2);
  await settle();
  // The data arrives, but the change removed the mark that the prefetch looks for before it calls
  // the key fresh.
  expect([peekCache('friends'), isFreshCache('friends')]).toEqual([['as they were'], false]);
});

test('a seeded answer neither replaces what is newer, nor is replaced by what is older', async () => {
  for (const change of [() => patchCached(['a'], () => 'changed'), () => seed('a', 'changed'), () => expireFresh('a')]) {
    seed('a', 'known');
    // The number is taken before the change, so the seed that carries it is older than each of the
    // three: a patch, a newer seed, and an expiry that leaves the value alone.
    const asked = askedNow();
    change();
    seed('a', 'older', asked);
    expect(peekCache('a')).not.toBe('older');
  }
  const late = fetchCached('card', async () => 'older');
  // The seed takes a later number than the open request, so the late answer gives way and its
  // caller receives the saved value too.
  seed('card', 'saved');
  expect([await late, peekCache('card')]).toEqual(['saved', 'saved']);
});

test('keys go by their beginnings', () => {
  for (const key of ['feed:all', 'feed', 'shop']) seed(key, { key });
  // The colon counts: `feed:` reaches `feed:all` but not `feed`, while the plain `feed` further
  // down covers both.
  expireFresh('feed:');
  expect(['feed:all', 'feed'].map(isFreshCache)).toEqual([false, true]);
  // Returning undefined leaves a value as it is, so `shop` stays untouched.
  patchCached(['feed', 'shop'], ({ key }) => (key === 'feed' ? { key: 'changed' } : undefined));
  expect(peekCache('feed')).toEqual({ key: 'changed' });
  // Puts the entries into the storage first, so that the last check can tell that invalidating
  // removed them there too.
  flushCacheWrites();
  invalidate('feed');
  expect(['feed:all', 'feed', 'shop'].map((key) => peekCache(key))).toEqual([undefined, undefined, { key: 'shop' }]);
  expect(stored('feed:all')).toBeUndefined();
});

test('the memory keeps the 160 keys stored last, and never drops one under way', async () => {
  let answer: (value: number) => void = () => {};
  putCache('post:slow', 0);
  const slow = fetchCached('post:slow', () => new Promise<number>((resolve) => (answer = resolve)));
  // With `post:slow` there are 166 keys for 160 places. The slow one is the oldest but has a
  // request open, so `post:0` to `post:5` go instead. Keys under `post:` are not persisted, so a
  // dropped one cannot come back from the storage.
  for (let n = 0; n < 165; n++) putCache(`post:${n}`, n);
  expect(['post:slow', 'post:5', 'post:6'].map((key) => peekCache(key))).toEqual([0, undefined, 6]);
  answer(1);
  expect(await slow).toBe(1);
});

test('nothing of one user reaches the next', async () => {
  let answer: (value: object) => void = () => {};
  const late = fetchCached('friends', () => new Promise<object>((resolve) => (answer = resolve)));
  // Joins the request that is already open; its callback must not mark the key fresh in the next
  // session either.
  prefetch('friends', async () => ({}));
  putCache('feed:all', 1);
  storage.setItem('lc1:stray', '{}');
  clearCache();
  answer({ friends: ['of the old user'] });
  // The caller still gets the answer, but it belongs to the earlier session and is not stored.
  expect(await late).toEqual({ friends: ['of the old user'] });
  // Any write still scheduled would run now and show up among the keys of the storage.
  await jest.runAllTimersAsync();
  expect(['friends', 'feed:all'].map((key) => peekCache(key))).toEqual([undefined, undefined]);
  expect(Array.from({ length: storage.length }, (_, i) => storage.key(i))).toEqual([]);
  seed('friends', { friends: [] });
  expect(isFreshCache('friends')).toBe(true);
});

test('a clock that is put back makes nothing fresh for longer', async () => {
  seed('friends', 1);
  // A day back, the end of freshness lies more than 30 seconds ahead and the age of the answer is
  // negative. Both are taken as not fresh, so the prefetch asks again.
  jest.setSystemTime(Date.now() - 86_400_000);
  expect(isFreshCache('friends')).toBe(false);
  prefetch('friends', async () => 2);
  await settle();
  expect(peekCache('friends')).toBe(2);
});
