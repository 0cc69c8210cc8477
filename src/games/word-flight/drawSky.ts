/*
 * Paints the sky for one moment of the flight, entirely from the numbers in the FlightViz it is
 * given. The altitude becomes a stage between 0 and 3, and that stage fades the layers in and out
 * while time moves them. Layers are painted from back to front inside a shaken and zoomed canvas;
 * vignette, alarm and flash follow outside it. Paints, paths and sprite buffers come from
 * SkyAssets and are overwritten in place, so each helper sets the colour, alpha and width it needs
 * before drawing. The functions are worklets, so they can run off the JavaScript thread.
 */
import type { SkCanvas, SkColor, SkPaint } from '@shopify/react-native-skia';
import { drawSprites } from '@/platform/drawSprites';
import { setFill } from '../frames/gfx';
import { BAND_KM, type FlightViz, GOLD_RING, RAINBOW_SPARKS, type SkyLayout, SMOKE } from './flightViz';
import { BURST_N, CELL, CROSS, DISC_R, type SkyAssets, type Sprites, STARS } from './skyAssets';

/**
 * How long a burst lives, on the same clock as t.
 */
const BURST_S = 1.1;

/**
 * Wraps any number into 0 up to 1, negative ones too: -0.25 becomes 0.75. Things that drift
 * backwards therefore come in again at the other edge.
 */
const fract = (value: number) => {
  'worklet';
  return value - Math.floor(value);
};
const clamp = (value: number) => {
  'worklet';
  return Math.min(1, Math.max(0, value));
};
/**
 * A scattered value from 0 up to 1 that is the same for the same n. Windows, streaks and sparks
 * keep their places from frame to frame without anything being stored.
 */
const hash = (n: number) => {
  'worklet';
  return fract(Math.sin(127.1 * n + 311.7) * 43758.5453);
};

/**
 * The whole part is the band and the fraction is the way through it: halfway between the second
 * and third edge gives 1.5. Above the last edge it stays at 3, which keeps it a valid index for
 * the sky paints.
 */
function stageOf(metres: number): number {
  'worklet';
  const km = metres / 1000;
  for (let i = 0; i < 3; i++) {
    if (km < BAND_KM[i + 1]!) return i + clamp((km - BAND_KM[i]!) / (BAND_KM[i + 1]! - BAND_KM[i]!));
  }
  return 3;
}

/** A round light, whose paint knows a circle of one. */
function glow(canvas: SkCanvas, paint: SkPaint, x: number, y: number, r: number, alpha: number): void {
  'worklet';
  // Leaves out lights too faint to see, and keeps the canvas from being scaled by zero or a
  // negative radius.
  if (alpha <= 0.01 || r <= 0) return;
  paint.setAlphaf(clamp(alpha));
  canvas.save();
  canvas.translate(x, y);
  canvas.scale(r, r);
  canvas.drawCircle(0, 0, 1, paint);
  canvas.restore();
}

/**
 * Writes sprite i into the buffers without drawing it. The three buffers share the index, so
 * place, picture and tint of a sprite must be set together.
 */
export function atlasSet(sprites: Sprites, i: number, cell: number, x: number, y: number, scale: number, degrees: number, color: SkColor, alpha: number): void {
  'worklet';
  const turn = (degrees * Math.PI) / 180;
  const half = CELL / 2;
  const cos = scale * Math.cos(turn);
  const sin = scale * Math.sin(turn);
  // The transform turns and scales about the corner of the cell, so the offset moves the middle of
  // the cell to x, y. Unturned at scale 1 it is x - half, y - half; at 90 degrees it becomes x +
  // half, y - half.
  sprites.at[i]!.set(cos, sin, x - (cos * half - sin * half), y - (sin * half + cos * half));
  sprites.cells[i]!.setXYWH(cell * CELL, 0, CELL, CELL);
  const tint = sprites.tints[i]!;
  tint[0] = color[0]!;
  tint[1] = color[1]!;
  tint[2] = color[2]!;
  tint[3] = clamp(alpha);
}

/**
 * Draws the whole buffer in one call, including entries that weren't refilled. Callers check first
 * that there is an atlas.
 */
