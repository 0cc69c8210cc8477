/*
 * Draws the layer that stays still above the street, in two calls from drawFrame. drawOverlay does
 * what passes: speed lines, the glow of the chase, flying food, words and the count. drawHud does
 * what stays: hearts, timers, score and counters. Pictures go through the shared batch and must be
 * flushed before anything drawn directly is to lie on top of them. Without fonts the words are
 * left out and the pictures remain. Over the 3D street, score, counters and combo are left to the
 * React HUD.
 */
import type { SkCanvas, SkColor } from '@shopify/react-native-skia';
import { hudPill, outline, outlinedText, pill, textW } from '../frames/gfx';
import { COUNTDOWN, PH_COUNT, PH_OVER } from '../frames/run';
import { drawCount, drawGo, drawSpeed, drawStamp, drawTimer } from '../frames/street/glass';
import { flush, put } from '../frames/street/spriteBatch';
import { JUMP_PX } from './drawStreet';
import type { FoodAssets, FoodLayout } from './foodAssets';
import { comboMult } from './foodRules';
import {
  BANNER_LIFE,
  BIRYANI,
  COMBO_WINDOW,
  type FoodWorld,
  GOLD_TICKET,
  MAGNET_TIME,
  POP_LIFE,
  PU_MAGNET,
  PU_SHIELD,
  PU_TURBO,
  TAKEN_TIME,
  TICKET,
  TURBO_TIME,
  T_COMBO,
  T_COOL,
  T_GOLD,
  T_HIT,
  T_NEAR,
} from './foodWorld';

/** What lies on the glass and never shakes: words, speed, and what the player has. */

/** Where bites fly to, below the head of the screen: the plate, the tickets under it, or the coin of the HUD over the 3D street. */
const PLATE_Y = 77;
/**
 * The plate's middle follows from drawHud: its counter starts at 12 with the picture 18 further
 * in, and at 61 with half of 32 below, so 30 and 77. The ticket counter lies 38 lower.
 */
const PLATE_X = 30;
/**
 * The middle of the coin in PremiumHud, worked out from that pill's insets, border, padding and
 * icon size.
 */
const COIN_X = 89;
const COIN_Y = 33;
const BANNER_Y = 172;
/**
 * Leaves 8 below the heart plate, which ends at 14 + 32 = 46.
 */
const CHIPS_Y = 54;
/**
 * Speed lines begin above this speed.
 */
const FAST = 17;

function stickerColor({ colors }: FoodAssets, tone: number): SkColor {
  'worklet';
  if (tone === T_HIT) return colors.red;
  if (tone === T_GOLD) return colors.orange;
  if (tone === T_COOL) return colors.green;
  if (tone === T_NEAR) return colors.purple;
  return tone === T_COMBO ? colors.pink : colors.blue;
}

/**
 * One banner at a time, drawn about its own middle so that it can grow from there.
 */
function drawBanner(canvas: SkCanvas, world: FoodWorld, assets: FoodAssets, layout: FoodLayout): void {
  'worklet';
  const { bn, calm } = world;
  if (!bn.on) return;
  const { g, fonts, batch, sprites } = assets;
  const k = Math.min(1, bn.age / 0.16);
  // Fast at first, then slowing: halfway, at 0.08 s, e is already 0.875.
  const e = 1 - (1 - k) ** 3;
  // Fades in over 0.08 s and out over the last 0.2 s of its life.
  const alpha = bn.age > BANNER_LIFE - 0.2 ? Math.max(0, (BANNER_LIFE - bn.age) / 0.2) : Math.min(1, bn.age / 0.08);
  // Swells a little past full size and settles: at 0.08 s it is 0.84 + 0.14 + 0.06 = 1.04, from
  // 0.16 s on it is 1.
  const scale = calm ? 1 : 0.84 + 0.16 * e + (k < 1 ? 0.06 * Math.sin(k * Math.PI) : 0);
  // Food goes before mood, and -1 stands for no picture, which also takes no room.
  const picture = bn.food >= 0 ? sprites.food[bn.food]! : bn.mood >= 0 ? sprites.mood[bn.mood]! : -1;
  const room = picture < 0 ? 0 : 30;
  const words = textW(g, fonts!.mid, bn.text);
  // Long words shrink until the pill leaves 16 on either side. On a width of 360 without a
  // picture, words of 400 get 300 / 400 = 0.75, and the pill is 300 + 28 = 328 wide.
  const size = Math.min(0.82, (layout.W - 60 - room) / words);
  const wide = size * words + 28 + room;
  canvas.save();
  canvas.translate(layout.W / 2, layout.top + BANNER_Y - (calm ? 0 : (1 - e) * 12));
  canvas.scale(scale, scale);
  pill(canvas, g, -wide / 2, -17, wide, 34, stickerColor(assets, bn.tone), 0.94 * alpha);
  outline(canvas, g, g.white, 0.8 * alpha, 1.8, 1.5 - wide / 2, -15.5, wide - 3, 31, 15.5);
  if (picture >= 0) {
    const wave = calm ? 0 : 1.5 * Math.sin(12 * bn.age);
    put(batch, sprites.sheet, picture, 20 - wide / 2, bn.food >= 0 ? 14 : wave, bn.food >= 0 ? 0.46 : 0.76, 0, 1, 1, 1, alpha);
    // Flushed here, while the banner's own shift and scale still hold.
    flush(canvas, batch, sprites.sheet);
  }
  // Moved right by half the picture's room, so the words sit in the middle of what is left.
  outlinedText(canvas, g, fonts!.mid, bn.text, room / 2, 6, g.white, size, alpha, 3.6);
  canvas.restore();
}

