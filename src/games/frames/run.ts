import type { MiniDifficulty } from '../minigames/miniGames';
import { FIN_NONE, nextFinalChai } from './finalChai';
import { LANES, distanceOver, draw, emit, freeSlot } from './road';

/** What every run down a road is made of, whoever runs. All of it lives on the frame thread. */

export const PH_COUNT = 0;
export const PH_RUN = 1;
export const PH_OVER = 2;

/** Seconds. */
export const COUNTDOWN = 2.4;
/** Metres. */
export const DESPAWN_BEHIND = 6;

const MAX_FRAME = 0.25;

/** Metres, seconds, lanes from 0 to 2. */
export interface Run {
  level: MiniDifficulty;
  rng: number;
  calm: boolean;
  clock: number;
  runT: number;
  count: number;
  beat: number;
  phase: number;
  finished: boolean;
  d: number;
  v: number;
  /** How much of `v` a bump has left. */
  mul: number;
  lane: number;
  px: number;
  laneFrom: number;
  laneT: number;
  lastSteer: number;
  /** This swipe has had its effect. */
  swipe: boolean;
  invuln: number;
  hits: number;
  near: number;
  combo: number;
  maxCombo: number;
  score: number;
  best: number;
  /** Seconds on the frame's clock. */
  clk: number;
  finLast: number;
  finN: number;
  finGot: number;
  popT: number;
  shake: number;
  flSide: -1 | 1;
  ev: number[];
  evN: number;
}

export function freshRun(seed: number, level: MiniDifficulty, calm: boolean, laneTime: number): Run {
  'worklet';
  const run: Run = {
    level,
    rng: seed >>> 0 || 1,
    calm,
    clock: 0,
    runT: 0,
    count: COUNTDOWN,
    beat: 4,
    phase: PH_COUNT,
    finished: false,
    d: 0,
    v: 0,
    mul: 1,
    lane: 1,
    px: 1,
    laneFrom: 1,
    laneT: laneTime,
    lastSteer: -10,
    swipe: false,
    invuln: 0,
    hits: 0,
    near: 0,
    combo: 0,
    maxCombo: 0,
    score: 0,
    best: 0,
    clk: 60,
    finLast: FIN_NONE,
    finN: 0,
    finGot: 0,
    popT: 1,
    shake: 0,
    flSide: 1,
    ev: [],
    evN: 0,
  };
  for (let i = 0; i < 32; i++) run.ev.push(0);
  return run;
}

/** Takes a frame in equal parts, none longer than `longest`. */
export function inParts<World>(world: World, frame: number, longest: number, step: (world: World, dt: number) => void): void {
  'worklet';
  if (!(frame > 0)) return;
  const dt = Math.min(frame, MAX_FRAME);
  const parts = Math.ceil(dt / longest - 0.000001);
  for (let i = 0; i < parts; i++) step(world, dt / parts);
}

/** 3, 2, 1, go: each is an event. */
export function countIn(run: Run, dt: number, beatEvent: number, goEvent: number): void {
  'worklet';
  run.count -= dt;
  const beat = Math.max(0, Math.ceil(run.count / (COUNTDOWN / 3)));
  if (beat < run.beat) {
    run.beat = beat;
    emit(run, beat > 0 ? beatEvent : goEvent);
  }
  if (run.count > 0) return;
  run.phase = PH_RUN;
  run.count = 0;
  run.beat = 0;
}

/** To the left when `dir` is below 0. False at the edge of the road. */
export function changeLane(run: Run, dir: number): boolean {
  'worklet';
  const lane = Math.min(LANES - 1, Math.max(0, run.lane + (dir < 0 ? -1 : 1)));
  if (lane === run.lane) return false;
  run.laneFrom = run.px;
  run.lane = lane;
  run.laneT = 0;
  run.lastSteer = run.clock;
  return true;
}

