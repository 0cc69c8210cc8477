import { storage } from './storage';

/** Sessions that a full phone has no room for: they last until the app closes, and nobody is kept out. */
const unstored = new Map<string, string>();

export const authStorage = {
  getItem: (key: string): string | null => unstored.get(key) ?? storage.getItem(key),
  setItem(key: string, value: string): void {
    unstored.delete(key);
    try {
      storage.setItem(key, value);
    } catch {
      storage.removeItem(key);
      unstored.set(key, value);
    }
  },
  removeItem(key: string): void {
    unstored.delete(key);
    storage.removeItem(key);
  },
};
