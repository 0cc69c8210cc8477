/*
 * Plays whole worlds without a screen and checks the rules by what is left in the jar, the score
 * and the events. Bodies are put in place by hand, and time passes only through `step`, by frames
 * of 1/60 s or by single ticks of STEP. Seeds are fixed, so each run repeats exactly.
 */
import { emit } from '../frames/road';
import { RADII, SP_BOMB, SP_NONE, SP_WILD, TIER_POINTS, TOP_TIER } from './snacks';
import { aimAt, landingY } from './squishAim';
import { SLEEP_T } from './squishPhysics';
import { carelessThrow } from './squishPlayer';
import { METER_FULL, POWER_MAX, arm, drop, popAt, popSmallest, swapNext, tiltJar } from './squishRules';
import { countdownLeft, quiet, step } from './squishStep';
import {
  EV_BEST,
  EV_DANGER,
  EV_MERGE,
  EV_OVER,
  EV_TICK,
  JAR_H,
  LINE_Y,
  MAX_EVENTS,
  PH_OVER,
  SLOWMO,
  STEP,
  type SquishWorld,
  addBody,
  findBody,
  makeWorld,
} from './squishWorld';

const run = (w: SquishWorld, seconds: number) => {
  for (let i = Math.round(60 * seconds); i > 0; i--) step(w, 1 / 60);
  return w;
};
/**
 * Events up to `evN`, in the order in which they were emitted.
 */
const heard = (w: SquishWorld) => w.ev.slice(0, w.evN);

/** Somebody sleeps over the line. */
function overfull(level: 'normal' | 'hard'): SquishWorld {
  // The only body sleeps, so nobody is awake and `sleeps` doesn't ask what holds it: it stays
  // hanging over the line.
  const w = makeWorld(3, level);
  addBody(w, 8, 0.5, LINE_Y + 0.1);
  w.sl[0] = SLEEP_T;
  w.age[0] = 2;
  w.cN[0] = 1;
  return w;
}

test('the same seed and the same hands give the same run, which ends by itself', () => {
  const [one, other] = [0, 0].map(() => {
    const w = makeWorld(77);
    while (!w.finished && w.t < 900) {
      // The angle sweeps slowly from one side to the other, with no chance involved.
      if (w.tk % 60 === 0) carelessThrow(w, (w.tk / 160) % 1);
      // Nobody listens: the end must not hang on an event that found no room.
      step(w, 1 / 60);
    }
    return w;
  });
  expect(one!.finished).toBe(true);
  expect(one!.evN).toBe(MAX_EVENTS);
  expect(one!.merges).toBeGreaterThan(30);
  expect(other).toEqual(one);
});

test.each([
  [0.95, 0.2],
  [0.02, 0.35],
  [0.7, 1.1],
])('a throw at %d, %d goes where the dotted line says, off the walls too', (x, y) => {
  const w = makeWorld(5);
  // Two large ones settle first, so that the throws have something to hit.
  addBody(w, 8, 0.2, JAR_H - 0.188);
  addBody(w, 9, 0.7, JAR_H - 0.216);
  run(w, 1);
  aimAt(w, x, y);
  const [ex, ey] = [w.trEx, w.trEy];
  drop(w);
  const shot = w.n - 1;
  // The smallest distance is kept, because the tick of the hit may already push the throw away
  // from the end of the line.
  let nearest = 1;
  while (w.sh[shot] === 1 && w.t < 5) {
    step(w, STEP);
    nearest = Math.min(nearest, Math.hypot(w.x[shot]! - ex, w.y[shot]! - ey));
  }
  expect(nearest).toBeLessThan(0.015);
});

test('straight down the next snack rests on the floor, or on whoever is below', () => {
  const w = makeWorld(5);
  const r = RADII[w.cur]!;
  expect(landingY(w)).toBeCloseTo(JAR_H - r);
  addBody(w, 5, 0.5, 1);
  // This one lies higher but too far to the side to be met, so it must not count.
  addBody(w, 10, 0.9, 0.3);
  expect(landingY(w)).toBeCloseTo(1 - RADII[5]! - r);
});

test('a stalled frame slows the jar, and a lost run moves slowly for a moment', () => {
  const w = makeWorld(1);
  step(w, 0.5);
  // Half a second is cut down to six ticks.
  expect(w.tk).toBe(6);
  w.phase = PH_OVER;
  w.acc = 0;
  step(w, 1 / 60);
  expect(w.acc).toBeCloseTo(SLOWMO / 60);
  w.calm = true;
  w.acc = 0;
  step(w, 1 / 60);
  // The slowed frame was too short for a tick. In calm mode there is no slow motion, so a full
  // frame adds two: 6 + 0 + 2.
  expect(w.tk).toBe(8);
});

