/*
 * Makes the puffs and lines of speed. burst and dust put particles into the pool, with a colour
 * code in place of a colour; the pool is moved on elsewhere, and fillFx writes what is still alive
 * into the layers to be drawn. Puffs are born where the bent road shows the event, so the bend is
 * taken off again when they are drawn.
 */
import type { Rgb } from '@/core/hexRgb';
import { hexToLinear } from '@/games/stage3d/kit/colour';
import { put } from '@/games/stage3d/kit/layers';
import { type ParticlePool, spawnParticle } from '@/games/stage3d/kit/particles';
import { FOOD_TINT } from '../foodKinds';
import { BIRYANI, GOLD_TICKET } from '../foodWorld';
import { FX_FOOD, FX_HIT, FX_LAND, FX_POWER } from './foodFeed';
import type { StreetParts } from './streetParts';
import { JUMP_UP, curveAt } from './streetPath';

const TINTS = FOOD_TINT.map(hexToLinear);
/** Colour codes below 0. */
const WHITE = -1;
const GOLD = -2;
const DUST = -3;
const CYAN = -4;
/**
 * In the order of the codes: -1 finds the first, -4 the last. A new code needs its colour at the
 * same place.
 */
const NAMED = ['#FFFFFF', '#FFD84D', '#FFEDD6', '#7FE3FF'].map(hexToLinear);
/**
 * Codes from 0 are kinds of food and start over past the last tint; a code that finds nothing
 * gives white.
 */
const colOf = (code: number): Rgb => (code < 0 ? NAMED[-1 - code] : TINTS[code % TINTS.length]) ?? [1, 1, 1];

/** How many puffs an event gives, and in calm mode. */
const COUNT: Readonly<Record<number, readonly [lively: number, calm: number]>> = {
  [FX_HIT]: [22, 8],
  [FX_FOOD]: [16, 6],
  [FX_POWER]: [20, 8],
  [FX_LAND]: [8, 0],
};

/**
 * Every third puff is white, starting with the first: the 22 of a hit are 8 white and 14 gold.
 */
function colourFor(kind: number, item: number, i: number): number {
  if (kind === FX_LAND) return DUST;
  if (kind === FX_POWER) return i % 2 ? CYAN : WHITE;
  if (i % 3 === 0) return WHITE;
  return kind === FX_HIT || item === BIRYANI || item === GOLD_TICKET ? GOLD : item;
}

/** Puffs fly off where `event` (kind, lane, height, distance, item) happened. */
export function burst(
  pool: ParticlePool,
  event: Float64Array,
  d: number,
  b0: number,
  b1: number,
  calm: boolean,
  random: () => number,
): void {
  const [kind = 0, lane = 0, up = 0, z = 0, item = 0] = event;
  const landing = kind === FX_LAND;
  // A landing happens at the runner himself, so its distance is not used.
  const a = landing ? 0 : z - d;
  const x = lane - 1 + curveAt(a, b0, b1);
  const y = kind === FX_FOOD ? 0.42 + up * JUMP_UP : up;
  // An unknown kind gives no puffs, nor does a landing in calm mode; the loop then never divides
  // by 0.
  const n = COUNT[kind]?.[calm ? 1 : 0] ?? 0;
  for (let i = 0; i < n; i++) {
    // Evenly round the circle, each turned on by up to 0.5 so that no two bursts look alike.
    const angle = (i / n) * 2 * Math.PI + 0.5 * random();
    const speed = kind === FX_HIT ? 2.2 + 2 * random() : landing ? 0.8 + 0.6 * random() : 1.4 + 1.4 * random();
    const rise = landing ? 0.4 + 0.4 * random() : 1 + 2.2 * random();
    const life = landing ? 0.35 : 0.55 + 0.3 * random();
    const size = kind === FX_HIT ? 0.07 : 0.05;
    const [vx, vz] = [Math.cos(angle) * speed, Math.sin(angle) * speed * 0.6];
    // What is ahead has a negative z, hence the sign.
    spawnParticle(pool, x, y, -a, vx, rise, vz, life, size, colourFor(kind, item, i));
  }
}

/** Kicked up behind the board. */
export function dust(pool: ParticlePool, x: number, speed: number, random: () => number): void {
  const [side, drift, rise] = [random() - 0.5, random() - 0.5, random()];
  // Flies toward the camera, faster the faster he rides.
  spawnParticle(pool, x + side * 0.3, 0.05, 0.45, drift * 0.4, 0.3 + 0.3 * rise, 1.5 + 0.05 * speed, 0.4, 0.06, DUST);
}

/**
 * Stops at the first puff the layer has no room for; those later in the pool are not drawn in that
 * frame.
 */
function fillSparks({ spark }: StreetParts, pool: ParticlePool, bend: (z: number) => number): void {
  for (let i = 0; i < pool.cap; i++) {
    const life = pool.life[i] ?? 0;
    if (life <= 0) continue;
    const k = life / Math.max(0.01, pool.max[i] ?? 0);
    // Shrinks from 1.2 of its size at birth to 0.4 at the end.
    const size = (pool.size[i] ?? 0) * (0.4 + 0.8 * k);
    const z = pool.z[i] ?? 0;
    // Their place is bent already, and would be bent again.
    if (!put(spark, (pool.x[i] ?? 0) - bend(z), pool.y[i] ?? 0, z, size, size, size, 0, 0, colOf(pool.col[i] ?? 0))) return;
  }
}

/** Lines of speed rush past on both sides. */
function fillStreaks({ streak }: StreetParts, clock: number, speed: number, turbo: boolean): void {
  // Nothing up to a speed of 17, half at 22.5, full from 28; turbo is full at any speed.
  const strength = turbo ? 1 : Math.min(1, (speed - 17) / 11);
  if (strength <= 0) return;
  for (let i = 0; i < streak.cap; i++) {
    // Goes from 0 to 1 and starts over, which carries a line from z = -40 to 6; the 0.137 keeps
    // the lines out of step.
    const way = (clock * (turbo ? 2.6 : 1.8) + 0.137 * i) % 1;
    // Even ones on the left and odd ones on the right, 2.2 to 4.4 from the middle, so the lanes
    // stay free.
    const x = (i % 2 ? 1 : -1) * (2.2 + ((7 * i) % 5) * 0.55);
    // Starts at no thickness, so a line does not pop up when it begins again far away.
    const thick = 0.035 * way * (0.4 + 0.6 * strength);
    put(streak, x, 0.3 + ((3 * i) % 7) * 0.35, -40 + 46 * way, thick, thick, 1.6 + 2.2 * strength);
  }
}

export function fillFx(
  parts: StreetParts,
  pool: ParticlePool,
  clock: number,
  speed: number,
  turbo: boolean,
  calm: boolean,
  bend: (z: number) => number,
): void {
  fillSparks(parts, pool, bend);
  if (!calm) fillStreaks(parts, clock, speed, turbo);
}
