/*
 * Sets the numbers that the rules and the 3D street share, the shapes of the records in a run, and
 * the state a run starts from. makeWorld spreads the state from freshRun first and lays the fields
 * of this game over it. Obstacles, foods, power-ups, particles and pops live in arrays filled once
 * at the start, where a record with `on` false is a free slot. The kind constants are also
 * indices, into the size tables here and into the layers that fillItems draws from, so their order
 * matters.
 */
import { type Bit, type Run, freshRun } from '../frames/run';
import type { MiniDifficulty } from '../minigames/miniGames';

/**
 * Food kinds run from 0 without a gap, because makeWorld gives `counts` one entry for each number
 * below FOOD_KINDS and the street looks up its layer by kind. A new kind goes before FOOD_KINDS,
 * which must rise with it.
 */
export const CHAI = 0;
export const FRIES = 1;
export const COLA = 2;
export const COFFEE = 3;
export const RINGS = 4;
export const ICE = 5;
export const BIRYANI = 6;
export const TICKET = 7;
export const GOLD_TICKET = 8;
export const OSMANIA = 9;
export const FOOD_KINDS = 10;

export const PU_MAGNET = 0;
export const PU_SHIELD = 1;
export const PU_TURBO = 2;
/**
 * Also the number of power-up slots that makeWorld creates, so raising it adds a slot as well as a
 * kind; the pack in foodFeed stops at MAX_PU slots.
 */
export const PU_KINDS = 3;

/** Jumped high, hopped, slid under, and gone round. */
export const BARRIER = 0;
export const PUDDLE = 1;
export const BANNER = 2;
export const CART = 3;

export const EV_BUMP = 1;
export const EV_LANE = 2;
export const EV_JUMP = 3;
export const EV_LAND = 4;
export const EV_NEAR = 5;
export const EV_SLIDE = 6;
export const EV_STUMBLE = 7;
export const EV_ESCAPE = 8;
export const EV_CAUGHT = 9;
export const EV_SHIELD = 10;
export const EV_BEAT = 11;
export const EV_GO = 12;
export const EV_FINISH = 13;
export const EV_FIN = 14;
export const EV_GOLD = 15;
export const EV_TIME = 16;
export const EV_STING = 17;
export const EV_COMBO = 18;
/** These two count on: by the kind of food, of power-up. */
export const EV_CATCH = 20;
/**
 * Food kinds 0 to 9 take 20 to 29 and power-ups 0 to 2 take 40 to 42. A twenty-first food kind
 * would run into this range.
 */
export const EV_POWER = 40;

export const T_HIT = 0;
export const T_NEAR = 1;
export const T_GOLD = 2;
export const T_COMBO = 3;
export const T_POWER = 4;
export const T_COOL = 5;

export const M_NONE = -1;
export const M_HUNGRY = 0;
export const M_SURPRISED = 1;
export const M_SCARED = 2;
export const M_CAUGHT = 3;
export const M_COOL = 4;
export const M_STAR = 5;

export const PR_FOOD = 1;
export const PR_COMBO = 2;
export const PR_GOLD = 3;
export const PR_HIT = 4;

/** Metres from the runner. */
export const SPAWN_AHEAD = 74;
/** Seconds. */
export const LANE_TIME = 0.13;
export const SLIDE_TIME = 0.62;
export const POP_LIFE = 0.55;
export const BANNER_LIFE = 1.5;
export const MAGNET_TIME = 6;
export const TURBO_TIME = 4;
/** So long flies aside what was struck, and to the score what was taken. */
export const STRUCK_TIME = 0.7;
export const TAKEN_TIME = 0.4;
export const COMBO_WINDOW = 1.2;
/** The uncle's patience. */
export const CHASE_TIME = { easy: 5, normal: 7, hard: 9 } as const;

/**
 * In jump heights per second squared. A jump that peaks at 1 has to leave the ground at sqrt(2 *
 * GRAV), about 6.06, and is down again after 2 * 6.06 / GRAV, about 0.66 s. heightNow in foodFeed
 * guesses the height with the same number, so the drawn jump follows a change here.
 */
export const GRAV = 18.365472910927455;

/** Half sizes: lanes across, metres along. */
export const P_HALF_W = 0.25;
export const P_HALF_LEN = 0.5;
/**
 * Both tables are read by obstacle kind, in the order barrier, puddle, banner, cart. A cart is
 * therefore 2 * 0.8 = 1.6 m long and a banner 0.6 m.
 */
export const O_HALF_W = [0.34, 0.3, 0.34, 0.34] as const;
export const O_HALF_LEN = [0.4, 0.8, 0.3, 0.8] as const;
export const F_HALF_W = 0.3;
export const F_HALF_LEN = 0.5;
/** How far a magnet reaches. */
export const MAGNET_LANES = 1.2;
export const MAGNET_REACH = 3;

/**
 * A slot in the pool. `lane` counts 0 to 2 from the left with 1 in the middle, and `z` is measured
 * from the start of the run, so z minus the distance run is how far ahead it is.
 */
export interface FoodObstacle {
  on: boolean;
  kind: number;
  lane: number;
  /** Its middle. */
  z: number;
  hit: boolean;
  hitT: number;
  passed: boolean;
  /** Jumped, or slid under. */
  cleared: boolean;
  /**
   * The way it flies when struck: 1 towards larger x, -1 towards smaller.
   */
  side: -1 | 1;
}

