/*
 * Holds the numbers and record shapes that an auto's run is built from, and makes the world it
 * starts with. makeWorld lays the dash's own fields over those of freshRun, then fills four pools
 * with records that are off. The drawing code reads the same kinds, tones and times to pick
 * pictures, colours and fades, so a number changed here changes the look as well.
 */
import { type Bit, type Run, freshRun } from '../frames/run';
import type { MiniDifficulty } from '../minigames/miniGames';

/**
 * Used as indexes, so their order must match ART.hazard and the hazard sprites: TRUCK, 2, is the
 * one 4.6 metres long.
 */
export const POTHOLE = 0;
export const BARRIER = 1;
export const TRUCK = 2;
export const COW = 3;

export const COIN = 0;
export const CHAI = 1;
export const MAGNET = 2;

export const T_COIN = 0;
export const T_NEAR = 1;
export const T_HIT = 2;
export const T_POWER = 3;
export const T_COMBO = 4;

export const EV_COIN = 1;
export const EV_NEAR = 2;
export const EV_LANE = 3;
export const EV_JUMP = 4;
export const EV_CHAI = 5;
export const EV_MAGNET = 6;
export const EV_BEAT = 7;
export const EV_GO = 8;
export const EV_FINISH = 9;
export const EV_HIT = 10;
export const EV_CRASH = 11;
export const EV_SMASH = 12;
export const EV_HOP = 13;
export const EV_COMBO = 14;
export const EV_STING = 15;
export const EV_FIN = 16;

/** Seconds, unless a name says otherwise. */
export const LANE_TIME = 0.12;
export const JUMP_TIME = 0.62;
/** The wheels are off the ground for less than the whole jump. */
export const AIR_TIME = 0.56;
export const SHIELD_TIME = 3;
export const MAGNET_TIME = 6;
/** So long flies aside what was struck, and to the score what was taken. */
export const STRUCK_TIME = 0.6;
export const TAKEN_TIME = 0.35;
/** Metres. */
export const SPAWN_AHEAD = 72;

/** Metres along the road. */
export const ART = {
  auto: { len: 2.4 },
  hazard: [{ len: 1.6 }, { len: 0.9 }, { len: 4.6 }, { len: 2 }],
} as const;

export interface DashHazard {
  on: boolean;
  kind: number;
  lane: number;
  /** Its middle. */
  z: number;
  hit: boolean;
  hitT: number;
  passed: boolean;
  jumped: boolean;
  side: -1 | 1;
}

export interface DashPickup {
  on: boolean;
  kind: number;
  lane: number;
  x: number;
  z: number;
  got: boolean;
  gotT: number;
  passed: boolean;
  /** A chai of the last seconds. */
  fin: boolean;
}

export interface DashParticle extends Bit {
  /** 0 sparkle, 1 debris. */
  kind: number;
}

export interface DashFloater {
  on: boolean;
  text: string;
  tone: number;
  age: number;
  big: boolean;
  x: number;
}

/** Seconds for which it is read. */
export function lifeOf({ big }: DashFloater): number {
  'worklet';
  return big ? 1.1 : 0.8;
}

/** One run of an auto. */
export interface DashWorld extends Run {
  /** Of the round, before this world began. */
  t0: number;
  /**
   * Below 0 there is no jump; the drawing takes 0 and more as seconds into one. crashT works the
   * same way.
   */
  jumpT: number;
  lives: number;
  crashT: number;
  shield: number;
  magnet: number;
  chais: number;
  nextChai: number;
  base: number;
  bonus: number;
  coins: number;
  hops: number;
  coinFl: number;
  coinSum: number;
  nextWave: number;
  wave: number;
  coinLane: number;
  nextPower: number;
  hz: DashHazard[];
  pk: DashPickup[];
  pt: DashParticle[];
  fl: DashFloater[];
}

const FIRST_CHAI = 6;

/**
 * A negative t0 or base counts as 0, and base is rounded, so the score starts from whole points.
 * nextChai starts 6 to just under 8 seconds after t0: with t0 30 and seed 250 it is 30 + 6 + 0.5 =
 * 36.5. The seed is made unsigned first, so a negative one cannot pull it below that range.
 */
export function makeWorld(seed: number, level: MiniDifficulty, base = 0, t0 = 0, calm = false): DashWorld {
  'worklet';
  const before = Math.max(0, t0);
  const carried = Math.max(0, Math.round(base));
  const world: DashWorld = {
    ...freshRun(seed, level, calm, LANE_TIME),
    t0: before,
    jumpT: -1,
    lives: 3,
    crashT: -1,
    shield: 0,
    magnet: 0,
    chais: 0,
    nextChai: before + FIRST_CHAI + ((seed >>> 0) % 1000) / 500,
    base: carried,
    score: carried,
    bonus: 0,
    coins: 0,
    hops: 0,
    coinFl: -1,
    coinSum: 0,
    nextWave: 34,
    wave: 0,
    coinLane: 1,
    nextPower: 0,
    hz: [],
    pk: [],
    pt: [],
    fl: [],
  };
  // The drawing numbers its slots by these lengths: 0 to 17 are hazards, 18 to 73 pickups.
  for (let i = 0; i < 18; i++) world.hz.push({ on: false, kind: 0, lane: 0, z: 0, hit: false, hitT: 0, passed: false, jumped: false, side: 1 });
  for (let i = 0; i < 56; i++) world.pk.push({ on: false, kind: 0, lane: 0, x: 0, z: 0, got: false, gotT: 0, passed: false, fin: false });
  for (let i = 0; i < 40; i++) world.pt.push({ on: false, kind: 0, x: 0, y: 0, vx: 0, vy: 0, age: 0, life: 1, size: 1 });
  for (let i = 0; i < 8; i++) world.fl.push({ on: false, text: '', tone: 0, age: 0, big: false, x: 0 });
  return world;
}
