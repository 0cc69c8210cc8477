import { clamp } from '@/core/clamp';

/** Seconds. */
export const SHUFFLE_S = 1.35;
export const LIFT_S = 0.5;

export function ease(p: number): number {
  const q = clamp(p);
  return q < 0.5 ? 4 * q ** 3 : 1 - (2 - 2 * q) ** 3 / 2;
}

/** From 0 past 1 and back to it. */
export function backOut(p: number): number {
  const q = clamp(p) - 1;
  return 1 + 2.6 * q ** 3 + 1.6 * q ** 2;
}

export interface CupPose {
  x: number;
  lift: number;
  z: number;
  roll: number;
}

/** Cup `i`, `t` seconds after the deal: they hop past one another on alternate sides. */
export function shufflePose(
  i: number,
  t: number,
  slotX: Float64Array,
  slotZ: Float64Array,
  from: Int8Array,
  calm: boolean,
  out: CupPose,
): CupPose {
  const q = calm ? 1 : ease((t - 0.06 * i) / 1.05);
  const start = from[i] ?? i;
  const [x, z] = [slotX[start] ?? 0, slotZ[start] ?? 0];
  const [dx, dz] = [(slotX[i] ?? 0) - x, (slotZ[i] ?? 0) - z];
  const distance = Math.hypot(dx, dz);
  const side = i % 2 ? 1 : -1;
  const hop = calm ? 0 : Math.sin(Math.PI * q);
  const swing = (side * Math.min(0.55, 0.22 * distance) * hop) / (distance || 1);
  out.x = x + dx * q - dz * swing;
  out.z = z + dz * q + dx * swing;
  out.lift = hop * (0.35 + 0.12 * distance);
  out.roll = calm ? 0 : Math.sin(2 * Math.PI * q) * 0.18 * side;
  return out;
}

/** How far an opened cup is up, and how far it has tipped back. */
export function liftPose(t: number, calm: boolean): { up: number; tilt: number } {
  const p = t / (calm ? 0.15 : LIFT_S);
  return calm ? { up: clamp(p), tilt: 0.95 * clamp(p) } : { up: backOut(p), tilt: 0.95 * ease(p) };
}

/** What is left of its height as it comes down. */
export const dropK = (t: number, calm: boolean): number => 1 - clamp(t / (calm ? 0.12 : 0.32));
