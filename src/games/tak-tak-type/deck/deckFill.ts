/*
 * Turns the feed and the particle pool into instance matrices and colours. fillDeck rewrites the
 * keys and glows from the current time, fillDeckFx does the same for live sparks, and deckBurst
 * adds sparks for one event. The layout counts y downwards and the scene upwards, hence the minus
 * signs. The layout's keys must be in the order of KEY_ORDER, with the space last, because one
 * index serves both feed and layout.
 */
import type { Rgb } from '@/core/hexRgb';
import { hexToLinear } from '../../stage3d/kit/colour';
import { type InstanceLayer, makeLayer, setCol, setMat } from '../../stage3d/kit/layers';
import { type ParticlePool, spawnParticle } from '../../stage3d/kit/particles';
import type { DrawnTier } from '../../stage3d/scene3d.types';
import type { TakLayout } from '../takKeys';
import { DK_HIT, DK_LINE, type DeckFeed, KEYS, comboGlow, missFlash, pressDepth } from './deckFeed';

export interface DeckSpec {
  tier: DrawnTier;
  maxDpr: number;
  antialias: boolean;
  glows: boolean;
  particles: number;
}

export const SPECS: Record<DrawnTier, DeckSpec> = {
  high: { tier: 'high', maxDpr: 1.5, antialias: true, glows: true, particles: 72 },
  mid: { tier: 'mid', maxDpr: 1, antialias: false, glows: false, particles: 24 },
};

const CAP_Z = 7;
const TRAVEL = 3;
const LEDGE = 4;
const [KEY, EXPECTED, MISS, DARK, BRASS, GOLD, WHITE] = ['#E8E5DB', '#FFE27A', '#E8A39A', '#0E1A1F', '#BDA170', '#FFD27A', '#FFFFFF'].map(hexToLinear) as [Rgb, Rgb, Rgb, Rgb, Rgb, Rgb, Rgb];

/** The space bar is as long as so many keys are high, or its cut edges would be stretched. */
export const BAR = 6;
const LETTERS = KEYS - 1;

export const makeDeckBufs = ({ glows, particles }: DeckSpec) => ({ cap: makeLayer(LETTERS), ledge: makeLayer(LETTERS), bar: makeLayer(2), glow: makeLayer(glows ? 32 : 0), spark: makeLayer(particles) });
export type DeckBufs = ReturnType<typeof makeDeckBufs>;

function glowAt(layer: InstanceLayer, x: number, y: number, z: number, w: number, h: number, colour: Rgb, k: number): void {
  // With glows off the capacity is 0, so glows are dropped here and callers need no check.
  if (layer.n >= layer.cap) return;
  setMat(layer.mat, layer.n, x, y, z, w / 2, h / 2, 1);
  setCol(layer.col, layer.n++, colour, k);
}

const mixed: [number, number, number] = [0, 0, 0];

export function fillDeck({ cap, ledge, bar, glow }: DeckBufs, { keys, width, height }: TakLayout, feed: DeckFeed, now: number): void {
  const { calm, expected, press, miss } = feed;
  const pulse = calm ? 0.8 : 0.65 + 0.35 * Math.sin(now / 160);
  // glowAt appends, so the glows of the last frame must be cleared first.
  glow.n = 0;
  for (let i = 0; i < KEYS; i++) {
    const { x, y, w, h } = keys[i]!;
    const cx = x + w / 2;
    const capH = h - LEDGE;
    const d = press[i]! > 0 ? pressDepth(now - press[i]!, calm) : 0;
    const top = CAP_Z - d * TRAVEL;
    const flush = miss[i]! > 0 ? missFlash(now - miss[i]!) : 0;
    const plain = i === expected ? EXPECTED : KEY;
    for (let k = 0; k < 3; k++) mixed[k] = plain[k]! + (MISS[k]! - plain[k]!) * flush;
    const space = i === LETTERS;
    const [under, over] = space ? [bar, bar] : [ledge, cap];
    const [below, above] = space ? [0, 1] : [i, i];
    const wide = space ? BAR : 1;
    // With keys 44 high in a layout 360 wide, the space bar is 244.6 wide and capH is 40; 244.6 /
    // 6 gives a scale of 40.8, nearly even with the height.
    setMat(under.mat, below, cx, -(y + LEDGE + capH / 2), 2, w / wide, capH, LEDGE);
    setCol(under.col, below, DARK, 1);
    // The cap reaches from z 1 to top: 7 at rest, 4 when fully down, level with the ledge.
    setMat(over.mat, above, cx, -(y + capH / 2) - (d * TRAVEL) / 2, (top + 1) / 2, (w - 1) / wide, capH - 1, top - 1);
    setCol(over.col, above, mixed, 1 + 0.06 * d);
    if (i === expected) glowAt(glow, cx, -(y + capH / 2), top + 0.5, 1.2 * w, 1.2 * capH, GOLD, 0.45 * pulse);
  }
  cap.n = ledge.n = LETTERS;
  bar.n = 2;
  const combo = comboGlow(feed, now);
  if (combo > 0) glowAt(glow, width / 2, -(height + 2), 0.5, 0.9 * width, 2 * (9 + 5 * combo), BRASS, 0.8 * combo * pulse);
}

/**
 * Order matters: col in the pool is an index into this list.
 */
const SPARKS = [BRASS, WHITE, GOLD] as const;

export function deckBurst(pool: ParticlePool, { keys, width, height }: TakLayout, what: number, key: number, calm: boolean, random: () => number): void {
  const rect = keys[key];
  // In calm mode the event is used up without sparks.
  if (calm || !rect) return;
  const cx = rect.x + rect.w / 2;
  const cy = -(rect.y + (rect.h - LEDGE) / 2);
  // A line event follows the hit of the same strike, so a finishing key throws 5 + 16 = 21 sparks,
  // which still fits the smaller pool of 24.
  if (what === DK_LINE) {
    for (let k = 0; k < 16; k++) spawnParticle(pool, (width * (k + 0.5)) / 16, -height + 4, CAP_Z, (random() - 0.5) * 20, 90 + random() * 90, 30, 0.6, 2.5, 2);
  } else if (what === DK_HIT) {
    for (let k = 0; k < 5; k++) {
      const a = random() * 2 * Math.PI;
      const speed = 40 + random() * 60;
      spawnParticle(pool, cx, cy, 9, Math.cos(a) * speed, 60 + random() * 80, 40 + random() * 40, 0.32, 2 + random() * 1.5, 0);
    }
  } else {
    for (let k = 0; k < 4; k++) spawnParticle(pool, cx + (random() - 0.5) * rect.w, cy, 9, (random() - 0.5) * 30, 20 + random() * 20, 10, 0.4, 3, 1);
  }
}

export function fillDeckFx(layer: InstanceLayer, { cap, x, y, z, life, max, size, col }: ParticlePool): void {
  layer.n = 0;
  for (let i = 0; i < cap && layer.n < layer.cap; i++) {
    if (!(life[i]! > 0)) continue;
    const t = life[i]! / Math.max(0.01, max[i]!);
    // t falls from 1 to 0, so a spark shrinks towards 60% of its size while its colour fades out;
    // halfway it is at 80%.
    const s = size[i]! * (0.6 + 0.4 * t);
    setMat(layer.mat, layer.n, x[i]!, y[i]!, z[i]!, s, s, 1);
    setCol(layer.col, layer.n++, SPARKS[col[i]! as 0 | 1 | 2], col[i] === 1 ? 0.25 * t : t);
  }
}