function drawLights(canvas: SkCanvas, { atlas, g, colors }: SkyAssets, { at, cells, tints }: Sprites): void {
  'worklet';
  setFill(g, colors.light, 1);
  drawSprites(canvas, atlas!, cells, at, g.fill, tints);
}

function drawBackdrop(canvas: SkCanvas, { sky, unit }: SkyAssets, { W, H }: SkyLayout, s: number): void {
  'worklet';
  const i = Math.floor(s);
  const part = s - i;
  canvas.save();
  // Scaled to the canvas, the unit rectangle covers all of it, and gradients made for one unit fit
  // every screen.
  canvas.scale(W, H);
  sky[i]!.setAlphaf(1);
  canvas.drawRect(unit, sky[i]!);
  // At 1.4 the sky of band 1 is opaque and that of band 2 lies over it at 0.4. Band 3 has nothing
  // after it, hence the bound.
  if (part > 0.01 && i < 3) {
    sky[i + 1]!.setAlphaf(part);
    canvas.drawRect(unit, sky[i + 1]!);
  }
  canvas.restore();
}

function drawSun(canvas: SkCanvas, { halo, sunCore }: SkyAssets, { W, H, u }: SkyLayout, s: number, t: number, lowQ: boolean): void {
  'worklet';
  // The sun climbs from 0.62 of the height to 0.22 at stage 2 and stays there.
  const y = H * (0.62 - 0.4 * clamp(s / 2));
  const pulse = 1 + 0.03 * Math.sin(1.3 * t);
  if (!lowQ) glow(canvas, halo, 0.78 * W, y, W * (0.55 + 0.1 * s) * pulse, 0.55 - 0.08 * s);
  glow(canvas, sunCore, 0.78 * W, y, 30 * u * pulse, 1);
}

function drawStars(canvas: SkCanvas, assets: SkyAssets, { W, H, u }: SkyLayout, s: number, { alt, t }: FlightViz): void {
  'worklet';
  // Stars begin to show at stage 1.3 and are full at 2.3.
  const seen = clamp(s - 1.3);
  if (seen <= 0.01) return;
  const { stars, atlas, starSprites, g, colors } = assets;
  const drift = alt * 0.00002;
  for (let i = 0; i < STARS; i++) {
    const [sx, sy, depth, phase] = stars[i] as [number, number, number, number];
    const x = sx * W;
    // Stars with a greater depth move faster as the flight climbs, which gives parallax. The wrap
    // brings those that leave at the bottom back in at the top.
    const y = fract(sy + drift * (0.5 + depth)) * H;
    const r = (0.6 + 1.4 * depth) * u;
    const alpha = clamp(seen * (0.55 + 0.45 * Math.sin(t * (1.5 + depth) + phase)));
    // With an atlas the stars are only collected here and drawn together after the loop; without
    // one each is a circle of its own. Dividing by DISC_R turns the wanted radius into a scale of
    // the disc in the cell.
    if (atlas) atlasSet(starSprites, i, 0, x, y, r / DISC_R, 0, colors.light, alpha);
    else {
      setFill(g, colors.light, alpha);
      canvas.drawCircle(x, y, r, g.fill);
    }
  }
  if (atlas) drawLights(canvas, assets, starSprites);
}

function drawPlanet(canvas: SkCanvas, { halo, planet, ring, g, colors }: SkyAssets, { W, H, u }: SkyLayout, s: number, t: number): void {
  'worklet';
  const seen = clamp(s - 2.2);
  if (seen <= 0.01) return;
  const R = 46 * u;
  const [x, y] = [0.24 * W, 0.2 * H + 4 * u * Math.sin(0.2 * t)];
  glow(canvas, halo, x, y, 2.4 * R, 0.25 * seen);
  glow(canvas, planet, x, y, R, seen);
  g.stroke.setColor(colors.ring);
  g.stroke.setAlphaf(clamp(0.75 * seen));
  // The canvas is scaled by R before the ring is drawn, so the width is a share of the planet's
  // radius: 0.07 of 46 is about 3.2 units.
  g.stroke.setStrokeWidth(0.07);
  canvas.save();
  canvas.translate(x, y);
  canvas.rotate(-18, 0, 0);
  canvas.scale(R, R);
  canvas.drawPath(ring, g.stroke);
  canvas.restore();
}

