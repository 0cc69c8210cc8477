import type { Point } from '../../tabletop/boardPaths';
import { ludoOnSafe, ludoTokenXY } from '../ludoRules';
import { type BoardMove, boardPoint, hopOf, type Laid, timesOf } from './boardPlace';

export interface StackSlot {
  /** How many tokens stand on the cell. */
  n: number;
  i: number;
}

export const ALONE: StackSlot = { n: 1, i: 0 };

/** Tokens that share a cell, by colour and index as `color * 4 + token`. */
export function stackSlots(colors: readonly number[], tokens: readonly (readonly number[])[]): Map<number, StackSlot> {
  const groups = new Map<string, number[]>();
  for (const color of colors) {
    (tokens[color] ?? []).forEach((progress, token) => {
      if (progress < 0 || progress >= 56) return;
      const { x, y } = ludoTokenXY(color, progress, token);
      const group = groups.get(`${x} ${y}`);
      if (group) group.push(color * 4 + token);
      else groups.set(`${x} ${y}`, [color * 4 + token]);
    });
  }
  return new Map([...groups.values()].flatMap((group) => group.map((id, i) => [id, { n: group.length, i }] as const)));
}

/** From the bang until a caught token is back in its yard. Nobody sees it on its way. */
export const CAUGHT_MS = 320;

/** The last point of the route is where the token stays. */
export type TokenPlan = { route: Point[] } & (
  | { kind: 'stand' }
  /** `done` hops of the walk are over already, also parts of one. */
  | { kind: 'walk'; done: number; wait: number; hop: number; captures: boolean; safe: boolean }
  | { kind: 'caught'; wait: number }
);

interface Placed extends Laid {
  color: number;
  token: number;
  progress: number;
  shift: number;
  move: BoardMove | null;
  offset: number;
  fast: boolean;
  now?: number;
}

/** What a token does now: a walk that is under way goes on at the hop that is due. */
export function tokenPlan({ color, token, progress, shift, move, offset, fast, now, ...laid }: Placed): TokenPlan {
  const point = (step: number) => boardPoint(ludoTokenXY(color, step, token), laid);
  const rest = point(progress);
  const at = { x: rest.x + shift, y: rest.y };
  const stand: TokenPlan = { kind: 'stand', route: [at] };
  if (!move || move.path.length === 0) return stand;
  const { walk, elapsed } = timesOf(move, offset, fast, now);
  const caught = move.captured.find((victim) => victim.color === color && victim.token === token);
  if (caught) return elapsed < walk + CAUGHT_MS ? { kind: 'caught', route: [point(caught.from), at], wait: Math.max(0, walk - elapsed) } : stand;
  if (move.color !== color || move.token !== token || elapsed >= walk) return stand;
  const hop = hopOf(fast);
  return {
    kind: 'walk',
    route: [point(move.from), ...move.path.slice(0, -1).map(point), at],
    done: Math.max(0, elapsed) / hop,
    wait: Math.max(0, -elapsed),
    hop,
    captures: move.captured.length > 0,
    safe: ludoOnSafe(color, move.path.at(-1)!),
  };
}
