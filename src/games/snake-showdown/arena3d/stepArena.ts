/*
 * Runs one frame of the 3D arena. The feed moves on first, then the camera, then the predicted
 * heading and the visible window; particles, zone and layers are worked out from these, and the
 * filled layers are uploaded last. The order matters, since each stage reads what the one before
 * has written into the shared runtime.
 */
import type { Camera as ThreeCamera, PerspectiveCamera } from 'three';
import { syncInstanced } from '../../stage3d/kit/resources';
import type { RenderRuntime } from '../../stage3d/runtime';
import { SS_ARENA_R } from '../arena';
import { type ArenaLayout, type Camera, updateCam } from '../arenaCamera';
import { blendAt, stepFeed } from '../blend';
import { type Pops, type Sparks, stepParticles } from '../sparks';
import { predictStep } from '../steering';
import type { Feed3D } from './arenaFeed';
import type { ArenaTierSpec } from './arenaLook';
import type { ArenaBuild } from './buildArena';
import { type ArenaWindow, type BodyPlan, fillBodies, fillDashes, fillFood, fillHeads, fillRings, fillSparks } from './fillArena';
import { HALF_VIEW, TILT } from './tilt';

export interface ArenaRuntime extends RenderRuntime<Feed3D, ArenaTierSpec> {
  cam: Camera;
  lay: ArenaLayout;
  view: ArenaWindow;
  steps: BodyPlan;
  parts: Sparks;
  pops: Pops;
}

/** Puts the camera above the followed head, as far up as shows the same ground as the flat view. */
function aim(camera: ThreeCamera, { cam, lay }: ArenaRuntime, now: number): void {
  // Solves 2 × HALF_VIEW × far = H / zoom, where H / zoom is the height of ground in the flat
  // view.
  const far = lay.H / (cam.z * 2 * HALF_VIEW);
  camera.position.set(cam.x, far * Math.cos(TILT), cam.y + far * Math.sin(TILT));
  camera.lookAt(cam.x, 0, cam.y);
  const lens = camera as PerspectiveCamera;
  // Shifts the picture, not the camera, so a shake leaves the aim alone. The two unequal periods
  // keep it from swinging along one line.
  if (cam.shake > 0) lens.setViewOffset(lay.W, lay.H, -Math.sin(now / 17) * cam.shake, -Math.cos(now / 23) * cam.shake, lay.W, lay.H);
  else if (lens.view) lens.clearViewOffset();
}

function showZone({ edge, floor, dashes }: ArenaBuild, zone: number, turn: number): void {
  const closing = zone < SS_ARENA_R - 1;
  edge.visible = closing;
  // Emptied even when nothing closes, so that the sync below takes old dashes away.
  dashes.layer.n = 0;
  if (closing) fillDashes(dashes.layer, zone, turn);
  syncInstanced(dashes.mesh, dashes.layer);
  edge.scale.set(zone, 1, zone);
  // The floor ends 9 units inside the zone, which leaves a rim of the edge disc in sight. At least
  // 1 keeps the scale above zero.
  const inner = Math.max(1, closing ? zone - 9 : SS_ARENA_R);
  floor.scale.set(inner, 1, inner);
  edge.updateMatrix();
  floor.updateMatrix();
}

/** One frame of the arena. */
export function stepArena(rt: ArenaRuntime, build: ArenaBuild, camera: ThreeCamera, now: number, dt: number): void {
  const { feed: told, cam, lay, view, spec } = rt;
  const { feed, pred } = told;
  stepFeed(feed, now);
  lay.calm = told.calm ? 1 : 0;
  // A shake is taken over once and then cleared; a stronger one still running isn't weakened by
  // it.
  cam.shake = Math.max(cam.shake, told.shake);
  told.shake = 0;
  updateCam(cam, feed, lay, now, dt);
  predictStep(pred, cam.ha, cam.mass, dt);
  aim(camera, rt, now);
  view.x = cam.x;
  view.y = cam.y;
  // Wider than half the picture, because the tilted camera sees further, with 80 more for things
  // whose centre lies just outside. 400 by 800 at a zoom of 0.5 gives 960 / 0.5 × 0.78 + 80 ≈
  // 1578.
  view.r = (Math.max(lay.W, 1.2 * lay.H) / cam.z) * 0.78 + 80;
  stepParticles(rt.parts, rt.pops, feed, dt, told.calm || spec.shade === 0);

  // Bodies and heads share this one fraction, or a head would part from its neck.
  const f = blendAt(feed, now);
  showZone(build, feed.b.zone, told.calm ? 0 : rt.clock / 2.6);
  fillFood(build.food.layer, feed, view, told.calm ? 0 : rt.clock);
  fillBodies(build.body.layer, build.shade.layer, rt.steps, feed, f, view, build.side);
  fillHeads(build.head.layer, build.crown.layer, feed, f, view, pred, cam.z);
  fillSparks(build.spark.layer, rt.parts, cam.z);
  fillRings(build.ring.layer, rt.pops);
  // Empty layers are synced as well, or the copies of the last frame would stay on screen.
  syncInstanced(build.food.mesh, build.food.layer);
  syncInstanced(build.body.mesh, build.body.layer);
  syncInstanced(build.shade.mesh, build.shade.layer);
  syncInstanced(build.head.mesh, build.head.layer);
  syncInstanced(build.crown.mesh, build.crown.layer);
  syncInstanced(build.spark.mesh, build.spark.layer);
  syncInstanced(build.ring.mesh, build.ring.layer);
}
