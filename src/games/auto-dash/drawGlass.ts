/*
 * Draws what stands still while the street shakes. drawOverlay comes first, with speed effect,
 * crash edge, flying pickups, floaters, countdown and crash stamp; drawHud then lays lives, coins,
 * timers and score over it. Both flush their sprites before writing words, so the words lie on
 * top. Without fonts each stops after its sprites, and the helpers that write fonts! count on that
 * check.
 */
import type { SkCanvas, SkColor } from '@shopify/react-native-skia';
import { hudPill, outlinedText, pill, popScale, textW } from '../frames/gfx';
import { COUNTDOWN, PH_COUNT, PH_OVER } from '../frames/run';
import { drawCount, drawGo, drawSpeed, drawStamp, drawTimer } from '../frames/street/glass';
import { flush, put } from '../frames/street/spriteBatch';
import type { DashAssets, DashLayout } from './dashAssets';
import { COIN, type DashWorld, MAGNET_TIME, SHIELD_TIME, TAKEN_TIME, T_COIN, T_HIT, T_NEAR, T_POWER, lifeOf } from './dashWorld';

/** What lies on the glass and never shakes: words, speed, and what the driver has. */

/** Where collected things fly to, below the head of the screen. */
const COINS = [30, 77] as const;
const POWER_Y = 70;
const POWER_FROM_RIGHT = 78;

/**
 * Any tone not tested here, T_COMBO among them, comes out orange.
 */
export function toneColor(colors: DashAssets['colors'], tone: number): SkColor {
  'worklet';
  if (tone === T_COIN) return colors.yellow;
  if (tone === T_NEAR) return colors.cyan;
  if (tone === T_HIT) return colors.red;
  return tone === T_POWER ? colors.purple : colors.orange;
}

/**
 * Carries each taken pickup from above the auto to its counter while gotT runs to TAKEN_TIME.
 * Squaring t makes it start slowly and arrive fast: from 200 to 30 across, it has only reached
 * 157.5 at half time. The sine lifts the path by up to 40 * u midway and adds nothing at either
 * end.
 */
