export interface Bench {
  name: string;
  run: () => unknown;
  /** Work of a known kind on the same data: machines differ, its share of them doesn't. */
  baseline: () => unknown;
  /** The most times its baseline that we promise. */
  promise: number;
}

const ROUNDS = 61;

/** The median time of one call, in milliseconds. */
export function measure(run: () => unknown): number {
  const times = Array.from({ length: ROUNDS }, () => {
    const started = performance.now();
    run();
    return performance.now() - started;
  });
  return times.sort((a, b) => a - b)[ROUNDS >> 1]!;
}
