/*
 * Queues clouds, then kites, into the sprite batch; nothing is drawn until that is flushed. Night
 * thins the clouds and fades the kites out entirely.
 */
import type { Light } from './hours';
import { type SpriteBatch, put } from './spriteBatch';
import type { SpriteSheet } from './spriteSheet';
import type { StreetLayout } from './streetLayout';

const CLOUDS = [
  [0.1, 0.56, 0.7, 3],
  [0.72, 0.4, 0.62, 5],
  [0.4, 0.2, 0.45, 2],
] as const;

const KITES = [
  [0.6, 0.84, 0.9],
  [0.27, 0.95, 0.6],
] as const;

/** Clouds and kites. `time` stands still in calm mode. */
export function putSky(batch: SpriteBatch, sheet: SpriteSheet, { W, hY, u }: StreetLayout, light: Light, time: number, slide: number): void {
  'worklet';
  const { ids } = sheet;
  for (const [x, y, k, speed] of CLOUDS) {
    // The wrap adds this width so that a cloud turns back beyond the edges: with W 400 and `k` 0.7
    // it is 84, and x runs from -42 to 442.
    const wide = 120 * k;
    put(batch, sheet, ids.cloud!, ((x * W + time * speed) % (W + wide)) - wide / 2, y * hY + 38 * k, k, 0, 1, 1, 1, 0.3 - 0.18 * light.night);
  }
  for (let i = 0; i < KITES.length; i++) {
    const [x, y, k] = KITES[i]!;
    const left = W * x + Math.sin(time * 0.8 + 2 * i) * 12 + slide * 0.5;
    const up = hY * y + Math.cos(time * 1.1 + 2 * i) * 6;
    put(batch, sheet, i === 0 ? ids.kite! : ids.kite2!, left, up, k * Math.max(1, u), 0.3 + Math.sin(time * 1.4 + 2 * i) * 0.16, 1, 1, 1, 1 - light.night);
  }
}
