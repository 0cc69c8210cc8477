const locks = new Map<string, Promise<WakeLockSentinel | undefined>>();

export async function keepAwake(tag: string): Promise<boolean> {
  await letSleep(tag);
  const lock = navigator.wakeLock?.request('screen').catch(() => undefined);
  if (!lock) return false;
  locks.set(tag, lock);
  return (await lock) !== undefined;
}

export async function letSleep(tag: string): Promise<void> {
  const lock = locks.get(tag);
  locks.delete(tag);
  await (await lock)?.release();
}
