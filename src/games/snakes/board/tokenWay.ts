import type { Point } from '../../tabletop/boardPaths';
import { cellCenter, type RideTimes, snakeCurve, type SnakesMove } from './snakePlace';

/** Where a token goes, in numbers that the frame thread reads. */
export interface TokenWay {
  /** x, y, x, y …: where it stands first, then each cell. */
  steps: number[];
  hop: number;
  /** A curve's start, two handles and end; empty without a ride. */
  ride: number[];
  rideMs: number;
  /** Before a ride begins. */
  restMs: number;
  down: boolean;
  /** Shows one plain slide. */
  flat: boolean;
}

export interface TokenPose {
  x: number;
  y: number;
  /** From 0 to 1. */
  lift: number;
  spin: number;
  shake: number;
  sad: number;
}

export const LADDER_REST_MS = 160;
export const SNAKE_REST_MS = 400;
const SAD_IN_MS = 120;
const SAD_MS = 620;
const SAD_OUT_MS = 260;
const SHAKE_MS = 240;

const flat = (points: readonly Point[], spread: Point) => points.flatMap(({ x, y }) => [x + spread.x, y + spread.y]);

export const standing = ({ x, y }: Point): TokenWay => ({
  steps: [x, y], hop: 1, ride: [], rideMs: 0, restMs: 0, down: false, flat: true,
}); // prettier-ignore

/** Where a seat's token stands: side by side on a cell, and in a row on the rim before the game takes them in. */
export function restAt(cell: number, seat: number, seats: number, cs: number): Point {
  const { x, y } = cellCenter(cell, cs);
  if (cell <= 0) return { x: x + 0.75 * seat * cs, y };
  const spread = (seat - (seats - 1) / 2) * 0.16 * cs;
  return { x: x + spread, y: y + 0.4 * spread };
}

/** `from` is where the token stands before its first hop. */
export function walking({ path, jump }: SnakesMove, { hop, ride }: RideTimes, cs: number, from: Point, spread: Point): TokenWay {
  const cells = path.map((cell) => cellCenter(cell, cs));
  const way: TokenWay = { ...standing(from), steps: [from.x, from.y, ...flat(cells, spread)], hop, flat: false };
  if (!jump) return way;
  const down = jump.kind === 'snake';
  const curve = snakeCurve(jump.from, jump.to, cs);
  const { a, b } = curve;
  const third = (t: number) => ({ x: a.x + (b.x - a.x) * t, y: a.y + (b.y - a.y) * t });
  const [c1, c2] = down ? [curve.c1, curve.c2] : [third(1 / 3), third(2 / 3)];
  return { ...way, ride: flat([a, c1, c2, b], spread), rideMs: ride, restMs: down ? SNAKE_REST_MS : LADDER_REST_MS, down };
}

/** When nothing of it moves any more. */
export const wayMs = ({ steps, hop, rideMs, down }: TokenWay): number =>
  (steps.length / 2 - 1) * hop + rideMs + (down ? SAD_MS + SAD_OUT_MS : 0);

/** The token so many milliseconds after its first hop began. */
export function tokenPose({ steps, hop, ride, rideMs, restMs, down, flat: plain }: TokenWay, t: number): TokenPose {
  'worklet';
  const hops = steps.length / 2 - 1;
  const walkEnd = hops * hop;
  const still = { lift: 0, spin: 0, shake: 0, sad: 0 };
  if (t <= 0) return { x: steps[0]!, y: steps[1]!, ...still };
  if (t < walkEnd) {
    const k = Math.floor(t / hop);
    const part = t / hop - k;
    const eased = part < 0.5 ? 2 * part * part : 1 - 2 * (1 - part) * (1 - part);
    const lift = plain ? 0 : part < 0.45 ? 1 - (1 - part / 0.45) ** 3 : 1 - ((part - 0.45) / 0.55) ** 3;
    const i = 2 * k;
    return { ...still, x: steps[i]! + (steps[i + 2]! - steps[i]!) * eased, y: steps[i + 1]! + (steps[i + 3]! - steps[i + 1]!) * eased, lift };
  }
  const end = { x: steps[2 * hops]!, y: steps[2 * hops + 1]!, ...still };
  if (ride.length === 0) return end;
  const since = t - walkEnd;
  const part = Math.min(1, Math.max(0, (since - restMs) / (rideMs - restMs)));
  const s = down ? part : 1 - (1 - part) ** 3;
  const u = 1 - s;
  const [w0, w1, w2, w3] = [u * u * u, 3 * u * u * s, 3 * u * s * s, s * s * s];
  const x = w0 * ride[0]! + w1 * ride[2]! + w2 * ride[4]! + w3 * ride[6]!;
  const y = w0 * ride[1]! + w1 * ride[3]! + w2 * ride[5]! + w3 * ride[7]!;
  if (!down) return { ...still, x, y };
  const leaving = (since - rideMs - SAD_MS) / SAD_OUT_MS;
  return {
    x,
    y,
    lift: 0,
    spin: part < 1 ? 360 * part : 0,
    shake: since < SHAKE_MS ? Math.sin((since / SHAKE_MS) * 5 * Math.PI) : 0,
    sad: Math.max(0, Math.min(1, since / SAD_IN_MS, 1 - leaving)),
  };
}
