import type { Rgb } from '@/core/hexRgb';

/** Places and colours of many copies of one thing; the GPU reads these very arrays. */
export interface InstanceLayer {
  readonly cap: number;
  /** Copies in use this frame. */
  n: number;
  readonly mat: Float32Array<ArrayBuffer>;
  readonly col: Float32Array<ArrayBuffer>;
}

export const slots = (wanted: number, most: number): number => Math.max(0, Math.min(Math.floor(wanted), most));

export function makeLayer(wanted: number, most = wanted): InstanceLayer {
  const cap = slots(wanted, most);
  return { cap, n: 0, mat: new Float32Array(cap * 16), col: new Float32Array(cap * 3) };
}

export function setMat(mat: Float32Array, slot: number, x: number, y: number, z: number, sx: number, sy: number, sz: number): void {
  const o = slot * 16;
  mat.fill(0, o, o + 16);
  mat[o] = sx;
  mat[o + 5] = sy;
  mat[o + 10] = sz;
  mat[o + 12] = x;
  mat[o + 13] = y;
  mat[o + 14] = z;
  mat[o + 15] = 1;
}

/** Turned about the vertical axis by yaw, after a roll about the depth axis. */
export function setMatRot(
  mat: Float32Array,
  slot: number,
  x: number,
  y: number,
  z: number,
  sx: number,
  sy: number,
  sz: number,
  yaw: number,
  roll: number,
): void {
  const o = slot * 16;
  const ca = Math.cos(yaw);
  const sa = Math.sin(yaw);
  const cb = Math.cos(roll);
  const sb = Math.sin(roll);
  mat[o] = ca * cb * sx;
  mat[o + 1] = sb * sx;
  mat[o + 2] = -sa * cb * sx;
  mat[o + 3] = 0;
  mat[o + 4] = -ca * sb * sy;
  mat[o + 5] = cb * sy;
  mat[o + 6] = sa * sb * sy;
  mat[o + 7] = 0;
  mat[o + 8] = sa * sz;
  mat[o + 9] = 0;
  mat[o + 10] = ca * sz;
  mat[o + 11] = 0;
  mat[o + 12] = x;
  mat[o + 13] = y;
  mat[o + 14] = z;
  mat[o + 15] = 1;
}

export function setCol(col: Float32Array, slot: number, rgb: Rgb, factor: number): void {
  col[slot * 3] = rgb[0] * factor;
  col[slot * 3 + 1] = rgb[1] * factor;
  col[slot * 3 + 2] = rgb[2] * factor;
}

const WHITE: Rgb = [1, 1, 1];

/** Adds a copy for this frame; false when the layer is full. */
export function put(
  layer: InstanceLayer,
  x: number,
  y: number,
  z: number,
  sx: number,
  sy: number,
  sz: number,
  yaw = 0,
  roll = 0,
  colour = WHITE,
  brightness = 1,
): boolean {
  if (layer.n >= layer.cap) return false;
  setMatRot(layer.mat, layer.n, x, y, z, sx, sy, sz, yaw, roll);
  setCol(layer.col, layer.n, colour, brightness);
  layer.n++;
  return true;
}

export const hideMat = (mat: Float32Array, slot: number): void => setMat(mat, slot, 0, -9999, 0, 0, 0, 0);

/** Whether a point lies in the square that is on show. */
export const inView = (view: { x: number; y: number; r: number }, px: number, py: number): boolean =>
  Math.abs(px - view.x) <= view.r && Math.abs(py - view.y) <= view.r;
