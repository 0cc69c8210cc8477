/*
 * Draws a frame from the blended snapshots, back to front: the world, then names and particles,
 * then the map and the joystick. One blend factor is worked out per frame and shared, so that
 * names and bodies agree on the moment shown. Where a 3D scene draws the world, drawWorld is
 * skipped, and with it the building of body paths.
 */
import type { SkCanvas } from '@shopify/react-native-skia';
import { setFill } from '../frames/gfx';
import type { ArenaAssets } from './arenaAssets';
import type { ArenaLayout, Camera } from './arenaCamera';
import { blendAt, type Feed, leaderOf } from './blend';
import { syncSnap } from './bodyPaths';
import { drawJoy, drawMinimap, drawName, drawParticles } from './drawGlass';
import { drawGround } from './drawGround';
import { drawSnake, type HeadWish } from './drawSnake';
import type { Pops, Sparks } from './sparks';
import type { Joy, Prediction } from './steering';

/** All that moves on the glass. */
export interface ArenaScene {
  cam: Camera;
  parts: Sparks;
  pops: Pops;
  joy: Joy;
  pred: Prediction;
  /** Of the snake that is just drawn. */
  wish: HeadWish;
}

function drawWorld(canvas: SkCanvas, feed: Feed, { cam, pred, parts, wish }: ArenaScene, assets: ArenaAssets, lay: ArenaLayout, f: number, now: number): void {
  'worklet';
  const { b } = feed;
  const { g } = assets;
  syncSnap(assets, feed);
  setFill(g, assets.void, 1);
  // Reaches 20 points past each edge, so a shake of up to 20 bares no border.
  assets.to.setXYWH(-20, -20, lay.W + 40, lay.H + 40);
  canvas.drawRect(assets.to, g.fill);
  canvas.save();
  // Brings the camera's spot to the middle: with W = 400, x = 100 and zoom 0.5 the shift is 150,
  // and 100 × 0.5 + 150 = 200.
  canvas.translate(lay.W / 2 - cam.x * cam.z, lay.H / 2 - cam.y * cam.z);
  canvas.scale(cam.z, cam.z);
  drawGround(canvas, assets, cam, lay, b.zone, now);
  const leader = leaderOf(b.n, b.sal, b.sm);
  // `wish` is one object reused for all snakes and still holds the own snake's values from the
  // last frame, so it is reset before the others are drawn.
  wish.ahead = Number.NaN;
  wish.look = Number.NaN;
  wish.lat = 0;
  wish.fed = 9;
  for (let i = 0; i < b.n; i++) {
    wish.leads = i === leader;
    if (b.sal[i] === 1 && i !== b.me) drawSnake(canvas, assets, feed, i, f, cam, lay, now, wish);
  }
  // The own snake comes last, to lie on top of the others.
  if (b.me >= 0 && b.me < b.n && b.sal[b.me] === 1) {
    wish.leads = b.me === leader;
    wish.fed = parts.fed;
    if (pred.has === 1) {
      wish.ahead = pred.a;
      wish.look = pred.ta;
      wish.lat = pred.lat;
    }
    drawSnake(canvas, assets, feed, b.me, f, cam, lay, now, wish);
  }
  canvas.restore();
}

/** Draws one frame. Over a 3D scene only what lies on the glass. */
export function drawFrame(canvas: SkCanvas, feed: Feed, scene: ArenaScene, assets: ArenaAssets, lay: ArenaLayout, now: number): void {
  'worklet';
  const { b } = feed;
  const { cam } = scene;
  assets.g.fc = null;
  const f = blendAt(feed, now);
  canvas.save();
  // Sine and cosine run at different speeds, so the shake doesn't go round in a plain circle. The
  // restore below keeps the map and the joystick still.
  if (cam.shake > 0) canvas.translate(Math.sin(now / 17) * cam.shake, Math.cos(now / 23) * cam.shake);
  if (lay.ov !== 1) drawWorld(canvas, feed, scene, assets, lay, f, now);
  for (let i = 0; i < b.n; i++) if (b.sal[i] === 1) drawName(canvas, assets, feed, i, f, cam, lay);
  drawParticles(canvas, assets, scene.parts, scene.pops, cam, lay);
  canvas.restore();
  drawMinimap(canvas, assets, feed, lay, now);
  drawJoy(canvas, assets, scene.joy, cam);
}
