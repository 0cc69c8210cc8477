export interface Stopwatch {
  setRunning: (running: boolean) => void;
  ms: () => number;
}

/** Counts the time in which it runs, on from what it counted before. */
export function createStopwatch(countedMs = 0): Stopwatch {
  let counted = countedMs;
  let since: number | null = null;
  const ms = () => counted + (since === null ? 0 : performance.now() - since);
  return {
    setRunning(running) {
      counted = ms();
      since = running ? performance.now() : null;
    },
    ms,
  };
}
