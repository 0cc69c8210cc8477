import { JAR_H } from './squishWorld';

/** Where the jar lies in the play view, in points: `u` is its inner width. */
export interface SquishLayout {
  W: number;
  H: number;
  jx: number;
  jy: number;
  u: number;
  /** Of the shelf on which the jar and the boosts stand. */
  shelf: number;
}

/** For the score, the tongs and the next snack. */
const HEAD = 104;
const DOCK = 82;
const SIDE = 22;

export function squishLayout(width: number, height: number, bottom: number): SquishLayout {
  const [W, H] = [Math.round(width), Math.round(height)];
  const room = H - HEAD - DOCK - bottom - 12;
  const u = Math.max(120, Math.min(W - 2 * SIDE, room / JAR_H, 520));
  // On a tall phone what is left goes above and below alike.
  const spare = Math.max(0, room - u * JAR_H);
  const floor = H - DOCK - bottom - 12 - spare / 2;
  return { W, H, jx: (W - u) / 2, jy: floor - u * JAR_H, u, shelf: floor - 12 };
}

/** The next snack waits here; a tap on it swaps. */
export const NEXT_Y = 46;
export const NEXT_RIGHT = 44;
export const NEXT_REACH = 42;
