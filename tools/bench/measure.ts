export interface Bench {
  name: string;
  run: () => unknown;
  /** Work of a known kind on the same data: machines differ, its share of them doesn't. */
  baseline: () => unknown;
  /** The most times its baseline that we promise. */
  promise: number;
}

export interface Figure {
  name: string;
  value: number;
  unit: string;
  /** The most that we promise; some figures are only told. */
  promise?: number;
}

const ROUNDS = 240;
const WARM_UP_MS = 1200;

/** The time of one call, in milliseconds, once the engine has compiled what it runs. Whatever else the machine does only adds to it, so the quick calls tell. */
export function measure(run: () => unknown): number {
  for (const until = performance.now() + WARM_UP_MS; performance.now() < until; ) run();
  const times = Array.from({ length: ROUNDS }, () => {
    const started = performance.now();
    run();
    return performance.now() - started;
  });
  return times.sort((a, b) => a - b)[ROUNDS >> 4]!;
}
