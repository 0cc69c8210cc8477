/*
 * Paints what lies in screen points above the arena: names, sparks, kill cries, the steering mark
 * and the minimap. Names, sparks and cries start in arena units, so each function subtracts the
 * camera, scales by its zoom and adds half the screen, and the canvas must not carry the camera's
 * transform as well. The functions share the paints and the rectangle in `assets`, so a colour has
 * to be set right before the shape that uses it. Nothing here changes the match.
 */
import type { SkCanvas } from '@shopify/react-native-skia';
import { outlinedText, setFill, textW } from '../frames/gfx';
import { SS_ARENA_R } from './arena';
import { HALF_VIEW, HEAD } from './arena3d/tilt';
import type { ArenaAssets } from './arenaAssets';
import { COIN } from './arenaArt';
import type { ArenaLayout, Camera } from './arenaCamera';
import { type Feed, headX, headY, leaderOf } from './blend';
import { POP_LIFE, type Pops, SPARK_WHITE, type Sparks } from './sparks';
import { type Joy, STICK_R, STICK_TRAVEL } from './steering';
import { setStroke } from './strokes';

const POP_TEXT = 'Kaata!';

function drawCoin(canvas: SkCanvas, { art, g, to, coin }: ArenaAssets, skin: number, x: number, y: number, size: number): void {
  'worklet';
  // The target is a little wider than `size`, since two of the picture's COIN units don't count:
  // with a COIN of 50, a size of 8 is drawn 8.33 wide.
  const wide = (size * COIN) / (COIN - 2);
  to.setXYWH(x - wide / 2, y - wide / 2, wide, wide);
  setFill(g, g.white, 1);
  canvas.drawImageRect(art.coins.img, coin[skin % coin.length]!, to, g.fill);
}

/** How much larger a tilted camera shows what lies `dy` below the middle. */
function nearness(dy: number, cam: Camera, { H, ty }: ArenaLayout): number {
  'worklet';
  // With `far` at 1000 and `ty` at 0.8, a point 100 below the middle grows by 1000 / 940 = 1.06,
  // and one 100 above shrinks to 1000 / 1060 = 0.94. The floor of 1 keeps the divisor from
  // reaching zero or turning negative.
  const far = H / (cam.z * 2 * HALF_VIEW);
  return ty === 1 ? 1 : far / Math.max(1, far - dy * Math.sqrt(1 - ty * ty));
}

/** The name over another snake, in points. */
export function drawName(canvas: SkCanvas, assets: ArenaAssets, feed: Feed, i: number, f: number, cam: Camera, lay: ArenaLayout): void {
  'worklet';
  const { b } = feed;
  const { g, small } = assets;
  const name = b.names[i];
  if (!small || i === b.me || !name) return;
  const size = b.sr[i]! * (lay.ov === 1 ? HEAD : 1);
  // Taking `size` off moves the anchor from the middle of the head to its upper edge.
  const dy = headY(feed, i, f) - cam.y - size;
  const k = cam.z * nearness(dy, cam, lay);
  const x = (headX(feed, i, f) - cam.x) * k + lay.W / 2;
  const y = dy * k * lay.ty + lay.H / 2;
  // The test comes before the text is measured, so a name far outside costs little. The margins
  // let a label slide out instead of vanishing at the edge.
  if (x < -80 || y < -40 || x > lay.W + 80 || y > lay.H + 40) return;
  const wide = textW(g, small, name) + 12;
  // Above the crown of whoever leads.
  const base = y - (leaderOf(b.n, b.sal, b.sm) === i ? 30 : 14);
  // The dark plate is one thick line, 18 points high. The 12 points added to the text's width make
  // room for the coin at its left end.
  canvas.drawLine(x - wide / 2, base - 4, x + wide / 2, base - 4, setStroke(g, g.ink, 0.72, 18));
  drawCoin(canvas, assets, b.sk[i]!, x - wide / 2 + 1, base - 4, 8);
  setFill(g, g.white, 0.95);
  canvas.drawText(name, x - wide / 2 + 9, base, g.fill, small);
}

