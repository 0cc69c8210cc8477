/*
 * Brings the whole street up to date for one frame. stepStreet first guesses from the age of the
 * latest pack where the runner is, and keeps this in the runtime, which the camera, the rolling
 * blocks and the figures then read. Items, shadows and effects are written into layers that are
 * emptied at the start of each frame and copied to the instanced meshes at its end. The runner
 * stays near the origin while the street moves toward him, with what lies ahead at negative z.
 */
import type { RootState } from '@react-three/fiber';
import type { Mesh, PerspectiveCamera } from 'three';
import type { StreetLayout } from '@/games/frames/street/streetLayout';
import { put } from '@/games/stage3d/kit/layers';
import { type ParticlePool, makeParticles, stepParticles } from '@/games/stage3d/kit/particles';
import { syncInstanced } from '@/games/stage3d/kit/resources';
import { type RenderRuntime, makeRuntime } from '@/games/stage3d/runtime';
import type { SceneCallbacks } from '@/games/stage3d/scene3d.types';
import type { StreetBuild } from './buildStreet';
import { fillItems } from './fillItems';
import {
  type FoodFeed, H_AIR, H_B0, H_B1, H_CALM, H_CLOCK, H_OVER, H_PUNCH, H_PX, H_SHAKE, H_SHIELD, H_TURBO, H_V, ageOf, distNow, heightNow, popEv,
} from './foodFeed'; // prettier-ignore
import { LEN } from './models/block';
import { type SkaterPose, type UnclePose, besideAt, makePose, makeUnclePose, moveSkater, moveUncle, skaterPose, uncleFor } from './poses';
import { burst, dust, fillFx } from './streetFx';
import { builtModels } from './streetModels';
import { resetParts } from './streetParts';
import { type CameraFit, FOV, camFor, camX, curveAt, punchZoom, shakePx } from './streetPath';
import type { StreetSpec } from './streetSpecs';

/** The flat street, which this one stands in for. */
export interface FlatStreet extends Pick<StreetLayout, 'W' | 'H' | 'hY' | 'bY' | 'laneW'> {
  calm: boolean;
}

export interface StreetRuntime extends RenderRuntime<FoodFeed, StreetSpec> {
  layout: FlatStreet;
  cam: CameraFit;
  /** Where the runner is now, guessed on from the latest pack. */
  d: number;
  h: number;
  /**
   * In lanes, eased toward the feed's value; 1 is the middle lane, which lies at x = 0.
   */
  px: number;
  pool: ParticlePool;
  /**
   * Filled anew for each event: kind, lane, height, distance, item.
   */
  event: Float64Array;
  shake: { x: number; y: number };
  pose: SkaterPose;
  uncle: UnclePose;
}

export const makeRt = (feed: FoodFeed, spec: StreetSpec, layout: FlatStreet, callbacks: SceneCallbacks): StreetRuntime => ({
  ...makeRuntime(feed, spec, callbacks),
  layout,
  cam: camFor(layout.H, layout.hY, layout.bY, layout.laneW),
  d: 0,
  h: 0,
  px: 1,
  pool: makeParticles(spec.particles),
  event: new Float64Array(5),
  shake: { x: 0, y: 0 },
  pose: makePose(),
  uncle: makeUnclePose(),
});

function aim(rt: StreetRuntime, camera: PerspectiveCamera, size: RootState['size'], calm: boolean): void {
  const { feed, cam, shake, px, clock, layout } = rt;
  camera.position.set(camX(px), cam.y, cam.z);
  camera.rotation.set(-cam.pitch, 0, 0);
  // A smaller angle of view brings the picture closer.
  const fov = FOV / punchZoom(feed.h[H_PUNCH] ?? 0, calm);
  // The projection is rebuilt only when the angle has really changed.
  if (Math.abs(camera.fov - fov) > 0.001) {
    camera.fov = fov;
    camera.updateProjectionMatrix();
  }
  shakePx(feed.h[H_SHAKE] ?? 0, clock, calm, shake);
  // The shake is in pixels of the flat layout: on a view twice as wide as the layout, 3 becomes 6.
  const k = size.width / layout.W;
  if (shake.x || shake.y) camera.setViewOffset(size.width, size.height, -shake.x * k, -shake.y * k, size.width, size.height);
  else if (camera.view?.enabled) camera.clearViewOffset();
}

/** Moves a mesh whose place nobody else works out. */
function moveTo(mesh: Mesh, x: number, y: number, z: number): void {
  // Written straight into the matrix, so the mesh must not have matrixAutoUpdate on, or three
  // would build the matrix again from its position and undo this.
  mesh.matrix.setPosition(x, y, z);
  mesh.matrixWorldNeedsUpdate = true;
}

const GATE_EVERY = 192;

