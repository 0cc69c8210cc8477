/*
 * Draws the speed effect, countdown, start word, final stamp and timer chip straight onto the
 * canvas. Each function works out its look from the numbers it is handed and keeps no state of its
 * own. They share the paints and rectangles in `g` and `kit`, so colour, alpha and area are set
 * anew before drawing.
 */
import type { SkCanvas, SkColor } from '@shopify/react-native-skia';
import type { BakedImage } from '../bake';
import { type Gfx, type GlassFonts, box, hudPill, outline, outlinedText, pill, setFill, textW } from '../gfx';
import type { BackdropKit } from './backdrop';
import { type SpriteBatch, put } from './spriteBatch';
import type { SpriteSheet } from './spriteSheet';
import type { StreetLayout } from './streetLayout';

/** What every runner says on the glass: speed, the start and the end. */

/** From the vanishing point outwards. */
const LINES = [-0.12, 0.16, 0.62, 2.5, 2.98, 3.3, -0.4, 3.6].map((angle) => [Math.cos(angle), Math.sin(angle)] as const);

/** `k`: from 0 to 1, how fast it feels. */
export function drawSpeed(canvas: SkCanvas, g: Gfx, kit: BackdropKit, vignette: BakedImage, { W, H, hY, cx }: StreetLayout, clock: number, k: number, turbo: boolean, lines: boolean): void {
  'worklet';
  if (lines) {
    g.stroke.setColor(g.white);
    g.stroke.setStrokeWidth(turbo ? 2.6 : 2);
    for (let i = 0; i < LINES.length; i++) {
      const [dx, dy] = LINES[i]!;
      // `f` is how far a line has come on its way out; 0.137 keeps the lines out of step. Alpha
      // grows from zero with `f`, so the jump back to the start is not seen.
      const f = (clock * (turbo ? 2.6 : 1.75) + i * 0.137) % 1;
      const near = W * (0.3 + 0.55 * f);
      const far = near + W * (0.08 + 0.12 * f);
      g.stroke.setAlphaf(f * k * 0.55);
      canvas.drawLine(cx + dx * near, hY + dy * near * 0.6, cx + dx * far, hY + dy * far * 0.6, g.stroke);
    }
  }
  kit.image.setAlphaf(0.72 * k);
  kit.to.setXYWH(0, 0, (turbo ? 0.26 : 0.17) * W * k, H);
  canvas.drawImageRect(vignette.img, vignette.src, kit.to, kit.image);
  // Turns x into W - x, so the same strip and rectangle serve the right edge.
  canvas.save();
  canvas.translate(W, 0);
  canvas.scale(-1, 1);
  canvas.drawImageRect(vignette.img, vignette.src, kit.to, kit.image);
  canvas.restore();
}

/** 3, 2, 1. `count` are the seconds left of `total`. */
export function drawCount(canvas: SkCanvas, g: Gfx, fonts: GlassFonts, { W, hY, bY }: StreetLayout, count: number, total: number, calm: boolean, last: SkColor): void {
  'worklet';
  const beat = total / 3;
  const n = Math.max(1, Math.ceil(count / beat));
  // With `total` 3 and `count` 2.4, `n` is 3 and `f` is 0.6. At `count` 0, `n` stays 1 and `f`
  // reaches 1, where the digit has faded out.
  const f = 1 - (count - (n - 1) * beat) / beat;
  const scale = f < 0.18 ? 1.7 - (0.8 * f) / 0.18 : 0.9 + Math.min(0.1, (f - 0.18) * 0.3);
  outlinedText(canvas, g, fonts.big, n === 1 ? '1' : n === 2 ? '2' : '3', W / 2, (hY + bY) / 2 + 20, n === 1 ? last : g.white, calm ? 1 : scale, f > 0.85 ? (1 - f) / 0.15 : 1, 8);
}

const GO_TIME = 0.7;

/** `since` the run began. */
export function drawGo(canvas: SkCanvas, g: Gfx, fonts: GlassFonts, { W, hY, bY }: StreetLayout, since: number, calm: boolean, color: SkColor): void {
  'worklet';
  if (since >= GO_TIME) return;
  const t = since / GO_TIME;
  outlinedText(canvas, g, fonts.big, 'GO!', W / 2, (hY + bY) / 2 + 20, color, calm ? 1 : 0.8 + 0.6 * t, 1 - t, 8);
}

/** How a run ended, slammed onto the glass. */
export function drawStamp(canvas: SkCanvas, g: Gfx, fonts: GlassFonts, { W, hY, bY }: StreetLayout, text: string, since: number, calm: boolean, color: SkColor): void {
  'worklet';
  const a = Math.min(1, since / 0.19);
  // Falls from 2.25 to 1 and slows as it lands: at `a` 0.5 it is already 1.3125.
  const scale = calm ? 1 : 2.25 - 1.25 * (1 - (1 - a) * (1 - a));
  const wide = 0.62 * textW(g, fonts.big, text);
  canvas.save();
  canvas.translate(W / 2, (hY + bY) / 2);
  canvas.rotate(-8, 0, 0);
  // Keeps the scaling to the plate; the text gets `scale` as an argument and would otherwise grow
  // twice.
  canvas.save();
  canvas.scale(scale, scale);
  setFill(g, color, a);
  canvas.drawRRect(box(g, -wide / 2 - 16, -36, wide + 32, 60, 14), g.fill);
  outline(canvas, g, g.white, a, 4, -wide / 2 - 10, -30, wide + 20, 48, 10);
  canvas.restore();
  outlinedText(canvas, g, fonts.big, text, 0, 12, g.white, scale * 0.62, a, 6);
  canvas.restore();
}

/** A chip that empties: how long something still helps. */
export function drawTimer(canvas: SkCanvas, g: Gfx, batch: SpriteBatch, sheet: SpriteSheet, cell: number, size: number, x: number, y: number, left: number, color: SkColor): void {
  'worklet';
  hudPill(canvas, g, x, y, 88, 32);
  pill(canvas, g, x + 36, y + 12, 42, 8, g.white, 0.25);
  // Never narrower than its height of 8, so even an empty timer shows a stub: 0.1 left gives 4.2,
  // drawn as 8.
  pill(canvas, g, x + 36, y + 12, Math.max(8, 42 * left), 8, color, 1);
  // Only queued here, so it appears when the batch is flushed, not with the pills.
  put(batch, sheet, cell, x + 18, y + 29, size, 0, 1, 1, 1, 1);
}
