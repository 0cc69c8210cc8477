/*
 * Applies the player's moves and the outcome of contacts to the world. A throw enters through
 * `drop`; the physics queues what it touches; `merges` and `specials` empty those queues, and
 * merges and wilds pass through `grow` or `clearTop` into `score`, which keeps the combo, the
 * meter and the earned boosts. Queued bodies are looked up by uid, because places change with each
 * removal. Results leave as events and as short-lived crumbs, ghosts and floaters, which `effects`
 * lets fade.
 */
import { emit } from '../frames/road';
import { RADII, SPECIAL_TIER, SP_BOMB, SP_NONE, SP_WILD, TIER_N, TIER_POINTS, TOP_TIER } from './snacks';
import { LAUNCH_V, SPAWN_Y, fitLauncher, trace } from './squishAim';
import { TILT_T } from './squishPhysics';
import {
  EV_BEST,
  EV_BOMB,
  EV_COMBO,
  EV_DROP,
  EV_EARN,
  EV_MEGA,
  EV_MERGE,
  EV_METER,
  EV_POPPED,
  EV_SHAKE,
  EV_SWAP,
  EV_TILT,
  EV_WILD,
  JAR_H,
  MAX_FLOATERS,
  MAX_GHOSTS,
  MAX_PARTICLES,
  PH_PLAY,
  type SquishWorld,
  addBody,
  findBody,
  nextRandom,
  removeBody,
  rollTier,
  wakeAll,
} from './squishWorld';

/** What a player may do, and what comes of it. What isn't allowed answers false and changes nothing. */

export const DROP_MAX = 64;
export const DROP_COOL = 0.45;
/** A used swap comes back with every throw of this number. */
export const SWAP_EVERY = 5;
/**
 * Seconds within which the next merge still continues the chain; each merge starts them anew.
 */
export const COMBO_T = 0.9;
/**
 * The factor grows by this with each merge in a row, so COMBO_MAX is reached at the ninth.
 */
export const COMBO_STEP = 0.25;
export const COMBO_MAX = 3;
/**
 * A merge adds the tier it makes plus one.
 */
export const METER_FULL = 60;
export const POWER_MAX = 3;
export const MEGA_COMBO = 6;
export const SHAKE_COMBO = 4;
export const TILT_MERGES = 30;
export const POP_TIER = 6;
export const GHOST_T = 0.4;
export const MERGE_BT = 0.25;
export const MERGE_HP = 0.9;
/**
 * Measured from the bomb's centre to the near edge of a snack, not to its middle.
 */
export const BOMB_R = 0.2;
export const BLAST_TIER = 5;
const BLAST_PUSH = 1.6;
export const BLAST_T = 0.35;
/** From here on a snack is an event: it flashes, and the jar shakes. */
const BIG = 7;

/** `color` is a tier; crumbs of larger ones fly further. */
function burst(w: SquishWorld, x: number, y: number, color: number, count: number): void {
  'worklet';
  // Crumbs draw from the world's own random sequence. Adding or dropping a draw here changes every
  // later draw of the same seed.
  if (w.calm) return;
  for (let k = 0; k < count; k++) {
    // When all places are taken, a random crumb is replaced.
    const i = w.pn < MAX_PARTICLES ? w.pn++ : Math.floor(nextRandom(w) * MAX_PARTICLES);
    const a = 2 * Math.PI * nextRandom(w);
    const s = 0.35 + nextRandom(w) * (0.4 + 0.06 * color);
    w.px[i] = x;
    w.py[i] = y;
    w.pvx[i] = s * Math.cos(a);
    w.pvy[i] = s * Math.sin(a) - 0.4;
    w.pl[i] = 0.5 + 0.4 * nextRandom(w);
    w.pc[i] = color;
  }
}

function floater(w: SquishWorld, x: number, y: number, points: number, combo: number): void {
  'worklet';
  // When full, the tick number picks the one to overwrite.
  const i = w.fl < MAX_FLOATERS ? w.fl++ : w.tk % MAX_FLOATERS;
  w.fx[i] = x;
  w.fy[i] = y;
  w.fv[i] = points;
  w.fc[i] = combo;
  w.ft[i] = 1;
}

