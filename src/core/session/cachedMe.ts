import type { OwnProfile } from '@/core/records/profile';
import { storage } from '@/platform/storage';

const KEY = 'qz:me:v1';

/** The own profile as it was last seen, when it belongs to this user. */
export function readCachedMe(uid: string | null | undefined): OwnProfile | null {
  try {
    const stored = JSON.parse(storage.getItem(KEY) ?? 'null');
    return uid && stored?.uid === uid && stored.me?.id === uid ? stored.me : null;
  } catch {
    return null;
  }
}

export function saveCachedMe(me: OwnProfile): void {
  try {
    storage.setItem(KEY, JSON.stringify({ uid: me.id, me }));
  } catch {
    // The next start waits for the network instead.
  }
}

export function clearCachedMe(): void {
  try {
    storage.removeItem(KEY);
  } catch {
    // It names its owner, so nobody else is shown it.
  }
}
