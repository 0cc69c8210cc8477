/*
 * Turns what the jar reports of blasts and merges into sparks, rings and glows for a 3D scene.
 * placeFeed and writeFeed update one feed in place; the burst and ring functions read it and
 * convert jar widths into scene points. Nothing here compares the counters, so the caller decides
 * when a burst or ring starts. Sparks and rings live on in fixed pools between frames, and the
 * fill functions rewrite the instance layers from those pools, starting at zero on each call.
 */
import type { Rgb } from '@/core/hexRgb';
import { hexToLinear, mixTo } from '../../stage3d/kit/colour';
import { type InstanceLayer, makeLayer, setCol, setMat } from '../../stage3d/kit/layers';
import { type ParticlePool, spawnParticle } from '../../stage3d/kit/particles';
import { camDist } from '../../stage3d/kit/pointCamera';
import type { DrawnTier } from '../../stage3d/scene3d.types';
import { TIERS, TIER_N } from '../snacks';
import type { SquishLayout } from '../squishLayout';
import { BOMB_R } from '../squishRules';

/** What the jar tells of the last blast and the last merge; a counter that changes says that there was one. */
export interface JarArenaFeed {
  blasts: number;
  blX: number;
  blY: number;
  mSeq: number;
  mX: number;
  mY: number;
  mTier: number;
  calm: boolean;
  layout: Pick<SquishLayout, 'jx' | 'jy' | 'u'>;
}

export const makeArenaFeed = (): JarArenaFeed => ({ blasts: 0, blX: 0, blY: 0, mSeq: 0, mX: 0, mY: 0, mTier: 0, calm: false, layout: { jx: 0, jy: 0, u: 1 } });

/**
 * Changes the feed in place, so whoever holds it sees the new layout; the layout itself is kept by
 * reference, not copied.
 */
export function placeFeed(feed: JarArenaFeed, layout: JarArenaFeed['layout'], calm: boolean): void {
  Object.assign(feed, { layout, calm });
}

export function writeFeed(feed: JarArenaFeed, blasts: number, blX: number, blY: number, mSeq: number, mX: number, mY: number, mTier: number): void {
  Object.assign(feed, { blasts, blX, blY, mSeq, mX, mY, mTier });
}

export interface JarArenaSpec {
  tier: DrawnTier;
  maxDpr: number;
  antialias: boolean;
  particles: number;
  glows: boolean;
}

export const SPECS: Record<DrawnTier, JarArenaSpec> = {
  high: { tier: 'high', maxDpr: 2, antialias: true, particles: 72, glows: true },
  mid: { tier: 'mid', maxDpr: 1.5, antialias: false, particles: 32, glows: false },
};

/**
 * Colour codes below 0 can't clash with tiers, which count from 0.
 */
const GOLD = -1;
const RED = -2;
const GLOW_COLS = ['#FF7AA8', '#8F5BFF', '#FFD84D', '#58CC02'].map(hexToLinear);
const [gold, red] = ['#FFD84D', '#FF4B5C'].map(hexToLinear) as [Rgb, Rgb];
const SNACKS = TIERS.map(({ color }) => mixTo(hexToLinear(color), 1, 0.25));
/**
 * The two codes are tested before the clamp, which would otherwise turn them into tier 0.
 */
export const sparkCol = (code: number): Rgb => (code === GOLD ? gold : code === RED ? red : SNACKS[Math.max(0, Math.min(TIER_N - 1, code))]!);

const placeX = ({ jx, u }: JarArenaFeed['layout'], x: number) => jx + x * u;
/**
 * Jar y grows downwards and scene y upwards, hence the sign: jy 100, u 300 and y 0.5 give -250.
 */
const placeY = ({ jy, u }: JarArenaFeed['layout'], y: number) => -(jy + y * u);

export function mergeBurst(pool: ParticlePool, { layout, mX, mY, mTier, calm }: JarArenaFeed, random: () => number): void {
  if (calm) return;
  // Two more sparks for each tier, until the cap of 24 holds from tier 10 on.
  const count = Math.min(4 + 2 * mTier, 24);
  for (let i = 0; i < count; i++) {
    const a = 2 * Math.PI * random();
    const speed = 90 + random() * (120 + 18 * mTier);
    spawnParticle(pool, placeX(layout, mX), placeY(layout, mY), 10, Math.cos(a) * speed, Math.sin(a) * speed + 60, 40 + 80 * random(), 0.45 + 0.35 * random(), 4 + 4 * random() + 0.4 * mTier, i % 4 === 0 ? GOLD : mTier);
  }
}

export function blastBurst(pool: ParticlePool, { layout, blX, blY, calm }: JarArenaFeed, random: () => number): void {
  if (calm) return;
  for (let i = 0; i < 28; i++) {
    const a = 2 * Math.PI * random();
    const speed = 160 + 260 * random();
    // Every third spark is gold, starting with the first: 10 gold and 18 red.
    spawnParticle(pool, placeX(layout, blX), placeY(layout, blY), 12, Math.cos(a) * speed, Math.sin(a) * speed, 60 + 120 * random(), 0.4 + 0.4 * random(), 6 + 7 * random(), i % 3 === 0 ? GOLD : RED);
  }
}

