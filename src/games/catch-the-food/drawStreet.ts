/*
 * Draws everything that moves on the street into one sprite batch, reading the world without
 * changing the things in it. sortObjects writes depths and an order into the world's scratch
 * arrays zk and zi, and putObjects walks that order twice: first for what is ahead, then, once
 * putSkater has drawn the hero, for what he has passed. Each thing is placed by turning its depth
 * into a scale, which sets lane width and foot height. putSkater returns the x around which the
 * uncle and the particles are laid. Where world.calm is set, most swaying, blinking and tumbling
 * stops.
 */
import { DESPAWN_BEHIND, PH_COUNT, PH_OVER } from '../frames/run';
import { bendX } from '../frames/street/bend';
import { airAt } from '../frames/street/roadside';
import { put, putHero, putLit } from '../frames/street/spriteBatch';
import { K, farFirst, scaleAt } from '../frames/street/streetLayout';
import type { FoodAssets, FoodLayout } from './foodAssets';
import { airborne, isGolden, sliding } from './foodRules';
import {
  CART,
  type FoodItem,
  type FoodObstacle,
  type FoodPower,
  type FoodWorld,
  MAGNET_LANES,
  PUDDLE,
  SPARKS,
  SPAWN_AHEAD,
  STARS,
  STRUCK_TIME,
} from './foodWorld';

/** What is on the street, and the skater in the midst of it. */

/** Points of a hundredth of a lane that a height of 1 lifts something. */
export const JUMP_PX = 70;
const FOOD_HOVER = 0.16;
/** How far ahead one sees a magnet pull. */
const PULL = 9;

/** Things come out of the haze over the last metres of sight. */
function seen(depth: number): number {
  'worklet';
  // Depth SPAWN_AHEAD + 2 gives 0 and SPAWN_AHEAD - 6 gives 1, so things fade in over 8 metres.
  // sortObjects cuts off at the same far end, which keeps them from popping in.
  return Math.min(1, Math.max(0, (SPAWN_AHEAD + 2 - depth) / 8));
}

/** One in three looks different; the same one each time it is passed. */
function altLook(z: number): boolean {
  'worklet';
  // The look comes from z alone, which stays put while the world's d advances, so it needs no
  // stored field and can't flicker between frames.
  return (Math.imul(Math.floor(7.3 * z) + 17, 2_654_435_761) >>> 0) % 3 === 0;
}

function putObstacle(world: FoodWorld, assets: FoodAssets, layout: FoodLayout, { kind, lane: at, z, hit, hitT, side }: FoodObstacle, depth: number, road: number): void {
  'worklet';
  const { batch, bend, light, sprites } = assets;
  // The depth is held at 1 - K or more, so a thing already passed stops growing there. The bend
  // below still takes the true depth.
  const s = scaleAt(Math.max(depth, 1 - K));
  const lane = layout.laneW * s;
  const foot = layout.hY + (layout.bY - layout.hY) * s;
  // Lanes 0, 1 and 2 become -1, 0 and 1 lane widths from the middle of the road at this depth.
  let x = road + (at - 1 + bendX(bend, depth)) * lane;
  let alpha = seen(depth);
  let turn = 0;
  let lift = 0;
  if (hit && kind !== PUDDLE) {
    const t = Math.min(1, hitT / STRUCK_TIME);
    // Squaring keeps a struck thing visible at first: halfway through STRUCK_TIME it still has
    // 0.75 of its alpha.
    alpha *= 1 - t * t;
    if (!world.calm) {
      x += side * t * 1.5 * lane;
      // The hop peaks at 0.7 of a lane when t is about 0.42 and is back on the ground at about
      // 0.83; the inner min holds it there for the rest.
      lift = Math.sin(Math.PI * Math.min(1, 1.2 * t)) * 0.7 * lane;
      turn = side * t * (kind === CART ? 0.6 : 2);
    }
  }
  putLit(batch, sprites.sheet, light, sprites.obstacle[kind]![altLook(z) ? 1 : 0]!, x, foot, lane, turn, 0.75 * airAt(depth - 12), alpha, lift);
}

