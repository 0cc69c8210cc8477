import { type SkCanvas, type SkRSXform, Skia } from '@shopify/react-native-skia';
import { drawSprites } from '@/platform/drawSprites';
import { HERO_DIM, type Light, NIGHT_DIM } from './hours';
import type { SpriteSheet } from './spriteSheet';

const MOST = 420;
type Area = ReturnType<typeof Skia.XYWHRect>;

/** The sprites of one frame, in their order; one call draws them. Everything in here is written over in each frame. */
export interface SpriteBatch {
  n: number;
  spareSources: Area[];
  spareTransforms: SkRSXform[];
  spareTints: Float32Array[];
  sources: Area[];
  transforms: SkRSXform[];
  tints: Float32Array[];
  paint: ReturnType<typeof Skia.Paint>;
}

export function makeSpriteBatch(): SpriteBatch {
  const entries = <T>(make: () => T) => Array.from({ length: MOST }, make);
  return {
    n: 0,
    spareSources: entries(() => Skia.XYWHRect(0, 0, 1, 1)),
    spareTransforms: entries(() => Skia.RSXform(1, 0, 0, 0)),
    spareTints: entries(() => Float32Array.of(1, 1, 1, 1)),
    sources: [],
    transforms: [],
    tints: [],
    paint: Skia.Paint(),
  };
}

/** `size`: points for a unit of the sprite's grid. The sprite's foot lands on x, y. */
export function put(batch: SpriteBatch, sheet: SpriteSheet, cell: number, x: number, y: number, size: number, turn: number, r: number, g: number, b: number, a: number): void {
  'worklet';
  if (a <= 0.01 || size <= 0 || batch.n >= MOST) return;
  const i = batch.n++;
  const scale = size / sheet.px[cell]!;
  const cos = scale * Math.cos(turn);
  const sin = scale * Math.sin(turn);
  const footX = sheet.footX[cell]!;
  const footY = sheet.footY[cell]!;
  batch.spareTransforms[i]!.set(cos, sin, x - cos * footX + sin * footY, y - sin * footX - cos * footY);
  batch.spareSources[i]!.setXYWH(sheet.x[cell]!, sheet.y[cell]!, sheet.w[cell]!, sheet.h[cell]!);
  const tint = batch.spareTints[i]!;
  tint[0] = r;
  tint[1] = g;
  tint[2] = b;
  tint[3] = Math.min(1, a);
}

/** A sprite in the light of the hour: its shadow, itself, what glows in it, and the air between. `lane` is the size of a lane there, `air` how much haze lies before it. */
export function putLit(batch: SpriteBatch, sheet: SpriteSheet, light: Light, cell: number, x: number, y: number, lane: number, turn: number, air: number, alpha: number, lift = 0): void {
  'worklet';
  const size = (lane / 100) * sheet.k[cell]!;
  const { night, haze } = light;
  if (sheet.shadow[cell]! > 0 && air < 0.5) put(batch, sheet, sheet.ids.shade!, x, y, (sheet.shadow[cell]! * size) / 100, 0, 1, 1, 1, 0.3 * alpha);
  put(batch, sheet, cell, x, y - lift, size, turn, 1 - night * (1 - NIGHT_DIM[0]), 1 - night * (1 - NIGHT_DIM[1]), 1 - night * (1 - NIGHT_DIM[2]), alpha);
  const glow = sheet.glow[cell]!;
  if (glow >= 0 && night > 0) put(batch, sheet, glow, x, y - lift, size, turn, 1, 1, 1, night * alpha);
  if (air > 0.04) put(batch, sheet, sheet.haze[cell]!, x, y - lift, size, turn, haze[0], haze[1], haze[2], air * alpha);
}

export function putHero(batch: SpriteBatch, sheet: SpriteSheet, light: Light, cell: number, x: number, y: number, lane: number, turn: number, alpha: number): void {
  'worklet';
  const size = (lane / 100) * sheet.k[cell]!;
  const { night } = light;
  put(batch, sheet, cell, x, y, size, turn, 1 - night * (1 - HERO_DIM[0]), 1 - night * (1 - HERO_DIM[1]), 1 - night * (1 - HERO_DIM[2]), alpha);
  const glow = sheet.glow[cell]!;
  if (glow >= 0 && night > 0) put(batch, sheet, glow, x, y, size, turn, 1, 1, 1, night * alpha);
}

function fit<Item>(list: Item[], all: readonly Item[], n: number): void {
  'worklet';
  while (list.length > n) list.pop();
  while (list.length < n) list.push(all[list.length]!);
}

/** Draws what was put, and starts anew. */
export function flush(canvas: SkCanvas, batch: SpriteBatch, sheet: SpriteSheet): void {
  'worklet';
  const { n, sources, transforms, tints } = batch;
  batch.n = 0;
  if (n === 0) return;
  fit(sources, batch.spareSources, n);
  fit(transforms, batch.spareTransforms, n);
  fit(tints, batch.spareTints, n);
  drawSprites(canvas, sheet.image, sources, transforms, batch.paint, tints);
}