const RING_N = 3;
const RING_T = 0.5;

/** Rings that open and fade; a fourth takes the place of the first. */
export interface JarRings {
  /**
   * Seconds left, counting down from RING_T; a slot at 0 is not drawn.
   */
  t: Float32Array;
  x: Float32Array;
  y: Float32Array;
  r: Float32Array;
  /**
   * Signed, because GOLD and RED are negative.
   */
  c: Int16Array;
  next: number;
}

export const makeRings = (): JarRings => ({ t: new Float32Array(RING_N), x: new Float32Array(RING_N), y: new Float32Array(RING_N), r: new Float32Array(RING_N), c: new Int16Array(RING_N), next: 0 });

function addRing(rings: JarRings, layout: JarArenaFeed['layout'], x: number, y: number, radius: number, code: number): void {
  const i = rings.next;
  // Wraps round without looking whether the slot is still in use, so the oldest ring gives way.
  rings.next = (i + 1) % RING_N;
  rings.t[i] = RING_T;
  rings.x[i] = placeX(layout, x);
  rings.y[i] = placeY(layout, y);
  rings.r[i] = radius * layout.u;
  rings.c[i] = code;
}

/** Only what is large enough gets one. */
export function mergeRing(rings: JarRings, { layout, mX, mY, mTier }: JarArenaFeed): void {
  if (mTier >= 7) addRing(rings, layout, mX, mY, 0.3, GOLD);
}

export function blastRing(rings: JarRings, { layout, blX, blY }: JarArenaFeed): void {
  addRing(rings, layout, blX, blY, 1.6 * BOMB_R, RED);
}

export function stepRings({ t }: JarRings, dt: number): void {
  // Stops at 0, so a long frame can't leave a negative time behind.
  for (let i = 0; i < RING_N; i++) t[i] = Math.max(0, t[i]! - dt);
}

/**
 * Without glows the layer has no room, and fillGlows then writes nothing.
 */
export const makeArenaBufs = ({ particles, glows }: JarArenaSpec) => ({ glows: makeLayer(glows ? 4 : 0), sparks: makeLayer(particles), rings: makeLayer(RING_N) });

export function fillSparks(layer: InstanceLayer, { cap, x, y, z, life, max, size, col }: ParticlePool): void {
  layer.n = 0;
  // Stops when the layer is full, even if more sparks are alive in the pool.
  for (let i = 0; i < cap && layer.n < layer.cap; i++) {
    if (!(life[i]! > 0)) continue;
    const k = life[i]! / max[i]!;
    // A spark shrinks to 40% of its size as it dies: at half its life it has 0.7 of both size and
    // peak brightness.
    const s = size[i]! * (0.4 + 0.6 * k);
    setMat(layer.mat, layer.n, x[i]!, y[i]!, z[i]!, s, s, 1);
    // The count goes up only here, after setMat has used the same index.
    setCol(layer.col, layer.n++, sparkCol(col[i]!), 1.4 * k);
  }
}

export function fillRings(layer: InstanceLayer, { t, x, y, r, c }: JarRings): void {
  layer.n = 0;
  for (let i = 0; i < RING_N; i++) {
    if (!(t[i]! > 0)) continue;
    const k = 1 - t[i]! / RING_T;
    // Opens from 0.3 to 1.2 of the radius while it fades; with 0.25 s left, k is 0.5, the scale
    // 0.75 and the brightness 0.6.
    const s = r[i]! * (0.3 + 0.9 * k);
    setMat(layer.mat, layer.n, x[i]!, y[i]!, 6, s, s, 1);
    setCol(layer.col, layer.n++, sparkCol(c[i]!), 1.2 * (1 - k));
  }
}

/** Across, down, how bright. */
const GLOWS = [[0.15, 0.22, 0.32], [0.85, 0.55, 0.28], [0.3, 0.86, 0.22], [0.75, 0.12, 0.14]] as const; // prettier-ignore
const FAR = 1400;

export function fillGlows(layer: InstanceLayer, W: number, H: number, now: number, calm: boolean): void {
  const D = camDist(H);
  // Things FAR behind the plane z = 0 look smaller by D / (D + FAR); k undoes that, so places and
  // sizes hold as shares of the screen. A D of 700 gives 3.
  const k = (D + FAR) / D;
  layer.n = 0;
  for (const [gx, gy, a] of GLOWS.slice(0, layer.cap)) {
    const i = layer.n++;
    // Swings between 0.7 and 1, each glow out of step with the next; calm mode holds it still.
    const pulse = calm ? 1 : 0.85 + 0.15 * Math.sin(0.5 * now + 1.7 * i);
    setMat(layer.mat, i, W / 2 + (gx - 0.5) * W * k, -H / 2 - (gy - 0.5) * H * k, -FAR, 0.55 * W * k, 0.55 * W * k, 1);
    setCol(layer.col, i, GLOW_COLS[i]!, a * pulse);
  }
}