function putTreat(world: FoodWorld, assets: FoodAssets, layout: FoodLayout, { kind, lane: at, y, z, fin }: FoodItem, depth: number, road: number): void {
  'worklet';
  const { batch, bend, light, sprites } = assets;
  const s = scaleAt(Math.max(depth, 1 - K));
  const lane = layout.laneW * s;
  const foot = layout.hY + (layout.bY - layout.hY) * s;
  const gap = world.px - at;
  // Only the drawing slides towards the skater; the item's own lane is untouched. The square makes
  // the pull gentle far off and strong close by: at 4.5 metres a quarter of the gap is closed, at
  // 1 metre about 0.79.
  const pulled = world.magnetT > 0 && depth > 0 && depth < PULL && Math.abs(gap) <= MAGNET_LANES ? (1 - depth / PULL) ** 2 : 0;
  const x = road + (at - 1 + gap * pulled + bendX(bend, depth)) * lane;
  const alpha = seen(depth);
  const clock = world.calm ? 0 : world.clock;
  // In lane widths, so it shrinks with distance. Food hung at y 0.85 gets 0.16 + 0.595, about
  // 0.755 of a lane, give or take the 0.04 bob.
  const lift = (FOOD_HOVER + 0.04 * Math.sin(clock * 4 + z) + (y * JUMP_PX) / 100) * lane;
  const rare = fin || isGolden(kind);
  // Time is what a player looks for first.
  if (rare) put(batch, sprites.sheet, sprites.sheet.ids.halo!, x, foot - lift - 0.3 * lane, 0.0135 * lane, 0, 1, 0.94, 0.6, alpha);
  putLit(batch, sprites.sheet, light, sprites.food[kind]!, x, foot, rare ? 1.3 * lane : lane, 0, 0.5 * airAt(depth - 12), alpha, lift);
  if (fin) put(batch, sprites.sheet, sprites.sheet.ids.plus4!, x, foot - lift - 0.78 * lane, 0.009 * lane, 0, 1, 1, 1, alpha);
  else if (rare && !world.calm) put(batch, sprites.sheet, sprites.sheet.ids.star!, x + 0.3 * lane * Math.sin(clock * 3), foot - lift - 0.55 * lane, 0.007 * lane, clock * 2, 1, 1, 1, alpha * (0.5 + 0.5 * Math.sin(clock * 7)));
}

function putPower(world: FoodWorld, assets: FoodAssets, layout: FoodLayout, { kind, lane: at, z }: FoodPower, depth: number, road: number): void {
  'worklet';
  const { batch, bend, light, sprites } = assets;
  const s = scaleAt(Math.max(depth, 1 - K));
  const lane = layout.laneW * s;
  const foot = layout.hY + (layout.bY - layout.hY) * s;
  const x = road + (at - 1 + bendX(bend, depth)) * lane;
  const bob = world.calm ? 0 : 0.05 * Math.sin(world.clock * 3.4 + z);
  put(batch, sprites.sheet, sprites.sheet.ids.halo!, x, foot - 0.5 * lane, 0.0145 * lane, 0, 0.8, 0.95, 1, 0.8 * seen(depth));
  putLit(batch, sprites.sheet, light, sprites.power[kind]!, x, foot, lane, 0, 0.4 * airAt(depth - 12), seen(depth), (0.22 + bob) * lane);
}

/** Finds all that can be seen and sorts it; answers how many things that are. */
export function sortObjects(world: FoodWorld): number {
  'worklet';
  const { ob, fd, pu, zk, zi, d } = world;
  let count = 0;
  for (let i = 0; i < zk.length; i++) {
    // One index runs through obstacles, then food, then power-ups, and putObjects undoes it the
    // same way. With 10 obstacles and 12 foods, index 25 gives treat 15 and power 3, so pu[3]. The
    // arrays must keep their lengths between the two calls.
    const treat = i - ob.length;
    const power = treat - fd.length;
    const thing = treat < 0 ? ob[i]! : power < 0 ? fd[treat]! : pu[power]!;
    if (!thing.on || (treat >= 0 && 'got' in thing && thing.got)) continue;
    const depth = thing.z - d;
    if (depth > SPAWN_AHEAD + 2 || depth < -DESPAWN_BEHIND) continue;
    // Depths stay at the thing's own index while zi is packed. Skipped things leave old depths in
    // zk, so only the first count entries of zi may be followed.
    zk[i] = depth;
    zi[count++] = i;
  }
  farFirst(zk, zi, count);
  return count;
}

