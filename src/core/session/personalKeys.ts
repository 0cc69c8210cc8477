import { storage } from '@/platform/storage';
import type { LocalStorage } from '@/platform/storage.types';
import { storedKeys } from '../storedJson';

let personal: readonly string[] = [];

/** Keys, and beginnings of keys, of what one person did on this phone: marks, bests, saves. */
export function setPersonalKeys(keys: readonly string[]): void {
  personal = keys;
}

const SET_ASIDE = 'own:';
const shelfOf = (userId: string) => `${SET_ASIDE}${userId}:`;

function move(store: LocalStorage, from: string, to: string): void {
  const value = store.getItem(from);
  store.removeItem(from);
  if (value !== null) store.setItem(to, value);
}

/** The next person on the phone finds a clean table; whoever left finds theirs as it was. */
export function setAsidePersonal(userId: string, store: LocalStorage = storage): void {
  for (const key of storedKeys(store)) {
    if (personal.some((start) => key.startsWith(start))) move(store, key, shelfOf(userId) + key);
  }
}

export function bringBackPersonal(userId: string, store: LocalStorage = storage): void {
  const shelf = shelfOf(userId);
  for (const key of storedKeys(store)) if (key.startsWith(shelf)) move(store, key, key.slice(shelf.length));
}
