/*
 * Paints the jar from a world measured in jar widths, which u turns into points. drawFrame sets
 * the jar's origin, shake and lean, then works from back to front: jar back, flash, line, ghosts,
 * bodies, jar front, guide, tongs, countdown and flying bits. The badge for the next snack comes
 * last, in screen coordinates. Sprites are queued with put and reach the canvas at flush, while
 * drawSoft and plain shapes draw at once. So the place of each flush decides what lies on top and
 * which transform the sprites get.
 */
import type { SkCanvas } from '@shopify/react-native-skia';
import { box, outline, outlinedText, pill, popScale, setFill } from '../frames/gfx';
import { flush, put } from '../frames/street/spriteBatch';
import { drawSoft } from './art/softBody';
import { DRAWN_U, faceBucket } from './art/squishArt';
import { FACE_HAPPY, FACE_IDLE, FACE_WORRY, MOOD_N, moodOf } from './blobShape';
import { RADII, SPECIAL_TIER, SP_BOMB, SP_NONE, TIER_N } from './snacks';
import { SPAWN_Y } from './squishAim';
import type { SquishAssets } from './squishAssets';
import { NEXT_RIGHT, NEXT_Y, type SquishLayout } from './squishLayout';
import { leanOf } from './squishPhysics';
import { BLAST_T, BOMB_R, DROP_COOL, GHOST_T, MERGE_BT } from './squishRules';
import { alphaOf, countdownLeft, dangerLevel } from './squishStep';
import { JAR_H, PH_OVER, PH_PLAY, type SquishWorld, lineOf } from './squishWorld';

/** One frame of the jar. It reads the world and never changes it. */

function putFace(assets: SquishAssets, mood: number, x: number, y: number, r: number, alpha: number): void {
  'worklet';
  const { art, batch } = assets;
  // Faces lie bucket by bucket: a radius of 40 falls in bucket 1, so mood 2 is at 1 * 6 + 2 = 8.
  // Dividing by 100 fits drawings made with 100 units to a radius.
  put(batch, art.sheet, art.faces[faceBucket(r) * MOOD_N + mood]!, x, y, r / 100, 0, 1, 1, 1, alpha);
}

function putSteam(assets: SquishAssets, x: number, y: number, r: number, t: number): void {
  'worklet';
  const { art, batch } = assets;
  const puff = art.sheet.ids.puff!;
  put(batch, art.sheet, puff, x - 0.2 * r, y - (1.24 + 0.06 * Math.sin(3 * t)) * r, (0.14 * r) / 40, 0, 1, 1, 1, 0.9);
  // One radian ahead of the first puff, so the two don't bob together.
  put(batch, art.sheet, puff, x + 0.14 * r, y - (1.5 + 0.06 * Math.sin(3 * t + 1)) * r, (0.1 * r) / 40, 0, 1, 1, 1, 0.9);
}

/** A bomb with its lit fuse, or a wild one in the colours of five snacks at once. */
function drawSpecial(canvas: SkCanvas, assets: SquishAssets, kind: number, x: number, y: number, r: number, t: number): void {
  'worklet';
  const { art, batch, body, g } = assets;
  const { ids } = art.sheet;
  if (kind === SP_BOMB) {
    put(batch, art.sheet, ids.bomb!, x, y, r / 100, 0, 1, 1, 1, 1);
    put(batch, art.sheet, ids.spark!, x + 0.92 * r, y - 1.08 * r, (0.4 * r * (1 + 0.18 * Math.sin(40 * t))) / 100, 0, 1, 1, 1, 1);
  } else {
    for (let k = 0; k < 5; k++) {
      // Steps of two keep neighbouring rings in different colours, and the whole set moves on six
      // times a second.
      setFill(g, body[(2 * k + Math.floor(6 * t)) % TIER_N]!, 1);
      // Largest first, since each smaller disc covers the middle of the one before: 1, 0.83, 0.66,
      // 0.49 and 0.32 of the radius.
      canvas.drawCircle(x, y, r * (1 - 0.17 * k), g.fill);
    }
    put(batch, art.sheet, ids.wildTop!, x, y, r / 100, 0, 1, 1, 1, 1);
  }
}

