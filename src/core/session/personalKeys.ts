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

/** A phone whose storage fails keeps nobody from signing out or in. */
function quietly(move: () => void): void {
  try {
    move();
  } catch (error) {
    console.warn('[session] what is personal could not be moved', error);
  }
}

const moveKeys = (store: LocalStorage, matches: (key: string) => boolean, renamed: (key: string) => string): void =>
  quietly(() => {
    for (const key of storedKeys(store).filter(matches)) {
      quietly(() => {
        const value = store.getItem(key);
        store.removeItem(key);
        if (value !== null) store.setItem(renamed(key), value);
      });
    }
  });

/** The next person on the phone finds a clean table; whoever left finds theirs as it was. */
export const setAsidePersonal = (userId: string, store: LocalStorage = storage): void =>
  moveKeys(store, (key) => personal.some((start) => key.startsWith(start)), (key) => shelfOf(userId) + key);

export function bringBackPersonal(userId: string, store: LocalStorage = storage): void {
  const shelf = shelfOf(userId);
  moveKeys(store, (key) => key.startsWith(shelf), (key) => key.slice(shelf.length));
}
