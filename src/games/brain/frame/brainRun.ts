import type { Raw } from '@/core/records/readers';
import { monoNow } from '../../minigames/roundClock';

/** The clock and the board of a game under way. They change without the screen being drawn again. */
export interface BrainRun {
  setRunning: (running: boolean) => void;
  ms: () => number;
  seconds: () => number;
  board: () => Raw;
  keep: (key: string, value: unknown) => void;
}

export function createBrainRun(elapsedMs = 0, saved: Raw = {}, now = monoNow): BrainRun {
  let done = elapsedMs;
  let since: number | null = null;
  const board = { ...saved };
  const ms = () => done + (since === null ? 0 : now() - since);
  return {
    setRunning(running) {
      if (running === (since !== null)) return;
      done = ms();
      since = running ? now() : null;
    },
    ms,
    seconds: () => Math.floor(ms() / 1000),
    board: () => board,
    keep(key, value) {
      board[key] = value;
    },
  };
}
