/*
 * Feeds made-up gravity readings to the tilt code and checks the answers that come out. play walks
 * a pose tracker through positions at 25 ms a reading and without a gyroscope, so the pitch rests
 * on gravity alone; it returns the events and the last tracker. Further tests cover the plain tilt
 * tracker, units, swipes, the lock between answers and the choice of input.
 */
import { isLandscapeGravity, toG } from './gravity';
import { createPose, type PoseEvent, type PoseTracker, recalibrate, stepPose } from './poseTracker';
import { createScorer, inputMode, swipeAction } from './tiltInput';
import { calibrate, createTracker, stepTracker } from './tiltTracker';

/** Sideways, its screen turned up by so many degrees. */
const held = (degrees: number) => ({ x: Math.cos((degrees * Math.PI) / 180), y: 0, z: Math.sin((degrees * Math.PI) / 180) });

/** Somebody who holds one position after another: degrees, then milliseconds. */
function play(moves: readonly (readonly [degrees: number, ms: number])[], tracker: PoseTracker = createPose(false)) {
  const events: PoseEvent[] = [];
  // A lastT of 0 stands for no reading yet, so a fresh tracker starts at 1000 instead.
  let [t, now] = [tracker.lastT || 1000, tracker];
  for (const [degrees, ms] of moves) {
    for (const end = t + ms; t < end; ) {
      t += 25;
      const step = stepPose(now, { a: held(degrees), t }, true);
      now = step.tracker;
      if (step.event) events.push(step.event);
    }
  }
  return { events, tracker: now };
}

// The nod lasts 150 ms, short of the 200 ms hold. At −20 the phone is neither past 32 nor within
// 13 of level, so the −50 after it gives nothing, and only the one after 0 counts. In the last row
// the fall to −88 first counts as right and is then undone, while the earlier pass stands.
test.each<[string, [number, number][], PoseEvent[]]>([
  ['down is right, once', [[0, 300], [-50, 2400]], ['correct']],
  ['up is a pass', [[0, 300], [50, 500]], ['pass']],
  ['a nod is nothing', [[0, 300], [-45, 150], [0, 400]], []],
  ['the next answer needs a straight phone first', [[0, 300], [-50, 500], [-20, 500], [-50, 500], [0, 500], [-50, 500]], ['correct', 'correct']],
  ['laid on its face at once, it is taken back', [[0, 300], [-50, 400], [-88, 2600]], ['correct', 'undo']],
  ['a pass isn’t', [[0, 300], [50, 400], [0, 300], [-20, 100], [-88, 3000]], ['pass', 'correct', 'undo']],
])('%s', (_, moves, expected) => expect(play(moves).events).toEqual(expected));

test('an iPhone, which tells gravity the other way round, answers alike', () => {
  const step = (tracker: PoseTracker, degrees: number, t: number) => {
    const { x, y, z } = held(degrees);
    return stepPose(tracker, { a: { x: -x, y, z: -z }, t }, true);
  };
  let now = step(createPose(true), 0, 1000);
  for (let t = 1025; now.event === null && t < 2000; t += 25) now = step(now.tracker, -50, t);
  expect([now.event, now.tracker.side]).toEqual(['correct', 1]);
});

test('upright nothing counts, and the way it is held becomes level', () => {
  // Gravity almost along y makes a roll of about 84 degrees, past the 55 of portraitIn, and the
  // loop outlasts the 300 ms hold.
  let now = createPose(false);
  for (let t = 1000; t < 2000; t += 25) now = stepPose(now, { a: { x: 0.1, y: 0.99, z: 0 }, t }, true).tracker;
  expect(stepPose(now, { a: { x: 0.1, y: 0.99, z: 0 }, t: 2000 }, true).pose).toBe('portrait');

  let leaning = createPose(false);
  for (let t = 1000; t < 2500; t += 25) leaning = stepPose(leaning, { a: held(20), t }, false).tracker;
  const level = recalibrate(leaning);
  expect(Math.round(level.neutral)).toBe(20);
  // From a level of 20, −5 is 25 degrees down and short of the 32 needed; −25 is 45 down and
  // counts.
  expect(play([[20, 300], [-5, 600]], level).events).toEqual([]);
  expect(play([[20, 300], [-25, 600]], level).events).toEqual(['correct']);
});

test('a phone that is shaken says nothing', () => {
  // Just over the maxG of 1.3, yet under the 4 above which toG divides.
  const { tracker } = stepPose(createPose(false), { a: { x: 1.31, y: 0, z: 0 }, t: 1 }, true);
  expect([tracker.rejected, tracker.samples]).toEqual([1, 0]);
});

test('tilts alone will do', () => {
  expect([calibrate([], false).issue, calibrate([{ x: 3, y: 0, z: 0 }], false).issue, calibrate([{ x: 0.1, y: 1, z: 0 }], false).issue]).toEqual(['nodata', 'shaky', 'portrait']);
  // Level is 5 here, so −50 is 55 degrees down. Held for a second it answers once, since the phone
  // never comes back to level.
  let now = createTracker(calibrate([held(5)], false));
  const events = Array.from({ length: 40 }, (_, i) => {
    const step = stepTracker(now, held(-50), i * 25, false);
    now = step.tracker;
    return step.event;
  });
  expect(events.filter(Boolean)).toEqual(['correct']);
});

test('gravity in either unit, and what counts as sideways', () => {
  expect(toG({ x: 0, y: 0, z: 9.81 })).toEqual({ x: 0, y: 0, z: 1 });
  expect([{ x: 0.8, y: 0.5, z: 0 }, { x: 0.5, y: 0.8, z: 0 }, { x: 2, y: 0, z: 0 }].map((v) => isLandscapeGravity(v))).toEqual([true, false, false]);
});

test('swipes, and one answer at a time', () => {
  expect([swipeAction(50, 0, 0, 0), swipeAction(0, 0, 0, 600), swipeAction(-60, 60, 0, 0)]).toEqual([null, 'correct', 'pass']);
  const passes = createScorer();
  // The refused try at 449 doesn't start the lock again, so 450 gets through.
  expect([0, 449, 450].map((t) => passes(true, t))).toEqual([true, false, true]);
  expect([inputMode(null, 0, 0, 9), inputMode(true, 100, 0, 1600), inputMode(true, 100, 0, 1601), inputMode(false, 1, 1, 1)]).toEqual(['pending', 'tilt', 'fallback', 'fallback']);
});
