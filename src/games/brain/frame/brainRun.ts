import type { Raw } from '@/core/records/readers';
import { createStopwatch, type Stopwatch } from '@/core/stopwatch';

/** The clock and the board of a game under way. They change without the screen being drawn again. */
export interface BrainRun extends Stopwatch {
  seconds: () => number;
  board: () => Raw;
  keep: (key: string, value: unknown) => void;
}

export function createBrainRun(elapsedMs = 0, saved: Raw = {}): BrainRun {
  const watch = createStopwatch(elapsedMs);
  const board = { ...saved };
  return {
    ...watch,
    seconds: () => Math.floor(watch.ms() / 1000),
    board: () => board,
    keep(key, value) {
      board[key] = value;
    },
  };
}