function putFlying(world: FoodWorld, assets: FoodAssets, layout: FoodLayout, skaterX: number, over3d: boolean): void {
  'worklet';
  const { batch, sprites } = assets;
  const { bY, u, top } = layout;
  // Food that has been taken but is still on its way to the counter; all other food belongs to the
  // street.
  for (const { on, got, gotT, kind, y } of world.fd) {
    if (!on || !got) continue;
    const t = Math.min(1, gotT / TAKEN_TIME);
    const toX = over3d ? COIN_X : PLATE_X;
    const toY = top + (over3d ? COIN_Y : kind === TICKET || kind === GOLD_TICKET ? PLATE_Y + 38 : PLATE_Y);
    const from = bY - (60 + y * JUMP_PX) * u;
    // Swells to about 1.37 in the first 15% of the flight, then shrinks to about 0.44 as it lands.
    const pop = t < 0.15 ? 1 + 2.5 * t : 1.37 - 1.1 * (t - 0.15);
    // t * t starts slowly: at half time only a quarter of the way is done. The sine lifts the path
    // by 50 units in the middle and by nothing at either end, so the arc doesn't shift the start
    // or the goal.
    put(batch, sprites.sheet, sprites.food[kind]!, skaterX + (toX - skaterX) * t * t, from + (toY - from) * t * t - 50 * u * Math.sin(Math.PI * t) + 20 * u, 0.7 * u * pop, 0, 1, 1, 1, 1);
  }
}

function drawPops(canvas: SkCanvas, world: FoodWorld, assets: FoodAssets, layout: FoodLayout, skaterX: number): void {
  'worklet';
  const { fonts, g, colors, tints } = assets;
  const { W, bY, u } = layout;
  for (const { on, age, text, x, food } of world.fl) {
    if (!on) continue;
    const q = age / POP_LIFE;
    // Grows from 0.7 to 1.1 in 0.1 s, then falls back to 0.95 by 0.18 s and stays there. Both
    // pieces meet at 1.1, so there is no jump.
    const grown = age < 0.1 ? 0.7 + 4 * age : age < 0.18 ? 1.1 - 1.875 * (age - 0.1) : 0.95;
    const half = textW(g, fonts!.mid, text) / 2 + 8;
    // Held inside the screen, whichever lane he is in: on a width of 360 with a half of 40, the
    // middle stays between 40 and 320.
    const at = Math.min(W - half, Math.max(half, skaterX + 52 * u * x));
    // Rises 30 units over its life. It is solid for the first 55%, then fades: at 0.775 of its
    // life it is half gone. A negative food takes yellow in place of a food's own tint.
    outlinedText(canvas, g, fonts!.mid, text, at, bY - 112 * u - 30 * u * q, food < 0 ? colors.yellow : tints[food]!, 1.1 * (world.calm ? 1 : grown), q < 0.55 ? 1 : Math.max(0, (1 - q) / 0.45), 4.5);
  }
}

