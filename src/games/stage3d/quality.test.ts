/*
 * Pins down how quality is chosen and lowered: render scale, starting tier, the frames at which
 * the performance watch speaks, and the floor a session remembers. The expected frame numbers
 * follow from the constants in PERF3D and must be worked out anew when those change.
 */
import { chooseTier, isHopeless, makePerfWatch, perfStep, renderScaleFor, worse } from './quality';
import { glFailedThisRun, makeSessionMemory, resetGlMemory } from './sceneMemory';

// Scales are cut to hundredths and never fall below a half: 1.25 / 2 gives 0.62, 1.25 / 2.75 gives
// 0.5. A ratio of 0 counts as 1.
test.each([
  [2, 3, 0.66],
  [1.25, 2, 0.62],
  [1.25, 2.75, 0.5],
  [2, 2, 1],
  [1, 0, 1],
])('at most %d pixels a point on a screen of %d', (maxDpr, ratio, scale) => {
  expect(renderScaleFor(maxDpr, ratio)).toBe(scale);
});

test('calm mode and a switch lower the tier', () => {
  const all = { enabled: true, userOn: true, calm: false, failed: false, native: true };
  expect(chooseTier(all)).toBe('high');
  expect(chooseTier({ ...all, calm: true })).toBe('mid');
  expect(chooseTier({ ...all, userOn: false })).toBe('off');
  expect(worse('high', 'mid')).toBe('mid');
});

/** The frames after which the watch spoke. */
function verdicts(...stretches: [frames: number, dt: number][]): number[] {
  const watch = makePerfWatch();
  const found: number[] = [];
  let frame = 0;
  // The comma counts the frame before its verdict is taken, so numbering starts at 1.
  for (const [frames, dt] of stretches) for (let i = 0; i < frames; i++) if ((frame++, perfStep(watch, dt))) found.push(frame);
  return found;
}

test.each<[string, [number, number][], number[]]>([
  ['smooth', [[600, 0.016]], []],
  ['somewhat slow: after two windows, and again after each', [[400, 0.028]], [225, 315]],
  ['a normal window between', [[135, 0.028], [90, 0.016], [180, 0.028]], [405]],
  ['hitches while it compiles', [[8, 1], [300, 0.016]], []],
  ['hopeless: after two seconds', [[40, 0.1]], [26]],
  ['half as fast as it should be, long after the start', [[300, 0.016], [70, 0.034]], [359]],
  ['a second of loading in the midst of it', [[300, 0.016], [20, 0.06], [300, 0.016]], []],
  ['three frames a second', [[20, 0.33]], [14]],
])('frame times: %s', (_, stretches, expected) => {
  expect(verdicts(...stretches)).toEqual(expected);
}); // prettier-ignore

test.each([
  ['three frames a second', [...Array(14).fill(0.33)], true],
  ['one hitch on a slow phone', [...Array(60).fill(0.03), 0.25], false],
])('%s', (_, frames, hopeless) => {
  // A lone hitch lifts the typical time from about 0.03 to 0.06, still under the limit of 0.1.
  const watch = makePerfWatch();
  for (const dt of frames) perfStep(watch, dt);
  expect(isHopeless(watch)).toBe(hopeless);
});

test('a slow game steps down alone, a failure ends 3D everywhere until the app starts anew', () => {
  const [one, other] = [makeSessionMemory(), makeSessionMemory()];
  one.noteSlow('high');
  expect([one.floor(), other.floor()]).toEqual(['mid', 'high']);
  // A repeated report about a tier already left must not lower the floor again.
  one.noteSlow('high');
  expect(one.floor()).toBe('mid');
  other.noteFailure();
  expect([one.floor(), other.floor(), glFailedThisRun()]).toEqual(['off', 'off', true]);
  resetGlMemory();
  expect([one.floor(), other.floor()]).toEqual(['mid', 'off']);
});