function drawCity(canvas: SkCanvas, { city, cityFar, g, r, colors }: SkyAssets, { W, H, u }: SkyLayout, { alt, t }: FlightViz, lowQ: boolean): void {
  'worklet';
  const a = alt / 3000;
  // Beyond 1.4 times 3,000 metres, so above 4,200, the city has sunk out of view and is skipped.
  if (a > 1.4) return;
  setFill(g, colors.far, 0.85);
  canvas.save();
  // The far skyline sinks at half the pace of the near one, 0.35 against 0.7 of the height for
  // every 3,000 metres, so it seems further away.
  canvas.translate(0, H + 0.35 * a * H - 0.02 * H);
  canvas.scale(W, W);
  canvas.drawPath(cityFar, g.fill);
  canvas.restore();
  const base = H + 0.7 * a * H;
  setFill(g, colors.near, 1);
  canvas.save();
  canvas.translate(0, base);
  canvas.scale(W, W);
  canvas.drawPath(city, g.fill);
  canvas.restore();
  if (lowQ) return;
  for (let i = 0; i < 18; i++) {
    setFill(g, colors.window, clamp(0.5 + 0.5 * Math.sin(2 * t + i)));
    // The windows hang on the same base as the near skyline and sink with it. Their places come
    // from the hash, and only their brightness changes with time.
    r.setXYWH((0.05 + 0.9 * hash(i)) * W, base - (0.03 + 0.12 * hash(i + 40)) * W, 2.5 * u, 3.5 * u);
    canvas.drawRect(r, g.fill);
  }
}

function drawClouds(canvas: SkCanvas, { clouds, cloud, g, colors }: SkyAssets, { W, H }: SkyLayout, s: number, { alt, speed, t }: FlightViz): void {
  'worklet';
  // Clouds thicken from 0.55 at the ground to 1 at stage 1, hold until 1.6 and are gone by 2.6.
  const seen = s < 1 ? 0.55 + 0.45 * s : clamp(2.6 - s);
  if (seen <= 0.01) return;
  for (const [x0, y0, depth] of clouds as [number, number, number][]) {
    // The range runs from 0.3 of the width left of the canvas to 0.3 right of it, so a cloud's
    // anchor passes the edge before it wraps.
    const x = fract(x0 + 0.004 * t * (0.3 + depth)) * 1.6 * W - 0.3 * W;
    const y = fract(y0 + alt * 0.00045 * (0.15 + 0.85 * depth)) * 1.4 * H - 0.2 * H;
    const width = W * (0.25 + 0.55 * depth);
    setFill(g, s < 1.5 ? colors.cloudDay : colors.cloudHigh, clamp(seen * (0.75 - 0.35 * depth)));
    canvas.save();
    canvas.translate(x, y);
    // Speed stretches clouds upright, near ones most, by no more than 60 percent, which is reached
    // at 180.
    canvas.scale(width, 0.45 * width * (1 + Math.min(0.6, Math.abs(speed) / 300) * depth));
    canvas.drawPath(cloud, g.fill);
    canvas.restore();
  }
}

function drawStreaks(canvas: SkCanvas, { g, colors }: SkyAssets, { W, H, u, cx }: SkyLayout, { speed, fall, t }: FlightViz): void {
  'worklet';
  // Nothing shows up to a speed of 60 unless there is a fall; at 200 the first part is full. A
  // speed of 75 gives 15 / 140, about 0.11.
  const strength = clamp((Math.abs(speed) - 60) / 140) + 0.7 * fall;
  if (strength <= 0.02) return;
  const length = (30 + 0.5 * Math.abs(speed)) * u;
  const way = speed < 0 ? -1 : 1;
  g.stroke.setColor(fall > 0.5 ? colors.red : colors.streak);
  for (let i = 0; i < 16; i++) {
    const x = hash(3.1 * i) * W;
    // Keeps the strip around the tiles clear of streaks.
    if (Math.abs(x - cx) < 0.18 * W) continue;
    // Each streak travels from fully above the canvas to its lower edge, so the wrap can't be
    // seen. A negative speed turns the direction round.
    const y = fract(hash(7.7 * i) + t * (0.9 + 0.8 * hash(i)) * way) * (H + length) - length;
    g.stroke.setStrokeWidth((1 + 1.5 * hash(5.2 * i)) * u);
    g.stroke.setAlphaf(clamp(strength * (0.18 + 0.25 * hash(1.3 * i))));
    canvas.drawLine(x, y, x, y + length, g.stroke);
  }
}

