import type { MiniDifficulty } from '../minigames/miniGames';

/** What both runners know of a road with three lanes. All of it runs on the frame thread and makes no garbage. */

export const LANES = 3;

/** The world's own chance (mulberry32), from 0 up to 1. */
export function draw(world: { rng: number }): number {
  'worklet';
  const state = (world.rng + 0x6d2b79f5) >>> 0;
  world.rng = state;
  let mixed = Math.imul(state ^ (state >>> 15), state | 1);
  mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
}

/** Notes what happened; whoever plays the sounds empties the list after each frame. */
export function emit(world: { ev: number[]; evN: number }, event: number): void {
  'worklet';
  if (world.evN < world.ev.length) world.ev[world.evN++] = event;
}

export function ease(x: number): number {
  'worklet';
  const k = Math.min(1, Math.max(0, x));
  return (k + k * k * (3 - 2 * k)) / 2;
}

/** From a slow speed to a fast one, reached after `reach` seconds. It rises fast at first. */
export function risingSpeed({ slow, fast, reach }: { slow: number; fast: number; reach: number }, time: number): number {
  'worklet';
  const left = 1 - Math.min(1, Math.max(0, time / reach));
  return slow + (fast - slow) * (1 - left * left);
}

export function freeSlot(pool: readonly { on: boolean }[]): number {
  'worklet';
  for (let i = 0; i < pool.length; i++) if (!pool[i]!.on) return i;
  return -1;
}

interface Driver {
  lane: number;
  px: number;
  laneFrom: number;
  laneT: number;
}

export function easeLane(driver: Driver, dt: number, laneTime: number): void {
  'worklet';
  if (driver.laneT < laneTime) {
    driver.laneT = Math.min(laneTime, driver.laneT + dt);
    const left = 1 - driver.laneT / laneTime;
    driver.px = driver.laneFrom + (driver.lane - driver.laneFrom) * (1 - left * left * left);
  } else {
    driver.px = driver.lane;
  }
}

/** Looks at the whole way of this step, so that nothing fast jumps through anything. `side` and `reach` are the half sizes of both together and of the thing and the driver along the road. */
export function meets(gap: number, side: number, rel: number, relBefore: number, half: number, ownHalf: number): boolean {
  'worklet';
  return Math.abs(gap) < side && rel - half <= ownHalf && relBefore + half >= -ownHalf;
}

/** Metres between two times, at full speed. */
export function distanceOver(speedAt: (time: number, level: MiniDifficulty) => number, from: number, to: number, level: MiniDifficulty): number {
  'worklet';
  if (!(to > from)) return 0;
  const part = (to - from) / 8;
  let sum = (speedAt(from, level) + speedAt(to, level)) / 2;
  for (let i = 1; i < 8; i++) sum += speedAt(from + i * part, level);
  return sum * part;
}

/** Which way something flies that was driven into. */
export function knockSide(lane: number, px: number): -1 | 1 {
  'worklet';
  return lane === 0 || (lane === 1 && px >= 1) ? -1 : 1;
}