function ghost(w: SquishWorld, ax: number, ay: number, bx: number, by: number, tier: number): void {
  'worklet';
  const i = w.gn < MAX_GHOSTS ? w.gn++ : w.tk % MAX_GHOSTS;
  w.gax[i] = ax;
  w.gay[i] = ay;
  w.gbx[i] = bx;
  w.gby[i] = by;
  w.gt[i] = GHOST_T;
  w.gtier[i] = tier;
}

function checkBest(w: SquishWorld): void {
  'worklet';
  // Without an earlier record there is nothing to beat, and a run tells of it once.
  if (w.bestSeen || w.best <= 0 || w.score <= w.best) return;
  w.bestSeen = true;
  emit(w, EV_BEST);
}

function score(w: SquishWorld, points: number, x: number, y: number, tier: number): void {
  'worklet';
  w.combo = w.comboT > 0 ? w.combo + 1 : 1;
  w.comboT = COMBO_T;
  w.maxCombo = Math.max(w.maxCombo, w.combo);
  // The third merge in a row counts 1.5 times: 11 points become 16.5, rounded to 17.
  const gained = Math.round(points * Math.min(COMBO_MAX, 1 + COMBO_STEP * (w.combo - 1)));
  w.score += gained;
  w.merges++;
  w.mSeq++;
  w.mX = x;
  w.mY = y;
  w.mTier = tier;
  w.meter += tier + 1;
  if (w.meter >= METER_FULL) {
    // The rest is carried over. A merge adds at most 11, so one gift at a time is enough.
    w.meter -= METER_FULL;
    // Gifts alternate, bomb first. `meterN` moves on even if the store is full and the gift is
    // lost.
    if (w.meterN % 2 === 0) w.bombs = Math.min(POWER_MAX, w.bombs + 1);
    else w.wilds = Math.min(POWER_MAX, w.wilds + 1);
    w.meterN++;
    emit(w, EV_METER);
  }
  floater(w, x, y, gained, w.combo);
  if (w.combo >= 2) emit(w, EV_COMBO);
  if (w.combo === MEGA_COMBO) emit(w, EV_MEGA);
  // The earned flag stays set after the boost is used, so a run gives it once.
  if (!w.shakeEarned && w.combo >= SHAKE_COMBO) {
    w.shakeEarned = w.shakeReady = true;
    emit(w, EV_EARN);
  }
  if (!w.tiltEarned && w.merges >= TILT_MERGES) {
    w.tiltEarned = w.tiltReady = true;
    emit(w, EV_EARN);
  }
  checkBest(w);
  burst(w, x, y, tier, 4 + Math.round(1.6 * tier));
  if (tier >= BIG && !w.calm) w.quake = Math.max(w.quake, 0.25 + 0.15 * (tier - BIG));
}

/** Two of the largest meet and are gone. */
function clearTop(w: SquishWorld, x: number, y: number): void {
  'worklet';
  // Twice 300 points before the combo factor.
  score(w, 2 * TIER_POINTS[TOP_TIER]!, x, y, TOP_TIER);
  emit(w, EV_MERGE + TIER_N);
  w.flash = 1;
  w.flashTier = TOP_TIER;
}

/** A snack has just become this large. */
function grow(w: SquishWorld, i: number): void {
  'worklet';
  const k = w.tier[i]!;
  // Starts squashed and still moving inwards; the spring in `integrate` then makes it wobble.
  w.sq[i] = -0.22;
  w.sqv[i] = -2;
  w.bt[i] = MERGE_BT;
  w.hp[i] = MERGE_HP;
  w.topTier = Math.max(w.topTier, k);
  if (!w.popEarned && k >= POP_TIER) {
    w.popEarned = w.popReady = true;
    emit(w, EV_EARN);
  }
  if (k >= BIG) {
    w.flash = 1;
    w.flashTier = k;
  }
  score(w, TIER_POINTS[k]!, w.x[i]!, w.y[i]!, k);
  emit(w, EV_MERGE + k);
}

