import { emit } from '../frames/road';
import { RADII } from './snacks';
import { trace } from './squishAim';
import { ITER, collide, integrate, sleeps, walls } from './squishPhysics';
import { effects, hints, merges, specials } from './squishRules';
import {
  EV_DANGER,
  EV_FINISH,
  EV_OVER,
  EV_STING,
  EV_TICK,
  FINISH_DELAY,
  FULL_N,
  MAX_STEPS,
  PH_OVER,
  PH_PLAY,
  SETTLE_AGE,
  SLOWMO,
  SLOWMO_T,
  STEP,
  STING_DELAY,
  type SquishWorld,
  lineOf,
} from './squishWorld';

/** The jar in time, and the line over which nobody may stay. */

export function jarFull(w: SquishWorld): boolean {
  'worklet';
  return w.n >= FULL_N;
}

/** Somebody who has settled stands over the line. */
export function overLine(w: SquishWorld): boolean {
  'worklet';
  const line = lineOf(w);
  for (let i = 0; i < w.n; i++) if (w.age[i]! > SETTLE_AGE && w.cN[i]! > 0 && w.y[i]! - RADII[w.tier[i]!]! < line) return true;
  return false;
}

function watchLine(w: SquishWorld, dt: number): void {
  'worklet';
  w.full = jarFull(w);
  if (!w.full && !overLine(w)) {
    w.dangerOn = false;
    w.dangerT = Math.max(0, w.dangerT - 2 * dt);
    return;
  }
  if (!w.dangerOn) {
    if (w.dangerT === 0) emit(w, EV_DANGER);
    w.dangerOn = true;
    w.lastTick = Math.floor(w.dangerT);
  }
  w.dangerT += dt;
  if (Math.floor(w.dangerT) > w.lastTick) {
    w.lastTick = Math.floor(w.dangerT);
    emit(w, EV_TICK);
  }
  if (w.dangerT < w.dangerLimit) return;
  w.phase = PH_OVER;
  w.overT = 0;
  emit(w, EV_OVER);
}

function tick(w: SquishWorld, dt: number): void {
  'worklet';
  w.t += dt;
  w.tk++;
  if (w.cool > 0) w.cool -= dt;
  if (w.comboT > 0) {
    w.comboT -= dt;
    if (w.comboT <= 0) w.combo = 0;
  }
  if (w.flash > 0) w.flash = Math.max(0, w.flash - 2.2 * dt);
  if (w.tiltT > 0) w.tiltT = Math.max(0, w.tiltT - dt);
  integrate(w, dt);
  // A sleeping jar keeps its dents, and stays over the line.
  if (w.awake > 0) {
    for (let i = 0; i < w.n; i++) w.cN[i] = 0;
    for (let pass = 0; pass < ITER; pass++) {
      collide(w, pass === 0);
      walls(w, pass === 0);
    }
  }
  merges(w);
  specials(w);
  sleeps(w, dt);
  effects(w, dt);
  if (w.tk % 6 === 0) hints(w);
  if (w.phase === PH_PLAY) {
    if (w.tk % 6 === 1 || w.trN === 0) trace(w);
    watchLine(w, dt);
    return;
  }
  w.overT += dt;
  if (!w.stung && w.overT >= STING_DELAY) {
    w.stung = true;
    emit(w, EV_STING);
  }
  if (!w.finished && w.overT >= FINISH_DELAY) {
    w.finished = true;
    emit(w, EV_FINISH);
  }
}

/** Moves the jar on by a frame. After a stalled one it goes on more slowly instead of jumping. */
export function step(w: SquishWorld, dt: number): void {
  'worklet';
  const pace = w.phase === PH_OVER && w.overT < SLOWMO_T && !w.calm ? SLOWMO : 1;
  w.acc = Math.min(w.acc + dt * pace, STEP * MAX_STEPS);
  while (w.acc >= STEP) {
    tick(w, STEP);
    w.acc -= STEP;
  }
}

/** How far the picture is between the last two ticks. */
export function alphaOf(w: SquishWorld): number {
  'worklet';
  return Math.max(0, Math.min(1, w.acc / STEP));
}

export function dangerLevel(w: SquishWorld): number {
  'worklet';
  return Math.min(1, w.dangerT / w.dangerLimit);
}

/** Whole seconds until the run ends, 0 while nobody is over the line. */
export function countdownLeft(w: SquishWorld): number {
  'worklet';
  return w.dangerOn && w.phase === PH_PLAY ? Math.max(1, Math.ceil(w.dangerLimit - w.dangerT)) : 0;
}

/** Nothing moves: the picture may rest, too. */
export function quiet(w: SquishWorld): boolean {
  'worklet';
  if (w.phase !== PH_PLAY || w.dangerOn || w.awake + w.pn + w.gn + w.fl > 0) return false;
  if (w.quake + w.flash + w.blT + w.dangerT + w.tiltT > 0) return false;
  for (let i = 0; i < w.n; i++) if (w.bt[i]! > 0 || w.hp[i]! > 0 || Math.abs(w.sq[i]!) > 0.004) return false;
  return true;
}
