import type { SkCanvas } from '@shopify/react-native-skia';
import { setFill } from '../frames/gfx';
import { drawBackdrop } from '../frames/street/backdrop';
import { setLight } from '../frames/street/hours';
import { putRoadside } from '../frames/street/roadside';
import { flush, put } from '../frames/street/spriteBatch';
import { SLIDE } from '../frames/street/streetLayout';
import type { DashAssets, DashLayout } from './dashAssets';
import type { DashWorld } from './dashWorld';
import { drawHud, drawOverlay } from './drawGlass';
import { putAuto, putObjects, putParticles, sortObjects } from './drawObjects';

/** Seconds from noon to night. */
const DAY = 120;
const CLOUDS = [
  [0.1, 0.56, 0.7, 3],
  [0.72, 0.4, 0.62, 5],
  [0.4, 0.2, 0.45, 2],
] as const;

const KITES = [
  [0.6, 0.84, 0.9],
  [0.27, 0.95, 0.6],
] as const;

function putSky(world: DashWorld, assets: DashAssets, { W, hY, u }: DashLayout, slide: number): void {
  'worklet';
  const { batch, light, sprites } = assets;
  const { sheet } = sprites;
  const time = world.calm ? 0 : world.clock;
  for (const [x, y, k, speed] of CLOUDS) {
    const wide = 120 * k;
    put(batch, sheet, sheet.ids.cloud!, ((x * W + time * speed) % (W + wide)) - wide / 2, y * hY + 38 * k, k, 0, 1, 1, 1, 0.3 - 0.18 * light.night);
  }
  for (let i = 0; i < KITES.length; i++) {
    const [x, y, k] = KITES[i]!;
    const left = W * x + Math.sin(time * 0.8 + 2 * i) * 12 + slide * 0.5;
    const up = hY * y + Math.cos(time * 1.1 + 2 * i) * 6;
    put(batch, sheet, i === 0 ? sheet.ids.kite! : sheet.ids.kite2!, left, up, k * Math.max(1, u), 0.3 + Math.sin(time * 1.4 + 2 * i) * 0.16, 1, 1, 1, 1 - light.night);
  }
}

/** Draws one frame; it reads the world and never changes it. */
export function drawFrame(canvas: SkCanvas, world: DashWorld | null, assets: DashAssets, layout: DashLayout, lowQ: boolean): void {
  'worklet';
  const { g, kit, light, sprites, batch, colors } = assets;
  const { W, H, cx, bY, laneW, u } = layout;
  g.fc = null;
  if (!world) {
    kit.to.setXYWH(0, 0, W, H);
    setFill(g, colors.night, 1);
    canvas.drawRect(kit.to, g.fill);
    return;
  }
  setLight(light, (world.t0 + world.runT) / DAY);
  const slide = -(world.px - 1) * laneW * SLIDE;
  const road = cx + slide;

  canvas.save();
  if (world.shake > 0 && !world.calm) canvas.translate(Math.sin(world.clock * 61) * world.shake * 9, Math.cos(world.clock * 47) * world.shake * 5);
  drawBackdrop(canvas, kit, assets.sky, layout, light, world.d, slide);
  if (light.night > 0) {
    canvas.save();
    canvas.translate(road + (world.px - 1) * laneW, bY);
    canvas.scale(u, 1.9 * u);
    assets.beamPaint.setAlphaf(0.4 * light.night);
    canvas.drawPath(assets.beam, assets.beamPaint);
    canvas.restore();
  }
  putSky(world, assets, layout, slide);
  putRoadside(batch, sprites.sheet, sprites.roadside, layout, light, world.d, road);
  sortObjects(world, assets);
  putObjects(world, assets, layout, road, false);
  const autoX = putAuto(world, assets, layout, road, lowQ);
  putObjects(world, assets, layout, road, true);
  putParticles(world, assets, layout, autoX);
  flush(canvas, batch, sprites.sheet);
  canvas.restore();

  drawOverlay(canvas, world, assets, layout, autoX, lowQ);
  drawHud(canvas, world, assets, layout);
}