export function merges(w: SquishWorld): void {
  'worklet';
  if (w.mN === 0) return;
  // Places shift as bodies go.
  const pairs: number[] = [];
  // All uids are read before the first removal, while the queued places still hold.
  for (let k = 0; k < w.mN; k++) pairs.push(w.uid[w.mi[k]!]!, w.uid[w.mj[k]!]!);
  w.mN = 0;
  for (let k = 0; k < pairs.length; k += 2) {
    const i = findBody(w, pairs[k]!);
    const j = findBody(w, pairs[k + 1]!);
    // An earlier pair may have removed one of them or changed the match.
    if (i < 0 || j < 0 || w.tier[i] !== w.tier[j]) continue;
    const t = w.tier[i]!;
    const r = RADII[Math.min(TOP_TIER, t + 1)]!;
    // The new snack is larger than the old ones, so the midpoint is moved to where it fits inside
    // the walls.
    const x = Math.max(r, Math.min(1 - r, (w.x[i]! + w.x[j]!) / 2));
    const y = Math.min(JAR_H - r, (w.y[i]! + w.y[j]!) / 2);
    // Half of the average speed; downward speed is dropped altogether.
    const vx = (w.vx[i]! + w.vx[j]!) / 4;
    const vy = Math.min(0, (w.vy[i]! + w.vy[j]!) / 4);
    const age = Math.max(w.age[i]!, w.age[j]!);
    ghost(w, w.x[i]!, w.y[i]!, w.x[j]!, w.y[j]!, t);
    // The higher place goes first, so that the lower one still means the same body.
    removeBody(w, Math.max(i, j));
    removeBody(w, Math.min(i, j));
    if (t === TOP_TIER) {
      clearTop(w, x, y);
      continue;
    }
    const made = addBody(w, t + 1, x, y, vx, vy);
    // Keeps the older age, so that merging doesn't make it count as freshly thrown.
    w.age[made] = age;
    // Already landed: a merged snack makes no landing sound.
    w.ld[made] = 1;
    grow(w, made);
  }
}

function blast(w: SquishWorld, bomb: number): void {
  'worklet';
  const x = w.x[bomb]!;
  const y = w.y[bomb]!;
  const gone: number[] = [];
  let points = 0;
  for (let i = 0; i < w.n; i++) {
    if (i === bomb) continue;
    const dx = w.x[i]! - x;
    const dy = w.y[i]! - y;
    // Two centres on one spot would otherwise divide by zero.
    const d = Math.sqrt(dx * dx + dy * dy) || 1e-6;
    const tier = w.tier[i]!;
    if (d >= BOMB_R + RADII[tier]!) continue;
    // Larger snacks and other specials stay and are pushed away instead.
    if (w.spc[i] === SP_NONE && tier <= BLAST_TIER) {
      gone.push(w.uid[i]!);
      points += 2 * TIER_POINTS[tier]!;
      burst(w, w.x[i]!, w.y[i]!, tier, 8);
      continue;
    }
    // The push fades with distance: 1.6 at the centre, 0.87 at 0.2, and never below 0.3.
    const f = Math.max(0.3, BLAST_PUSH * (1 - d / (2.2 * BOMB_R)));
    w.vx[i]! += (f * dx) / d;
    w.vy[i]! += (f * dy) / d - 0.4;
    w.sqv[i]! += 4;
  }
  // Removal waits until the loop is done, since it would shift the places being walked.
  gone.push(w.uid[bomb]!);
  for (const uid of gone) {
    const i = findBody(w, uid);
    if (i >= 0) removeBody(w, i);
  }
  // What lay on the removed ones has to fall.
  wakeAll(w);
  // Added directly, so a blast feeds neither the combo nor the meter nor the count of merges.
  w.score += points;
  if (points > 0) floater(w, x, y, points, 0);
  w.blX = x;
  w.blY = y;
  w.blT = BLAST_T;
  w.blasts++;
  if (!w.calm) w.quake = Math.max(w.quake, 0.55);
  burst(w, x, y, 5, 18);
  emit(w, EV_BOMB);
  checkBest(w);
}

function wildHit(w: SquishWorld, wild: number, target: number): void {
  'worklet';
  const uid = w.uid[target]!;
  const t = w.tier[target]!;
  ghost(w, w.x[wild]!, w.y[wild]!, w.x[target]!, w.y[target]!, t);
  removeBody(w, wild);
  // Removing the wild may have moved the target, so it is looked up again.
  const i = findBody(w, uid);
  if (i < 0) return;
  emit(w, EV_WILD);
  if (t === TOP_TIER) {
    const x = w.x[i]!;
    const y = w.y[i]!;
    removeBody(w, i);
    clearTop(w, x, y);
    return;
  }
  const r = RADII[t + 1]!;
  // The target grows in place and keeps its uid, unlike in a merge, where a new body is added.
  w.tier[i] = t + 1;
  w.x[i] = Math.max(r, Math.min(1 - r, w.x[i]!));
  w.y[i] = Math.min(JAR_H - r, w.y[i]!);
  grow(w, i);
  wakeAll(w);
}

