/*
 * Puts hazards, pickups, auto and particles into the sprite batch, in the order in which they
 * cover one another. sortObjects must run first in a frame: it fills the depth and order arrays
 * that both passes of putObjects read. The pass for what lies ahead comes before putAuto, the pass
 * for what lies over the auto after it. Nothing is flushed here; the caller does that once all is
 * in.
 */
import { PH_COUNT, PH_OVER } from '../frames/run';
import { airAt } from '../frames/street/roadside';
import { put, putHero, putLit } from '../frames/street/spriteBatch';
import { K, type StreetLayout, farFirst, scaleAt } from '../frames/street/streetLayout';
import type { DashAssets } from './dashAssets';
import { PICKUPS_FROM, objKey } from './dashDepth';
import { airborne } from './dashRules';
import { COIN, type DashHazard, type DashPickup, type DashWorld, JUMP_TIME, LANE_TIME, POTHOLE, STRUCK_TIME, TRUCK } from './dashWorld';

/** What is on the road, and the auto in the midst of it. */

/** Things come out of the haze over the last metres of sight. */
const SIGHT = 74;

function putHazard(assets: DashAssets, layout: StreetLayout, hazard: DashHazard, depth: number, road: number, calm: boolean): void {
  'worklet';
  const { batch, light, sprites } = assets;
  // The floor on depth stops the scale from growing further as a thing slides past the viewer.
  const s = scaleAt(Math.max(depth, 1 - K));
  const lane = layout.laneW * s;
  const foot = layout.hY + (layout.bY - layout.hY) * s;
  const looks = sprites.hazard[hazard.kind]!;
  // A truck has two looks, chosen by the whole part of z: 41.7 gives 41, which is odd, so look 1.
  const cell = looks[hazard.kind === TRUCK ? Math.floor(hazard.z) & 1 : 0]!;
  let x = road + (hazard.lane - 1) * lane;
  // Fades in over 8 metres: invisible at depth 74, half there at 70, solid from 66.
  let alpha = Math.min(1, Math.max(0, (SIGHT - depth) / 8));
  let turn = 0;
  let lift = 0;
  // A pothole stays in the road when hit; other hazards fly off towards their side. At hitT 0.3, t
  // is 0.5: the alpha is down to 0.75 and the thing is 0.75 of a lane aside. In calm mode it only
  // fades where it stands.
  if (hazard.hit && hazard.kind !== POTHOLE) {
    const t = Math.min(1, hazard.hitT / STRUCK_TIME);
    alpha *= 1 - t * t;
    if (!calm) {
      x += hazard.side * t * 1.5 * lane;
      lift = Math.sin(Math.PI * Math.min(1, 1.2 * t)) * 0.7 * lane;
      turn = hazard.side * t * (hazard.kind === TRUCK ? 0.5 : 2.2);
    }
  }
  putLit(batch, sprites.sheet, light, cell, x, foot, lane, turn, 0.75 * airAt(depth - 12), alpha, lift);
}

function putPickup(assets: DashAssets, layout: StreetLayout, pickup: DashPickup, depth: number, road: number, clock: number): void {
  'worklet';
  const { batch, light, sprites } = assets;
  const s = scaleAt(Math.max(depth, 1 - K));
  const lane = layout.laneW * s;
  const foot = layout.hY + (layout.bY - layout.hY) * s;
  // Uses x and not the lane, so a pickup can be drawn between two lanes.
  const x = road + (pickup.x - 1) * lane;
  // Adding z sets pickups at different distances bobbing out of step. In calm mode the clock comes
  // in as 0 and they hang still.
  const bob = 0.05 * Math.sin(clock * 4 + pickup.z);
  const alpha = Math.min(1, Math.max(0, (SIGHT - depth) / 8));
  const large = pickup.kind === COIN ? lane : 1.25 * lane;
  // Time is what a driver looks for first.
  if (pickup.kind !== COIN) put(batch, sprites.sheet, sprites.sheet.ids.halo!, x, foot - 0.45 * lane, 0.012 * lane, 0, 1, 1, 0.8, 0.9 * alpha);
  putLit(batch, sprites.sheet, light, sprites.pickup[pickup.kind]!, x, foot, large, 0, 0.6 * airAt(depth - 12), alpha, (0.2 + bob) * lane);
}

export function sortObjects(world: DashWorld, assets: DashAssets): void {
  'worklet';
  const { depth, order } = assets;
  const hazards = world.hz.length;
  for (let i = 0; i < depth.length; i++) {
    // Slots number the hazards first and the pickups straight after, while objKey wants pickups
    // counted from PICKUPS_FROM.
    const index = i < hazards ? i : PICKUPS_FROM + i - hazards;
    const ahead = objKey(world, index, false);
    // A slot with no key ahead is asked again for one over the auto. If that is NaN too, -99 marks
    // it as not to be drawn.
    const key = Number.isNaN(ahead) ? objKey(world, index, true) : ahead;
    depth[i] = Number.isNaN(key) ? -99 : key;
  }
  farFirst(depth, order);
}