function drawBodies(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, u: number, lowQ: boolean): void {
  'worklet';
  const { art, batch, soft } = assets;
  const { sheet } = art;
  const alpha = alphaOf(w);
  for (let i = 0; i < w.n && !lowQ; i++) {
    const r = RADII[w.tier[i]!]! * u;
    // Only a snack whose underside is within 3 points of the floor, or below it, gets a shade.
    if (w.y[i]! * u + r > JAR_H * u - 3) put(batch, sheet, sheet.ids.shade!, w.x[i]! * u, JAR_H * u - 1, r / 100, 0, 1, 1, 1, 0.18);
  }
  // The shades must be out before the first body is drawn, or they would lie over the snacks.
  flush(canvas, batch, sheet);
  for (let i = 0; i < w.n; i++) {
    const tier = w.tier[i]!;
    // Blends the previous and current positions, so motion stays smooth between physics steps:
    // from 0.4 to 0.5 with alpha 0.25 gives 0.425.
    const x = (w.ox[i]! + (w.x[i]! - w.ox[i]!) * alpha) * u;
    const y = (w.oy[i]! + (w.y[i]! - w.oy[i]!) * alpha) * u;
    let r = RADII[tier]! * u;
    // Bombs and wild ones skip the swelling, the squash and the face.
    if (w.spc[i] !== SP_NONE) {
      drawSpecial(canvas, assets, w.spc[i]!, x, y, r, w.t);
      continue;
    }
    // Half a sine wave: no swelling at either end of the time, 12% in the middle.
    if (w.bt[i]! > 0) r *= 1 + 0.12 * Math.sin((Math.PI * w.bt[i]!) / MERGE_BT);
    // Somebody of its kind is close: it can hardly wait.
    else if (w.nm[i] === 1 && !w.calm) r *= 1 + 0.018 * Math.sin(7 * w.t + w.uid[i]!);
    const squash = w.sq[i]!;
    drawSoft(canvas, soft, w, i, tier, x, y, r, squash);
    if (tier === 1 && !lowQ) putSteam(assets, x, y, r, w.t + w.uid[i]!);
    const mood = w.phase === PH_OVER ? FACE_WORRY : moodOf(w, i);
    // Moves down by the same 0.9 * squash * r as the body in drawSoft, so the face stays in place
    // on it.
    putFace(assets, mood, x, y + 0.9 * squash * r, r, 1);
  }
  // Comes after the loop, so faces lie in front of neighbouring bodies too.
  flush(canvas, batch, sheet);
}

/** Behind the snacks: the flash in which two became one. */
function drawGhosts(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, u: number): void {
  'worklet';
  const { art, batch } = assets;
  const { sheet } = art;
  for (let i = 0; i < w.gn; i++) {
    const left = w.gt[i]! / GHOST_T;
    if (left <= 0) continue;
    // Sized for the snack that the merge makes, one tier up, and held at the last tier.
    const r = RADII[Math.min(TIER_N - 1, w.gtier[i]! + 1)]! * u;
    // Fully open at half time, when the fading starts: with 0.75 left, open is 0.5 at full alpha;
    // with 0.25 left, open is 1 and alpha 0.5.
    const open = Math.min(1, 2 * (1 - left));
    const x = ((w.gax[i]! + w.gbx[i]!) / 2) * u;
    const y = ((w.gay[i]! + w.gby[i]!) / 2) * u;
    put(batch, sheet, sheet.ids.burst!, x, y, (r * (w.calm ? 1.5 : 1 + 0.75 * open)) / 80, 0.6 * open, 1, 1, 1, Math.min(1, 2 * left));
  }
  flush(canvas, batch, sheet);
}

function drawLine(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, u: number): void {
  'worklet';
  const { alarm, chalk, colors, g, to } = assets;
  const y = lineOf(w) * u;
  const level = dangerLevel(w);
  if (level > 0) {
    // The beat quickens with the danger, from 9 towards 16 radians a second at level 1.
    const beat = w.calm ? 1 : 0.8 + 0.2 * Math.sin(w.t * (9 + 7 * level));
    // Starts 5 points above the jar's top, and the added 5 in the height puts the lower edge right
    // on the line.
    to.setXYWH(-4, -5, u + 8, y + 5);
    setFill(g, colors.red, (0.12 + 0.3 * level) * beat);
    canvas.drawRect(to, g.fill);
  }
  canvas.drawLine(6, y, u - 6, y, w.dangerOn ? alarm : chalk);
}

/** The seconds that are left stand on the line, in front of everybody. */
function drawCountdown(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, u: number): void {
  'worklet';
  const { colors, fonts, g } = assets;
  const y = lineOf(w) * u;
  const left = countdownLeft(w);
  if (left === 0 || !fonts) return;
  // Jumps to 1.35 as each second begins and settles at 1.1 within a quarter of it.
  const pop = w.calm ? 1 : 1.1 + 0.25 * Math.max(0, 1 - 4 * (w.dangerT % 1));
  canvas.save();
  canvas.translate(u / 2, y);
  canvas.scale(pop, pop);
  pill(canvas, g, -19, -19, 38, 38, colors.red, 1);
  outline(canvas, g, g.ink, 1, 2.6, -19, -19, 38, 38, 19);
  outlinedText(canvas, g, fonts.hud, left === 1 ? '1' : left === 2 ? '2' : '3', 0, 10.5, g.white, 0.9, 1, 0);
  canvas.restore();
}