export function specials(w: SquishWorld): void {
  'worklet';
  if (w.sN === 0) return;
  const touched: number[] = [];
  for (let k = 0; k < w.sN; k++) touched.push(w.sA[k]!, w.sB[k]!);
  w.sN = 0;
  for (let k = 0; k < touched.length; k += 2) {
    const i = findBody(w, touched[k]!);
    // An earlier bomb in this queue may have taken it.
    if (i < 0) continue;
    w.sh[i] = 0;
    if (w.spc[i] === SP_BOMB) {
      blast(w, i);
      continue;
    }
    const other = touched[k + 1]! < 0 ? -1 : findBody(w, touched[k + 1]!);
    // A wild that met the floor, another special or somebody already gone turns into a plain snack
    // of its own size.
    if (other >= 0 && w.spc[other] === SP_NONE) wildHit(w, i, other);
    else w.spc[i] = SP_NONE;
  }
}

export function effects(w: SquishWorld, dt: number): void {
  'worklet';
  for (let i = 0; i < w.pn; i++) {
    if (w.pl[i]! <= 0) continue;
    w.pvy[i]! += 1.6 * dt;
    w.px[i]! += w.pvx[i]! * dt;
    w.py[i]! += w.pvy[i]! * dt;
    w.pl[i]! -= dt;
  }
  // Only the end of the list is cut, so living crumbs keep their places. Spent ones in between are
  // skipped until then.
  while (w.pn > 0 && w.pl[w.pn - 1]! <= 0) w.pn--;
  for (let i = 0; i < w.gn; i++) w.gt[i] = Math.max(0, w.gt[i]! - dt);
  while (w.gn > 0 && w.gt[w.gn - 1] === 0) w.gn--;
  for (let i = 0; i < w.fl; i++) {
    w.ft[i] = Math.max(0, w.ft[i]! - 1.1 * dt);
    w.fy[i]! -= 0.12 * dt;
  }
  while (w.fl > 0 && w.ft[w.fl - 1] === 0) w.fl--;
  if (w.quake > 0) w.quake = Math.max(0, w.quake - 2.5 * dt);
  if (w.blT > 0) w.blT = Math.max(0, w.blT - dt);
}

/** Marks those that have one of their kind close by. */
export function hints(w: SquishWorld): void {
  'worklet';
  const { n, nm, tier, x, y } = w;
  for (let i = 0; i < n; i++) nm[i] = 0;
  for (let i = 0; i < n; i++) {
    // Squared distance of about 2.76 radii between centres. Touching is 2, so a gap of three
    // quarters of a radius still counts.
    const near = 4 * 1.9 * RADII[tier[i]!]! ** 2;
    for (let j = i + 1; j < n; j++) {
      if (tier[i] !== tier[j]) continue;
      const dx = x[i]! - x[j]!;
      const dy = y[i]! - y[j]!;
      if (dx * dx + dy * dy < near) nm[i] = nm[j] = 1;
    }
  }
}

export function drop(w: SquishWorld): boolean {
  'worklet';
  if (w.phase !== PH_PLAY || w.cool > 0 || w.n >= DROP_MAX) return false;
  const kind = w.special;
  const tier = kind === SP_NONE ? w.cur : SPECIAL_TIER;
  const r = RADII[tier]!;
  // The tongs are fitted to `cur`, but a special has another radius, so the place is limited
  // again.
  const i = addBody(w, tier, Math.max(r, Math.min(1 - r, w.aimX)), SPAWN_Y, LAUNCH_V * Math.sin(w.aimA), LAUNCH_V * Math.cos(w.aimA));
  if (i < 0) return false;
  w.sh[i] = 1;
  w.spc[i] = kind;
  w.drops++;
  w.shots++;
  if (kind === SP_BOMB) w.bombs = Math.max(0, w.bombs - 1);
  else if (kind === SP_WILD) w.wilds = Math.max(0, w.wilds - 1);
  else {
    // Only a plain throw moves the queue on; a bomb or a wild leaves both snacks waiting.
    w.cur = w.next;
    w.next = rollTier(w);
  }
  w.special = SP_NONE;
  // Swaps don't pile up: one still unused blocks the next.
  if (w.drops % SWAP_EVERY === 0 && w.swaps === 0) w.swaps = 1;
  w.cool = DROP_COOL;
  // Comes after `special` and `cur` are set, because the new dotted line depends on both.
  fitLauncher(w);
  emit(w, EV_DROP);
  return true;
}