/** Small words on a dark plate, narrower where the screen is. */
function drawHint(canvas: SkCanvas, assets: FoodAssets, { W }: FoodLayout, text: string, y: number, color: SkColor): void {
  'worklet';
  const { g, fonts } = assets;
  const words = textW(g, fonts!.small, text);
  // The plate leaves at least 14 on either side. On a width of 360, words of 400 get 304 / 400 =
  // 0.76 and a plate of 332.
  const scale = Math.min(1.1, (W - 56) / words);
  pill(canvas, g, W / 2 - (words * scale) / 2 - 14, y - 18, words * scale + 28, 28, g.hud, 0.8);
  outlinedText(canvas, g, fonts!.small, text, W / 2, y, color, scale, 1, 0);
}

/**
 * The order is the stacking: glow, flying food, floating points, banner, and the count or stamp on
 * top.
 */
export function drawOverlay(canvas: SkCanvas, world: FoodWorld, assets: FoodAssets, layout: FoodLayout, skaterX: number, lowQ: boolean, over3d: boolean): void {
  'worklet';
  const { g, kit, sprites, batch, fonts, colors } = assets;
  const { W, H, bY } = layout;
  const { calm, phase, clock } = world;
  const speed = world.v * world.mul;
  const turbo = world.turboT > 0;
  // Strength grows from 0 at a speed of 17 to 1 at 28, so 22.5 gives half; turbo is at full
  // strength at any speed. Calm and the end of the run have none.
  if (!calm && phase !== PH_OVER && (turbo || speed > FAST)) drawSpeed(canvas, g, kit, sprites.vignette, layout, clock, turbo ? 1 : Math.min(1, (speed - FAST) / 11), turbo, !lowQ && !over3d);

  // The glow weakens as the chase runs out, and stands at full once the run is over.
  const close = phase === PH_OVER ? 1 : world.chaseT / world.chaseMax;
  if (close > 0) {
    // Beats between 0.6 and 1 of its strength, or holds at 0.9 when calm.
    kit.image.setAlphaf(0.34 * close * (calm ? 0.9 : 0.8 + 0.2 * Math.sin(9 * clock)));
    // The lowest 28% of the screen, and 2 beyond its foot so that no gap shows there.
    kit.to.setXYWH(0, 0.72 * H, W, 0.28 * H + 2);
    canvas.drawImageRect(sprites.edge.img, sprites.edge.src, kit.to, kit.image);
  }
  putFlying(world, assets, layout, skaterX, over3d);
  flush(canvas, batch, sprites.sheet);
  // All below needs letters. The flying food is flushed before this, so it is seen even without
  // fonts.
  if (!fonts) return;

  drawPops(canvas, world, assets, layout, skaterX);
  drawBanner(canvas, world, assets, layout);
  if (phase === PH_COUNT) {
    drawCount(canvas, g, fonts, layout, world.count, COUNTDOWN, calm, colors.yellow);
    drawHint(canvas, assets, layout, 'SWIPE TO DODGE  ·  GRAB THE FOOD', bY + 36, g.white);
    drawHint(canvas, assets, layout, 'UP = JUMP   ·   DOWN = SLIDE', bY + 68, colors.yellow);
  } else if (phase === PH_OVER) {
    drawStamp(canvas, g, fonts, layout, 'CAUGHT!', world.overT, calm, colors.red);
  } else {
    drawGo(canvas, g, fonts, layout, world.runT, calm, colors.yellow);
  }
}

function drawCounter(canvas: SkCanvas, assets: FoodAssets, food: number, count: number, x: number, y: number, pop: number): void {
  'worklet';
  const { g, fonts, batch, sprites } = assets;
  const digits = String(count);
  // At least 14, so that narrow digits don't shrink the plate. Without fonts the plate and picture
  // are still drawn.
  const room = fonts ? Math.max(14, textW(g, fonts.chip, digits)) : 14;
  hudPill(canvas, g, x, y, 48 + room, 32);
  put(batch, sprites.sheet, sprites.food[food]!, x + 18, y + 26 + 2 * (pop - 1), 0.44 * pop, 0, 1, 1, 1, 1);
  flush(canvas, batch, sprites.sheet);
  if (fonts) outlinedText(canvas, g, fonts.chip, digits, x + 36 + room / 2, y + 22, g.white, 1, 1, 0);
}

