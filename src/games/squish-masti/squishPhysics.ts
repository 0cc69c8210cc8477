/*
 * Moves the bodies and settles their contacts, in parallel arrays where one index is one body.
 * `integrate` keeps the old places and applies forces; `walls` and `collide` then push bodies
 * inside the jar and apart; `sleeps` must follow, since it compares with the old places. `first`
 * marks the pass in which dents and landings are noted, so that further passes don't repeat them.
 * Merges and specials are only queued, so no body vanishes while these loops hold its index.
 */
import { emit } from '../frames/road';
import { LAND_CLASS, RADII, SP_NONE } from './snacks';
import { CMAX, EV_BOUNCE, EV_LAND, JAR_H, MAX_MERGES, MAX_SPECIALS, PH_PLAY, type SquishWorld } from './squishWorld';

/** How soft snacks fall, lean on each other and come to rest. */

export const ITER = 6;
/**
 * Lengths are in inner jar widths and times in seconds; y grows downwards.
 */
export const GRAVITY = 3.2;
/** A throw falls more slowly, so that it reaches the far wall. */
export const SHOT_G = 0.55;
/**
 * At 1/120 s a tick this is 0.027 jar widths, less than the smallest radius, so nothing leaps over
 * another.
 */
export const MAX_V = 3.2;
export const SHOT_BOUNCE = 0.7;
/** Resting snacks stay this far inside each other: that is what presses their dents. */
export const SLOP = 0.001;
export const CONTACT_EPS = 0.002;
export const SLEEP_V = 0.07;
export const SLEEP_T = 0.35;
export const LAND_V = 0.45;
export const TILT_T = 1.6;
export const TILT_A = 0.75;
/** Of the speed, in each tick. */
export const DRAG_X = 0.998;
export const DRAG_Y = 0.999;

const WALL_BOUNCE = 0.15;

/** How far the jar is tilted: one way, and back the other. */
export function leanOf(w: SquishWorld): number {
  'worklet';
  // The first sine swings there and back, the second eases both ends. With 1.2 s left p is 0.25
  // and the lean -0.53; at half time it is 0, at p 0.75 it is +0.53.
  if (w.tiltT <= 0) return 0;
  const p = 1 - w.tiltT / TILT_T;
  return -TILT_A * Math.sin(2 * Math.PI * p) * Math.sin(Math.PI * p);
}

/**
 * `trace` in squishAim repeats this flight with the same drag, gravity and order of steps. Change
 * both together, or the dotted line parts from the throw.
 */
export function integrate(w: SquishWorld, dt: number): void {
  'worklet';
  const lean = leanOf(w);
  const gx = GRAVITY * Math.sin(lean) * dt;
  const gy = GRAVITY * Math.cos(lean) * dt;
  const damping = w.calm ? 14 : 9;
  const { n, x, y, ox, oy, vx, vy, age, bt, hp, sq, sqv, sl, sh } = w;
  let awake = 0;
  for (let i = 0; i < n; i++) {
    ox[i] = x[i]!;
    oy[i] = y[i]!;
    age[i]! += dt;
    if (bt[i]! > 0) bt[i] = Math.max(0, bt[i]! - dt);
    if (hp[i]! > 0) hp[i] = Math.max(0, hp[i]! - dt);
    const squash = sq[i]!;
    // A damped spring pulls the squash back to 0. The new rate is used at once for the squash,
    // which keeps the spring stable.
    const rate = sqv[i]! + (-160 * squash - damping * sqv[i]!) * dt;
    sqv[i] = rate;
    sq[i] = Math.max(-0.32, Math.min(0.32, squash + rate * dt));
    // Sleepers get this far so that their age, timers and wobble still run.
    if (sl[i]! >= SLEEP_T) {
      vx[i] = vy[i] = 0;
      continue;
    }
    awake++;
    const m = sh[i] === 1 ? SHOT_G : 1;
    let sx = (vx[i]! + gx * m) * DRAG_X;
    let sy = (vy[i]! + gy * m) * DRAG_Y;
    const fast = sx * sx + sy * sy;
    // Both parts shrink by one factor, so the direction stays: (3, 4) becomes (1.92, 2.56).
    if (fast > MAX_V * MAX_V) {
      const down = MAX_V / Math.sqrt(fast);
      sx *= down;
      sy *= down;
    }
    vx[i] = sx;
    vy[i] = sy;
    x[i]! += sx * dt;
    y[i]! += sy * dt;
  }
  w.awake = awake;
}

/**
 * The normal points from the body towards what touches it, so a positive `ny` means support from
 * below, which `isHeld` relies on. Contacts beyond CMAX are dropped.
 */
function dent(w: SquishWorld, i: number, nx: number, ny: number, depth: number): void {
  'worklet';
  const at = w.cN[i]!;
  if (at >= CMAX) return;
  w.cX[i * CMAX + at] = nx;
  w.cY[i * CMAX + at] = ny;
  w.cD[i * CMAX + at] = depth;
  w.cN[i] = at + 1;
}

