/*
 * Keeps one screen wake lock request per tag, and asks again for each remaining tag when the app
 * becomes active.
 */
import { onAppState } from './appState';

const locks = new Map<string, Promise<WakeLockSentinel | undefined>>();

const requestLock = async () => navigator.wakeLock?.request('screen').catch(() => undefined);

export async function keepAwake(tag: string): Promise<boolean> {
  void letSleep(tag);
  const lock = requestLock();
  // The promise is stored before it settles, so that letSleep can find and release a lock still on
  // its way.
  locks.set(tag, lock);
  return (await lock) !== undefined;
}

export async function letSleep(tag: string): Promise<void> {
  const lock = locks.get(tag);
  locks.delete(tag);
  await (await lock)?.release();
}

// The browser lets go of every lock while the page is hidden.
onAppState((state) => {
  if (state === 'active') for (const tag of locks.keys()) locks.set(tag, requestLock());
});
