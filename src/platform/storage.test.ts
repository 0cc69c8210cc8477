/*
 * Tests two wrappers around local storage, each over a memory store that can be made to fail: one
 * by a switch, the other by a limit on the characters it holds. The first part checks which calls
 * get past the read cache, the second which keys survive when a write needs room.
 */
import { memoryStorage } from './memoryStorage';
import { withReadCache } from './readCache';
import { withRoomForWrites } from './roomyStorage';
import type { LocalStorage } from './storage.types';

describe('the read cache', () => {
  function counted() {
    const store = memoryStorage();
    const calls: string[] = [];
    const disk = { full: false };
    const spy: LocalStorage = {
      ...store,
      // The spread copies length as the number it was at that moment; the getter keeps it current.
      get length() {
        return store.length;
      },
      getItem: (key) => (calls.push(`get ${key}`), store.getItem(key)),
      setItem(key, value) {
        if (disk.full) throw new Error('disk full');
        calls.push(`set ${key}`);
        store.setItem(key, value);
      },
    };
    return { cache: withReadCache(spy), disk, store, calls };
  }

  test('reads a key once, absent ones too, and writes only what changed', () => {
    const { cache, store, calls } = counted();
    store.setItem('a', '1');
    expect([cache.getItem('a'), cache.getItem('a'), cache.getItem('b'), cache.getItem('b')]).toEqual(['1', '1', null, null]);
    cache.setItem('a', '1');
    cache.setItem('a', '2');
    cache.removeItem('a');
    expect(cache.getItem('a')).toBeNull();
    // The second reads of a and b, the write of the same '1' and the read after the removal are
    // answered by the cache. The one write logged is that of '2'; removals aren't logged.
    expect(calls).toEqual(['get a', 'get b', 'set a']);
    expect([cache.length, cache.key(0)]).toEqual([0, null]);
  });

  test('a write that failed is tried again', () => {
    const { cache, disk, store } = counted();
    disk.full = true;
    // If the cache kept the value that failed, the next write of '1' would look unchanged and be
    // skipped.
    expect(() => cache.setItem('a', '1')).toThrow('disk full');
    disk.full = false;
    cache.setItem('a', '1');
    expect(store.getItem('a')).toBe('1');
  });
});

describe('room for writes', () => {
  function small(limit: number) {
    const store = memoryStorage();
    const texts = () => Array.from({ length: store.length }, (_, index) => store.getItem(store.key(index)!)!);
    const used = () => texts().join('').length;
    return withRoomForWrites({
      ...store,
      get length() {
        return store.length;
      },
      setItem(key, value) {
        // Overwriting counts the difference, as the key's old value is taken off first. Keys
        // themselves take no room here.
        if (used() - (store.getItem(key)?.length ?? 0) + value.length > limit) throw new Error('quota');
        store.setItem(key, value);
      },
    });
  }
  const entry = (t: number) => JSON.stringify({ t: 1_700_000_000_000 + t, d: 'x'.repeat(75) });

  test('the oldest cache entries go first; preferences, the session and the indexes stay', () => {
    const store = small(1100);
    store.setItem('pref.haptics', '1');
    store.setItem('lc1:__index', '{}');
    for (let n = 1; n <= 10; n++) store.setItem(n % 2 ? `lc1:feed:${n}` : `ct1:dm:${n}`, entry(100 - n));
    // Ten entries of 101 characters and 3 for the first two keys make 1013, so 300 more pass the
    // limit of 1100. A higher n is older: one batch of five drops 10 down to 6, which leaves 508,
    // and the second try fits with 808.
    store.setItem('sb-session', 's'.repeat(300));

    expect(store.getItem('sb-session')).toHaveLength(300);
    expect([store.getItem('pref.haptics'), store.getItem('lc1:__index')]).toEqual(['1', '{}']);
    expect(['ct1:dm:10', 'lc1:feed:9', 'ct1:dm:8'].map((key) => store.getItem(key))).toEqual([null, null, null]);
    expect(store.getItem('lc1:feed:1')).not.toBeNull();
  });

  test('says so when nothing is left to drop', () => {
    const store = small(100);
    store.setItem('pref.a', 'a'.repeat(60));
    // 60 and 60 pass 100, and a preference is no cache entry, so the store's own error comes
    // through.
    expect(() => store.setItem('pref.b', 'b'.repeat(60))).toThrow('quota');
  });
});
