export const BURST_HOLD_MS = 300;
/** How often a held button is stepped. */
export const BURST_EVERY_MS = 120;
export const BURST_MAX = 20;
export const BURST_MAX_MS = 3000;

export interface BurstHoldHandlers {
  onTap: () => void;
  /** One more rises; `n` of them so far. */
  onSpawn: (n: number) => void;
  onSend: (count: number, durationMs: number) => void;
}

/** A reaction button: a tap throws one, holding it rains them. The view says when it is pressed, held and let go. */
export function createBurstHold({ onTap, onSpawn, onSend }: BurstHoldHandlers) {
  let downAt = -1;
  let spawned = 0;
  let firstSpawnAt = -1;
  let finished = true;

  function finish(at: number): void {
    finished = true;
    if (spawned >= 2) onSend(Math.min(BURST_MAX, spawned), Math.min(BURST_MAX_MS, Math.max(0, at - firstSpawnAt)));
    else if (spawned === 1) onSend(1, 0);
    // Let go before the first one rose: a slow tap is a tap.
    else onTap();
  }

  return {
    down(at: number): void {
      downAt = at;
      spawned = 0;
      firstSpawnAt = -1;
      finished = false;
    },
    /** Whether to go on stepping. */
    step(at: number): boolean {
      if (finished) return false;
      if (at - downAt < BURST_HOLD_MS) return true;
      if (firstSpawnAt < 0) firstSpawnAt = at;
      if (spawned < BURST_MAX && at - firstSpawnAt < BURST_MAX_MS) {
        spawned += 1;
        onSpawn(spawned);
        return true;
      }
      finish(at);
      return false;
    },
    up(at: number): void {
      if (!finished) finish(at);
    },
    /** Whether it rains. */
    get active(): boolean {
      return !finished && spawned > 0;
    },
  };
}

export type BurstHold = ReturnType<typeof createBurstHold>;
