/** Counted frames. */
const WINDOW = 60;
const SLOW_MS = 20;
/** Longer than this is a hitch, which says nothing of the drawing. */
const HITCH_MS = 120;

/** How the frames of a round went; `low` stays once it is true. */
export interface RunnerPerf {
  sum: number;
  n: number;
  slow: number;
  low: boolean;
}

export function makePerf(): RunnerPerf {
  'worklet';
  return { sum: 0, n: 0, slow: 0, low: false };
}

/** True once the phone has shown twice in a row that it can't keep up. */
export function watchFrame(perf: RunnerPerf, ms: number): boolean {
  'worklet';
  if (perf.low) return true;
  if (!(ms > 0) || ms > HITCH_MS) return false;
  perf.sum += ms;
  if (++perf.n < WINDOW) return false;
  perf.slow = perf.sum / perf.n > SLOW_MS ? perf.slow + 1 : 0;
  perf.sum = 0;
  perf.n = 0;
  perf.low = perf.slow >= 2;
  return perf.low;
}

export const reportLowQ = (tag: string): void => console.log(`[perf] lowQ tripped: ${tag}`);