function drawContrail(canvas: SkCanvas, { g, colors, trail, unit }: SkyAssets, { H, u, cx, tileY }: SkyLayout, { fall, low, speed, t }: FlightViz): void {
  'worklet';
  if (fall > 0.5) {
    for (let j = 0; j < 7; j++) {
      // The seven puffs share one cycle, each a seventh further on. As p goes from 0 to 1 a puff
      // rises by 0.35 of the height, swells from 8 to 30 units and fades out.
      const p = fract(0.8 * t + j / 7);
      setFill(g, colors.smoke, clamp(0.35 * (1 - p) * fall));
      canvas.drawCircle(cx + 40 * u * Math.sin(2.3 * j + t), tileY - 0.35 * p * H, (8 + 22 * p) * u, g.fill);
    }
    return;
  }
  // From 0.6 at rest to 1 at 165, the climbing speed of the highest tier in flightRules.
  const m = 0.6 + 0.4 * clamp(speed / 165);
  trail.setAlphaf(clamp(0.45 * (1 - 0.6 * low)));
  for (let side = -1; side <= 1; side += 2) {
    canvas.save();
    canvas.translate(cx + 34 * u * side + 3 * u * Math.sin(3 * t + side) - 7 * u, tileY + 30 * u);
    // The trail is at least one point long even where the tiles lie at or below the lower edge, so
    // the scale never turns zero or negative.
    canvas.scale(14 * u, Math.max(1, (H - tileY) * m));
    canvas.drawRect(unit, trail);
    canvas.restore();
  }
  setFill(g, colors.flame, clamp(0.5 + 0.3 * Math.sin(40 * t)));
  canvas.drawCircle(cx, tileY + 34 * u, (6 + 3 * Math.sin(33 * t)) * u * m, g.fill);
}

function drawBurst(canvas: SkCanvas, assets: SkyAssets, { W, H, u }: SkyLayout, burst: readonly number[], t: number): void {
  'worklet';
  // A burst travels as five bare numbers in this order, with its place given as shares of the
  // canvas.
  const [start, bx, by, kind, seed] = burst as [number, number, number, number, number];
  const age = t - start;
  if (age < 0 || age > BURST_S) return;
  const { g, colors, halo, atlas, burstSprites } = assets;
  const [x, y] = [bx * W, by * H];
  const left = 1 - age / BURST_S;
  if (kind === GOLD_RING) {
    g.stroke.setColor(colors.gold);
    g.stroke.setAlphaf(clamp(left));
    g.stroke.setStrokeWidth((6 * left + 1) * u);
    canvas.drawCircle(x, y, 0.9 * age * W, g.stroke);
    glow(canvas, halo, x, y, age * W, 0.4 * left);
    return;
  }
  const smoke = kind === SMOKE;
  const count = kind === RAINBOW_SPARKS ? BURST_N : 16;
  // The pull grows with the square of the age: smoke is carried upwards, sparks drop as if by
  // gravity.
  const pull = smoke ? -40 : 220;
  for (let j = 0; j < count; j++) {
    // Spreads the particles evenly over a full turn, then shifts each by up to half a radian. The
    // seed makes two bursts differ, while one burst keeps its shape as it ages.
    const angle = (6.2832 * j) / count + 0.5 * hash(seed + j);
    const way = (smoke ? 60 : 160 + 140 * hash(seed + 2 * j)) * u * age;
    const px = x + Math.cos(angle) * way;
    const py = y + Math.sin(angle) * way + pull * age * age * u;
    const color = smoke ? colors.smoke : kind === RAINBOW_SPARKS ? colors.rainbow[j % 6]! : j % 3 === 0 ? colors.light : colors.gold;
    const size = smoke ? (6 + 14 * age) * u : (2.5 + 2 * hash(seed + 3 * j)) * u;
    const turn = smoke ? 0 : 400 * age + 30 * j;
    if (atlas) {
      atlasSet(burstSprites, j, smoke ? 0 : 1, px, py, smoke ? size / DISC_R : (2 * size) / CROSS, turn, color, left);
      continue;
    }
    setFill(g, color, clamp(left));
    if (smoke) canvas.drawCircle(px, py, size, g.fill);
    else {
      canvas.save();
      canvas.translate(px, py);
      canvas.rotate(turn, 0, 0);
      assets.r.setXYWH(-size, -0.35 * size, 2 * size, 0.7 * size);
      canvas.drawRect(assets.r, g.fill);
      assets.r.setXYWH(-0.35 * size, -size, 0.7 * size, 2 * size);
      canvas.drawRect(assets.r, g.fill);
      canvas.restore();
    }
  }
  if (!atlas) return;
  // The buffer may still hold a larger burst and is drawn whole, so the entries after count are
  // parked off the canvas with no alpha. Without this, old rainbow sparks would show up in a
  // smaller burst.
  for (let j = count; j < BURST_N; j++) atlasSet(burstSprites, j, 0, -99, -99, 0.1, 0, colors.light, 0);
  // Bursts share these sprites, so each must be drawn before the next one refills them.
  drawLights(canvas, assets, burstSprites);
}

