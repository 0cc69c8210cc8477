/*
 * Places what is on the street: for the live slots of a feed it works out position, size and turn,
 * and puts them into the layer of their kind. Each family is read from a flat array in steps of
 * `size`, in the field order noted in FoodFeed. Something at z is a = z - d metres ahead and is
 * drawn at -a, as the street runs away along negative z. Lanes 0 to 2 become x from -1 to 1.
 */
import { hexToLinear } from '@/games/stage3d/kit/colour';
import { put } from '@/games/stage3d/kit/layers';
import { BANNER, BIRYANI, GOLD_TICKET, MAGNET_LANES, O_HALF_LEN, PUDDLE, SPAWN_AHEAD } from '../foodWorld';
import { type FoodFeed, H_H, H_MAGNET, H_PX } from './foodFeed';
import type { StreetParts } from './streetParts';
import { JUMP_UP } from './streetPath';

/**
 * Read by power-up kind: red for the magnet, blue for the shield, orange for the turbo.
 */
const POWER_TINT = ['#FF4B4B', '#1CB0F6', '#FF9600'].map(hexToLinear);
const GOLD = hexToLinear('#FFD84D');
const FOOD_SCALE = 1.35;
/** From here on a magnet draws food in. */
const PULL_FROM = 9;

/** What is far away is drawn larger than it is, so that it can be read. */
export function farBoost(a: number): number {
  // Climbs from 0 at 10 m to 1 at 50 m and is held there. The curve is steep at first and then
  // flattens: at 30 m t is 0.5 and the size 1 + 0.6 * 0.75 = 1.45; from 50 m on it is 1.6.
  const t = Math.min(1, Math.max(0, (a - 10) / 40));
  return 1 + 0.6 * t * (2 - t);
}

/**
 * 76 m, a little less than the 78 m up to which things are packed. A negative distance passes, so
 * what is just behind the runner is still drawn.
 */
const tooFar = (a: number) => a > SPAWN_AHEAD + 2;

/** Thrown aside by the bump: `k` goes from 0 to 1, then it is gone. */
function putObstacle(parts: StreetParts, kind: number, x: number, z: number, k: number, side: number, boost: number): void {
  const g = (1 - k) * boost;
  if (1 - k <= 0.02) return;
  const length = 2 * (O_HALF_LEN[kind] ?? 0.3);
  // Halfway, at k = 0.5 with side 1, it is 0.6 to the right, at its highest lift of 0.3 and rolled
  // by -0.6 radians.
  const aside = x + side * k * 1.2;
  const lift = Math.sin(k * Math.PI) * 0.3;
  const roll = -side * k * 1.2;
  if (kind !== BANNER && kind !== PUDDLE) put(parts.shade, x + 0.08, 0.03, z + 0.05, 0.56 * g, 1, Math.max(0.2, length * 0.47) * g);
  const layer = parts.obstacles[kind];
  if (!layer) return;
  if (kind !== PUDDLE) {
    put(layer, aside, lift, z, g, g, g, 0, roll);
    return;
  }
  // The puddle itself slides along the road without lift or roll; its cones are what fly.
  put(layer, aside, 0, z, 0.86 * g, 1, length * g);
  const cone = 1.1 * g;
  // Adding to z moves a cone towards the runner. For a puddle 1.6 m long the middle one stands
  // 0.99 m before its centre and the outer two 0.32 m.
  for (let i = -1; i < 2; i++) put(parts.cone, aside + 0.44 * i, lift, z + length * (i ? 0.2 : 0.62), cone, cone, cone, 0, roll);
}

function fillObstacles(parts: StreetParts, feed: FoodFeed, d: number): number {
  const { on, of, size } = feed.ob;
  let count = 0;
  for (let i = 0; i < on.length; i++) {
    const o = i * size;
    const a = (of[o + 2] ?? 0) - d;
    if (!on[i] || tooFar(a)) continue;
    count++;
    // Full after 0.6 s, which is sooner than STRUCK_TIME, so the thing has shrunk away before that
    // time is up.
    const knock = of[o + 3] === 1 ? Math.min(1, (of[o + 4] ?? 0) / 0.6) : 0;
    putObstacle(parts, of[o] ?? 0, (of[o + 1] ?? 0) - 1, -a, knock, of[o + 5] ?? 1, farBoost(a));
  }
  return count;
}

