import { LANES, draw, ease, freeSlot, risingSpeed } from '../frames/road';
import { placeFinalChai } from '../frames/run';
import { MINI_TIME_PICKUP_EVERY, type MiniDifficulty } from '../minigames/miniGames';
import {
  BANNER,
  BARRIER,
  BIRYANI,
  CART,
  CHAI,
  COLA,
  F_HALF_LEN,
  type FoodWorld,
  GOLD_TICKET,
  O_HALF_LEN,
  OSMANIA,
  PUDDLE,
  PU_KINDS,
  SPAWN_AHEAD,
} from './foodWorld';

/** What lies on the street, and how far apart. */

/** Tuned with tools/balance/runs.ts: speeds in m/s, `reach` the seconds to the top one, `react` the seconds between rows at least. */
const LEVELS = {
  easy: { slow: 10, fast: 19, reach: 110, react: 1.15, gap0: 20, gap1: 17, all: 0.06 },
  normal: { slow: 12, fast: 23, reach: 90, react: 0.95, gap0: 18, gap1: 15, all: 0.1 },
  hard: { slow: 14, fast: 27, reach: 75, react: 0.75, gap0: 16, gap1: 13, all: 0.16 },
} as const;
const TWO_FIRST = 0.35;
const TWO_LAST = 0.7;

const FIN_AHEAD = 70;
/** Rows that a street needs before it may close all three lanes. */
const ALL_FROM_S = 14;
const POWER_FROM_S = 6;

/** How often each food comes; the golden ones have a time of their own. */
const FOOD_WEIGHT = [3, 3, 2.5, 2, 2, 1.5, 0, 0.6, 0, 3] as const;
/** A row of food: metres from one to the next, and how high it hangs over something to jump. */
const FOOD_STEP = 3;
const OVER = 0.85;

export function speedAt(time: number, level: MiniDifficulty): number {
  'worklet';
  return risingSpeed(LEVELS[level], time);
}

/** Streets of the old city turn a little; each stretch has its own bend. */
const BENDS = [0, -0.55, 0.8, 0.3, -0.9, 0.55, -0.25] as const;
const STRETCH = 140;
const STRAIGHT = 0.55;

function bendOf(seed: number, stretch: number): number {
  'worklet';
  return stretch <= 0 ? 0 : BENDS[(Math.imul((stretch + 1) ^ seed, 2_654_435_761) >>> 0) % BENDS.length]!;
}

/** How far the street leans to a side there: -1 to 1. */
export function bendAt(seed: number, dist: number): number {
  'worklet';
  const stretch = Math.floor(dist / STRETCH);
  const own = bendOf(seed, stretch);
  const t = (dist / STRETCH - stretch - STRAIGHT) / (1 - STRAIGHT);
  return t <= 0 ? own : own + (bendOf(seed, stretch + 1) - own) * t * t * (3 - 2 * t);
}

/** `open`: there is a lane to go round it. */
function pickObstacle(world: FoodWorld, time: number, open: boolean): number {
  'worklet';
  const banner = time > 5 ? 2.6 : 0;
  const cart = open && time > 3 ? 3 : 0;
  const drawn = draw(world) * (5.2 + banner + cart) - 3;
  if (drawn < 0) return BARRIER;
  if (drawn < 2.2) return PUDDLE;
  return drawn < 2.2 + banner ? BANNER : CART;
}

function pickFood(world: FoodWorld): number {
  'worklet';
  let sum = 0;
  for (const weight of FOOD_WEIGHT) sum += weight;
  let drawn = draw(world) * sum;
  for (let kind = 0; kind < FOOD_WEIGHT.length; kind++) {
    drawn -= FOOD_WEIGHT[kind]!;
    if (drawn < 0) return kind;
  }
  return OSMANIA;
}

function putFood(world: FoodWorld, kind: number, lane: number, z: number, y: number, fin = false): boolean {
  'worklet';
  const slot = freeSlot(world.fd);
  if (slot < 0) return false;
  const food = world.fd[slot]!;
  food.on = true;
  food.kind = kind;
  food.lane = lane;
  food.y = y;
  food.z = z;
  food.got = false;
  food.gotT = 0;
  food.passed = false;
  food.fin = fin;
  return true;
}

function putObstacle(world: FoodWorld, kind: number, lane: number, z: number): boolean {
  'worklet';
  const slot = freeSlot(world.ob);
  if (slot < 0) return false;
  const obstacle = world.ob[slot]!;
  obstacle.on = true;
  obstacle.kind = kind;
  obstacle.lane = lane;
  obstacle.z = z;
  obstacle.hit = false;
  obstacle.hitT = 0;
  obstacle.passed = false;
  obstacle.cleared = false;
  obstacle.side = 1;
  return true;
}

