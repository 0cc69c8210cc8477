/*
 * Paints a frame in layers, back to front: sky and backdrop, roadside, objects, skater, uncle,
 * particles, and the glass on top. Sprites are collected in a shared batch and reach the canvas at
 * flush. With over3d the whole street is skipped and only the glass is drawn.
 */
import type { SkCanvas } from '@shopify/react-native-skia';
import { setFill } from '../frames/gfx';
import { drawBackdrop } from '../frames/street/backdrop';
import { setLight } from '../frames/street/hours';
import { putRoadside } from '../frames/street/roadside';
import { flush } from '../frames/street/spriteBatch';
import { SLIDE } from '../frames/street/streetLayout';
import { putSky } from '../frames/street/sky';
import { drawHud, drawOverlay } from './drawGlass';
import { putObjects, putParticles, putSkater, putUncle, sortObjects } from './drawStreet';
import type { FoodAssets, FoodLayout } from './foodAssets';
import { bendAt } from './foodCourse';
import type { FoodWorld } from './foodWorld';

/** Seconds from noon to night. */
const DAY = 130;

/** Draws one frame; it reads the world and changes nothing in it but the order in which things are drawn. `over3d`: only what lies on the glass. */
export function drawFrame(canvas: SkCanvas, world: FoodWorld | null, assets: FoodAssets, layout: FoodLayout, lowQ: boolean, over3d: boolean): void {
  'worklet';
  const { g, kit, light, sprites, batch, colors, bend } = assets;
  const { W, H, cx, bY, laneW } = layout;
  g.fc = null;
  // Before there is a world, the plain sky covers the canvas.
  if (!world) {
    kit.to.setXYWH(0, 0, W, H);
    setFill(g, colors.sky, 1);
    canvas.drawRect(kit.to, g.fill);
    return;
  }
  // Lane 1 is the middle. The street slides against the skater by a share of his step: with a lane
  // of 100 and a share of 0.4, lane 2 moves the road 40 left and puts him 60 right of the middle.
  const slide = -(world.px - 1) * laneW * SLIDE;
  const road = cx + slide;
  let skaterX = road + (world.px - 1) * laneW;

  if (!over3d) {
    // A run of 65 seconds gives 65 / 130 = 0.5.
    setLight(light, world.runT / DAY);
    bend.near = bendAt(world.seed, world.d);
    bend.far = bendAt(world.seed, world.d + 60);
    canvas.save();
    // Scales about the point (cx, bY), which stays where it is. A full punch of 1 enlarges by
    // 3.5%; calm leaves it out.
    if (world.punch > 0 && !world.calm) {
      const zoom = 1 + 0.035 * world.punch;
      canvas.translate(cx, bY);
      canvas.scale(zoom, zoom);
      canvas.translate(-cx, -bY);
    }
    // The two rates differ, so the shake doesn't run along one line. At strength 1 it reaches 9
    // sideways and 5 up or down.
    if (world.shake > 0 && !world.calm) canvas.translate(Math.sin(world.clock * 61) * world.shake * 9, Math.cos(world.clock * 47) * world.shake * 5);
    drawBackdrop(canvas, kit, assets.sky, layout, light, world.d, slide, bend);
    putSky(batch, sprites.sheet, layout, light, world.calm ? 0 : world.clock, slide);
    putRoadside(batch, sprites.sheet, sprites.roadside, layout, light, world.d, road, bend);
    // The objects are sorted once and put in two passes, one before the skater and one after, so
    // he can stand between them.
    const count = sortObjects(world);
    putObjects(world, assets, layout, road, count, false);
    // The place he is really drawn at replaces the estimate, and uncle, particles and glass all
    // follow it.
    skaterX = putSkater(world, assets, layout, road, lowQ);
    putObjects(world, assets, layout, road, count, true);
    putUncle(world, assets, layout, skaterX);
    putParticles(world, assets, layout, skaterX);
    // Must come before restore, or the sprites would miss the zoom and shake given to the
    // backdrop.
    flush(canvas, batch, sprites.sheet);
    canvas.restore();
  }

  drawOverlay(canvas, world, assets, layout, skaterX, lowQ, over3d);
  drawHud(canvas, world, assets, layout, over3d);
}