/** One pass: what is ahead of the skater, or what lies over him. */
export function putObjects(world: FoodWorld, assets: FoodAssets, layout: FoodLayout, road: number, count: number, front: boolean): void {
  'worklet';
  const { ob, fd, pu, zk, zi } = world;
  for (let n = 0; n < count; n++) {
    const i = zi[n]!;
    const depth = zk[i]!;
    // The comparison with 0 binds first: front true keeps depths of 0 and less, front false those
    // above 0. Between them the two passes draw each thing exactly once.
    if (depth <= 0 !== front) continue;
    const treat = i - ob.length;
    const power = treat - fd.length;
    if (treat < 0) putObstacle(world, assets, layout, ob[i]!, depth, road);
    else if (power < 0) putTreat(world, assets, layout, fd[treat]!, depth, road);
    else putPower(world, assets, layout, pu[power]!, depth, road);
  }
}

/**
 * The first match wins, so a stumble shows even in mid-air, and the landing pose waits until he
 * neither jumps nor slides. A negative slowT means no stumble. Otherwise the fraction of anim
 * picks the riding frame: with 4 frames, 2.6 gives frame 2.
 */
function poseOf(world: FoodWorld, { sprites: { pose, ride } }: FoodAssets): number {
  'worklet';
  if (world.phase === PH_COUNT) return pose.stand;
  if (world.phase === PH_OVER || (world.slowT >= 0 && world.slowT < 0.45)) return pose.trip;
  if (airborne(world)) return pose.jump;
  if (sliding(world)) return pose.slide;
  if (world.landT > 0) return pose.land;
  return ride[Math.floor((world.anim % 1) * ride.length)]!;
}

/** Answers where the skater is, across the screen. */
export function putSkater(world: FoodWorld, assets: FoodAssets, layout: FoodLayout, road: number, lowQ: boolean): number {
  'worklet';
  const { batch, light, sprites } = assets;
  const { sheet } = sprites;
  const { ids } = sheet;
  const { bY, laneW, u } = layout;
  const { calm, clock, phase, h } = world;
  const x = road + (world.px - 1) * laneW;
  const up = h * JUMP_PX * u;
  const middle = bY - 62 * u - up;
  // What is left of the way to the lane he steers for, so the tilt fades out as he arrives.
  const leaning = Math.max(-1, Math.min(1, world.lane - world.px));

  put(batch, sheet, ids.shade!, x, bY + 3, 0.0042 * laneW * (1 - 0.3 * Math.min(1, h)), 0, 1, 1, 1, 0.36 - 0.16 * Math.min(1, h));
  if (!lowQ && !calm && phase !== PH_COUNT && h === 0 && world.mul > 0.3) {
    // Dust behind the wheels, sparks while the board scrapes.
    const scrapes = sliding(world) || world.turboT > 0;
    for (let i = 0; i < 6; i++) {
      // Six puffs share one clock, a sixth of a cycle apart, so dust needs no state of its own.
      // Each restarts at age 1, where its alpha has reached 0.
      const age = (clock * 2.1 + i / 6) % 1;
      const side = i % 2 ? 1 : -1;
      put(batch, sheet, ids.dot!, x + side * laneW * (0.17 + 0.2 * age) - leaning * 18 * age, bY + 3 + 15 * age, laneW * (scrapes ? 0.0007 : 0.0009) * (1 + age), 0, 1, scrapes ? 0.82 : 0.92, scrapes ? 0.3 : 0.84, (scrapes ? 0.95 : 0.45) * (1 - age));
    }
  }
  if (world.magnetT > 0) {
    // The glow pulses between 0.1 and full strength during the last 1.5 of magnetT, as a warning
    // that it runs out.
    const ending = world.magnetT < 1.5 && !calm ? 0.55 + 0.45 * Math.sin(clock * 18) : 1;
    put(batch, sheet, ids.halo!, x, middle, 0.024 * laneW, 0, 1, 0.72, 0.3, 0.6 * ending);
  }
  if (world.turboT > 0) {
    const ending = world.turboT < 1 && !calm ? 0.55 + 0.45 * Math.sin(clock * 20) : 1;
    put(batch, sheet, ids.halo!, x, middle, 0.024 * laneW, 0, 0.72, 1, 0.45, 0.6 * ending);
  }

  const blinks = world.invuln > 0 && phase !== PH_OVER;
  const alpha = blinks ? (calm || Math.sin(clock * 28) > 0 ? 0.8 : 0.4) : 1;
  // Drawn after the shade, dust and halos and before the bubble, since later sprites cover earlier
  // ones.
  putHero(batch, sheet, light, poseOf(world, assets), x, bY + 4 - up, laneW, calm ? 0 : 0.1 * leaning, alpha);
  // The shield is a bubble that one stands in.
  if (world.shield) put(batch, sheet, ids.bubble!, x, middle + 2 * u, 0.0106 * laneW * (calm ? 1 : 1 + 0.02 * Math.sin(clock * 5)), 0, 1, 1, 1, 0.9);
  return x;
}

