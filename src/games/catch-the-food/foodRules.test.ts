/*
 * Plays the rules without a screen: each test makes a world, puts obstacles or food at a chosen
 * distance, steps it in fixed frames and reads back counters, words and events. Most start from a
 * world that has already counted in on an empty street, so that only what the test places can be
 * met. Longer runs with a careful driver and with two frame lengths cover the laid course and its
 * repeatability.
 */
import { rng } from '@/core/chance';
import { PH_OVER } from '../frames/run';
import { MINI_DIFFICULTIES, type MiniDifficulty } from '../minigames/miniGames';
import { prime } from './foodCourse';
import { CAREFUL, foodDriver } from './foodDriver';
import { jump, slide, sliding, steer, step } from './foodRules';
import {
  BANNER,
  BARRIER,
  BIRYANI,
  CART,
  CHAI,
  CHASE_TIME,
  EV_BEAT,
  EV_BUMP,
  EV_CAUGHT,
  EV_ESCAPE,
  EV_FINISH,
  EV_GO,
  EV_STING,
  FRIES,
  type FoodWorld,
  PUDDLE,
  makeWorld,
} from './foodWorld';

/** A running world on an empty street. */
function running(level: MiniDifficulty = 'normal'): FoodWorld {
  const world = makeWorld(5, level);
  // With the next row this far off no obstacle gets in the way, and the huge clock can't run down
  // during a test.
  world.nextRow = 1e9;
  world.clk = 1e9;
  // Long enough to get through the count; its events are then dropped, so a test hears only its
  // own.
  run(world, 2.5);
  world.evN = 0;
  return world;
}

/**
 * Whole frames only, rounded: 0.28 s is 16.8 frames and runs as 17.
 */
function run(world: FoodWorld, seconds: number, dt = 1 / 60): void {
  for (let i = Math.round(seconds / dt); i > 0; i--) step(world, dt);
}

/**
 * Takes over a slot that is off and resets each field the rules read. With no slot free,
 * Object.assign throws on undefined, so a full street fails loudly.
 */
const obstacle = (world: FoodWorld, kind: number, ahead: number, lane = 1) => Object.assign(world.ob.find(({ on }) => !on)!, { on: true, kind, lane, z: world.d + ahead, hit: false, hitT: 0, passed: false, cleared: false });
const food = (world: FoodWorld, kind: number, ahead: number, fin = false) => Object.assign(world.fd.find(({ on }) => !on)!, { on: true, kind, lane: 1, y: 0, z: world.d + ahead, got: false, gotT: 0, passed: false, fin });
/**
 * Entries from evN on are left over from earlier, so they are cut off.
 */
const heard = (world: FoodWorld) => world.ev.slice(0, world.evN);

test.each(MINI_DIFFICULTIES.map(({ id }) => id))('a careful skater never trips on a street that is %s', (level) => {
  for (let round = 0; round < 12; round++) {
    const world = makeWorld(31 * round + 2, level);
    world.clk = 1e9;
    prime(world);
    const drive = foodDriver(world, CAREFUL, rng(round));
    // 6600 frames, or 110 seconds of skating per round.
    for (let frame = 0; frame < 60 * 110; frame++) {
      drive();
      step(world, 1 / 60);
      world.evN = 0;
      // A cart can be neither jumped nor slid under, so more than two at one distance count as a
      // wall.
      const walls = world.ob.filter(({ on, kind }) => on && kind === CART);
      for (const { z } of walls) if (walls.filter((other) => other.z === z).length > 2) throw new Error(`Three carts at ${z}`);
    }
    expect(world.hits).toBe(0);
  }
});

test('the same seed and the same hands give the same run, however long the frames are', () => {
  // A frame of 1/30 s is twice the longest part that step allows, so both runs should go through
  // the same parts: 720 short frames here, 360 long ones there.
  const [one, other] = [1 / 60, 1 / 30].map((dt) => {
    const world = makeWorld(0, 'hard');
    prime(world);
    run(world, 6, dt);
    steer(world, -1);
    run(world, 6, dt);
    return [world.rng, world.nextRow, world.row, world.hits, world.points];
  });
  expect(one).toEqual(other);
});

test('counts in aloud; until then one steers, but stays on the ground', () => {
  const world = makeWorld(1, 'easy');
  // Frames of no length, negative length or NaN must leave the clock alone.
  for (const none of [0, -1, Number.NaN]) step(world, none);
  expect(world.clock).toBe(0);
  // The skater starts in the middle, so one step to the left works and the second meets the edge.
  expect([jump(world), steer(world, -1), steer(world, -1)]).toEqual([false, true, false]);
  slide(world);
  // The slide was refused without an event, so the bump of the refused steer is still the last one
  // heard.
  expect([world.slideT, heard(world).at(-1)]).toEqual([-1, EV_BUMP]);
  run(world, 2.5);
  expect(heard(world).filter((event) => event === EV_BEAT || event === EV_GO)).toEqual([EV_BEAT, EV_BEAT, EV_BEAT, EV_GO]);
});

