/*
 * Paints one frame from back to front. Backdrop and headlight beam go straight to the canvas,
 * while sky, roadside, objects, auto and particles are gathered in one batch that is flushed on
 * top of them. The shake moves all of this, but not the overlay and HUD drawn afterwards. putAuto
 * answers the auto's place across the screen, which particles and overlay need.
 */
import type { SkCanvas } from '@shopify/react-native-skia';
import { setFill } from '../frames/gfx';
import { drawBackdrop } from '../frames/street/backdrop';
import { setLight } from '../frames/street/hours';
import { putRoadside } from '../frames/street/roadside';
import { putSky } from '../frames/street/sky';
import { flush } from '../frames/street/spriteBatch';
import { SLIDE } from '../frames/street/streetLayout';
import type { DashAssets, DashLayout } from './dashAssets';
import type { DashWorld } from './dashWorld';
import { drawHud, drawOverlay } from './drawGlass';
import { putAuto, putObjects, putParticles, sortObjects } from './drawObjects';

/** Seconds from noon to night. */
const DAY = 120;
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
  // Adding t0 lets the day go on from an earlier world: with t0 30 and 30 seconds run, the light
  // stands at 60 / 120 = 0.5.
  setLight(light, (world.t0 + world.runT) / DAY);
  // Lane 1 is the middle, so px 1 gives no slide and px 2 moves the road left.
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
  putSky(batch, sprites.sheet, layout, light, world.calm ? 0 : world.clock, slide);
  putRoadside(batch, sprites.sheet, sprites.roadside, layout, light, world.d, road);
  sortObjects(world, assets);
  putObjects(world, assets, layout, road, false);
  const autoX = putAuto(world, assets, layout, road, lowQ);
  putObjects(world, assets, layout, road, true);
  putParticles(world, assets, layout, autoX);
  // Must come before the restore, or the batched sprites would miss the shake that the backdrop
  // had.
  flush(canvas, batch, sprites.sheet);
  canvas.restore();

  drawOverlay(canvas, world, assets, layout, autoX, lowQ);
  drawHud(canvas, world, assets, layout);
}
