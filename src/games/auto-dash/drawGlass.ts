import type { SkCanvas, SkColor } from '@shopify/react-native-skia';
import { box, hudPill, outline, outlinedText, pill, popScale, setFill, textW } from '../frames/gfx';
import { flush, put } from '../frames/street/spriteBatch';
import type { DashAssets, DashLayout } from './dashAssets';
import { COIN, COUNTDOWN, type DashWorld, PH_COUNT, PH_OVER, T_COIN, T_HIT, T_NEAR, T_POWER } from './dashWorld';

/** What lies on the glass and never shakes: words, speed, and what the driver has. */

/** From the vanishing point outwards. */
const LINES = [-0.12, 0.16, 0.62, 2.5, 2.98, 3.3, -0.4, 3.6].map((angle) => [Math.cos(angle), Math.sin(angle)] as const);

/** Where collected things fly to, below the head of the screen. */
const COINS = [30, 77] as const;
const POWER_Y = 70;
const POWER_FROM_RIGHT = 78;

export function toneColor(colors: DashAssets['colors'], tone: number): SkColor {
  'worklet';
  if (tone === T_COIN) return colors.yellow;
  if (tone === T_NEAR) return colors.cyan;
  if (tone === T_HIT) return colors.red;
  return tone === T_POWER ? colors.purple : colors.orange;
}

function drawSpeed(canvas: SkCanvas, world: DashWorld, assets: DashAssets, layout: DashLayout, lowQ: boolean): void {
  'worklet';
  const speed = world.v * world.mul;
  if (world.calm || world.phase === PH_OVER || speed <= 18) return;
  const { W, H, hY, cx } = layout;
  const { g, kit, sprites } = assets;
  const k = Math.min(1, (speed - 18) / 12);
  if (!lowQ) {
    g.stroke.setColor(g.white);
    g.stroke.setStrokeWidth(2);
    for (let i = 0; i < LINES.length; i++) {
      const [dx, dy] = LINES[i]!;
      const f = (world.clock * 1.7 + i * 0.137) % 1;
      const near = W * (0.3 + 0.55 * f);
      const far = near + W * (0.08 + 0.12 * f);
      g.stroke.setAlphaf(f * k * 0.55);
      canvas.drawLine(cx + dx * near, hY + dy * near * 0.6, cx + dx * far, hY + dy * far * 0.6, g.stroke);
    }
  }
  const { vignette } = sprites;
  kit.image.setAlphaf(0.7 * k);
  kit.to.setXYWH(0, 0, 0.18 * W * k, H);
  canvas.drawImageRect(vignette.img, vignette.src, kit.to, kit.image);
  canvas.save();
  canvas.translate(W, 0);
  canvas.scale(-1, 1);
  canvas.drawImageRect(vignette.img, vignette.src, kit.to, kit.image);
  canvas.restore();
}

function putFlying(world: DashWorld, assets: DashAssets, layout: DashLayout, autoX: number): void {
  'worklet';
  const { batch, sprites } = assets;
  const { W, bY, u, top } = layout;
  for (const pickup of world.pk) {
    if (!pickup.on || !pickup.got) continue;
    const t = Math.min(1, pickup.gotT / 0.35);
    const coin = pickup.kind === COIN;
    const toX = coin ? COINS[0] : W - POWER_FROM_RIGHT;
    const toY = top + (coin ? COINS[1] : POWER_Y);
    const from = bY - 70 * u;
    const height = coin ? 36 : 44;
    const x = autoX + (toX - autoX) * t * t;
    const y = from + (toY - from) * t * t - Math.sin(Math.PI * t) * 40 * u + 0.5 * height * u * (1 - 0.4 * t);
    put(batch, sprites.sheet, sprites.pickup[pickup.kind]!, x, y, u * (0.85 - 0.35 * t), 0, 1, 1, 1, 1);
  }
}

function drawFloaters(canvas: SkCanvas, world: DashWorld, assets: DashAssets, layout: DashLayout, autoX: number): void {
  'worklet';
  const { fonts, g, colors } = assets;
  const { W, hY, bY, u } = layout;
  const mid = (hY + bY) / 2;
  for (const { on, big, age, text, tone, x } of world.fl) {
    if (!on) continue;
    const left = (big ? 1.1 : 0.8) - age;
    const opacity = left < 0.25 ? Math.max(0, left / 0.25) : 1;
    const pop = world.calm ? 1 : popScale(age);
    const color = toneColor(colors, tone);
    if (big) {
      outlinedText(canvas, g, fonts!.mid, text, W / 2, mid - 30 * u - 26 * u * age, color, 1.15 * pop, opacity, 5);
    } else {
      // Near an edge the words stay on the glass.
      const half = textW(g, fonts!.mid, text) / 2 + 8;
      const at = Math.min(W - half, Math.max(half, autoX + x * u));
      outlinedText(canvas, g, fonts!.mid, text, at, bY - 112 * u - 80 * u * age, color, pop, opacity, 4.5);
    }
  }
}

const HINT = 'SWIPE  or  TAP LEFT / RIGHT  ·  SWIPE UP TO JUMP';

