import { storage } from '@/platform/storage';

/** What a couple keeps on this phone. Always read afresh: at a sign-out it goes aside with its person. */
export const store = {
  get(key: string): string | null {
    try {
      return storage.getItem(key);
    } catch {
      return null;
    }
  },
  set(key: string, text: string): void {
    try {
      storage.setItem(key, text);
    } catch {
      // The game goes on with what the screen holds.
    }
  },
};
