/*
 * Decides what lies on the road and where. `prime` calls `spawnWave` until the road is filled as
 * far as one sees, and each wave lays its hazards first, fits coins, chai or magnet around them,
 * and sets where the next one begins. `LEVELS` makes it harder with time. Chance is drawn from the
 * world, so the order of the draws is part of what a seed gives. `placeFinal` adds its chai apart
 * from the waves.
 */
import { MINI_TIME_PICKUP_EVERY, type MiniDifficulty } from '../minigames/miniGames';
import { LANES, draw, ease, freeSlot, risingSpeed } from '../frames/road';
import { placeFinalChai } from '../frames/run';
import { ART, BARRIER, CHAI, COIN, COW, type DashWorld, MAGNET, POTHOLE, SPAWN_AHEAD, TRUCK } from './dashWorld';

/** What lies on the road, and how far apart. */

export const H_HALF_LEN = [0.7, 0.4, 2.2, 0.9] as const;
/**
 * In lanes and not in metres, since they are held against differences of lane numbers.
 */
export const H_HALF_W = [0.27, 0.3, 0.33, 0.27] as const;
export const K_HALF_LEN = [0.5, 0.6, 0.6] as const;
export const K_HALF_W = [0.25, 0.3, 0.3] as const;

/** Round time over which empty stretches become rare. */
const RAMP = 56;
/** Metres: the longest thing on the road. */
const MAX_LEN = 5;
const FIN_AHEAD = 68;

/** Tuned with tools/balance/runs.ts: speeds in m/s, `reach` the seconds to the top one, `react` the seconds between waves at least. */
export const LEVELS = {
  easy: { slow: 11, fast: 24, reach: 120, react: 1, gap0: 22, gap1: 20, two0: 0.15, two1: 0.45 },
  normal: { slow: 13, fast: 28, reach: 100, react: 0.8, gap0: 20, gap1: 18, two0: 0.3, two1: 0.65 },
  hard: { slow: 15, fast: 32, reach: 80, react: 0.62, gap0: 18, gap1: 16, two0: 0.45, two1: 0.8 },
} as const;

export function speedAt(time: number, level: MiniDifficulty): number {
  'worklet';
  return risingSpeed(LEVELS[level], time);
}

export function twoLaneChanceAt(time: number, level: MiniDifficulty): number {
  'worklet';
  const { two0, two1, reach } = LEVELS[level];
  return two0 + (two1 - two0) * ease(time / reach);
}

function designGapAt(time: number, level: MiniDifficulty): number {
  'worklet';
  const { gap0, gap1, reach } = LEVELS[level];
  return gap0 + (gap1 - gap0) * ease(time / reach);
}

/** Lorries come after 4 s, cows after 12. */
function pickKind(world: DashWorld, time: number): number {
  'worklet';
  const truck = time > 4 ? 2.2 : 0;
  const cow = time > 12 ? 1.6 : 0;
  // The weights are 3, 3, 2.2 and 1.6. After 12 s the draw runs up to 9.8, so 7 is a lorry and 9 a
  // cow; in the first 4 s it stops at 6 and neither can come.
  const drawn = draw(world) * (6 + truck + cow);
  if (drawn < 3) return POTHOLE;
  if (drawn < 6) return BARRIER;
  return drawn < 6 + truck ? TRUCK : COW;
}

function putPickup(world: DashWorld, kind: number, lane: number, z: number, fin: boolean): boolean {
  'worklet';
  const slot = freeSlot(world.pk);
  if (slot < 0) return false;
  const pickup = world.pk[slot]!;
  pickup.on = true;
  pickup.kind = kind;
  pickup.lane = lane;
  // `x` is what a magnet moves later; `lane` stays.
  pickup.x = lane;
  pickup.z = z;
  pickup.got = false;
  pickup.gotT = 0;
  pickup.passed = false;
  pickup.fin = fin;
  return true;
}