/** Bites that follow each other quickly, and how long the next may take. */
function drawCombo(canvas: SkCanvas, world: FoodWorld, assets: FoodAssets, { W, top }: FoodLayout): void {
  'worklet';
  const { g, fonts, colors } = assets;
  // A single bite is no combo yet.
  if (!fonts || world.combo < 2) return;
  const times = comboMult(world.combo);
  const y = top + 66;
  const hot = times >= 3 ? colors.red : times === 2 ? colors.orange : g.hud;
  pill(canvas, g, W / 2 - 44, y, 88, 30, hot, 0.92);
  outlinedText(canvas, g, fonts.chip, times > 1 ? `${world.combo} · x${times}` : `${world.combo} combo`, W / 2, y + 18, g.white, times > 1 ? 0.95 : 0.82, 1, 0);
  pill(canvas, g, W / 2 - 32, y + 22, 64, 4, g.white, 0.25);
  // With half the window left the bar is 32 wide. It stops shrinking at 4, its own height, so the
  // rounded ends keep their shape.
  pill(canvas, g, W / 2 - 32, y + 22, Math.max(4, 64 * Math.min(1, world.comboT / COMBO_WINDOW)), 4, colors.yellow, 1);
}

export function drawHud(canvas: SkCanvas, world: FoodWorld, assets: FoodAssets, layout: FoodLayout, over3d: boolean): void {
  'worklet';
  const { g, fonts, colors, batch, sprites } = assets;
  const { sheet, power } = sprites;
  const { ids } = sheet;
  const { W, top } = layout;
  const right = W - 12;

  // One trip is forgiven; while the uncle runs, the next one isn't. A shield stands before both.
  const over = world.phase === PH_OVER;
  // The shield needs 30 more to the left; the hearts are placed from the right edge and don't
  // move.
  const wide = world.shield ? 92 : 62;
  hudPill(canvas, g, right - wide, top + 14, wide, 32);
  if (world.shield) put(batch, sheet, power[PU_SHIELD]!, right - 73, top + 43, 0.42, 0, 1, 1, 1, 1);
  // This heart empties only at the end. The one to its right is empty during a chase as well, and
  // is full again once the chase has run out.
  put(batch, sheet, over ? ids.heartEmpty! : ids.heart!, right - 44, top + 40, 0.92, 0, 1, 1, 1, 1);
  put(batch, sheet, over || world.chaseT > 0 ? ids.heartEmpty! : ids.heart!, right - 18, top + 40, 0.92, 0, 1, 1, 1, 1);

  // Each running timer moves the next one down by 38, so one that isn't running leaves no gap.
  // With chase and turbo alone they lie at 54 and 92 below the top.
  let y = top + CHIPS_Y;
  if (world.chaseT > 0 && !over) {
    drawTimer(canvas, g, batch, sheet, ids.uncleFace!, 0.56, right - 88, y, world.chaseT / world.chaseMax, colors.red);
    y += 38;
  }
  if (world.magnetT > 0) {
    drawTimer(canvas, g, batch, sheet, power[PU_MAGNET]!, 0.42, right - 88, y, world.magnetT / MAGNET_TIME, colors.yellow);
    y += 38;
  }
  if (world.turboT > 0) {
    drawTimer(canvas, g, batch, sheet, power[PU_TURBO]!, 0.42, right - 88, y, world.turboT / TURBO_TIME, colors.green);
  }
  // Must come before the return below, since hearts and timers are drawn over the 3D street too.
  flush(canvas, batch, sheet);
  if (over3d) return;

  // Starts at 1.25 when popT is 0, passes 1.125 at 0.09 s and is back to 1 from 0.18 s.
  const pop = world.calm ? 1 : 1 + 0.25 * Math.max(0, 1 - world.popT / 0.18);
  // Caught counts tickets too, so they are taken off here: 12 caught with 3 tickets shows 9. The
  // biryani picture stands for all snacks together.
  drawCounter(canvas, assets, BIRYANI, world.caught - world.tickets, 12, top + 61, pop);
  if (world.tickets > 0) drawCounter(canvas, assets, TICKET, world.tickets, 12, top + 99, 1);
  if (!fonts) return;
  outlinedText(canvas, g, fonts.hud, String(world.score), W / 2, top + 40, g.white, pop, 1, 5);
  // As in PremiumHud, a best of 0 is no best, and an equal score hasn't beaten it.
  const beaten = world.best > 0 && world.score > world.best;
  if (world.best > 0) outlinedText(canvas, g, fonts.small, beaten ? 'NEW BEST!' : `BEST ${world.best}`, W / 2, top + 57, beaten ? colors.yellow : g.white, 1, 0.95, 3);
  drawCombo(canvas, world, assets, layout);
}
