import type { Camera } from 'three';
import type { CameraRecord } from '../GlHost';

/** For scenes that are measured in the points of their stage: x from its left edge, y upward from its top. */
const FOV = 20;

/** From here a plane as high as the stage fills it. */
export const camDist = (H: number): number => H / 2 / Math.tan((FOV * Math.PI) / 360);

export function pointCamera(W: number, H: number): CameraRecord {
  const D = camDist(H);
  return { fov: FOV, near: Math.max(1, 0.1 * D), far: 4 * D, position: [W / 2, -H / 2, D] };
}

export function faceStage(camera: Camera, W: number, H: number): void {
  camera.position.set(W / 2, -H / 2, camDist(H));
  camera.lookAt(W / 2, -H / 2, 0);
}
