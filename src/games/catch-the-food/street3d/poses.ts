/*
 * Turns the numbers of the feed's header into the stance of the runner and of the uncle behind
 * him, and writes these stances to their joints. Each figure has two steps: skaterPose and
 * uncleFor work out a small pose object, then moveSkater and moveUncle set positions and angles
 * from it. The pose objects are filled in place and handed back, so one of each can serve every
 * frame.
 */
import type { Object3D } from 'three';
import { clamp } from '@/core/clamp';
import { PH_COUNT } from '@/games/frames/run';

import {
  H_AIR, H_ANIM, H_CALM, H_CHASE, H_INV, H_LAND, H_LANE, H_OVER, H_PHASE, H_SLIDE, H_SLIDEK, H_SLOW, H_VH,
} from './foodFeed'; // prettier-ignore
import { jointOf } from './models/joints';
import { ARM, BOARD, FOREARM, HEAD, HIPS, ROOT, SHIN, THIGH, TORSO } from './models/skater';
import { U_ARM, U_LEG, U_ROOT, U_TORSO } from './models/uncle';
import { JUMP_UP, leanFor } from './streetPath';

/** How the runner stands; angles in radians, the rest from 0 to 1 or as a factor. */
export interface SkaterPose {
  x: number;
  y: number;
  roll: number;
  /** Falling forward. */
  tip: number;
  sx: number;
  sy: number;
  /** The stroke of the pushing foot. */
  pump: number;
  crouch: number;
  visible: boolean;
}

export const makePose = (): SkaterPose => ({ x: 0, y: 0, roll: 0, tip: 0, sx: 1, sy: 1, pump: 0, crouch: 0, visible: true });

/**
 * Goes down over the first 0.16 of the slide, holds at 1, and comes up over the last 0.22: 0.08
 * gives 0.5, 0.5 gives 1, 0.89 gives 0.5.
 */
function crouchAt(k: number): number {
  if (k < 0.16) return k / 0.16;
  return k > 0.78 ? Math.max(0, (1 - k) / 0.22) : 1;
}

/**
 * Overwrites the whole pose, so nothing lingers from the frame before. The order of the branches
 * is their rank: the end of the run beats a stumble, a stumble beats a jump, then come slide,
 * landing and plain riding.
 */
export function skaterPose(pose: SkaterPose, header: Float64Array, px: number, h: number, clock: number): SkaterPose {
  const of = (k: number) => header[k] ?? 0;
  const calm = of(H_CALM) === 1;
  const [over, slow, land] = [of(H_OVER), of(H_SLOW), of(H_LAND)];
  pose.x = px - 1;
  pose.y = h * JUMP_UP;
  pose.roll = leanFor(of(H_LANE), px, calm);
  pose.pump = of(H_ANIM) - Math.floor(of(H_ANIM));
  pose.tip = pose.crouch = 0;
  pose.sx = pose.sy = 1;
  if (over >= 0) {
    // The fall starts fast and settles: at 0.25 t is 0.5, and the tip is 1.3 * 0.75 = 0.975. From
    // 0.5 on it stays at 1.3, or 0.17 in calm mode.
    const t = 1 - Math.min(1, over / 0.5);
    pose.tip = (calm ? 0.17 : 1.3) * (1 - t * t);
  } else if (slow >= 0 && slow < 0.45) {
    if (!calm) pose.roll += Math.sin(slow * 28) * 0.31 * (1 - slow / 0.45);
  } else if (of(H_AIR) === 1) {
    if (!calm) pose.sy = 1 + clamp(of(H_VH) * 0.016, -0.08, 0.12);
    // Narrower as he stretches, wider as he is squeezed; in calm mode both stay 1.
    pose.sx = 1 / pose.sy;
  } else if (of(H_SLIDE) === 1) {
    pose.crouch = crouchAt(of(H_SLIDEK));
    if (!calm) pose.sy = 1 - 0.18 * pose.crouch;
    if (!calm) pose.sx = 1 + 0.12 * pose.crouch;
  } else if (land > 0 && !calm) {
    // Half a sine wave: the squash is strongest at 0.08 and gone at 0 and 0.16.
    const w = Math.sin((land / 0.16) * Math.PI);
    pose.sx = 1 + 0.1 * w;
    pose.sy = 1 - 0.12 * w;
  } else if (!calm) {
    if (of(H_PHASE) === PH_COUNT) pose.roll += Math.sin(clock * 2.1) * 0.04;
    else {
      pose.roll -= Math.sin(pose.pump * 2 * Math.PI) * 0.06;
      // Two bobs to each stroke, from 0 up to 0.02.
      pose.y += (0.5 - 0.5 * Math.cos(pose.pump * 4 * Math.PI)) * 0.02;
    }
  }
  // Blinks while nothing can trip it.
  pose.visible = of(H_INV) !== 1 || over >= 0 || calm || Math.floor(clock * 12) % 2 === 0;
  return pose;
}

/** Small enough to see the road past. */
const SCALE = 0.86;