/** Only what is hit with some force wobbles. */
function kick(w: SquishWorld, i: number, speed: number): void {
  'worklet';
  if (speed > 0.15) w.sqv[i] = Math.min(6, w.sqv[i]! + 4.5 * speed);
}

/** `other` is -1 for the floor. */
function trigger(w: SquishWorld, uid: number, other: number): void {
  'worklet';
  if (w.sN >= MAX_SPECIALS) return;
  // The first touch counts; a special already queued is not queued again.
  for (let k = 0; k < w.sN; k++) if (w.sA[k] === uid) return;
  w.sA[w.sN] = uid;
  w.sB[w.sN++] = other;
}

function land(w: SquishWorld, i: number, speed: number): void {
  'worklet';
  // The mark is set even by a soft touch, so a body sounds at most once.
  if (w.ld[i] === 1) return;
  w.ld[i] = 1;
  if (speed > LAND_V) emit(w, EV_LAND + LAND_CLASS[w.tier[i]!]!);
}

export function walls(w: SquishWorld, first: boolean): void {
  'worklet';
  const { n, x, y, vx, vy, tier, sl, sh } = w;
  for (let i = 0; i < n; i++) {
    const r = RADII[tier[i]!]!;
    if (sl[i]! >= SLEEP_T) {
      if (!first) continue;
      // A sleeper isn't moved, but its dents are noted again. It rests right at the edge, hence
      // the small tolerance.
      if (y[i]! >= JAR_H - r - 2 * CONTACT_EPS) dent(w, i, 0, 1, 0.07);
      if (x[i]! <= r + 2 * CONTACT_EPS) dent(w, i, -1, 0, 0.06);
      if (x[i]! >= 1 - r - 2 * CONTACT_EPS) dent(w, i, 1, 0, 0.06);
      continue;
    }
    const side = x[i]! < r ? -1 : x[i]! > 1 - r ? 1 : 0;
    if (side !== 0) {
      const over = side < 0 ? r - x[i]! : x[i]! - 1 + r;
      if (first) dent(w, i, side, 0, Math.min(0.2, 0.06 + (3 * over) / r));
      x[i] = side < 0 ? r : 1 - r;
      const speed = vx[i]! * side;
      // Only outward speed is turned round; a body already on its way back keeps its speed.
      if (speed > 0) {
        kick(w, i, 0.6 * speed);
        if (sh[i] === 1) emit(w, EV_BOUNCE);
        vx[i] = -vx[i]! * (sh[i] === 1 ? SHOT_BOUNCE : WALL_BOUNCE);
      }
    }
    const deep = y[i]! - JAR_H + r;
    if (deep <= 0) continue;
    if (first) dent(w, i, 0, 1, Math.min(0.22, 0.07 + (3 * deep) / r));
    // The floor ends a throw, the side walls don't.
    if (sh[i] === 1) {
      sh[i] = 0;
      if (w.spc[i] !== SP_NONE) trigger(w, w.uid[i]!, -1);
    }
    y[i] = JAR_H - r;
    const fall = vy[i]!;
    if (first) land(w, i, fall);
    if (fall > 0) {
      kick(w, i, fall);
      // A slow fall stops dead, since endless tiny hops would keep the body from falling asleep.
      vy[i] = fall > 0.4 ? -0.12 * fall : 0;
    }
    vx[i]! *= 0.96;
  }
}

function queueMerge(w: SquishWorld, i: number, j: number): void {
  'worklet';
  if (w.mN >= MAX_MERGES) return;
  // A body joins one merge at a time: of three alike that touch, one pair is queued and the third
  // waits.
  for (let k = 0; k < w.mN; k++) {
    const a = w.mi[k]!;
    const b = w.mj[k]!;
    if (a === i || a === j || b === i || b === j) return;
  }
  w.mi[w.mN] = i;
  w.mj[w.mN++] = j;
}