/** One frame of the sky behind the tiles. */
export function drawFrame(canvas: SkCanvas, assets: SkyAssets, layout: SkyLayout, viz: FlightViz, lowQ: boolean): void {
  'worklet';
  const { W, H, u, cx, tileY } = layout;
  const { t, shake, zoom, fall, low, flash } = viz;
  const { g, unit, colors, vignette, danger } = assets;
  g.fc = null;
  const s = stageOf(viz.alt);

  canvas.save();
  const a = 10 * shake * u;
  // The two axes swing at different rates, so the shake doesn't run along a single line.
  if (a > 0.05) canvas.translate(a * Math.sin(71 * t), a * Math.cos(57 * t));
  if (zoom > 0.001) {
    // Moving to the point, scaling and moving back keeps the spot between the tiles in place while
    // the rest grows by up to 6 percent.
    canvas.translate(cx, tileY);
    canvas.scale(1 + 0.06 * zoom, 1 + 0.06 * zoom);
    canvas.translate(-cx, -tileY);
  }
  drawBackdrop(canvas, assets, layout, s);
  drawSun(canvas, assets, layout, s, t, lowQ);
  drawStars(canvas, assets, layout, s, viz);
  drawPlanet(canvas, assets, layout, s, t);
  drawCity(canvas, assets, layout, viz, lowQ);
  drawClouds(canvas, assets, layout, s, viz);
  if (!lowQ) drawStreaks(canvas, assets, layout, viz);
  drawContrail(canvas, assets, layout, viz);
  for (const burst of viz.bursts) drawBurst(canvas, assets, layout, burst, t);
  // Ends the shake and zoom here, so that the layers below keep covering the canvas to its edges.
  canvas.restore();

  const far = Math.max(W, H);
  if (!lowQ) glow(canvas, vignette, cx, 0.48 * H, 0.85 * far, 0.9);
  // A fall counts fully and low fuel at 0.6, whichever is stronger. The pulse swings between 0.1
  // and 1 of that, faster during a fall.
  const alarm = Math.max(fall, 0.6 * low) * (0.55 + 0.45 * Math.sin(t * (fall > 0.5 ? 9 : 5)));
  glow(canvas, danger, cx, 0.48 * H, 0.8 * far, alarm);
  if (flash > 0.01) {
    setFill(g, colors.light, clamp(0.5 * flash));
    canvas.save();
    canvas.scale(W, H);
    canvas.drawRect(unit, g.fill);
    canvas.restore();
  }
}