export function drawParticles(canvas: SkCanvas, assets: ArenaAssets, parts: Sparks, pops: Pops, cam: Camera, lay: ArenaLayout): void {
  'worklet';
  const { g, skin, light, burst, big } = assets;
  for (let i = 0; lay.ov !== 1 && i < parts.x.length; i++) {
    // A spark whose life has run out keeps its place in the arrays and is passed over.
    const life = parts.life[i]!;
    if (life <= 0) continue;
    const x = (parts.x[i]! - cam.x) * cam.z + lay.W / 2;
    const y = (parts.y[i]! - cam.y) * cam.z + lay.H / 2;
    if (x < -20 || y < -20 || x > lay.W + 20 || y > lay.H + 20) continue;
    // `q` falls from 1 to 0. Opacity stays full until `q` is about 0.71, while the radius shrinks
    // from the start down to 40 percent.
    const q = life / Math.max(0.01, parts.max[i]!);
    const code = parts.c[i]!;
    setFill(g, code === SPARK_WHITE ? g.white : code < 0 ? assets.gold : light[code % light.length]!, Math.min(1, 1.4 * q));
    canvas.drawCircle(x, y, parts.s[i]! * (0.4 + 0.6 * q) * Math.max(0.6, cam.z), g.fill);
  }
  // The star and the cry of a kill lie on the glass in 3D, too.
  for (let i = 0; i < pops.x.length; i++) {
    const life = pops.life[i]!;
    if (life <= 0) continue;
    const age = POP_LIFE - life;
    // Full until 0.5 of life is left, then fading evenly to nothing.
    const shown = Math.min(1, 2 * life);
    const k = cam.z * nearness(pops.y[i]! - cam.y, cam, lay);
    const x = (pops.x[i]! - cam.x) * k + lay.W / 2;
    const y = (pops.y[i]! - cam.y) * k * lay.ty + lay.H / 2;
    const worn = pops.c[i]!;
    // A negative colour gets the cry without a star.
    if (age < 0.45 && worn >= 0) {
      // The star swells from 0.35 of its size to full by an age of about 0.11, and shrinks from
      // about 0.28 until it is gone at 0.45. At 0.05 it measures 34 * 0.65 = 22.1. In calm mode it
      // starts at full size but still shrinks.
      const size = 34 * (lay.calm === 1 ? 1 : Math.min(1, 0.35 + age * 6)) * Math.min(1, (0.45 - age) * 6);
      canvas.save();
      canvas.translate(x, y);
      canvas.scale(size, size);
      // The canvas is scaled by `size`, so the width is divided by it to stay 4.4 points on the
      // glass.
      canvas.drawPath(burst[0]!, setStroke(g, g.ink, 1, 4.4 / Math.max(1, size)));
      for (let k = 0; k < 3; k++) {
        setFill(g, k === 0 ? skin[worn % skin.length]! : k === 1 ? light[worn % light.length]! : g.white, 1);
        canvas.drawPath(burst[k]!, g.fill);
      }
      canvas.restore();
    }
    if (!big) continue;
    canvas.save();
    canvas.rotate(-7, x, y);
    outlinedText(canvas, g, big, POP_TEXT, x, y - 24 - (lay.calm === 1 ? 0 : 46 * age), assets.gold, 1, shown, 6);
    canvas.restore();
  }
}

