import { type ShowdownEvent, type ShowdownFood, type ShowdownSnake, type ShowdownState, ssFollow, ssSegments } from './arena';

/** The whole match. */
interface FullFrame {
  k: 1;
  t: number;
  /** By snake: id, skin, alive, x, y, heading × 100, mass, boost, kills. */
  s: number[][];
  n: string[];
  b: number[][];
  /** By orb: id, x, y, value × 10 + colour. */
  f: number[];
}

/** What has changed since the last frame. */
interface DeltaFrame {
  k: 0;
  t: number;
  /** By snake: alive, x, y, heading × 100, mass, kills × 2 + boost. */
  h: number[];
  fr: number[];
  fa: number[];
  ev: ShowdownEvent[];
}

export type ShowdownFrame = FullFrame | DeltaFrame;

const tenth = (value: number): number => Math.round(10 * value) / 10;
const orbRow = ({ id, x, y, v, c }: ShowdownFood): number[] => [id, Math.round(x), Math.round(y), 10 * v + c];
const turned = ({ a }: ShowdownSnake): number => Math.round(100 * a);

export const fullFrame = ({ tick, snakes, food }: ShowdownState): FullFrame => ({
  k: 1,
  t: tick,
  s: snakes.map((snake) => [snake.id, snake.skin, snake.alive ? 1 : 0, tenth(snake.x), tenth(snake.y), turned(snake), tenth(snake.mass), snake.boost ? 1 : 0, snake.kills]),
  n: snakes.map(({ name }) => name),
  b: snakes.map(({ alive, body }) => (alive ? body.map(Math.round) : [])),
  f: food.flatMap(orbRow),
});

/** What happened since the last delta. */
export interface FrameNews {
  added: Map<number, ShowdownFood>;
  removed: number[];
  events: ShowdownEvent[];
}

export const noNews = (): FrameNews => ({ added: new Map(), removed: [], events: [] });

/** Gathers one step. An orb that came and went between two frames is never told: phones would keep it. */
export function gather(news: FrameNews, { foodAdded, foodRemoved, events }: ShowdownState): void {
  for (const orb of foodAdded) news.added.set(orb.id, orb);
  for (const id of foodRemoved) if (!news.added.delete(id)) news.removed.push(id);
  news.events.push(...events);
}

export const deltaFrame = ({ tick, snakes }: ShowdownState, { added, removed, events }: FrameNews): DeltaFrame => ({
  k: 0,
  t: tick,
  h: snakes.flatMap((snake) => [snake.alive ? 1 : 0, tenth(snake.x), tenth(snake.y), turned(snake), tenth(snake.mass), 2 * snake.kills + (snake.boost ? 1 : 0)]),
  fr: removed,
  fa: [...added.values()].flatMap(orbRow),
  ev: events,
});

/** A phone's picture of a match that the server plays. */
export interface LiveMirror {
  tick: number;
  snakes: ShowdownSnake[];
  food: Map<number, ShowdownFood>;
  /** False until the first full frame. */
  ok: boolean;
}

export const emptyMirror = (): LiveMirror => ({ tick: 0, snakes: [], food: new Map(), ok: false });

function addOrbs(food: LiveMirror['food'], rows: readonly number[]): void {
  for (let i = 0; i + 3 < rows.length; i += 4) {
    const [id, x, y, code] = rows.slice(i, i + 4) as [number, number, number, number];
    food.set(id, { id, x, y, v: Math.floor(code / 10), c: code % 10 });
  }
}

function toSnake(row: readonly number[], name = 'Snake', body: readonly number[] = []): ShowdownSnake {
  const [id = 0, skin = 0, alive, x = 0, y = 0, a = 0, mass = 0, boost, kills = 0] = row;
  return {
    id, name, skin, bot: 0, alive: alive === 1, x, y, a: a / 100, ta: 0, boost: boost === 1, mass, body: body.length > 1 ? [...body] : [x, y],
    kills, diedTick: -1, killer: -1, cause: '', boostAcc: 0, tx: 0, ty: 0,
  }; // prettier-ignore
}

function isWhole(frame: ShowdownFrame | undefined): boolean {
  const lists: unknown[] = frame?.k === 1 ? [frame.s, frame.n, frame.b, frame.f] : [frame?.h, frame?.fr, frame?.fa];
  return lists.every(Array.isArray) && (frame?.k !== 1 || frame.s.every(Array.isArray));
}

/** Merges a frame into the mirror. False for one that is damaged, and for news of a match that this phone hasn't seen yet. */
export function ssApply(mirror: LiveMirror, frame: ShowdownFrame): boolean {
  if (!isWhole(frame)) return false;
  if (frame.k === 1) {
    mirror.snakes = frame.s.map((row, i) => toSnake(row, frame.n[i], frame.b[i]));
    mirror.food.clear();
    addOrbs(mirror.food, frame.f);
    mirror.tick = frame.t;
    mirror.ok = true;
    return true;
  }
  if (!mirror.ok) return false;
  if (frame.t <= mirror.tick) return true;
  const { h } = frame;
  for (const [i, snake] of mirror.snakes.entries()) {
    const at = 6 * i;
    if (at + 6 > h.length) break;
    const flags = h[at + 5]!;
    Object.assign(snake, { alive: h[at] === 1, x: h[at + 1]!, y: h[at + 2]!, a: h[at + 3]! / 100, mass: h[at + 4]!, boost: (flags & 1) === 1, kills: flags >> 1 });
    if (!snake.alive) continue;
    snake.body[0] = snake.x;
    snake.body[1] = snake.y;
    ssFollow(snake.body, ssSegments(snake.mass));
  }
  for (const id of frame.fr) mirror.food.delete(id);
  addOrbs(mirror.food, frame.fa);
  mirror.tick = frame.t;
  return true;
}
