/*
 * Checks with room for two entries that reading a key saves it from eviction, and that clearing
 * leaves nothing.
 */
import { LruCache } from './LruCache';

test('what was used longest ago goes first', () => {
  const cache = new LruCache<string, number | undefined>(2);
  cache.set('a', 1);
  cache.set('b', 2);
  cache.get('a');
  cache.set('c', 3);
  expect([cache.has('a'), cache.has('b'), cache.get('c'), cache.size]).toEqual([true, false, 3, 2]);
  cache.clear();
  expect(cache.size).toBe(0);
});