/** Blocks roll past; two kinds take turns, and what is far wears fewer parts. */
function roll(rt: StreetRuntime, build: StreetBuild): void {
  const { near, far } = builtModels();
  // Begins 12 behind the runner, so the number is negative at the start of a run; & 1 below still
  // gives 0 or 1, as -1 & 1 is 1.
  const first = Math.floor((rt.d - 12) / LEN);
  build.blocks.forEach((block, i) => {
    // The kind follows the block's number along the street, not its mesh. When first goes up by
    // one, each mesh takes over the next block and nothing seems to change.
    const shape = (i < 2 ? near : far)[(first + i) & 1];
    if (shape) block.geometry = shape;
    moveTo(block, 0, 0, rt.d - (first + i) * LEN);
  });
  // The gate is 60 ahead at the start. At a distance of 72 it jumps from 12 behind to 180 ahead,
  // and both ends are outside the range in which it is shown.
  const gate = 60 + Math.floor((rt.d + 120) / GATE_EVERY) * GATE_EVERY - rt.d;
  build.gate.visible = gate > -6 && gate < 150;
  moveTo(build.gate, 0, 0, -gate);
}

function pose(rt: StreetRuntime, build: StreetBuild): void {
  const { feed, clock, px, pose } = rt;
  const { shade } = build.parts;
  const over = (feed.h[H_OVER] ?? -1) >= 0;
  // skaterPose fills the same object that is read below, so this comes before shadow, uncle,
  // bubble and flame.
  moveSkater(build.skater.joints, skaterPose(pose, feed.h, px, rt.h, clock), clock);
  // The shadow shrinks with height, to 0.6 of its size from 0.5 upward.
  const high = Math.min(1, pose.y / 0.5);
  put(shade, pose.x + 0.06, 0.03, 0.04, 0.36 * (1 - 0.4 * high), 1, 0.53 * (1 - 0.4 * high));
  const { on, z } = uncleFor(rt.uncle, feed.h, clock);
  build.uncle.mesh.visible = on;
  // His shadow is left out with him, as the layer was emptied earlier in the frame.
  if (on) {
    moveUncle(build.uncle.joints, rt.uncle, pose.x, clock);
    put(shade, pose.x + besideAt(pose.x), 0.03, z, 0.4, 1, 0.3);
  }
  build.bubble.visible = feed.h[H_SHIELD] === 1 && !over;
  moveTo(build.bubble, pose.x, 0.64 + pose.y, 0);
  build.flame.visible = (feed.h[H_TURBO] ?? 0) > 0 && !over;
  moveTo(build.flame, pose.x, 0.16 + pose.y, 0.45);
}

/** One frame of the street. */
export function stepStreet(rt: StreetRuntime, build: StreetBuild, state: RootState, dt: number, now: number, random: () => number): void {
  const { feed, pool, layout } = rt;
  const { h } = feed;
  const age = ageOf(feed, now);
  rt.d = distNow(feed, age);
  rt.h = heightNow(feed, age);
  rt.clock = (h[H_CLOCK] ?? 0) + age;
  const calm = h[H_CALM] === 1 || layout.calm;
  const [b0, b1, speed, turbo] = [h[H_B0] ?? 0, h[H_B1] ?? 0, h[H_V] ?? 0, (h[H_TURBO] ?? 0) > 0];
  // Closes half of the gap in a frame of 1/60 s and all of it from 1/30 s on; the limit keeps a
  // long frame from overshooting.
  rt.px += ((h[H_PX] ?? 1) - rt.px) * Math.min(1, 30 * dt);

  state.scene.background = build.background;
  state.gl.sortObjects = false; // Everything is added in the order in which it is to be drawn.
  aim(rt, state.camera as PerspectiveCamera, state.size, calm);
  build.toon.uniforms.uBend.value.set(b0, b1);
  // The sky goes along with nine tenths of the camera's move, so it seems far away.
  moveTo(build.sky, 0.9 * camX(rt.px) - 40 * b0, 0, 0);
  roll(rt, build);

  // Takes out all waiting events, so none is left for the next frame.
  while (popEv(feed, rt.event)) burst(pool, rt.event, rt.d, b0, b1, calm, random);
  // The chance grows with dt, which gives about 18 puffs a second, or 40 in turbo, at usual frame
  // rates.
  if (!calm && h[H_AIR] !== 1 && speed > 1 && random() < dt * (turbo ? 40 : 18)) dust(pool, rt.px - 1, speed, random);
  // When no pack has come for more than 0.1 s the puffs stand still along with the street.
  stepParticles(pool, age > 0.1 ? 0 : dt, 0.9, 6);

  resetParts(build.parts);
  fillItems(build.parts, feed, rt.d, rt.clock, calm);
  pose(rt, build);
  fillFx(build.parts, pool, rt.clock, speed, turbo, calm, (z) => curveAt(-z, b0, b1));
  // Comes last, since everything above may still add to the layers.
  for (const [mesh, layer] of build.copies) syncInstanced(mesh, layer);
}
