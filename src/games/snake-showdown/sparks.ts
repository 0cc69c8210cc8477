/*
 * Keeps the sparks and kill pops of the arena in arrays of fixed size and moves them on by the
 * time of a frame. A new effect id in the feed sets off bursts and pops, while boosting snakes
 * leave a trail. Both write through the same ring of sparks, so a crowded moment cuts the oldest
 * short. The steps are worklets and change the given objects in place.
 */
import type { Feed } from './blend';
import { FX_KILL, FX_NOM, FX_OUT } from './snap';

const SPARK_CAP = 160;
const POP_CAP = 6;
const TRAIL_S = 0.05;
export const POP_LIFE = 1.1;
export const SPARK_WHITE = -2;

/** Rings of numbers; the newest takes the place of the oldest. */
export interface Sparks {
  x: Float32Array;
  y: Float32Array;
  vx: Float32Array;
  vy: Float32Array;
  life: Float32Array;
  /**
   * The life it began with, which stays as `life` runs down, so that the share left can be told.
   */
  max: Float32Array;
  s: Float32Array;
  /** A skin, −1 gold, −2 white. */
  c: Int8Array;
  next: number;
  /**
   * Seconds gathered towards the next round of trail sparks.
   */
  trail: number;
  /** The last effects that were seen. */
  fx: number;
  /** Seconds since the own snake ate. */
  fed: number;
}

export interface Pops {
  x: Float32Array;
  y: Float32Array;
  life: Float32Array;
  c: Int8Array;
  next: number;
}

export function makeSparks(): Sparks {
  const row = () => new Float32Array(SPARK_CAP);
  // `fed` starts at 9 so that a new arena doesn't look as if the snake had just eaten.
  return { x: row(), y: row(), vx: row(), vy: row(), life: row(), max: row(), s: row(), c: new Int8Array(SPARK_CAP), next: 0, trail: 0, fx: 0, fed: 9 };
}

export const makePops = (): Pops => ({ x: new Float32Array(POP_CAP), y: new Float32Array(POP_CAP), life: new Float32Array(POP_CAP), c: new Int8Array(POP_CAP), next: 0 });

function spark(parts: Sparks, x: number, y: number, vx: number, vy: number, life: number, size: number, colour: number): void {
  'worklet';
  const i = parts.next;
  parts.x[i] = x;
  parts.y[i] = y;
  parts.vx[i] = vx;
  parts.vy[i] = vy;
  parts.life[i] = life;
  parts.max[i] = life;
  parts.s[i] = size;
  parts.c[i] = colour;
  parts.next = (i + 1) % parts.x.length;
}

function spawn(parts: Sparks, pops: Pops, fx: readonly number[], low: boolean): void {
  'worklet';
  // A kill takes the colour of the last snake that went out before it in the list, so the order of
  // effects matters. With none before it, the pop is gold.
  let skin = -1;
  for (let e = 0; e + 3 < fx.length; e += 4) {
    const x = fx[e]!;
    const y = fx[e + 1]!;
    const colour = fx[e + 2]!;
    const kind = fx[e + 3]!;
    if (kind === FX_OUT) skin = colour;
    if (kind === FX_NOM) parts.fed = 0;
    if (kind === FX_KILL) {
      const i = pops.next;
      pops.x[i] = x;
      pops.y[i] = y;
      pops.life[i] = POP_LIFE;
      pops.c[i] = skin;
      pops.next = (i + 1) % pops.x.length;
      // A kill makes a pop but no sparks.
      continue;
    }
    const burst = kind === FX_OUT;
    const count = burst ? (low ? 12 : 30) : low ? 3 : 6;
    for (let j = 0; j < count; j++) {
      const jitter = 0.6 * Math.random();
      const speed = burst ? 120 + 200 * Math.random() : 55 + 50 * Math.random();
      const life = burst ? 0.7 + 0.5 * Math.random() : 0.45;
      // Spreads them evenly round the circle, each pushed on by up to 0.6 rad: six sparks stand
      // about 1.05 rad apart before that.
      const angle = (j / count) * 6.283 + jitter;
      const size = burst ? 3 + 5 * Math.random() : 2.5;
      spark(parts, x, y, Math.cos(angle) * speed, Math.sin(angle) * speed, life, size, burst && j % 4 === 0 ? SPARK_WHITE : colour);
    }
  }
}

/** `low`: fewer of them, in calm mode or on a slow phone. */
export function stepParticles(parts: Sparks, pops: Pops, { b }: Feed, dt: number, low: boolean): void {
  'worklet';
  parts.fed += dt;
  // A snapshot is seen by many frames; without the id, its effects would go off again in each of
  // them.
  if (b.fxId !== parts.fx) {
    parts.fx = b.fxId;
    spawn(parts, pops, b.fx, low);
  }
  if (!low) parts.trail += dt;
  if (!low && parts.trail >= TRAIL_S) {
    // The rest is kept: 0.064 s gives one round and leaves 0.014. A long frame of 0.12 s also
    // gives just one.
    parts.trail %= TRAIL_S;
    for (let i = 0; i < b.n; i++) {
      if (b.sal[i] !== 1 || b.sb[i] !== 1 || b.sl[i]! < 2) continue;
      // The last point of the snake, its tail, as points run head first. With `so` 10 and `sl` 5
      // it is point 14, so x stands at 28.
      const at = (b.so[i]! + b.sl[i]! - 1) * 2;
      const rx = (Math.random() - 0.5) * 30;
      const ry = (Math.random() - 0.5) * 30;
      // The same random offset serves as place and speed, so a spark drifts away from the tail.
      spark(parts, b.pts[at]! + 0.3 * rx, b.pts[at + 1]! + 0.3 * ry, rx, ry, 0.5, 2 + 0.25 * b.sr[i]!, b.sk[i]!);
    }
  }
  // As much in a second, however many frames it has.
  const drag = 0.92 ** (60 * dt);
  for (let i = 0; i < parts.x.length; i++) {
    // A slot whose life has run out rests until the ring comes round to it.
    if (parts.life[i]! <= 0) continue;
    parts.life[i]! -= dt;
    parts.x[i]! += parts.vx[i]! * dt;
    parts.y[i]! += parts.vy[i]! * dt;
    parts.vx[i]! *= drag;
    parts.vy[i]! *= drag;
  }
  for (let i = 0; i < pops.x.length; i++) if (pops.life[i]! > 0) pops.life[i]! -= dt;
}