function putFlying(world: DashWorld, assets: DashAssets, layout: DashLayout, autoX: number): void {
  'worklet';
  const { batch, sprites } = assets;
  const { W, bY, u, top } = layout;
  for (const pickup of world.pk) {
    if (!pickup.on || !pickup.got) continue;
    const t = Math.min(1, pickup.gotT / TAKEN_TIME);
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
  for (const floater of world.fl) {
    const { on, big, age, text, tone, x } = floater;
    if (!on) continue;
    // Words fade over their last quarter second: a small floater lives 0.8, so at age 0.7 it has
    // 0.1 left and an opacity of 0.4. The floor of 0 covers one that has outlived its time.
    const left = lifeOf(floater) - age;
    const opacity = left < 0.25 ? Math.max(0, left / 0.25) : 1;
    const pop = world.calm ? 1 : popScale(age);
    const color = toneColor(colors, tone);
    if (big) {
      outlinedText(canvas, g, fonts!.mid, text, W / 2, mid - 30 * u - 26 * u * age, color, 1.15 * pop, opacity, 5);
    } else {
      // Near an edge the words stay on the glass.
      const half = textW(g, fonts!.mid, text) / 2 + 8;
      // On a glass 360 wide, words 100 wide have a half of 58, so their middle stays between 58
      // and 302.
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
  // The swipe hint shows only during the countdown. The go sign needs t0 to be 0, so a world that
  // carries on a round starts without it.
  if (world.phase === PH_COUNT) {
    drawCount(canvas, g, fonts!, layout, world.count, COUNTDOWN, world.calm, colors.yellow);
    pill(canvas, g, W / 2 - 160, mid + 42, 320, 30, g.hud, 0.78);
    outlinedText(canvas, g, fonts!.small, HINT, W / 2, mid + 61, g.white, 1, 0.95, 0);
  } else if (world.t0 === 0 && world.phase !== PH_OVER) {
    drawGo(canvas, g, fonts!, layout, world.runT, world.calm, colors.yellow);
  }
}

export function drawOverlay(canvas: SkCanvas, world: DashWorld, assets: DashAssets, layout: DashLayout, autoX: number, lowQ: boolean): void {
  'worklet';
  const { W, H } = layout;
  const { kit, sprites, batch } = assets;
  const speed = world.v * world.mul;
  // The effect sets in above speed 18 and is full from 30 on: at 24 its strength is 6 / 12 = 0.5.
  if (!world.calm && world.phase !== PH_OVER && speed > 18) drawSpeed(canvas, assets.g, kit, sprites.vignette, layout, world.clock, Math.min(1, (speed - 18) / 12), false, !lowQ);
  // A shake alone does not light the edge; there must be a crash or the end of the run. It fades
  // along with the shake.
  if (world.shake > 0 && (world.crashT >= 0 || world.phase === PH_OVER)) {
    kit.image.setAlphaf(0.55 * world.shake);
    kit.to.setXYWH(0, 0.55 * H, W, 0.45 * H + 2);
    canvas.drawImageRect(sprites.edge.img, sprites.edge.src, kit.to, kit.image);
  }
  putFlying(world, assets, layout, autoX);
  // Flushed here so that flying pickups lie under the words, and are drawn even when there are no
  // fonts.
  flush(canvas, batch, sprites.sheet);
  if (!assets.fonts) return;
  drawFloaters(canvas, world, assets, layout, autoX);
  drawStart(canvas, world, assets, layout);
  if (world.phase === PH_OVER) drawStamp(canvas, assets.g, assets.fonts, layout, 'CRASHED!', world.crashT, world.calm, assets.colors.red);
}

export function drawHud(canvas: SkCanvas, world: DashWorld, assets: DashAssets, layout: DashLayout): void {
  'worklet';
  const { g, fonts, colors, batch, sprites } = assets;
  const { W, top } = layout;
  const { ids } = sprites.sheet;
  const right = W - 12;

  hudPill(canvas, g, right - 88, top + 14, 88, 32);
  // Hearts fill from the left: with 2 lives the third is empty.
  for (let i = 0; i < 3; i++) put(batch, sprites.sheet, i < world.lives ? ids.heart! : ids.heartEmpty!, right - 70 + 26 * i, top + 40, 0.92, 0, 1, 1, 1, 1);

  const coins = String(world.coins);
  const digits = fonts ? textW(g, fonts.chip, coins) : 0;
  // Digits count for at least 14, so the pill is never narrower than 66 and does not jump between
  // short numbers.
  const wide = 52 + Math.max(14, digits);
  hudPill(canvas, g, 12, top + 61, wide, 32);
  // The coin and score swell to 1.25 when popT is 0, stand at 1.125 after 0.09 seconds and are
  // back to 1 from 0.18 on.
  const pop = world.calm ? 1 : 1 + 0.25 * Math.max(0, 1 - world.popT / 0.18);
  put(batch, sprites.sheet, ids.coin!, COINS[0], top + COINS[1] + 12 * pop, 0.68 * pop, 0, 1, 1, 1, 1);

  // The timers stack downwards. The magnet takes the upper place when there is no shield, and sits
  // 38 lower when there is.
  let y = top + POWER_Y - 16;
  if (world.shield > 0) {
    drawTimer(canvas, g, batch, sprites.sheet, ids.chai!, 0.6, right - 88, y, world.shield / SHIELD_TIME, colors.yellow);
    y += 38;
  }
  if (world.magnet > 0) drawTimer(canvas, g, batch, sprites.sheet, ids.magnet!, 0.6, right - 88, y, world.magnet / MAGNET_TIME, colors.purple);
  flush(canvas, batch, sprites.sheet);
  if (!fonts) return;

  outlinedText(canvas, g, fonts.chip, coins, 12 + 36 + Math.max(14, digits) / 2, top + 83, g.white, 1, 1, 0);
  outlinedText(canvas, g, fonts.hud, String(world.score), W / 2, top + 40, g.white, pop, 1, 5);
  // A best of 0 means there is none to show. A score equal to the best has not beaten it yet.
  const beaten = world.best > 0 && world.score > world.best;
  if (world.best > 0) outlinedText(canvas, g, fonts.small, beaten ? 'NEW BEST!' : `BEST ${world.best}`, W / 2, top + 57, beaten ? colors.yellow : g.white, 1, 0.95, 3);
}