test.each([['normal', 3], ['hard', 2.2]] as const)('over the line on %s a run is lost after %d s', (level, limit) => {
  const w = overfull(level);
  run(w, 0.1);
  expect(countdownLeft(w)).toBe(3);
  run(w, limit);
  expect(w.phase).toBe(PH_OVER);
  // The shorter limit on hard leaves room for two ticks of the countdown instead of three.
  expect(heard(w).filter((id) => id === EV_DANGER || id === EV_TICK || id === EV_OVER)).toEqual(
    level === 'normal' ? [EV_DANGER, EV_TICK, EV_TICK, EV_TICK, EV_OVER] : [EV_DANGER, EV_TICK, EV_TICK, EV_OVER],
  );
  expect(drop(w)).toBe(false);
}); // prettier-ignore

test('two alike become the next; two kings leave nothing but points', () => {
  const w = makeWorld(2);
  // A record of 5 is beaten by the 11 points for tier 3.
  w.best = 5;
  addBody(w, 2, 0.5, 1);
  addBody(w, 2, 0.55, 1);
  addBody(w, 2, 0.6, 1);
  step(w, STEP);
  // All three touch, yet only one pair merges in a tick.
  expect(w.tier.slice(0, w.n).toSorted((a, b) => a - b)).toEqual([2, 3]);
  expect([w.score, w.combo, heard(w).includes(EV_MERGE + 3), heard(w).includes(EV_BEST)]).toEqual([TIER_POINTS[3], 1, true, true]);
  const king = makeWorld(2);
  addBody(king, TOP_TIER, 0.4, 1);
  addBody(king, TOP_TIER, 0.6, 1);
  step(king, STEP);
  expect([king.n, king.score]).toEqual([0, 2 * TIER_POINTS[TOP_TIER]!]);
});

test('nobody sleeps in the air when what held it goes', () => {
  const w = makeWorld(4);
  addBody(w, 6, 0.5, JAR_H - 0.14);
  const upper = w.uid[addBody(w, 4, 0.5, JAR_H - 0.37)]!;
  run(w, 3);
  expect(quiet(w)).toBe(true);
  // Wakes the lower one and shoves it out from under the other.
  w.sl[0] = 0;
  w.vx[0] = 3;
  run(w, 0.3);
  expect(w.sl[findBody(w, upper)]).toBeLessThan(SLEEP_T);
});

test('a bomb clears the small ones, a wild lifts what it meets, and neither takes the next snack', () => {
  const w = makeWorld(9);
  [w.bombs, w.wilds] = [1, 1];
  addBody(w, 9, 0.5, JAR_H - 0.216);
  addBody(w, 1, 0.5, JAR_H - 0.47);
  const line = [w.cur, w.next];
  // With a bomb armed a swap is refused.
  expect([arm(w, SP_BOMB), swapNext(w), drop(w)]).toEqual([true, false, true]);
  run(w, 1.5);
  // The blast pays double for the small one but isn't a merge; tier 9 is too large to go.
  expect([w.tier.slice(0, w.n), w.score, w.merges, w.bombs]).toEqual([[9], 2 * TIER_POINTS[1]!, 0, 0]);
  // Read from left to right: no bomb is left, the wild is armed, put away, and armed again before
  // the throw.
  expect([arm(w, SP_BOMB), arm(w, SP_WILD), w.special, arm(w, SP_WILD), w.special, arm(w, SP_WILD), drop(w)]).toEqual([false, true, SP_WILD, true, SP_NONE, true, true]);
  run(w, 1.5);
  expect([w.tier.slice(0, w.n), [w.cur, w.next]]).toEqual([[TOP_TIER], line]);
});

test('the meter gives a bomb, then a wild; what finds no room is lost', () => {
  const w = makeWorld(9);
  const merge = () => {
    // Making tier 1 adds 2, so 59 becomes 61: one gift, and 1 is carried over.
    w.meter = METER_FULL - 1;
    addBody(w, 0, 0.5, 1);
    addBody(w, 0, 0.52, 1);
    step(w, STEP);
    w.n = 0;
  };
  merge();
  expect([w.bombs, w.wilds, w.meter]).toEqual([1, 0, 1]);
  w.bombs = POWER_MAX;
  // The first of these gives the wild. The second would give a bomb, which finds the store full.
  [0, 0].forEach(merge);
  expect([w.bombs, w.wilds]).toEqual([POWER_MAX, 1]);
});

test('a boost is spent only when it does something', () => {
  const w = makeWorld(1);
  w.popReady = w.tiltReady = true;
  expect([popSmallest(w), tiltJar(w)]).toEqual([false, false]);
  addBody(w, 5, 0.5, 1.2);
  addBody(w, 3, 0.2, 1.2);
  addBody(w, 3, 0.8, 0.9);
  // A tap that hits nobody keeps the boost. Then, of the two smallest, the higher one goes.
  expect([popAt(w, 0.5, 0.5), w.popReady, popSmallest(w), w.popReady]).toEqual([false, true, true, false]);
  expect(w.y.slice(0, w.n)).toEqual([1.2, 1.2]);
  emit(w, 0);
  expect([tiltJar(w), tiltJar(w)]).toEqual([true, false]);
});
