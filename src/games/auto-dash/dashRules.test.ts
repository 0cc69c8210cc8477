/*
 * Plays runs without a picture and checks the rules by what becomes of the world. The first tests
 * drive on roads laid from a seed or watch the count-in. The later ones take an empty road from
 * `running`, put things ahead by hand and step on until they are met.
 */
import { rng } from '@/core/chance';
import { PH_OVER } from '../frames/run';
import { MINI_DIFFICULTIES, type MiniDifficulty } from '../minigames/miniGames';
import { prime } from './dashCourse';
import { CAREFUL, dashDriver } from './dashDriver';
import { jump, steer, step } from './dashRules';
import {
  BARRIER,
  CHAI,
  COIN,
  type DashWorld,
  EV_BEAT,
  EV_CRASH,
  EV_FINISH,
  EV_GO,
  EV_STING,
  POTHOLE,
  SPAWN_AHEAD,
  makeWorld,
} from './dashWorld';

/** A running world on an empty road. */
function running(level: MiniDifficulty = 'normal'): DashWorld {
  const world = makeWorld(5, level);
  // With the next wave out of reach, `prime` lays nothing and the road holds only what a test puts
  // there.
  world.nextWave = 1e9;
  world.clk = 1e9;
  // Long enough for the count-in to end, since hazards and pickups are met only after it; its
  // events are then forgotten.
  run(world, 2.5);
  world.evN = 0;
  return world;
}

function run(world: DashWorld, seconds: number, dt = 1 / 60): void {
  for (let i = Math.round(seconds / dt); i > 0; i--) step(world, dt);
}

/**
 * Takes the first unused slot. `ahead` reaches to the middle of the hazard, so its near edge is
 * met earlier.
 */
const hazard = (world: DashWorld, kind: number, lane: number, ahead: number) => Object.assign(world.hz.find(({ on }) => !on)!, { on: true, kind, lane, z: world.d + ahead, hit: false, hitT: 0, passed: false, jumped: false });
/**
 * Lane 1 is where the auto drives until a test steers it.
 */
const pickup = (world: DashWorld, kind: number, ahead: number, fin = false) => Object.assign(world.pk.find(({ on }) => !on)!, { on: true, kind, lane: 1, x: 1, z: world.d + ahead, got: false, gotT: 0, passed: false, fin });
const shown = (world: DashWorld) => world.fl.filter(({ on }) => on).map(({ text }) => text);

test.each(MINI_DIFFICULTIES.map(({ id }) => id))('a careful driver is never bumped on a road that is %s', (level) => {
  for (let round = 0; round < 12; round++) {
    const world = makeWorld(31 * round + 2, level);
    world.clk = 1e9;
    prime(world);
    const drive = dashDriver(world, CAREFUL, rng(round));
    for (let frame = 0; frame < 60 * 130; frame++) {
      drive();
      step(world, 1 / 60);
      // Nobody reads the events here, so they are emptied each frame and do not pile up.
      world.evN = 0;
    }
    // Also shows that the waves leave a way through at the speeds of each level, for twelve seeds
    // over 130 s.
    expect(world.hits).toBe(0);
  }
});

test('the same seed and the same hands give the same run; the first stretch is free', () => {
  // Both worlds get seed 0 and the same inputs at the same moments, with the same change of step
  // length.
  const [one, other] = [0, 0].map((seed) => {
    const world = makeWorld(seed, 'hard');
    prime(world);
    expect(world.nextWave - world.d).toBeGreaterThan(SPAWN_AHEAD);
    expect(Math.min(...world.hz.filter(({ on }) => on).map(({ z }) => z))).toBeGreaterThan(40);
    run(world, 6);
    steer(world, -1);
    run(world, 6, 1 / 40);
    return world;
  });
  expect(one).toEqual(other);
});

test('counts in aloud, and takes no time that is none', () => {
  const world = makeWorld(1, 'easy');
  for (const none of [0, -1, Number.NaN]) step(world, none);
  expect(world.clock).toBe(0);
  step(world, 1);
  // A whole second in one step counts as a quarter, so a long pause does not throw the run
  // forward.
  expect(world.clock).toBeCloseTo(0.25);
  expect(jump(world)).toBe(false);
  expect(steer(world, -1)).toBe(true);
  // The first turn already led to the leftmost lane.
  expect(steer(world, -1)).toBe(false);
  run(world, 2.3);
  expect(world.ev.slice(0, world.evN).filter((event) => event === EV_BEAT || event === EV_GO)).toEqual([EV_BEAT, EV_BEAT, EV_BEAT, EV_GO]);
});

