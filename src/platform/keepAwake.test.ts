/**
 * Runs the wake lock code against a page and a lock of its own making, and counts the locks still
 * held after hiding, showing and letting go.
 */
const locks: { released: boolean }[] = [];
const held = () => locks.filter(({ released }) => !released).length;
const page = Object.assign(new EventTarget(), { visibilityState: 'visible' });

function turn(visibilityState: string): void {
  // The browser lets go by itself.
  if (visibilityState === 'hidden') locks.forEach((lock) => (lock.released = true));
  Object.assign(page, { visibilityState }).dispatchEvent(new Event('visibilitychange'));
}

test('the screen stays on for whoever asks, also after a look at another tab, and for nobody who no longer does', async () => {
  // Both globals are in place before the import, because the module starts listening for app state
  // as it loads.
  Object.defineProperty(globalThis, 'document', { value: page });
  Object.defineProperty(navigator, 'wakeLock', {
    value: {
      async request() {
        const lock = { released: false, release: async () => void (lock.released = true) };
        locks.push(lock);
        return lock;
      },
    },
  });
  const { keepAwake, letSleep } = await import('./keepAwake');
  expect(await keepAwake('call')).toBe(true);
  turn('hidden');
  turn('visible');
  await Promise.resolve();
  // The first lock went with the hidden page, so the one held is the second, requested on return.
  expect(held()).toBe(1);
  await letSleep('call');
  expect(held()).toBe(0);

  // Letting go while the request is still under way must release the lock once it arrives.
  const asked = keepAwake('game');
  await letSleep('game');
  await asked;
  expect(held()).toBe(0);
});
