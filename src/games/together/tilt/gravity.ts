import { clamp } from '@/core/clamp';

/** One reading along the phone's axes. */
export interface AccelVector {
  x: number;
  y: number;
  z: number;
}

/** How often the phone is asked, in milliseconds. */
export const TILT_INTERVAL_MS = 25;
export const STILL = { minG: 0.7, maxG: 1.3 } as const;

const DEGREES = 180 / Math.PI;
const EARTH = 9.81;

export const magnitude = ({ x, y, z }: AccelVector): number => Math.hypot(x, y, z);

/** In shares of gravity; phones tell it in m/s² or in g. */
export function toG(v: AccelVector): AccelVector {
  return magnitude(v) > 4 ? { x: v.x / EARTH, y: v.y / EARTH, z: v.z / EARTH } : v;
}

export const isStill = (g: AccelVector, { minG, maxG }: { minG: number; maxG: number } = STILL): boolean => magnitude(g) >= minG && magnitude(g) <= maxG;

export function lowPass(before: AccelVector | null, v: AccelVector, alpha: number): AccelVector {
  if (!before) return v;
  return { x: before.x + alpha * (v.x - before.x), y: before.y + alpha * (v.y - before.y), z: before.z + alpha * (v.z - before.z) };
}

/** Some phones report the opposite sign. */
export const screenUp = (value: number, ios: boolean): number => (ios ? -value : value);
export const pitchDeg = (v: number, offset = 0): number => Math.asin(clamp(v, -1, 1)) * DEGREES - offset;
export const angle = (y: number, x: number): number => Math.atan2(y, x) * DEGREES;
export const gravityPitch = ({ x, z }: AccelVector, ios: boolean, side: number): number => angle(screenUp(z, ios), side * x);
export const emaTauMs = (alpha: number, intervalMs = TILT_INTERVAL_MS): number => -intervalMs / Math.log(1 - alpha);

/** The same direction, half a turn at most. */
export const fold = (degrees: number): number => (degrees > 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees);

/** Whether the phone is held sideways. */
export function isLandscapeGravity(v: AccelVector, ratio = 0.7): boolean {
  const g = toG(v);
  return isStill(g) && Math.abs(g.x) / magnitude(g) >= ratio && Math.abs(g.x) > Math.abs(g.y);
}