/** The stick under the thumb, or the place that the finger points to. */
export function drawJoy(canvas: SkCanvas, { g, arrows }: ArenaAssets, joy: Joy, cam: Camera): void {
  'worklet';
  if (joy.on !== 1) return;
  const { x, y } = joy;
  if (joy.scheme === 0) {
    // A negative `cam.hx` leaves out the line from the head to the finger.
    if (cam.hx >= 0) canvas.drawLine(cam.hx, cam.hy, x, y, setStroke(g, g.white, 0.14, 2));
    canvas.drawCircle(x, y, 20, setStroke(g, g.white, 0.5, 2.4));
    setFill(g, g.white, 0.6);
    canvas.drawCircle(x, y, 5, g.fill);
    return;
  }
  setFill(g, g.white, 0.09);
  canvas.drawCircle(x, y, STICK_R, g.fill);
  canvas.drawCircle(x, y, STICK_R, setStroke(g, g.ink, 0.4, 5));
  canvas.drawCircle(x, y, STICK_R, setStroke(g, g.white, 0.6, 2.4));
  canvas.save();
  canvas.translate(x, y);
  canvas.drawPath(arrows, setStroke(g, g.white, 0.5, 3));
  canvas.restore();
  const far = Math.sqrt(joy.dx * joy.dx + joy.dy * joy.dy);
  // Beyond its travel the knob stops at the limit but keeps its direction: with a travel of 40, a
  // pull of (60, 80) is 100 long and becomes (24, 32). A pull of zero never reaches the division.
  const k = far > STICK_TRAVEL ? STICK_TRAVEL / far : 1;
  setFill(g, g.ink, 0.6);
  canvas.drawCircle(x + joy.dx * k + 1, y + joy.dy * k + 3, 25, g.fill);
  setFill(g, g.white, 0.92);
  canvas.drawCircle(x + joy.dx * k, y + joy.dy * k, 22, g.fill);
}

/** The whole arena at a glance: the zone, everybody as a coin, the leader ringed in gold, me in a halo. */
export function drawMinimap(canvas: SkCanvas, assets: ArenaAssets, { b }: Feed, lay: ArenaLayout, now: number): void {
  'worklet';
  if (lay.mini <= 0) return;
  const { g, gold, rimDash } = assets;
  const r = lay.mini / 2;
  const k = r / SS_ARENA_R;
  canvas.save();
  canvas.translate(lay.W - r - 12, lay.top + r);
  setFill(g, g.ink, 1);
  canvas.drawCircle(0, 0, r + 2.5, g.fill);
  setFill(g, assets.ground, 0.94);
  canvas.drawCircle(0, 0, r, g.fill);
  const zone = b.zone * k;
  // A stroke spreads to both sides of its circle, so this one fills exactly the band between zone
  // and rim: with r 50 and a zone of 30, a circle at 40, 20 wide, covers 30 to 50.
  if (zone < r - 0.5) canvas.drawCircle(0, 0, (r + zone) / 2, setStroke(g, assets.zone, 0.4, r - zone));
  rimDash.setColor(gold);
  rimDash.setStrokeWidth(2);
  canvas.drawCircle(0, 0, r, rimDash);
  canvas.drawCircle(0, 0, zone, setStroke(g, assets.zone, 1, 2));
  const leader = leaderOf(b.n, b.sal, b.sm);
  for (let i = 0; i < b.n; i++) {
    // The own snake waits until after the loop, so that no other coin covers it.
    if (b.sal[i] !== 1 || i === b.me) continue;
    const x = b.sx[i]! * k;
    const y = b.sy[i]! * k;
    if (i === leader) canvas.drawCircle(x, y, 6.6, setStroke(g, gold, 1, 2.2));
    drawCoin(canvas, assets, b.sk[i]!, x, y, 6.6);
  }
  if (b.me >= 0 && b.me < b.n && b.sal[b.me] === 1) {
    const x = b.sx[b.me]! * k;
    const y = b.sy[b.me]! * k;
    const tipX = x + 9.5 * Math.cos(b.sa[b.me]!);
    const tipY = y + 9.5 * Math.sin(b.sa[b.me]!);
    // The halo breathes between 0.16 and 0.44 opacity, or rests at 0.34 in calm mode.
    setFill(g, g.white, lay.calm === 1 ? 0.34 : 0.3 + 0.14 * Math.sin(now / 200));
    canvas.drawCircle(x, y, 8.5, g.fill);
    // Dark shapes go first and slightly larger, which leaves an outline round the white pointer
    // and the dot.
    canvas.drawLine(x, y, tipX, tipY, setStroke(g, g.ink, 1, 5.4));
    setFill(g, g.ink, 1);
    canvas.drawCircle(x, y, 6, g.fill);
    canvas.drawLine(x, y, tipX, tipY, setStroke(g, g.white, 1, 2.6));
    setFill(g, leader === b.me ? gold : g.white, 1);
    canvas.drawCircle(x, y, 4.4, g.fill);
  }
  canvas.restore();
}