/** Lays what stands together, its near line at `z`. Lanes are bits: 1, 2 and 4. */
export function spawnWave(world: DashWorld, z: number): void {
  'worklet';
  const { level } = world;
  const now = world.t0 + world.runT;
  // When the auto gets there, not now, so the difficulty fits the meeting: 70 m ahead at 14 m/s is
  // 5 s later.
  const at = now + Math.max(0, z - world.d) / Math.max(speedAt(now, level), 1);
  const speed = speedAt(at + 1, level);
  const index = world.wave++;

  let blocked = 0;
  let longest = 0;
  // The first wave has no hazards. Later ones stay empty one time in five at first, and no more
  // once the ease reaches two thirds.
  if (index > 0 && draw(world) >= Math.max(0, 0.2 - 0.3 * ease(at / RAMP))) {
    const wanted = draw(world) < twoLaneChanceAt(at, level) ? 2 : 1;
    for (let i = 0; i < wanted; i++) {
      let lane = Math.floor(draw(world) * LANES);
      // At most one of the three lanes is taken here, so this ends, and two hazards still leave a
      // way through.
      while (blocked & (1 << lane)) lane = (lane + 1) % LANES;
      const slot = freeSlot(world.hz);
      if (slot < 0) break;
      const hazard = world.hz[slot]!;
      hazard.kind = pickKind(world, at);
      const { len } = ART.hazard[hazard.kind]!;
      hazard.on = true;
      hazard.lane = lane;
      // `z` is the middle, so half the length is added to bring all near lines of a wave level.
      hazard.z = z + len / 2;
      hazard.hit = false;
      hazard.hitT = 0;
      hazard.passed = false;
      hazard.jumped = false;
      hazard.side = 1;
      blocked |= 1 << lane;
      longest = Math.max(longest, len);
    }
  }

  let chai = -1;
  if (index > 0 && at >= world.nextChai) {
    chai = Math.floor(draw(world) * LANES);
    while (blocked & (1 << chai)) chai = (chai + 1) % LANES;
  }

  // The largest of three: the planned gap, room to react behind the longest hazard, and a bare
  // least. On hard at 30 m/s the reaction alone takes 30 * 0.62 = 18.6 m.
  const next = z + Math.max(designGapAt(at, level), longest + ART.auto.len + speed * LEVELS[level].react, MAX_LEN + ART.auto.len + 1);

  let row = -1;
  if (draw(world) < 0.78) {
    const busy = blocked | (chai < 0 ? 0 : 1 << chai);
    row = world.coinLane;
    if (busy & (1 << row) || draw(world) >= 0.6) {
      row = Math.floor(draw(world) * LANES);
      for (let i = 0; i < LANES && busy & (1 << row); i++) row = (row + 1) % LANES;
      // Two hazards and a chai fill all three lanes; then no coins are laid.
      if (busy & (1 << row)) row = -1;
    }
    if (row >= 0) {
      // Coins lie 3 m apart, six at most: with the next wave 11 m on, floor(9 / 3) + 1 gives 4.
      const coins = Math.min(6, Math.max(0, Math.floor((next - 2 - z) / 3) + 1));
      for (let i = 0; i < coins && putPickup(world, COIN, row, z + 0.4 + 3 * i, false); i++);
      world.coinLane = row;
    }
  }

  // `nextChai` moves on only if the chai was laid, so with no free slot a later wave tries again.
  const laid = chai >= 0 && putPickup(world, CHAI, chai, z + 0.5, false);
  if (laid) {
    world.chais++;
    const [least, most] = MINI_TIME_PICKUP_EVERY;
    world.nextChai = at + least + draw(world) * (most - least);
  }

  if (!laid && at > 8 && z >= world.nextPower && draw(world) < 0.3) {
    for (let k = 0; k < LANES; k++) {
      const lane = (index + k) % LANES;
      if (blocked & (1 << lane) || lane === row) continue;
      // `nextPower` is a place and not a time like `nextChai`: at 20 m/s the next magnet is at
      // least 260 m on.
      if (putPickup(world, MAGNET, lane, z + 0.5, false)) world.nextPower = z + speed * 13;
      break;
    }
  }
  world.nextWave = next;
}

/** Fills the road as far as one sees. */
export function prime(world: DashWorld): void {
  'worklet';
  // Ends because each wave moves `nextWave` on by more than `MAX_LEN`.
  while (world.nextWave - world.d <= SPAWN_AHEAD) spawnWave(world, world.nextWave);
}

function finLaneClear(world: DashWorld, lane: number, z: number): boolean {
  'worklet';
  for (const hazard of world.hz) {
    if (hazard.on && !hazard.hit && hazard.lane === lane && Math.abs(hazard.z - z) < H_HALF_LEN[hazard.kind]! + K_HALF_LEN[CHAI] + 2.5) return false;
  }
  for (const pickup of world.pk) if (pickup.on && !pickup.got && pickup.lane === lane && Math.abs(pickup.z - z) < 1.6) return false;
  return true;
}

function layFinal(world: DashWorld, lane: number, z: number): boolean {
  'worklet';
  return finLaneClear(world, lane, z) && putPickup(world, CHAI, lane, z, true);
}

export function placeFinal(world: DashWorld): void {
  'worklet';
  if (freeSlot(world.pk) >= 0) placeFinalChai(world, world.t0 + world.runT, FIN_AHEAD, speedAt, layFinal);
}