/** The throw to come, exactly as it will fly, and a ring as wide as the snack. */
function drawGuide(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, u: number): void {
  'worklet';
  if (w.phase !== PH_PLAY) return;
  const { art, batch, g, ring } = assets;
  const { sheet } = art;
  const shown = w.aiming ? 1 : 0.55;
  const r = RADII[w.special === SP_NONE ? w.cur : SPECIAL_TIER]! * u;
  // Point 0 is left out, and the beads get smaller along the path.
  for (let k = 1; k < w.trN; k++) put(batch, sheet, sheet.ids.bead!, w.trX[k]! * u, w.trY[k]! * u, (5 - (1.8 * k) / w.trN) / 42, 0, 1, 1, 1, shown);
  flush(canvas, batch, sheet);
  // A wider dark stroke goes under the ring and shows as its edge. The colour is set before the
  // alpha, because setting a colour replaces the alpha too.
  g.stroke.setColor(g.ink);
  g.stroke.setAlphaf(0.7 * shown);
  g.stroke.setStrokeWidth(4.4);
  canvas.drawCircle(w.trEx * u, w.trEy * u, r, g.stroke);
  ring.setAlphaf(shown);
  canvas.drawCircle(w.trEx * u, w.trEy * u, r, ring);
}

/** The tongs and what they hold; they turn with the aim. */
function drawHeld(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, u: number): void {
  'worklet';
  const { art, batch, soft } = assets;
  const { sheet } = art;
  const tier = w.special === SP_NONE ? w.cur : SPECIAL_TIER;
  const r = RADII[tier]! * u;
  canvas.save();
  canvas.translate(w.aimX * u, SPAWN_Y * u);
  // The canvas turns in degrees: an aim of 1.25 gives -25.
  canvas.rotate((-w.aimA * 25) / 1.25, 0, 0);
  // There are five tongs; tiers above 4 share the last.
  put(batch, sheet, art.tongs[Math.min(4, tier)]!, 0, 0, u / DRAWN_U, 0, 1, 1, 1, 1);
  // Draws the tongs now, so that the snack lies over them.
  flush(canvas, batch, sheet);
  if (w.phase === PH_PLAY) {
    // Grows back while the cooldown runs: 0.23 of full size right after a throw, and full size
    // when about 13% of the wait is left.
    const grown = w.calm ? 1 : Math.min(1, Math.max(0.2, 1 - w.cool / DROP_COOL) * 1.15);
    if (w.special !== SP_NONE) {
      drawSpecial(canvas, assets, w.special, 0, 0, r * grown, w.t);
    } else {
      // Index -1 stands for no place in the jar, so drawSoft looks up no contacts.
      drawSoft(canvas, soft, w, -1, tier, 0, 0, r * grown, 0);
      putFace(assets, w.dangerOn ? FACE_WORRY : w.comboT > 0 ? FACE_HAPPY : FACE_IDLE, 0, 0, r * grown, 1);
    }
    // Must come before restore, or the face and the special's sprites would miss the tongs' shift
    // and turn.
    flush(canvas, batch, sheet);
  }
  canvas.restore();
}

function drawFlying(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, u: number): void {
  'worklet';
  const { art, batch, colors, fonts, g, tints } = assets;
  const { sheet } = art;
  // Grows from 0.65 to 1.15 of its reach as the time runs out, and fades over the second half.
  if (w.blT > 0) put(batch, sheet, sheet.ids.blast!, w.blX * u, w.blY * u, (BOMB_R * 1.6 * u * (1.15 - 0.5 * (w.blT / BLAST_T))) / 100, 0, 1, 1, 1, Math.min(1, (2 * w.blT) / BLAST_T));
  for (let i = 0; i < w.pn; i++) {
    const left = w.pl[i]!;
    if (left <= 0) continue;
    // Tints run to 255, while put is given shares of 1.
    const [red, green, blue] = tints[w.pc[i]!]!;
    put(batch, sheet, sheet.ids.crumb!, w.px[i]! * u, w.py[i]! * u, ((4 + 0.4 * w.pc[i]!) * Math.min(1, 3 * left)) / 40, 0, red / 255, green / 255, blue / 255, 1);
  }
  flush(canvas, batch, sheet);
  // Without fonts the score texts are skipped, but the blast and crumbs above are already drawn.
  if (!fonts) return;
  for (let i = 0; i < w.fl; i++) {
    const left = w.ft[i]!;
    if (left <= 0) continue;
    const combo = w.fc[i]!;
    const pop = w.calm ? 1 : popScale((1 - left) / 1.1);
    // Keeps the text 34 points from either wall, and the next line keeps it from rising above 12.
    const x = Math.max(34, Math.min(u - 34, w.fx[i]! * u));
    const y = Math.max(12, w.fy[i]! * u);
    const alpha = Math.min(1, 3 * left);
    outlinedText(canvas, g, fonts.mid, `+${w.fv[i]!}`, x, y, combo > 1 ? colors.gold : g.white, pop * (combo > 1 ? 1.3 : 1.05), alpha, 5);
    if (combo > 1) outlinedText(canvas, g, fonts.small, `COMBO x${combo}`, x, y + 15, g.white, 1.1 * pop, alpha, 4);
  }
}

