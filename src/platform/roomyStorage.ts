import type { LocalStorage } from './storage.types';

const isCacheEntry = (key: string) => /^(lc1|ct1):(?!__index$)/.test(key);

/** Cache entries carry the time they were written as `t`. */
const writtenAt = (text: string | null) => Number(/"t":(\d{12,})/.exec(text ?? '')?.[1] ?? 0);

/** When a write doesn't fit, cache entries make room for it, a few at a time, oldest first. */
export function withRoomForWrites(store: LocalStorage): LocalStorage {
  function cacheEntries(except: string): string[] {
    const entries: { key: string; at: number }[] = [];
    for (let index = 0; index < store.length; index++) {
      const key = store.key(index);
      if (key !== null && key !== except && isCacheEntry(key)) entries.push({ key, at: writtenAt(store.getItem(key)) });
    }
    return entries.sort((a, b) => a.at - b.at).map(({ key }) => key);
  }
  return {
    get length() {
      return store.length;
    },
    key: (index) => store.key(index),
    getItem: (key) => store.getItem(key),
    removeItem: (key) => store.removeItem(key),
    clear: () => store.clear(),
    setItem(key, value) {
      let droppable: string[] | undefined;
      for (;;) {
        try {
          return store.setItem(key, value);
        } catch (error) {
          droppable ??= cacheEntries(key);
          if (droppable.length === 0) throw error;
          for (const old of droppable.splice(0, 5)) store.removeItem(old);
        }
      }
    },
  };
}
