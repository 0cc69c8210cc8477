import { HOP_MS, FAST } from '../../tabletop/pacing';
import type { Point } from '../../tabletop/boardPaths';
import { ludoRotate } from '../ludoRules';

/** The rim's share of the board. */
export const RIM = 0.018;
/** One of the fifteen cells of a row. */
export const cellOf = (size: number): number => ((1 - 2 * RIM) * size) / 15;

/** The board as it lies on screen: its side, and the quarter turns that it was given. */
export interface Laid {
  size: number;
  rot: number;
}

export function boardPoint({ x, y }: Point, { size, rot }: Laid): Point {
  const at = ludoRotate(x, y, rot);
  const u = cellOf(size);
  return { x: at.x * u + RIM * size, y: at.y * u + RIM * size };
}

/** Where a colour's yard lies: 0 top left, 1 top right, 2 bottom right, 3 bottom left. */
export const cornerOf = (color: number, rot: number): number => (color + rot) % 4;

/** The last move, which the board plays again. */
export interface BoardMove {
  key: string | number;
  color: number;
  token: number;
  from: number;
  path: readonly number[];
  captured: readonly { color: number; token: number; from: number }[];
  /** By the server's clock: the walk begins. */
  at: number;
}

export const hopOf = (fast: boolean): number => HOP_MS * (fast ? FAST : 1);

/** How long its walk takes, and how long ago it began: below 0 while it hasn't. */
export const timesOf = ({ path, at }: BoardMove, offset: number, fast: boolean, now = Date.now()): { walk: number; elapsed: number } => ({
  walk: path.length * hopOf(fast),
  elapsed: now + offset - at,
});
