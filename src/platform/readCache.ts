import type { LocalStorage } from './storage.types';

/** Keeps what was read and written in memory: repeated reads and unchanged writes never reach the store. */
export function withReadCache(store: LocalStorage): LocalStorage {
  const known = new Map<string, string | null>();
  return {
    get length() {
      return store.length;
    },
    key: (index) => store.key(index),
    ...(store.keys && { keys: () => store.keys!() }),
    getItem(key) {
      const cached = known.get(key);
      if (cached !== undefined) return cached;
      const value = store.getItem(key);
      known.set(key, value);
      return value;
    },
    setItem(key, value) {
      const text = String(value);
      if (known.get(key) === text) return;
      // Forgotten first, so that a failed write is tried again next time.
      known.delete(key);
      store.setItem(key, text);
      known.set(key, text);
    },
    removeItem(key) {
      known.set(key, null);
      store.removeItem(key);
    },
    clear() {
      known.clear();
      store.clear();
    },
  };
}