/** He runs into the picture from below, and is larger the closer he is. */
export function putUncle(world: FoodWorld, assets: FoodAssets, layout: FoodLayout, skaterX: number): void {
  'worklet';
  const over = world.phase === PH_OVER;
  if (!over && world.chaseT <= 0) return;
  const { batch, light, sprites } = assets;
  const { H, laneW, u } = layout;
  const clock = world.calm ? 0 : world.clock;
  // Used only while the chase runs, where chaseT is above 0. Once the run is over the other
  // branches apply, whatever chaseMax holds.
  const close = world.chaseT / world.chaseMax;
  // He rises over the first 0.35 of a chase, then falls back as chaseT runs down: at half of
  // chaseMax the second factor is 0.775, at 0.09 it is 0.325, and it ends at 0. When the run is
  // over he starts at 0.65 and is fully there after about 0.29.
  const there = over ? Math.min(1, 0.65 + 1.2 * world.overT) : Math.min(1, (world.chaseMax - world.chaseT) / 0.35) * (close > 0.18 ? 0.55 + 0.45 * close : (0.65 * close) / 0.18);
  const reach = over ? Math.min(1, world.overT / 0.28) : 0.35 + 0.65 * (0.5 + 0.5 * Math.sin(9 * clock));
  const cell = over ? sprites.uncle[2] : sprites.uncle[Math.floor(8 * clock) % 2]!;
  const size = laneW * (over ? 1.05 + 0.2 * reach : 1 + 0.04 * Math.sin(9 * clock));
  const high = 1.92 * size;
  // At there 0 the foot lies a full height below the screen's lower edge H; a larger there and the
  // reach both lift him into view.
  const foot = H + high * (1 - (over ? 0.62 : 0.52) * there) - 26 * u * reach * (over ? 1.35 : 1);
  putHero(batch, sprites.sheet, light, cell, skaterX - 0.18 * laneW + 12 * there * Math.sin(7 * clock), foot, size, 0, Math.min(1, 2 * there));
}

/**
 * Particles are kept relative to the skater, with y counting upwards, so they follow him across
 * lanes. Each stays opaque for half its life and then fades: at three quarters its alpha is 0.5.
 * Any color other than STARS and SPARKS has to be an index into tints.
 */
export function putParticles(world: FoodWorld, assets: FoodAssets, layout: FoodLayout, skaterX: number): void {
  'worklet';
  const { batch, sprites, tints, colors } = assets;
  const { sheet } = sprites;
  const { bY, u } = layout;
  for (const bit of world.pt) {
    if (!bit.on) continue;
    const alpha = Math.min(1, 2 * (1 - bit.age / bit.life));
    const x = skaterX + bit.x * u;
    const y = bY - bit.y * u;
    if (bit.color === STARS) {
      put(batch, sheet, sheet.ids.star!, x, y, bit.size * u * 0.8, bit.age * 6, 1, 1, 1, alpha);
    } else {
      const tint = bit.color === SPARKS ? colors.cyan : tints[bit.color]!;
      put(batch, sheet, sheet.ids.dot!, x, y, bit.size * u * 0.09, 0, tint[0]!, tint[1]!, tint[2]!, alpha);
    }
  }
}
