import { type ShowdownFood, type ShowdownSnake, SS_ARENA_R, SS_BOOST_MASS, ssFoodRadius, ssRadius } from './arena';

/** One moment of the arena as the views draw it: rows of plain numbers, in the order of the snakes. */
export interface SnakeSnap {
  /** When it was built, and over how many ms the views move to it. */
  t: number;
  dur: number;
  zone: number;
  /** The own snake, or −1. */
  me: number;
  n: number;
  sx: Float64Array;
  sy: Float64Array;
  sa: Float64Array;
  sm: Float64Array;
  /** Radius. */
  sr: Float64Array;
  /** Skin, alive, boosting. */
  sk: Uint8Array;
  sal: Uint8Array;
  sb: Uint8Array;
  /** How many of its points stand in `pts`, and from where on. */
  sl: Uint16Array;
  so: Uint16Array;
  /** x, y by point, head first. */
  pts: Float32Array;
  names: readonly string[];
  /** x, y, radius, colour by orb. */
  food: Float32Array;
  /** x, y, colour, kind by effect. */
  fx: readonly number[];
  fxId: number;
}

/** Gold, for what is no snake's colour. */
export const FX_GOLD = -1;
export const FX_NOM = 0;
export const FX_OUT = 1;
export const FX_KILL = 2;

/** What should be seen once, until the next snapshot takes it along. */
export interface FxQueue {
  list: number[];
  id: number;
}

export const fxQueue = (): FxQueue => ({ list: [], id: 0 });
export const pushFx = ({ list }: FxQueue, x: number, y: number, colour: number, kind: number): number => list.push(x, y, colour, kind);

export const emptySnap = (): SnakeSnap => ({
  t: 0, dur: 50, zone: SS_ARENA_R, me: -1, n: 0,
  sx: new Float64Array(), sy: new Float64Array(), sa: new Float64Array(), sm: new Float64Array(), sr: new Float64Array(),
  sk: new Uint8Array(), sal: new Uint8Array(), sb: new Uint8Array(), sl: new Uint16Array(), so: new Uint16Array(),
  pts: new Float32Array(), names: [], food: new Float32Array(), fx: [], fxId: 0,
}); // prettier-ignore

/** The own snake while it lives, else the heaviest. */
function followed(snakes: readonly ShowdownSnake[], me: number): ShowdownSnake | undefined {
  if (snakes[me]?.alive) return snakes[me];
  let heaviest: ShowdownSnake | undefined;
  for (const snake of snakes) if (snake.alive && !(heaviest && heaviest.mass >= snake.mass)) heaviest = snake;
  return heaviest;
}

/** `view` above 0 leaves out what lies far from the followed snake. */
export function buildSnap(
  snakes: readonly ShowdownSnake[],
  food: Iterable<ShowdownFood>,
  zone: number,
  me: number,
  names: readonly string[],
  dur: number,
  queue: FxQueue,
  view = 0,
): SnakeSnap {
  const n = snakes.length;
  const fx = queue.list;
  // Also an empty one: a phone's frame thread never sees what is added to a list that it has got.
  queue.list = [];
  if (fx.length > 0) queue.id += 1;
  const focus = view > 0 ? followed(snakes, me) : undefined;
  const reach = focus ? Math.max(view, (640 + Math.sqrt(Math.max(1, focus.mass)) * 46) * 1.2 + 150) : Infinity;
  const [fx0, fy0] = focus ? [focus.x, focus.y] : [0, 0];

  const numbers = () => new Float64Array(n);
  const snap: SnakeSnap = {
    t: Date.now(), dur, zone, me, n,
    sx: numbers(), sy: numbers(), sa: numbers(), sm: numbers(), sr: numbers(),
    sk: new Uint8Array(n), sal: new Uint8Array(n), sb: new Uint8Array(n), sl: new Uint16Array(n), so: new Uint16Array(n),
    pts: emptyPoints, names: names.slice(0, n), food: emptyPoints, fx, fxId: queue.id,
  }; // prettier-ignore
  let points = 0;
  for (let i = 0; i < n; i++) {
    const snake = snakes[i]!;
    snap.sx[i] = snake.x;
    snap.sy[i] = snake.y;
    snap.sa[i] = snake.a;
    snap.sm[i] = snake.mass;
    snap.sr[i] = ssRadius(snake.mass);
    snap.sk[i] = snake.skin;
    snap.sal[i] = snake.alive ? 1 : 0;
    snap.sb[i] = snake.boost && snake.mass > SS_BOOST_MASS ? 1 : 0;
    snap.so[i] = points;
    const count = snake.alive ? snake.body.length / 2 : 0;
    if (Math.max(Math.abs(snake.x - fx0), Math.abs(snake.y - fy0)) > reach + 9 * count) continue;
    snap.sl[i] = count;
    points += count;
  }
  snap.pts = new Float32Array(2 * points);
  for (let i = 0; i < n; i++) if (snap.sl[i]! > 0) snap.pts.set(snakes[i]!.body, 2 * snap.so[i]!);

  const orbs: number[] = [];
  for (const { x, y, v, c } of food) {
    if (Math.abs(x - fx0) <= reach && Math.abs(y - fy0) <= reach) orbs.push(x, y, ssFoodRadius(v), c);
  }
  snap.food = Float32Array.from(orbs);
  return snap;
}

const emptyPoints = new Float32Array();