function drawHud(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, W: number): void {
  'worklet';
  const { art, batch, colors, fonts, g, soft } = assets;
  const x = W - NEXT_RIGHT;
  pill(canvas, g, x - 30, NEXT_Y - 26, 60, 60, g.ink, 1);
  pill(canvas, g, x - 30, NEXT_Y - 30, 60, 60, colors.glass, 1);
  outline(canvas, g, g.ink, 1, 2.6, x - 30, NEXT_Y - 30, 60, 60, 30);
  // In fixed points rather than jar widths, so that any tier fits the badge: tier 5 gets a radius
  // of 21.
  const r = 13 + 1.6 * w.next;
  drawSoft(canvas, soft, w, -1, w.next, x, NEXT_Y - 1, r, 0);
  putFace(assets, FACE_IDLE, x, NEXT_Y - 1, r, 1);
  flush(canvas, batch, art.sheet);
  if (!fonts) return;
  // Offers a swap only during play, with swaps left and no special in the tongs.
  const swaps = w.swaps > 0 && w.special === SP_NONE && w.phase === PH_PLAY;
  pill(canvas, g, x - 21, NEXT_Y + 23, 42, 16, swaps ? colors.gold : g.ink, 1);
  outline(canvas, g, g.ink, 1, 2, x - 21, NEXT_Y + 23, 42, 16, 8);
  outlinedText(canvas, g, fonts.small, swaps ? 'SWAP' : 'NEXT', x, NEXT_Y + 35, swaps ? g.ink : g.white, 0.98, 1, 0);
}

/** Gold over the whole jar when something large is born. */
function drawFlash(canvas: SkCanvas, w: SquishWorld, assets: SquishAssets, u: number): void {
  'worklet';
  if (w.flash <= 0) return;
  const { body, g } = assets;
  // Squared, so it drops quickly at first: at a flash of 0.5 the alpha is 0.45 * 0.25, about 0.11.
  setFill(g, body[w.flashTier]!, (w.calm ? 0.2 : 0.45) * w.flash * w.flash);
  canvas.drawRRect(box(g, -4, -6, u + 8, u * JAR_H + 10, 22), g.fill);
}

export function drawFrame(canvas: SkCanvas, w: SquishWorld | null, assets: SquishAssets, layout: SquishLayout, lowQ: boolean, lit: boolean): void {
  'worklet';
  if (!w) return;
  const { art, g, image, to } = assets;
  const { W, jx, jy, u } = layout;
  g.fc = null;
  const scale = u / DRAWN_U;
  canvas.save();
  canvas.translate(jx, jy);
  // Different speeds across and down keep the shake from running along one straight line.
  if (w.quake > 0 && !w.calm) canvas.translate(Math.sin(w.t * 71) * w.quake * 7, Math.cos(w.t * 57) * w.quake * 4);
  // Shows 30% of the lean, turned from radians into degrees, about the middle of the jar's floor:
  // 0.1 becomes about 1.7 degrees.
  if (w.tiltT > 0 && !w.calm) canvas.rotate((leanOf(w) * 180 * 0.3) / Math.PI, u / 2, u * JAR_H);
  to.setXYWH(-30 * scale, -18 * scale, art.jarBack.w * scale, art.jarBack.h * scale);
  // What shines behind it shines through.
  image.setAlphaf(lit ? 0.9 : 1);
  canvas.drawImageRect(art.jarBack.img, art.jarBack.src, to, image);
  // The jar's front uses the same paint and must be drawn at full strength.
  image.setAlphaf(1);
  drawFlash(canvas, w, assets, u);
  drawLine(canvas, w, assets, u);
  drawGhosts(canvas, w, assets, u);
  drawBodies(canvas, w, assets, u, lowQ);
  to.setXYWH(-30 * scale, -18 * scale, art.jarFront.w * scale, art.jarFront.h * scale);
  canvas.drawImageRect(art.jarFront.img, art.jarFront.src, to, image);
  drawGuide(canvas, w, assets, u);
  drawHeld(canvas, w, assets, u);
  drawCountdown(canvas, w, assets, u);
  drawFlying(canvas, w, assets, u);
  canvas.restore();
  // Runs after restore, so neither shake nor lean moves the badge.
  drawHud(canvas, w, assets, W);
}