function fillFoods(parts: StreetParts, feed: FoodFeed, d: number, clock: number, calm: boolean): number {
  const { on, of, size } = feed.fd;
  const px = feed.h[H_PX] ?? 1;
  const magnet = (feed.h[H_MAGNET] ?? 0) > 0;
  let count = 0;
  for (let i = 0; i < on.length; i++) {
    const o = i * size;
    const z = of[o + 3] ?? 0;
    const a = z - d;
    // Food already caught is neither drawn nor counted.
    if (!on[i] || of[o + 4] === 1 || tooFar(a)) continue;
    count++;
    const kind = of[o] ?? 0;
    // Local copies: the magnet's pull below changes where food is drawn and leaves the feed as it
    // was.
    let lane = of[o + 1] ?? 0;
    let up = of[o + 2] ?? 0;
    if (magnet && a < PULL_FROM && Math.abs(lane - px) <= MAGNET_LANES) {
      // Squared, so food drifts at first and then rushes in. At 4.5 m the pull is 0.5 squared, a
      // quarter of the way to the runner; at 0 m or behind it is 1, right on the runner.
      const pull = (1 - Math.max(0, a) / PULL_FROM) ** 2;
      lane += (px - lane) * pull;
      up += ((feed.h[H_H] ?? 0) - up) * pull;
    }
    const gold = kind === BIRYANI || kind === GOLD_TICKET || of[o + 6] === 1;
    const f = farBoost(a);
    const k = FOOD_SCALE * f * (gold ? 1.12 : 1);
    // Adding z to the clock gives foods at different distances different phases, so a row ripples
    // and does not bob as one.
    const y = 0.45 + up * JUMP_UP + (calm ? 0 : Math.sin(clock * 6 + z) * 0.03);
    const yaw = gold ? clock * 3.5 + z * 0.4 : Math.sin(clock * 2.6 + z * 0.7) * 0.6;
    const layer = parts.foods[kind];
    if (layer) put(layer, lane - 1, y, -a, k, k, k, calm ? 0 : yaw, calm ? 0 : Math.sin(clock * 3 + z) * 0.12);
    // Time and gold are seen from afar.
    if (gold) put(parts.ring, lane - 1, y, -a, 0.42 * f, 0.42 * f, 0.42 * f, 0, calm ? 0 : clock, GOLD);
    put(parts.shade, lane - 1, 0.03, -a, 0.22 * f, 1, 0.22 * f);
  }
  return count;
}

function fillPowers(parts: StreetParts, feed: FoodFeed, d: number, clock: number): number {
  const { on, of, size } = feed.pu;
  let count = 0;
  for (let i = 0; i < on.length; i++) {
    const o = i * size;
    const z = of[o + 2] ?? 0;
    const a = z - d;
    const layer = parts.powers[of[o] ?? 0];
    if (!on[i] || of[o + 3] === 1 || tooFar(a) || !layer) continue;
    count++;
    const f = farBoost(a);
    const x = (of[o + 1] ?? 0) - 1;
    const y = 0.55 + Math.sin(clock * 5 + z) * 0.04;
    put(layer, x, y, -a, FOOD_SCALE * f, FOOD_SCALE * f, FOOD_SCALE * f, Math.sin(clock * 2.4 + z) * 0.7);
    put(parts.ring, x, y, -a, 0.36 * f, 0.36 * f, 0.36 * f, 0, clock, POWER_TINT[of[o] ?? 0]);
    put(parts.shade, x, 0.03, -a, 0.26, 1, 0.26);
  }
  return count;
}

/** Everything in the way or to be caught, seen from `d`; how many things there are. */
export const fillItems = (parts: StreetParts, feed: FoodFeed, d: number, clock: number, calm: boolean): number =>
  fillObstacles(parts, feed, d) + fillFoods(parts, feed, d, clock, calm) + fillPowers(parts, feed, d, clock);
