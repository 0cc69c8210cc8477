/** Ticks a second. Burning and zone loss are told per tick, turning and speeds per second. */
export const SS_HZ = 20;
export const SS_TICKS = 3000;
export const SS_ZONE_START_S = 45;
export const SS_ARENA_R = 1400;
export const SS_SPEED = 150;
export const SS_BOOST_SPEED = 260;
/** Between two points of a body. */
export const SS_SPACING = 9;
export const SS_START_MASS = 20;
export const SS_MASS_FLOOR = 5;
export const SS_MASS_CAP = 4000;
export const SS_MAX_POINTS = 320;
/** A snake boosts only above it. */
export const SS_BOOST_MASS = 16;
export const TAU = 2 * Math.PI;

/** Among the skins of one pattern there is a dark, a middling and a light one, so that every eye tells them apart. */
export const SS_SKINS = ['#6FDB2E', '#FFC21A', '#DB2A7B', '#D6242B', '#7A48DB', '#2E9BFF', '#A65A2E', '#FF9A2E', '#FFF3DF', '#6BEBDC'] as const;
export const SS_FOOD_COLORS = ['#FFD84A', '#FF7FB0', '#7CE0FF', '#8CEB5A', '#FF9A4A', '#C9A2FF'] as const;

export type BotLevel = 'easy' | 'normal' | 'hard';

export interface ShowdownSnake {
  /** Its place in the list of snakes. */
  id: number;
  name: string;
  skin: number;
  /** 0 a person, then easy, normal, hard. */
  bot: number;
  alive: boolean;
  x: number;
  y: number;
  a: number;
  /** Where it wants to turn. */
  ta: number;
  boost: boolean;
  mass: number;
  /** x0, y0, x1, y1 … from the head on. */
  body: number[];
  kills: number;
  diedTick: number;
  killer: number;
  cause: '' | 'wall' | 'zone' | 'snake' | 'left';
  /** Seconds of boost since the last orb that it cost. */
  boostAcc: number;
  tx: number;
  ty: number;
}

export interface ShowdownFood {
  id: number;
  x: number;
  y: number;
  v: number;
  c: number;
}

export type ShowdownEvent =
  | { k: 'out'; victim: number; cause: 'wall' | 'zone' | 'left' }
  | { k: 'kill'; killer: number; victim: number }
  | { k: 'end'; winner: number };

/** Where all points of living bodies lie, as chains of entries a cell. */
export interface BodyGrid {
  head: Int32Array;
  next: Int32Array;
  item: Int32Array;
  n: number;
}

export interface ShowdownState {
  tick: number;
  /** Of the generator; every draw moves it on. */
  seed: number;
  snakes: ShowdownSnake[];
  food: ShowdownFood[];
  nextFood: number;
  over: boolean;
  winner: number;
  outOrder: number[];
  startN: number;
  /** What the last step brought. */
  events: ShowdownEvent[];
  foodAdded: ShowdownFood[];
  foodRemoved: number[];
  grid: BodyGrid | null;
}

export const ssRadius = (mass: number): number => 9 + Math.min(13, 0.55 * Math.sqrt(Math.max(0, mass)));
export const ssSegments = (mass: number): number => Math.min(SS_MAX_POINTS, 8 + Math.floor(Math.max(0, mass) / 2.5));
export const ssFoodRadius = (value: number): number => 5 + value;
export const ssTimeLeft = (tick: number): number => Math.max(0, SS_TICKS - tick) / SS_HZ;
export const ssScore = (peak: number, kills: number): number => peak + 50 * kills;

export function ssZoneRadius(tick: number): number {
  const closing = tick / SS_HZ - SS_ZONE_START_S;
  return closing <= 0 ? SS_ARENA_R : SS_ARENA_R - 1100 * Math.min(1, closing / 105);
}

export function ssWrapAngle(angle: number): number {
  const rest = angle % TAU;
  if (rest > Math.PI) return rest - TAU;
  return rest < -Math.PI ? rest + TAU : rest;
}

/** Mulberry32 over the seed in the match itself, so that the same seed and wishes play the same match. */
export function rand(state: { seed: number }): number {
  const seed = (state.seed + 0x6d2b79f5) >>> 0;
  state.seed = seed;
  let mixed = Math.imul(seed ^ (seed >>> 15), seed | 1);
  mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
}

/** Pulls the body after its head; it grows and shrinks at the tail. */
export function ssFollow(body: number[], count: number): void {
  let px = body[0]!;
  let py = body[1]!;
  for (let i = 2; i < body.length; i += 2) {
    const dx = body[i]! - px;
    const dy = body[i + 1]! - py;
    const far = dx * dx + dy * dy;
    if (far > SS_SPACING * SS_SPACING) {
      const k = SS_SPACING / Math.sqrt(far);
      px += dx * k;
      py += dy * k;
      body[i] = px;
      body[i + 1] = py;
    } else {
      px += dx;
      py += dy;
    }
  }
  while (body.length < 2 * count) body.push(px, py);
  if (body.length > 2 * count) body.length = 2 * count;
}
