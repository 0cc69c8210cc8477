import { storage } from '@/platform/storage';
import type { LocalStorage } from '@/platform/storage.types';
import { parseJson } from './parseJson';

/** The phone's storage may refuse at any time. Whoever reads and writes here can do without it for once. */

export function readText(key: string, store: LocalStorage = storage): string | null {
  try {
    return store.getItem(key);
  } catch {
    return null;
  }
}

/** Whether the text was stored. */
export function writeText(key: string, text: string, store: LocalStorage = storage): boolean {
  try {
    store.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}

/** Null where there is nothing, or nothing that can be read. */
export const readJson = (key: string, store?: LocalStorage): unknown => parseJson(readText(key, store) ?? 'null');

interface WriteOptions {
  store?: LocalStorage;
  /** In UTF-16 code units of the text. */
  maxLength?: number;
}

/** Whether the value was stored. */
export function writeJson(key: string, value: unknown, { store = storage, maxLength = Infinity }: WriteOptions = {}): boolean {
  try {
    const text = JSON.stringify(value);
    if (text.length > maxLength) return false;
    store.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}

/** Taken before anything moves, since moving shifts what stands at which index. */
export const storedKeys = (store: LocalStorage = storage): string[] =>
  store.keys?.() ??
  Array.from({ length: store.length }, (_, index) => store.key(index)).filter((key): key is string => key !== null);

export function removeStored(key: string, store: LocalStorage = storage): void {
  try {
    store.removeItem(key);
  } catch {
    // It goes with the next wipe.
  }
}
