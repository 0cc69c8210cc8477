/*
 * Keeps chosen answers in a synchronous key-value storage, each wrapped with the time of its
 * writing. An index of keys and times, read once per storage and then held in memory, serves
 * eviction and removal by prefix. Writing stores the entry first and the index after it; reading
 * goes by the entry alone and drops what is too old or of an outdated shape.
 */
import type { LocalStorage } from '@/platform/storage.types';
import { isRecord } from '../records/readers';
import { removeKeys } from '../session/userStorage';
import { readJson, removeStored, writeJson } from '../storedJson';

const NS = 'lc1:';
/**
 * Begins with the namespace as well, so removing everything takes the stored index along.
 */
export const INDEX_KEY = 'lc1:__index';
export const MAX_AGE_MS = 7 * 24 * 60 * 60 * 1000;
/** In UTF-16 code units of the entry's text. */
export const MAX_BYTES = 200_000;
const MAX_ENTRIES = 100;
export const INDEX_FLUSH_MS = 2000;

/** With a colon at its end: the family's keys. Without: that key and all that begin with it. */
export const PERSIST_PREFIXES = [
  'user:',
  'ptab:',
  'feed:',
  'channels:all',
  'communities',
  'games:community',
  'games:mine',
  'engage:',
  'league',
  'shop',
  'drops',
  'events',
  'plans:mine',
  'friends',
  'suggestions',
  'puzzles:',
  'lb:global:',
  'gb:',
  'buzz:home:',
  'buzz:following',
  'buzz:e:',
  'buzz:adda:',
  'buzz:takes:',
  'dm:inbox',
  'comments:',
  'product:',
] as const;

/**
 * A family prefix needs something after its colon: `user:a` is kept, the bare `user:` is not.
 * `league` has no colon at its end, so both it and `league:x` pass.
 */
export const persistable = (key: string): boolean =>
  PERSIST_PREFIXES.some((prefix) => key.startsWith(prefix) && !(prefix.endsWith(':') && key === prefix));

/** Which entries a storage holds and when each was written. Read once, then kept here. */
type Index = Map<string, number>;

const indexes = new WeakMap<LocalStorage, Index>();
/**
 * Storages whose index in memory is ahead of the stored one. One timer serves them all.
 */
const dirty = new Set<LocalStorage>();
let indexTimer: ReturnType<typeof setTimeout> | undefined;

function indexFor(storage: LocalStorage): Index {
  let index = indexes.get(storage);
  if (!index) {
    const stored = readJson(INDEX_KEY, storage);
    // A time that is no number becomes 0, which makes its entry the first to be evicted. A stored
    // index that is no record counts as empty.
    index = new Map(isRecord(stored) ? Object.entries(stored).map(([key, at]) => [key, Number(at) || 0]) : []);
    indexes.set(storage, index);
  }
  return index;
}

function writeIndex(storage: LocalStorage): void {
  dirty.delete(storage);
  writeJson(INDEX_KEY, Object.fromEntries(indexFor(storage)), { store: storage });
}

export function flushIndex(storage?: LocalStorage): void {
  // The set is copied because `writeIndex` takes storages out of it during the loop. When a single
  // storage is flushed, the timer goes on for the others.
  for (const changed of storage ? [storage] : [...dirty]) if (dirty.has(changed)) writeIndex(changed);
  if (dirty.size > 0) return;
  clearTimeout(indexTimer);
  indexTimer = undefined;
}

const removeEntry = (storage: LocalStorage, key: string) => removeStored(NS + key, storage);

/** Profiles stored before they had a cover and a display name. */
export const staleShape = (key: string, value: unknown): boolean =>
  key.startsWith('user:') && isRecord(value) && !('cover_url' in value && 'display_name' in value);

export function readEntry(storage: LocalStorage, key: string, now = Date.now()): unknown {
  if (!persistable(key)) return undefined;
  const entry = readJson(NS + key, storage);
  // Nothing that can be read is there, so nothing is removed either.
  if (entry === null) return undefined;
  const usable = isRecord(entry) && typeof entry.t === 'number' && now - entry.t <= MAX_AGE_MS;
  if (usable && !staleShape(key, entry.d)) return entry.d;
  removeEntry(storage, key);
  return undefined;
}

function evictOldest(storage: LocalStorage, index: Index): void {
  const oldestFirst = [...index].sort(([, a], [, b]) => a - b);
  // With 101 entries the slice holds one key. It holds more if the index was read with a larger
  // surplus.
  for (const [key] of oldestFirst.slice(0, index.size - MAX_ENTRIES)) {
    index.delete(key);
    removeEntry(storage, key);
  }
}

/** Whether the entry was written. */
export function writeEntry(storage: LocalStorage, key: string, value: unknown, t = Date.now()): boolean {
  if (!persistable(key) || value === undefined) return false;
  // A refused write ends here, before the index is touched, so the earlier entry and its time stay
  // as they were.
  if (!writeJson(NS + key, { t, d: value }, { store: storage, maxLength: MAX_BYTES })) return false;

  const index = indexFor(storage);
  const known = index.has(key);
  index.set(key, t);
  // For a known key only the time changes, so its index can wait up to two seconds and many writes
  // share one. Should the app end before that, the key is still listed and the entry carries its
  // own time. A new key is written at once, as removal by prefix finds only what the index lists.
  if (known) {
    dirty.add(storage);
    indexTimer ??= setTimeout(flushIndex, INDEX_FLUSH_MS);
    return true;
  }
  if (index.size > MAX_ENTRIES) evictOldest(storage, index);
  writeIndex(storage);
  return true;
}

/** Removes everything of this cache, whether the index lists it or not: it may belong to the user who left. */
function removeAll(storage: LocalStorage): void {
  indexFor(storage).clear();
  // Otherwise a later flush would write an empty index back into the cleared storage.
  dirty.delete(storage);
  try {
    removeKeys(storage, (key) => key.startsWith(NS));
  } catch (error) {
    console.warn('[cache] stored answers could not be removed', error);
  }
}

export function removeEntries(storage: LocalStorage, prefix = ''): void {
  if (!prefix) return removeAll(storage);
  const index = indexFor(storage);
  // A Map may lose the current key while it is being walked, so no copy is needed.
  for (const key of index.keys()) {
    if (!key.startsWith(prefix)) continue;
    index.delete(key);
    removeEntry(storage, key);
  }
  writeIndex(storage);
}