/** One pass: what is ahead of the auto, or what lies over it. */
export function putObjects(world: DashWorld, assets: DashAssets, layout: StreetLayout, road: number, front: boolean): void {
  'worklet';
  const { depth, order } = assets;
  for (const i of order) {
    const key = depth[i]!;
    // The order runs from far to near, so the first -99 means that only empty slots follow.
    if (key === -99) return;
    const pickup = i < world.hz.length ? null : world.pk[i - world.hz.length]!;
    // Each object passes in just one of the two calls. The 0.01 breaks the tie at key 0: a pickup
    // there goes behind the auto, a hazard in front.
    if ((pickup ? key + 0.01 : key) <= 0 !== front) continue;
    if (pickup) putPickup(assets, layout, pickup, key, road, world.calm ? 0 : world.clock);
    else putHazard(assets, layout, world.hz[i]!, key, road, world.calm);
  }
}

/** Answers where the auto is, across the screen. */
export function putAuto(world: DashWorld, assets: DashAssets, layout: StreetLayout, road: number, lowQ: boolean): number {
  'worklet';
  const { batch, light, sprites } = assets;
  const { sheet } = sprites;
  const { ids } = sheet;
  const { bY, laneW, u } = layout;
  const { calm, clock, phase } = world;
  const x = road + (world.px - 1) * laneW;
  const rolling = phase !== PH_COUNT && world.mul > 0.1;
  // Rises from 0 to 1 at 0.31 seconds and falls back by JUMP_TIME; it drives the height, the
  // shadow and both halos.
  const hop = world.jumpT >= 0 ? Math.sin((Math.PI * world.jumpT) / JUMP_TIME) : 0;
  const turning = clock - world.lastSteer < LANE_TIME + 0.07 ? Math.sign(world.lane - world.laneFrom) : 0;

  let cell = ids.auto!;
  // The order is the rank: a crash hides a hop, and a hop hides a turn.
  if (world.crashT >= 0) cell = ids.hurt!;
  else if (airborne(world)) cell = ids.hop!;
  else if (turning !== 0) cell = turning < 0 ? ids.left! : ids.right!;

  // Dust needs no stored particles: eight dots get their age from the clock, each an eighth of a
  // cycle apart, on alternating sides.
  if (!lowQ && !calm && rolling && hop === 0) {
    for (let i = 0; i < 8; i++) {
      const age = (clock * 1.7 + i / 8) % 1;
      const side = i % 2 ? 1 : -1;
      put(batch, sheet, ids.dot!, x + side * laneW * (0.36 + 0.4 * age) - turning * 20 * age, bY + 4 + 16 * age - (i % 3) * 4, laneW * 0.001 * (1 + 2 * age), 0, 1, 0.89, 0.81, 0.5 * (1 - age));
    }
  }
  // The shadow stays on the road while the auto rises, and gets smaller and fainter with the hop.
  put(batch, sheet, ids.shade!, x, bY + 5, 0.0057 * laneW * (1 - 0.25 * hop), 0, 1, 1, 1, 0.36 - 0.16 * hop);
  if (world.shield > 0) {
    // The halo pulses in the shield's last second as a warning; in calm mode it stays steady.
    const ending = world.shield < 1 && !calm ? 0.5 + 0.5 * Math.sin(clock * 20) : 1;
    put(batch, sheet, ids.halo!, x, bY - 52 * u - 45 * u * hop, 0.028 * laneW, 0, 0.3, 0.8, 1, ending);
  }
  if (world.magnet > 0) put(batch, sheet, ids.halo!, x, bY - 52 * u - 45 * u * hop, 0.024 * laneW, 0, 0.75, 0.5, 1, 0.8);

  const blinks = world.invuln > 0 && world.crashT < 0 && phase !== PH_OVER;
  const alpha = blinks ? (calm || Math.sin(clock * 28) > 0 ? 0.75 : 0.35) : 1;
  const tremble = calm || phase === PH_OVER ? 0 : 0.5 * Math.sin(clock * 62);
  putHero(batch, sheet, light, cell, x, bY + 5 - 45 * u * hop + tremble, laneW, calm ? 0 : 0.05 * turning, alpha);
  return x;
}

export function putParticles(world: DashWorld, assets: DashAssets, layout: StreetLayout, autoX: number): void {
  'worklet';
  const { batch, sprites } = assets;
  const { sheet } = sprites;
  const { bY, u } = layout;
  for (const bit of world.pt) {
    if (!bit.on) continue;
    // Bits hold full strength for the first half of their life: at three quarters, left is 0.25
    // and the alpha 0.5. Their places are relative to the auto, so they move with it.
    const left = 1 - bit.age / bit.life;
    const cell = bit.kind === 0 ? sheet.ids.star! : sheet.ids.smoke!;
    put(batch, sheet, cell, autoX + bit.x * u, bY - bit.y * u, bit.size * u * (bit.kind === 0 ? 0.75 : 0.9), bit.age * 5, 1, 1, 1, Math.min(1, 2 * left));
  }
}