export interface FoodItem {
  on: boolean;
  kind: number;
  lane: number;
  /**
   * In jump heights, not metres: 1 is where the runner is at the top of a jump.
   */
  y: number;
  z: number;
  got: boolean;
  gotT: number;
  passed: boolean;
  /** A chai of the last seconds. */
  fin: boolean;
}

export interface FoodPower {
  on: boolean;
  kind: number;
  lane: number;
  z: number;
  got: boolean;
  gotT: number;
  passed: boolean;
}

export interface FoodParticle extends Bit {
  /** A kind of food, or one of the two below. */
  color: number;
}
export const SPARKS = 98;
export const STARS = 99;

export interface FoodPop {
  on: boolean;
  text: string;
  age: number;
  x: -1 | 1;
  food: number;
}

export interface Callout {
  on: boolean;
  text: string;
  tone: number;
  age: number;
  mood: number;
  /** Whose picture it shows, or -1. */
  food: number;
  pri: number;
  wait: number;
}

/** One run of a skater; a jump reaches a height of 1. */
export interface FoodWorld extends Run {
  seed: number;
  h: number;
  vh: number;
  jumpBuf: number;
  /**
   * Seconds into the slide, or below 0 when there is none; 0 already counts as a started slide.
   */
  slideT: number;
  slideQ: boolean;
  slowT: number;
  chaseT: number;
  /**
   * The full patience for the level. The street shows chaseT / chaseMax, so this must stay above
   * 0.
   */
  chaseMax: number;
  overT: number;
  points: number;
  caught: number;
  comboT: number;
  comboStep: number;
  dodges: number;
  golds: number;
  tickets: number;
  counts: number[];
  biryanis: number;
  nextBiryani: number;
  anim: number;
  landT: number;
  punch: number;
  calloutT: number;
  foodFl: number;
  foodSum: number;
  magnetT: number;
  turboT: number;
  shield: boolean;
  powers: number;
  nextRow: number;
  row: number;
  /** Rows still to come without anything in the way. */
  free: number;
  nextPu: number;
  nextGold: number;
  ob: FoodObstacle[];
  fd: FoodItem[];
  pu: FoodPower[];
  pt: FoodParticle[];
  fl: FoodPop[];
  bn: Callout;
  bq: Callout;
  /** For whoever draws: how far away each thing is, and their order. */
  zk: number[];
  zi: number[];
}

/**
 * makeWorld adds up to 1.998 to this, depending on the seed: 1234 gives 7 + 234 / 500 = 7.468.
 */
const FIRST_BIRYANI = 7;
/**
 * The pool sizes equal MAX_OB and MAX_FD in foodFeed. Raised here alone, the extra slots would be
 * in the run but would not be packed for the 3D street.
 */
const OBSTACLES = 24;
const FOODS = 56;

export function makeWorld(seed: number, level: MiniDifficulty, calm = false): FoodWorld {
  'worklet';
  // Makes the seed a whole number from 0 to 4294967295, so that `start % 1000` cannot be negative:
  // -1 becomes 4294967295, whose remainder is 295.
  const start = seed >>> 0;
  // A function, since `bn` and `bq` need a record each; with one shared object, writing to either
  // would change both.
  const callout = (): Callout => ({ on: false, text: '', tone: 0, age: 0, mood: M_NONE, food: -1, pri: 0, wait: 0 });
  const world: FoodWorld = {
    ...freshRun(seed, level, calm, LANE_TIME),
    seed: start,
    h: 0,
    vh: 0,
    jumpBuf: 0,
    slideT: -1,
    slideQ: false,
    slowT: -1,
    chaseT: 0,
    chaseMax: CHASE_TIME[level],
    overT: -1,
    points: 0,
    caught: 0,
    comboT: 0,
    comboStep: 0,
    dodges: 0,
    golds: 0,
    tickets: 0,
    counts: [],
    biryanis: 0,
    nextBiryani: FIRST_BIRYANI + (start % 1000) / 500,
    anim: 0,
    landT: 0,
    punch: 0,
    calloutT: -10,
    foodFl: -1,
    foodSum: 0,
    magnetT: 0,
    turboT: 0,
    shield: false,
    powers: 0,
    nextRow: 36,
    row: 0,
    free: 1,
    nextPu: 0,
    nextGold: 0,
    ob: [],
    fd: [],
    pu: [],
    pt: [],
    fl: [],
    bn: callout(),
    bq: callout(),
    zk: [],
    zi: [],
  };
  for (let i = 0; i < FOOD_KINDS; i++) world.counts.push(0);
  for (let i = 0; i < OBSTACLES; i++) world.ob.push({ on: false, kind: 0, lane: 0, z: 0, hit: false, hitT: 0, passed: false, cleared: false, side: 1 });
  for (let i = 0; i < FOODS; i++) world.fd.push({ on: false, kind: 0, lane: 0, y: 0, z: 0, got: false, gotT: 0, passed: false, fin: false });
  for (let i = 0; i < PU_KINDS; i++) world.pu.push({ on: false, kind: 0, lane: 0, z: 0, got: false, gotT: 0, passed: false });
  for (let i = 0; i < 40; i++) world.pt.push({ on: false, color: 0, x: 0, y: 0, vx: 0, vy: 0, age: 0, life: 1, size: 1 });
  for (let i = 0; i < 8; i++) world.fl.push({ on: false, text: '', age: 0, x: 1, food: -1 });
  // One entry for each thing that can be on the street, 24 + 56 + 3 = 83, so the lists have their
  // full length before the first frame.
  for (let i = 0; i < OBSTACLES + FOODS + PU_KINDS; i++) {
    world.zk.push(0);
    world.zi.push(0);
  }
  return world;
}