export function moveSkater(joints: readonly Object3D[], pose: SkaterPose, clock: number): void {
  const { x, y, roll, tip, sx, sy, pump, crouch } = pose;
  const at = (i: number) => jointOf(joints, i);
  const air = Math.min(1, y / 0.5);
  // A blink shrinks board and body to nothing; no visibility flag is touched.
  const size = pose.visible ? SCALE : 0;
  const stroke = Math.sin(pump * 2 * Math.PI);
  // Standing gives 0.18, a full crouch 0.93, a high jump 0.73; the limit of 1 matters when they
  // add up.
  const bend = Math.min(1, 0.18 + 0.75 * crouch + 0.55 * air);
  const reach = Math.max(crouch, 0.7 * air, Math.min(1, tip));
  const flail = tip > 0.05 ? Math.sin(clock * 22) * 0.6 : 0;

  at(BOARD).position.set(x, y, 0);
  at(BOARD).rotation.set(-0.3 * tip + 0.22 * air * (sy >= 1 ? 1 : -0.4), 0, roll);
  at(BOARD).scale.setScalar(size);
  at(ROOT).position.set(x, y, 0);
  // The body stands turned by 0.32 on the board, and the head is turned back by as much below, so
  // he looks down the road.
  at(ROOT).rotation.set(-tip, 0.32, roll);
  at(ROOT).scale.set(sx * size, sy * size, sx * size);
  // The hips sink as the legs fold, from about 0.81 standing to 0.58 in a full crouch, which keeps
  // the feet near the board.
  at(HIPS).position.y = 0.82 - (1 - Math.cos(1.1 * bend)) * 0.5;
  at(TORSO).rotation.x = -0.42 * bend - 0.2 * crouch - 0.4 * tip;
  at(HEAD).rotation.set(0.3 * bend + 0.2 * tip, -0.32, -0.4 * roll);
  for (let i = 0; i < 2; i++) {
    const side = i * 2 - 1;
    // Only the second leg pushes, in the half of the stroke where the sine is above 0, and neither
    // in a crouch nor in the air.
    const push = i && crouch < 0.1 && air < 0.1 ? Math.max(0, stroke) : 0;
    at(THIGH + i).rotation.set(0.9 * bend - 0.55 * push, 0, side * 0.03);
    at(SHIN + i).rotation.x = 0.2 - 1.6 * bend + 0.3 * push;
    at(ARM + i).rotation.set(side * (stroke * 0.35 + flail) + 2.2 * tip, 0, side * (0.3 + reach) - 0.6 * roll);
    at(FOREARM + i).rotation.x = 0.35 + 0.4 * reach;
  }
  // Board and body are placed separately, so the matrices below each have to be brought up to
  // date.
  at(ROOT).updateMatrixWorld(true);
  at(BOARD).updateMatrixWorld(true);
}

export interface UnclePose {
  on: boolean;
  /** Behind the runner. */
  z: number;
  lunge: number;
}

export const makeUnclePose = (): UnclePose => ({ on: false, z: 6, lunge: 0 });

/**
 * A header without H_OVER counts as a run still going on. With half the chase left he is at 3.7 +
 * 0.5 * 2 = 4.7, give or take a small sway.
 */
export function uncleFor(uncle: UnclePose, header: Float64Array, clock: number): UnclePose {
  const over = header[H_OVER] ?? -1;
  const chase = header[H_CHASE] ?? 0;
  uncle.lunge = over >= 0 ? Math.min(1, over / 0.28) : 0;
  uncle.on = over >= 0 || chase > 0;
  // He closes in from 3.9 to 3.0 while the lunge goes from 0 to 1.
  if (over >= 0) uncle.z = 3.9 - 0.9 * uncle.lunge;
  else uncle.z = chase > 0 ? 3.7 + (1 - chase) * 2 - Math.sin(clock * 9) * 0.05 : 6;
  return uncle;
}

/** He runs on the runner's left, and on the right where the left would be out of the picture. */
export const besideAt = (x: number): number => -0.62 + 1.24 * clamp(-x);

export function moveUncle(joints: readonly Object3D[], { z, lunge }: UnclePose, x: number, clock: number): void {
  const at = (i: number) => jointOf(joints, i);
  const w = Math.sin(clock * 11);
  at(U_ROOT).position.set(x + besideAt(x) + Math.sin(clock * 7) * 0.06, Math.abs(w) * 0.05, z);
  at(U_ROOT).rotation.z = w * 0.05;
  at(U_TORSO).rotation.x = -0.15 - 0.35 * lunge;
  at(U_LEG).rotation.x = 0.7 * w;
  at(U_LEG + 1).rotation.x = -0.7 * w;
  // Each arm swings against the leg of its own side; the right one is also held 0.9 forward.
  at(U_ARM).rotation.x = -0.8 * w + 1.6 * lunge;
  at(U_ARM + 1).rotation.x = 0.8 * w + 0.9 + 1.1 * lunge;
  at(U_ROOT).updateMatrixWorld(true);
}