/** Two that touch and stay two: they push each other apart, and the bigger one moves less. */
function press(w: SquishWorld, i: number, j: number, ri: number, rj: number, dx: number, dy: number, first: boolean): void {
  'worklet';
  const { x, y, vx, vy, sl } = w;
  const R = ri + rj;
  const d = Math.sqrt(dx * dx + dy * dy);
  // With both centres on one spot there is no direction, so `j` is taken to lie straight below.
  const nx = d > 0 ? dx / d : 0;
  const ny = d > 0 ? dy / d : 1;
  const p = R - Math.max(d, 1e-6);
  if (first) {
    dent(w, i, nx, ny, Math.min(0.22, 0.05 + (2.5 * p) / ri));
    dent(w, j, -nx, -ny, Math.min(0.22, 0.05 + (2.5 * p) / rj));
  }
  const iSleeps = sl[i]! >= SLEEP_T;
  const jSleeps = sl[j]! >= SLEEP_T;
  if (iSleeps && jSleeps) return;
  const vn = (vx[j]! - vx[i]!) * nx + (vy[j]! - vy[i]!) * ny;
  if (first) {
    land(w, i, -vn);
    land(w, j, -vn);
  }
  // Radii 0.05 and 0.15 give the small one 0.75 of the push and the big one 0.25.
  let wi = rj / R;
  let wj = ri / R;
  if (iSleeps || jSleeps) {
    // A hard hit or a deep overlap wakes both. Otherwise the sleeper stands like a wall and the
    // other takes the whole push.
    if (vn < -0.45 || p > 0.15 * R) {
      sl[i] = sl[j] = 0;
    } else {
      wi = iSleeps ? 0 : 1;
      wj = jSleeps ? 0 : 1;
    }
  }
  // Only part of the overlap goes in each pass, and SLOP stays: 0.011 gives a push of 0.008.
  const c = 0.8 * Math.max(0, p - SLOP);
  x[i]! -= nx * c * wi;
  y[i]! -= ny * c * wi;
  x[j]! += nx * c * wj;
  y[j]! += ny * c * wj;
  if (vn >= 0) return;
  // The two shares add up to 1, so the pair parts at 8% of the speed at which it met.
  const J = -1.08 * vn;
  vx[i]! -= J * nx * wi;
  vy[i]! -= J * ny * wi;
  vx[j]! += J * nx * wj;
  vy[j]! += J * ny * wj;
  const vt = (vy[j]! - vy[i]!) * nx - (vx[j]! - vx[i]!) * ny;
  // Friction takes half of the sideways slip, but at most a quarter of the push `J`.
  const F = Math.max(-0.25 * J, Math.min(0.25 * J, -0.5 * vt));
  vx[i]! += F * ny * wi;
  vy[i]! -= F * nx * wi;
  vx[j]! -= F * ny * wj;
  vy[j]! += F * nx * wj;
  if (!first) return;
  kick(w, i, -vn * wi * 1.4);
  kick(w, j, -vn * wj * 1.4);
}

export function collide(w: SquishWorld, first: boolean): void {
  'worklet';
  const { n, x, y, tier, sl, sh, spc } = w;
  // Once play is over, equals and specials are pressed apart like the rest.
  const play = w.phase === PH_PLAY;
  for (let i = 0; i < n; i++) {
    const ri = RADII[tier[i]!]!;
    for (let j = i + 1; j < n; j++) {
      const rj = RADII[tier[j]!]!;
      const R = ri + rj;
      const dy = y[j]! - y[i]!;
      if (dy >= R || dy <= -R) continue;
      const dx = x[j]! - x[i]!;
      if (dx * dx + dy * dy >= R * R) continue;
      const asleep = sl[i]! >= SLEEP_T && sl[j]! >= SLEEP_T;
      if (asleep && !first) continue;
      if (play && (spc[i] !== SP_NONE || spc[j] !== SP_NONE)) {
        if (spc[i] !== SP_NONE) trigger(w, w.uid[i]!, w.uid[j]!);
        if (spc[j] !== SP_NONE) trigger(w, w.uid[j]!, w.uid[i]!);
        continue;
      }
      // Any touch ends the throw, and full gravity returns.
      sh[i] = sh[j] = 0;
      if (play && !asleep && tier[i] === tier[j]) queueMerge(w, i, j);
      else press(w, i, j, ri, rj, dx, dy, first);
    }
  }
}

/** Something below holds it, if only by a hair. */
function isHeld(w: SquishWorld, i: number): boolean {
  'worklet';
  for (let k = i * CMAX; k < i * CMAX + w.cN[i]!; k++) if (w.cY[k]! > 0) return true;
  // The pushes may have left a hair's gap and no contact, so nearby bodies below count too.
  const r = RADII[w.tier[i]!]!;
  for (let j = 0; j < w.n; j++) {
    const dy = w.y[j]! - w.y[i]!;
    const near = r + RADII[w.tier[j]!]! + 2 * CONTACT_EPS;
    if (dy <= 0 || dy >= near) continue;
    const dx = w.x[j]! - w.x[i]!;
    if (dx * dx + dy * dy < near * near) return true;
  }
  return false;
}

export function sleeps(w: SquishWorld, dt: number): void {
  'worklet';
  const { n, x, y, ox, oy, vx, vy, age, sl } = w;
  const rests = SLEEP_V * dt;
  for (let i = 0; i < n; i++) {
    if (sl[i]! >= SLEEP_T) {
      // Whoever it lay on has moved away: nobody sleeps in the air.
      if (w.awake > 0 && !isHeld(w, i)) sl[i] = 0;
      continue;
    }
    // Measured after all pushes. Fresh bodies and a tilting jar never count as still.
    const still = Math.abs(x[i]! - ox[i]!) + Math.abs(y[i]! - oy[i]!) < rests && age[i]! > 0.3 && w.tiltT <= 0;
    sl[i] = still ? sl[i]! + dt : 0;
    if (sl[i]! >= SLEEP_T) vx[i] = vy[i] = 0;
  }
}
