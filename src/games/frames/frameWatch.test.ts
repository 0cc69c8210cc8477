/*
 * Feeds runs of equal frames to one watcher and checks its last answer.
 */
import { makePerf, watchFrame } from './frameWatch';

// A window is 60 counted frames: 119 leave the second one short, and frames of 500 or 0 ms count
// in neither.
test.each<[string, [count: number, ms: number][], boolean]>([
  ['slow throughout', [[119, 25]], false],
  ['slow for two windows', [[120, 25]], true],
  ['slow, smooth, slow', [[60, 25], [60, 16], [60, 25]], false],
  ['just fast enough', [[240, 20]], false],
  ['slow with hitches between', [[60, 25], [30, 500], [30, 0], [60, 25]], true],
  ['slow once, smooth for good', [[120, 25], [300, 8]], true],
])('%s', (_, frames, low) => {
  const perf = makePerf();
  let last = false;
  for (const [count, ms] of frames) for (let i = 0; i < count; i++) last = watchFrame(perf, ms);
  expect(last).toBe(low);
}); // prettier-ignore
