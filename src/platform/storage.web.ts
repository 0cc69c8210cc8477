import { memoryStorage } from './memoryStorage';
import { withRoomForWrites } from './roomyStorage';
import type { LocalStorage } from './storage.types';

/** A browser keeps its storage in memory already, and other tabs write to it: no read cache on top. */
const browserStorage = (): LocalStorage | undefined => {
  try {
    return typeof document === 'undefined' ? undefined : window.localStorage;
  } catch {
    return undefined; // Blocked by the user's settings.
  }
};

export const storage = withRoomForWrites(browserStorage() ?? memoryStorage());
