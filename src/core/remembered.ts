import { storage } from '@/platform/storage';

/** Whether something was marked on this phone; `unreadable` counts where the storage gives no answer. */
export function isRemembered(key: string, unreadable = false): boolean {
  try {
    return storage.getItem(key) === '1';
  } catch {
    return unreadable;
  }
}

/** Marks what is done or asked only once. */
export function remember(key: string, on = true): void {
  try {
    if (on) storage.setItem(key, '1');
    else storage.removeItem(key);
  } catch {
    // It comes up again.
  }
}
