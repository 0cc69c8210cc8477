/*
 * Checks the pose arithmetic without rendering anything, by sampling whole passes of the clock for
 * each mood.
 */
import { type Keyframe, MASCOT_PERIOD_MS, POSE_MOODS, mascotPose, track } from './mascotPose';

const REST = { ty: 0, sx: 1, sy: 1, rot: 0 };
/**
 * Every second millisecond of one pass: 5,400 samples, from 0 to 10,798.
 */
const CLOCK = Array.from({ length: MASCOT_PERIOD_MS / 2 }, (_, i) => i * 2);

/**
 * Degrees get 50 times the room of the other values: 0.01 allows half a degree.
 */
const near = (a: typeof REST, b: typeof REST, room: number) =>
  (Object.keys(a) as (keyof typeof REST)[]).every((key) => Math.abs(a[key] - b[key]) <= (key === 'rot' ? room * 50 : room));

test.each(POSE_MOODS)('%s starts at rest, moves without a jump, also into its next pass, and can be faded out', (mood) => {
  expect(mascotPose(mood, 0, 1)).toEqual(REST);
  expect(mascotPose(mood, 1234, 0)).toEqual(REST);
  expect(near(mascotPose(mood, MASCOT_PERIOD_MS, 1), REST, 1e-9)).toBe(true);
  const jumps = CLOCK.filter((t) => !near(mascotPose(mood, t, 1), mascotPose(mood, t + 2, 1), 0.01));
  expect(jumps).toEqual([]);
});

test.each([
  ['sad-droop', 1.2],
  ['idle', 2.8],
] as const)('%s sways one way, by at most %f degrees', (mood, most) => {
  // By 4,000 ms the droop, which ends at 3,500, is over and only the slow sway is left.
  const turns = CLOCK.filter((t) => t > 4000).map((t) => mascotPose(mood, t, 1).rot);
  expect(Math.max(...turns)).toBeCloseTo(0, 5);
  expect(Math.min(...turns)).toBeCloseTo(-most, 3);
});

test('a happy mascot leaves the ground', () => {
  expect(Math.min(...CLOCK.map((t) => mascotPose('happy-hop', t, 1).ty))).toBeLessThan(-0.07);
});

test('a track holds its ends and shapes what lies between', () => {
  const keys: Keyframe[] = [[100, 1, 0], [200, 3, 0], [300, 1, 2], [400, 2, 3]];
  // At 250 the ease out has covered 0.875 of the way from 3 to 1, hence 1.25.
  expect([0, 100, 150, 250, 350, 400, 900].map((t) => track(t, keys))).toEqual([1, 1, 2, 1.25, 1.125, 2, 2]);
  expect([0, 5, 900].map((t) => track(t, [[5, 7, 1]]))).toEqual([7, 7, 7]);
});