export function swapNext(w: SquishWorld): boolean {
  'worklet';
  if (w.swaps <= 0 || w.phase !== PH_PLAY || w.special !== SP_NONE) return false;
  const { cur } = w;
  w.cur = w.next;
  w.next = cur;
  w.swaps--;
  fitLauncher(w);
  emit(w, EV_SWAP);
  return true;
}

/** Makes the next throw a bomb or a wild, or a plain one again. */
export function arm(w: SquishWorld, kind: number): boolean {
  'worklet';
  const held = kind === SP_BOMB ? w.bombs : kind === SP_WILD ? w.wilds : 0;
  if (w.phase !== PH_PLAY || (kind !== SP_NONE && held <= 0)) return false;
  // Choosing the armed kind again puts it away. Nothing is spent until `drop`.
  w.special = w.special === kind ? SP_NONE : kind;
  trace(w);
  return true;
}

function popBody(w: SquishWorld, i: number): void {
  'worklet';
  burst(w, w.x[i]!, w.y[i]!, w.tier[i]!, 14);
  removeBody(w, i);
  w.popReady = false;
  emit(w, EV_POPPED);
}

const mayPop = (w: SquishWorld): boolean => {
  'worklet';
  return w.popReady && w.phase === PH_PLAY && w.n > 0;
};

/** A finger may miss by this much. */
const POP_REACH = 0.03;

export function popAt(w: SquishWorld, x: number, y: number): boolean {
  'worklet';
  if (!mayPop(w)) return false;
  let picked = -1;
  let closest = 1;
  for (let i = 0; i < w.n; i++) {
    const dx = w.x[i]! - x;
    const dy = w.y[i]! - y;
    // Distance as a share of the reach, so a small snack beside a large one can still be picked.
    // For radius 0.046 a finger 0.06 away gives 0.79, a hit; from 1 on it is a miss.
    const share = Math.sqrt(dx * dx + dy * dy) / (RADII[w.tier[i]!]! + POP_REACH);
    if (share >= closest) continue;
    closest = share;
    picked = i;
  }
  if (picked < 0) return false;
  popBody(w, picked);
  return true;
}

export function popSmallest(w: SquishWorld): boolean {
  'worklet';
  if (!mayPop(w)) return false;
  let picked = 0;
  for (let i = 1; i < w.n; i++) {
    const smaller = w.tier[i]! - w.tier[picked]!;
    // Among equals the higher one goes, as y grows downwards.
    if (smaller < 0 || (smaller === 0 && w.y[i]! < w.y[picked]!)) picked = i;
  }
  popBody(w, picked);
  return true;
}

export function shakeJar(w: SquishWorld): boolean {
  'worklet';
  if (!w.shakeReady || w.phase !== PH_PLAY || w.n === 0) return false;
  // Must come before the push, since `integrate` sets the speed of sleepers to zero.
  wakeAll(w);
  for (let i = 0; i < w.n; i++) {
    w.vy[i]! -= 1.1 + 0.6 * nextRandom(w);
    w.vx[i]! += 0.9 * (nextRandom(w) - 0.5);
    w.sqv[i]! += 3;
  }
  w.shakeReady = false;
  if (!w.calm) w.quake = Math.max(w.quake, 0.6);
  emit(w, EV_SHAKE);
  return true;
}

export function tiltJar(w: SquishWorld): boolean {
  'worklet';
  if (!w.tiltReady || w.phase !== PH_PLAY || w.n === 0) return false;
  w.tiltReady = false;
  // Starts the clock from which `leanOf` works out the swing; nobody falls asleep while it runs.
  w.tiltT = TILT_T;
  wakeAll(w);
  emit(w, EV_TILT);
  return true;
}