test('three bumps end the run, each followed by a moment in which nothing hurts', () => {
  const world = running();
  for (const lives of [2, 1]) {
    hazard(world, BARRIER, 1, 3);
    run(world, 0.4);
    expect([world.lives, world.combo]).toEqual([lives, 0]);
    expect(shown(world)).toContain('BONK!  -1 life');
    // A bump protects for 0.12 + 0.6 + 0.5 + 0.8 = 2.02 s. This barrier is met within that time,
    // and the last second leads out of it before the next round of the loop.
    hazard(world, BARRIER, 1, 1);
    run(world, 1.4);
    expect(world.lives).toBe(lives);
    run(world, 1);
  }
  world.evN = 0;
  hazard(world, BARRIER, 1, 3);
  run(world, 2);
  expect(world.phase).toBe(PH_OVER);
  // The sting comes 0.18 s after the crash and the finish 0.75 s after it, so 2 s hold all three.
  expect(world.ev.slice(0, world.evN)).toEqual([EV_CRASH, EV_STING, EV_FINISH]);
  expect([steer(world, 1), jump(world)]).toEqual([false, false]);
});

test('a pothole is hopped, anything is smashed under a shield, and a late lane change pays', () => {
  const world = running();
  hazard(world, POTHOLE, 1, 4);
  jump(world);
  run(world, 0.6);
  expect([world.hops, world.lives]).toEqual([1, 3]);

  world.shield = 1;
  world.combo = 4;
  // Not jumped this time: the shield alone saves the life and the combo.
  hazard(world, POTHOLE, 1, 3);
  run(world, 0.4);
  expect([world.lives, world.combo]).toEqual([3, 4]);
  expect(shown(world)).toContain('SMASH!');

  world.shield = 0;
  hazard(world, BARRIER, 1, 6);
  steer(world, 1);
  run(world, 0.9);
  expect([world.near, world.lives]).toEqual([1, 3]);
});

test('coins in a row are worth more and add up; one left lying ends the row', () => {
  const world = running();
  const before = world.bonus;
  for (let i = 0; i < 5; i++) pickup(world, COIN, 2 + i);
  run(world, 0.6);
  // Four coins at 5 and the fifth at double make 30, which is also what the shared floater shows.
  expect(world.bonus - before).toBe(4 * 5 + 10);
  expect(shown(world)).toEqual(expect.arrayContaining(['+30', 'COMBO x2!']));
  pickup(world, COIN, 3);
  steer(world, 1);
  run(world, 0.6);
  // A missed coin clears the running combo but not the best one.
  expect([world.combo, world.maxCombo]).toEqual([0, 5]);
});

test('chai gives time and a shield, the one of the last seconds time alone', () => {
  const world = running();
  world.clk = 9;
  world.finLast = 1e9;
  pickup(world, CHAI, 2);
  run(world, 0.25);
  // 9 s, plus 5 for the chai, less the 0.25 s that were run.
  expect(world.clk).toBeCloseTo(13.75);
  expect(world.shield).toBeGreaterThan(2);
  world.shield = 0;
  pickup(world, CHAI, 2, true);
  run(world, 0.25);
  // 13.75 less 0.25 leaves 13.5, so this chai adds 4 s.
  expect(world.clk).toBeCloseTo(17.5);
  expect(world.shield).toBe(0);
});

test('the last seconds lay a chai where the driver is when the clock reads ten', () => {
  const world = running();
  world.clk = 12;
  run(world, 0.1);
  expect(world.finN).toBe(1);
  const lying = world.pk.find(({ on, fin }) => on && fin)!;
  expect(lying.lane).toBe(1);
  run(world, 2.1);
  expect(world.finGot).toBe(1);
  // 12 s less the 2.2 run leave 9.8, and the 4 s gained make 13.8.
  expect(world.clk).toBeGreaterThan(13.5);
});