function drawStart(canvas: SkCanvas, world: DashWorld, assets: DashAssets, layout: DashLayout): void {
  'worklet';
  const { fonts, g, colors } = assets;
  const { W, hY, bY } = layout;
  const mid = (hY + bY) / 2;
  if (world.phase === PH_COUNT) {
    const beat = COUNTDOWN / 3;
    const n = Math.max(1, Math.ceil(world.count / beat));
    const f = 1 - (world.count - (n - 1) * beat) / beat;
    const scale = f < 0.18 ? 1.7 - (0.8 * f) / 0.18 : 0.9 + Math.min(0.1, (f - 0.18) * 0.3);
    outlinedText(canvas, g, fonts!.big, n === 1 ? '1' : n === 2 ? '2' : '3', W / 2, mid + 20, n === 1 ? colors.yellow : g.white, world.calm ? 1 : scale, f > 0.85 ? (1 - f) / 0.15 : 1, 8);
    pill(canvas, g, W / 2 - 160, mid + 42, 320, 30, g.hud, 0.78);
    outlinedText(canvas, g, fonts!.small, HINT, W / 2, mid + 61, g.white, 1, 0.95, 0);
  } else if (world.runT < 0.7 && world.t0 === 0 && world.phase !== PH_OVER) {
    const t = world.runT / 0.7;
    outlinedText(canvas, g, fonts!.big, 'GO!', W / 2, mid + 20, colors.yellow, world.calm ? 1 : 0.8 + 0.6 * t, 1 - t, 8);
  }
}

function drawCrash(canvas: SkCanvas, world: DashWorld, assets: DashAssets, layout: DashLayout): void {
  'worklet';
  if (world.phase !== PH_OVER) return;
  const { fonts, g, colors } = assets;
  const a = Math.min(1, world.crashT / 0.18);
  const scale = world.calm ? 1 : 2.3 - 1.3 * (1 - (1 - a) * (1 - a));
  const wide = 0.62 * textW(g, fonts!.big, 'CRASHED!');
  canvas.save();
  canvas.translate(layout.W / 2, (layout.hY + layout.bY) / 2);
  canvas.rotate(-8, 0, 0);
  canvas.save();
  canvas.scale(scale, scale);
  setFill(g, colors.red, a);
  canvas.drawRRect(box(g, -wide / 2 - 16, -36, wide + 32, 60, 14), g.fill);
  outline(canvas, g, g.white, a, 4, -wide / 2 - 10, -30, wide + 20, 48, 10);
  canvas.restore();
  outlinedText(canvas, g, fonts!.big, 'CRASHED!', 0, 12, g.white, scale * 0.62, a, 6);
  canvas.restore();
}

export function drawOverlay(canvas: SkCanvas, world: DashWorld, assets: DashAssets, layout: DashLayout, autoX: number, lowQ: boolean): void {
  'worklet';
  const { W, H } = layout;
  const { kit, sprites, batch } = assets;
  drawSpeed(canvas, world, assets, layout, lowQ);
  if (world.shake > 0 && (world.crashT >= 0 || world.phase === PH_OVER)) {
    kit.image.setAlphaf(0.55 * world.shake);
    kit.to.setXYWH(0, 0.55 * H, W, 0.45 * H + 2);
    canvas.drawImageRect(sprites.edge.img, sprites.edge.src, kit.to, kit.image);
  }
  putFlying(world, assets, layout, autoX);
  flush(canvas, batch, sprites.sheet);
  if (!assets.fonts) return;
  drawFloaters(canvas, world, assets, layout, autoX);
  drawStart(canvas, world, assets, layout);
  drawCrash(canvas, world, assets, layout);
}

/** A chip that empties: how long something still helps. */
function drawTimer(canvas: SkCanvas, assets: DashAssets, x: number, y: number, cell: number, left: number, color: SkColor): void {
  'worklet';
  const { g, batch, sprites } = assets;
  hudPill(canvas, g, x, y, 88, 32);
  pill(canvas, g, x + 36, y + 12, 42, 8, g.white, 0.25);
  pill(canvas, g, x + 36, y + 12, Math.max(8, 42 * left), 8, color, 1);
  put(batch, sprites.sheet, cell, x + 18, y + 29, 0.6, 0, 1, 1, 1, 1);
}

export function drawHud(canvas: SkCanvas, world: DashWorld, assets: DashAssets, layout: DashLayout): void {
  'worklet';
  const { g, fonts, colors, batch, sprites } = assets;
  const { W, top } = layout;
  const { ids } = sprites.sheet;
  const right = W - 12;

  hudPill(canvas, g, right - 88, top + 14, 88, 32);
  for (let i = 0; i < 3; i++) put(batch, sprites.sheet, i < world.lives ? ids.heart! : ids.heartEmpty!, right - 70 + 26 * i, top + 40, 0.92, 0, 1, 1, 1, 1);

  const coins = String(world.coins);
  const digits = fonts ? textW(g, fonts.chip, coins) : 0;
  const wide = 52 + Math.max(14, digits);
  hudPill(canvas, g, 12, top + 61, wide, 32);
  const pop = world.calm ? 1 : 1 + 0.25 * Math.max(0, 1 - world.popT / 0.18);
  put(batch, sprites.sheet, ids.coin!, COINS[0], top + COINS[1] + 12 * pop, 0.68 * pop, 0, 1, 1, 1, 1);

  let y = top + POWER_Y - 16;
  if (world.shield > 0) {
    drawTimer(canvas, assets, right - 88, y, ids.chai!, world.shield / 3, colors.yellow);
    y += 38;
  }
  if (world.magnet > 0) drawTimer(canvas, assets, right - 88, y, ids.magnet!, world.magnet / 6, colors.purple);
  flush(canvas, batch, sprites.sheet);
  if (!fonts) return;

  outlinedText(canvas, g, fonts.chip, coins, 12 + 36 + Math.max(14, digits) / 2, top + 83, g.white, 1, 1, 0);
  outlinedText(canvas, g, fonts.hud, String(world.score), W / 2, top + 40, g.white, pop, 1, 5);
  const beaten = world.best > 0 && world.score > world.best;
  if (world.best > 0) outlinedText(canvas, g, fonts.small, beaten ? 'NEW BEST!' : `BEST ${world.best}`, W / 2, top + 57, beaten ? colors.yellow : g.white, 1, 0.95, 3);
}
