/** Thins out haptics of one kind that come faster than a finger can feel. */
export function createHapticGate(clock: () => number = Date.now) {
  const lastPass = new Map<string, number>();
  let fired = 0;
  let dropped = 0;

  return {
    pass(kind: string, gapMs: number): boolean {
      if (kind !== 'none' && gapMs > 0) {
        const now = clock();
        if (now - (lastPass.get(kind) ?? -Infinity) < gapMs) {
          dropped += 1;
          return false;
        }
        lastPass.set(kind, now);
      }
      fired += 1;
      return true;
    },
    stats: () => ({ fired, dropped }),
  };
}
