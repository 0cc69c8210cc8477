import { type StreetLayout, scaleAt } from './streetLayout';

/** How a street turns: how strongly at the hero, and 60 m on; -1 is far to the left, 1 to the right. */
export interface Bend {
  near: number;
  far: number;
}

export const STRAIGHT: Bend = { near: 0, far: 0 };

const GAIN = 0.00062;
const EASED = 60;
/** Beyond this the haze hides where it goes. */
const LAST = 96;

/** How far the middle of the road has gone to a side there, in lanes. */
export function bendX({ near, far }: Bend, z: number): number {
  'worklet';
  if (z <= 0 || (near === 0 && far === 0)) return 0;
  const ahead = Math.min(z, LAST);
  return GAIN * ahead * ahead * (near + (far - near) * Math.min(1, ahead / EASED));
}

/** Metres at which the ground is cut, to be laid along the bend piece by piece. */
export const CUTS = [0, 12, 20, 30, 44, 64, LAST] as const;

export function cutY({ hY, bY }: StreetLayout, cut: number): number {
  'worklet';
  return cut < CUTS.length ? Math.round(hY + (bY - hY) * scaleAt(CUTS[cut]!)) : hY;
}