function putPower(world: FoodWorld, lane: number, z: number): boolean {
  'worklet';
  const slot = freeSlot(world.pu);
  if (slot < 0) return false;
  const power = world.pu[slot]!;
  power.on = true;
  power.kind = Math.floor(draw(world) * PU_KINDS);
  power.lane = lane;
  power.z = z;
  power.got = false;
  power.gotT = 0;
  power.passed = false;
  return true;
}

/** A lane that isn't among the blocked ones; any, where all are. */
function openLane(world: FoodWorld, blocked: number): number {
  'worklet';
  let lane = Math.floor(draw(world) * LANES);
  if (blocked !== 7) while (blocked & (1 << lane)) lane = (lane + 1) % LANES;
  return lane;
}

/** Lays a row at `z` and says where the next one comes. Lanes are bits: 1, 2 and 4. */
function spawnRow(world: FoodWorld, z: number): void {
  'worklet';
  const { level, runT } = world;
  const { gap0, gap1, react, reach, all } = LEVELS[level];
  const at = runT + Math.max(0, z - world.d) / speedAt(runT, level);
  const grown = ease(at / reach);
  const speed = speedAt(at + 1, level);
  const next = z + Math.max(gap0 + (gap1 - gap0) * grown, speed * react);
  world.row++;

  let blocked = 0;
  let leap = -1;
  const feast = world.free > 0;
  if (feast) {
    world.free--;
  } else {
    const closed = at > ALL_FROM_S && draw(world) < all;
    const wanted = closed ? 3 : draw(world) < TWO_FIRST + (TWO_LAST - TWO_FIRST) * grown ? 2 : 1;
    for (let i = 0; i < wanted; i++) {
      const lane = openLane(world, blocked);
      const kind = pickObstacle(world, at, !closed);
      if (!putObstacle(world, kind, lane, z)) break;
      blocked |= 1 << lane;
      if (kind === BARRIER || kind === PUDDLE) leap = lane;
    }
    if (world.row % 9 === 0) world.free = 1;
  }

  // What is rare lies behind a gap, so that whoever saw it from afar gets it.
  const between = (z + next) / 2;
  let rare = -1;
  if (at >= world.nextBiryani) {
    rare = openLane(world, blocked);
    if (putFood(world, BIRYANI, rare, between, 0)) {
      world.biryanis++;
      const [least, most] = MINI_TIME_PICKUP_EVERY;
      world.nextBiryani = at + least + draw(world) * (most - least);
    }
  } else if (at > POWER_FROM_S && z >= world.nextPu) {
    rare = openLane(world, blocked);
    if (putPower(world, rare, between)) world.nextPu = z + speed * (13 + 5 * draw(world));
  } else if (at > 2 * POWER_FROM_S && z >= world.nextGold) {
    rare = openLane(world, blocked);
    if (putFood(world, GOLD_TICKET, rare, between, 0)) world.nextGold = z + speed * (28 + 10 * draw(world));
  }

  if (!feast && draw(world) >= 0.6) {
    world.nextRow = next;
    return;
  }
  // One to three bites, more where nothing is in the way: over something to jump, or along an open lane.
  const count = feast ? 5 : 1 + Math.floor(draw(world) * 3);
  const kind = pickFood(world);
  if (leap >= 0 && draw(world) < 0.4) {
    putFood(world, kind, leap, z, OVER);
  } else if (blocked !== 7) {
    const lane = openLane(world, blocked);
    for (let i = 0; i < count; i++) {
      const spot = z + FOOD_STEP * i;
      if (spot > next - 3 || (lane === rare && Math.abs(spot - between) < 2)) break;
      putFood(world, i === 0 ? kind : pickFood(world), lane, spot, 0);
    }
  } else {
    putFood(world, COLA, Math.floor(draw(world) * LANES), z + 5, 0);
  }
  world.nextRow = next;
}

/** Fills the street as far as one sees. */
export function prime(world: FoodWorld): void {
  'worklet';
  while (world.nextRow - world.d <= SPAWN_AHEAD) spawnRow(world, world.nextRow);
}

function finLaneClear(world: FoodWorld, lane: number, z: number): boolean {
  'worklet';
  for (const { on, hit, lane: at, z: there, kind } of world.ob) {
    if (on && !hit && at === lane && Math.abs(there - z) < O_HALF_LEN[kind]! + F_HALF_LEN + 2.5) return false;
  }
  for (const { on, got, lane: at, z: there } of world.fd) if (on && !got && at === lane && Math.abs(there - z) < 1.6) return false;
  for (const { on, got, lane: at, z: there } of world.pu) if (on && !got && at === lane && Math.abs(there - z) < 1.6) return false;
  return true;
}

function layFinal(world: FoodWorld, lane: number, z: number): boolean {
  'worklet';
  return finLaneClear(world, lane, z) && putFood(world, CHAI, lane, z, 0, true);
}

export function placeFinal(world: FoodWorld): void {
  'worklet';
  if (freeSlot(world.fd) >= 0) placeFinalChai(world, world.runT, FIN_AHEAD, speedAt, layFinal);
}