/** A place for new words: a free one, or that of the oldest. They take turns on both sides. */
export function wordSlot(run: Run, pool: readonly { on: boolean; age: number }[]): number {
  'worklet';
  run.flSide = run.flSide === 1 ? -1 : 1;
  const free = freeSlot(pool);
  if (free >= 0) return free;
  let oldest = 0;
  for (let i = 1; i < pool.length; i++) if (pool[i]!.age > pool[oldest]!.age) oldest = i;
  return oldest;
}

/** Something small that flies off, in hundredths of a lane from the driver; y points up. */
export interface Bit {
  on: boolean;
  x: number;
  y: number;
  vx: number;
  vy: number;
  age: number;
  life: number;
  size: number;
}

/** How bits fly: each pair is the least, and what chance adds to it. */
export interface Spray {
  speed: readonly [number, number];
  wide: number;
  high: number;
  life: readonly [number, number];
  size: readonly [number, number];
  /** What is left of the speed upwards, and what every bit has besides. */
  lift: number;
  rise: number;
}

/** Throws one more, or answers null when there are enough. */
export function throwBit<Kind extends Bit>(run: Run, pool: readonly Kind[], height: number, power: number, spray: Spray): Kind | null {
  'worklet';
  const slot = freeSlot(pool);
  if (slot < 0) return null;
  const bit = pool[slot]!;
  const { speed, wide, high, life, size, lift, rise } = spray;
  const angle = 2 * Math.PI * draw(run);
  const fast = power * (speed[0] + speed[1] * draw(run));
  bit.on = true;
  bit.age = 0;
  bit.x = (draw(run) - 0.5) * wide;
  bit.y = height + (draw(run) - 0.5) * high;
  bit.life = life[0] + life[1] * draw(run);
  bit.size = size[0] + size[1] * draw(run);
  bit.vx = Math.cos(angle) * fast;
  bit.vy = Math.abs(Math.sin(angle)) * fast * lift + rise;
  return bit;
}

/** Whether it still flies after this step. */
export function flies(bit: Bit, dt: number): boolean {
  'worklet';
  if (!bit.on) return false;
  bit.age += dt;
  if (bit.age >= bit.life) {
    bit.on = false;
    return false;
  }
  bit.x += bit.vx * dt;
  bit.y += bit.vy * dt;
  return true;
}

/** Whether an obstacle can still be met, `rel` metres ahead. One that was struck flies on for `flight` seconds. */
export function stands(thing: { on: boolean; hit: boolean; hitT: number; passed: boolean }, rel: number, dt: number, flight: number): boolean {
  'worklet';
  if (!thing.on) return false;
  if (thing.hit) thing.hitT += dt;
  if (rel < -DESPAWN_BEHIND || (thing.hit && thing.hitT >= flight)) thing.on = false;
  return thing.on && !thing.hit && !thing.passed;
}

/** The same for what can be taken; what was taken flies to the score. */
export function lies(thing: { on: boolean; got: boolean; gotT: number; passed: boolean }, rel: number, dt: number, flight: number): boolean {
  'worklet';
  if (!thing.on) return false;
  if (thing.got) thing.gotT += dt;
  if (thing.got ? thing.gotT >= flight : rel < -DESPAWN_BEHIND) thing.on = false;
  return thing.on && !thing.got && !thing.passed;
}

/**
 * Lays the chai that may save a run in its last seconds, at most `sight` metres ahead: in the driver's own lane, then
 * towards the middle, then in the other one. `lay` answers whether there was room.
 */
export function placeFinalChai<World extends Run>(
  world: World,
  now: number,
  sight: number,
  speedAt: (time: number, level: MiniDifficulty) => number,
  lay: (world: World, lane: number, z: number) => boolean,
): void {
  'worklet';
  const at = nextFinalChai(now, world.clk, world.finLast);
  if (at === -1) return;
  const away = distanceOver(speedAt, now, at, world.level);
  if (away > sight) return;
  world.finLast = at;
  const { lane } = world;
  const second = lane === 1 ? 0 : 1;
  for (let i = 0; i < 4; i++) {
    const z = world.d + away + 3 * i;
    if (lay(world, lane, z) || lay(world, second, z) || lay(world, LANES - lane - second, z)) {
      world.finN++;
      return;
    }
  }
}
