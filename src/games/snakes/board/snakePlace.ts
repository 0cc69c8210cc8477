import type { Point } from '../../tabletop/boardPaths';
import { DICE_MS, HOP_MS, JUMP_MS } from '../../tabletop/pacing';
import { snakesCellXY, type SnakesJump } from '../snakesRules';

/** The middle of a cell on a grid whose cells are `cs` wide; before the first cell one waits on the rim below it. */
export function cellCenter(n: number, cs: number): Point {
  if (n <= 0) return { x: 0.5 * cs, y: 10.15 * cs };
  const { row, col } = snakesCellXY(n);
  return { x: (col + 0.5) * cs, y: (9.5 - row) * cs };
}

/** The S in which a snake lies: from `a`, its head, to `b`. */
export interface SnakeCurve {
  a: Point;
  b: Point;
  c1: Point;
  c2: Point;
  d: string;
}

export function snakeCurveCore(a: Point, b: Point, cs: number): SnakeCurve {
  const [dx, dy] = [b.x - a.x, b.y - a.y];
  const length = Math.hypot(dx, dy) || 1;
  const bend = Math.min(0.35 * length, 2.2 * cs) / length;
  const c1 = { x: a.x + 0.3 * dx - dy * bend, y: a.y + 0.3 * dy + dx * bend };
  const c2 = { x: a.x + 0.7 * dx + dy * bend, y: a.y + 0.7 * dy - dx * bend };
  return { a, b, c1, c2, d: `M${a.x} ${a.y}C${c1.x} ${c1.y} ${c2.x} ${c2.y} ${b.x} ${b.y}` };
}

export const snakeCurve = (from: number, to: number, cs: number): SnakeCurve => snakeCurveCore(cellCenter(from, cs), cellCenter(to, cs), cs);

/** The last move, which the board plays again. */
export interface SnakesMove {
  key: string | number;
  seat: number;
  path: readonly number[];
  jump: SnakesJump | null;
  /** What is said of the ride. */
  line?: string;
  /** By the server's clock: the roll began. */
  at: number;
}

/** All beats of a move, a little shorter than those of Ludo. */
const FAST = 0.7;

/** Beats of a move, counted from the first hop. `now` is below 0 while the dice tumble. */
export interface RideTimes {
  hop: number;
  /** The token stands on the snake's head or the ladder's foot. */
  walkEnd: number;
  ride: number;
  now: number;
}

export function rideTimes({ path, jump, at }: SnakesMove, offset: number, fast: boolean, clock = Date.now()): RideTimes {
  const speed = fast ? FAST : 1;
  const hop = HOP_MS * speed;
  return { hop, walkEnd: path.length * hop, ride: jump ? JUMP_MS * speed : 0, now: clock + offset - at - DICE_MS * speed };
}