test.each([
  ['a barrier', BARRIER, { nothing: 1, hop: 1, leap: 0, slide: 1 }],
  ['a puddle', PUDDLE, { nothing: 1, hop: 0, leap: 0, slide: 1 }],
  ['a banner', BANNER, { nothing: 1, hop: 1, leap: 1, slide: 0 }],
  ['a cart', CART, { nothing: 1, hop: 1, leap: 1, slide: 1 }],
])('%s wants its own answer', (_, kind, hits) => {
  const ways = {
    nothing: () => undefined,
    // Too late for anything high.
    hop: (world: FoodWorld) => (run(world, 0.28), jump(world)),
    leap: (world: FoodWorld) => (run(world, 0.1), jump(world)),
    slide: (world: FoodWorld) => (run(world, 0.1), slide(world)),
  };
  // Each way gets a fresh world, as a trip would leave a chase and a grace time behind for the
  // next.
  for (const [name, way] of Object.entries(ways)) {
    const world = running();
    obstacle(world, kind, 5.2);
    way(world);
    run(world, 0.5);
    expect([name, world.hits]).toEqual([name, hits[name as keyof typeof hits]]);
  }
});

test('the first trip sets the uncle off, a second one while he runs ends the run', () => {
  const world = running();
  obstacle(world, CART, 2);
  run(world, 0.2);
  expect([world.hits, world.chaseT > 6, world.bn.text]).toEqual([1, true, "Uncle's catching up!"]);
  // This cart comes within the 1.4 s of grace after the first trip, so it doesn't count.
  obstacle(world, CART, 2);
  run(world, 1);
  expect(world.hits).toBe(1);

  // A copy lives on without another trip until the chase has run out, while the original goes on
  // to be caught.
  const away = structuredClone(world);
  run(away, CHASE_TIME.normal);
  expect(heard(away)).toContain(EV_ESCAPE);

  // By now at least 1.6 s have gone by since the trip, so the grace is over but the chase isn't.
  run(world, 0.6);
  world.evN = 0;
  obstacle(world, CART, 2);
  // Lies where the cart stands: the trip ends the run before food is looked at, so nothing is
  // caught.
  food(world, FRIES, 2);
  run(world, 2);
  expect([world.phase, world.caught, world.bn.text]).toEqual([PH_OVER, 0, 'Uncle got you!']);
  expect(heard(world)).toEqual([EV_CAUGHT, EV_STING, EV_FINISH]);
  expect([steer(world, 1), jump(world)]).toEqual([false, false]);
});

test('a shield takes one trip, with the combo kept; turbo runs through everything', () => {
  const world = running();
  world.shield = true;
  world.combo = 4;
  // Without time left on it, the combo of 4 would not be a living one.
  world.comboT = 1;
  obstacle(world, CART, 2);
  run(world, 0.2);
  expect([world.shield, world.hits, world.combo, world.chaseT]).toEqual([false, 0, 4, 0]);
  // Outlasts the 0.5 s of grace that the shield gives, so that turbo alone is tested next.
  run(world, 0.6);
  world.turboT = 1;
  obstacle(world, CART, 2);
  run(world, 0.3);
  expect([world.hits, world.ob.filter(({ hit, on }) => on && hit)]).toEqual([0, []]);
});

test('quick bites are worth more and add up in one word; a pause ends the combo', () => {
  const world = running();
  for (let i = 0; i < 5; i++) food(world, FRIES, 2 + i);
  run(world, 0.6);
  // Four fries at 2 points, then the fifth at a combo of 5, which doubles it to 4: 12 in all.
  expect([world.points, world.maxCombo]).toEqual([4 * 2 + 4, 5]);
  expect(world.fl.filter(({ on }) => on).map(({ text }) => text)).toEqual(['+12']);
  // Longer than the combo lasts, so the next fries start again at 1 and add 2 to the 12.
  run(world, 1.3);
  food(world, FRIES, 2);
  run(world, 0.3);
  expect([world.combo, world.points]).toEqual([1, 14]);
});

test('golden biryani gives time and points, the chai of the last seconds time alone', () => {
  const world = running();
  world.clk = 9;
  world.finLast = 1e9;
  food(world, BIRYANI, 2);
  run(world, 0.25);
  // 9 s, plus 5 for the biryani, less the 0.25 s that were run.
  expect([Math.round(world.clk * 100) / 100, world.points]).toEqual([13.75, 5]);
  food(world, CHAI, 2, true);
  run(world, 0.25);
  // 13.75 + 4 - 0.25 = 17.5. Neither points nor combo move.
  expect([Math.round(world.clk * 100) / 100, world.points, world.combo]).toEqual([17.5, 5, 1]);

  run(world, 1);
  food(world, CHAI, 2, true);
  food(world, FRIES, 3);
  run(world, 0.3);
  // The fries after the chai get a word of their own, as only bites worth points add up.
  expect(world.fl.filter(({ on }) => on).map(({ text }) => text)).toEqual(['+4s', '+2']);
});

test('a jump asked for just before landing comes, one asked for too early does not; a swipe down hurries', () => {
  const world = running();
  jump(world);
  run(world, 0.3);
  expect(jump(world)).toBe(false);
  run(world, 0.26);
  // This also answers false, since the jump only comes with the landing; the height below shows
  // that it came.
  jump(world);
  run(world, 0.2);
  expect(world.h).toBeGreaterThan(0.2);
  slide(world);
  run(world, 0.15);
  expect([world.h, sliding(world)]).toEqual([0, true]);
});
