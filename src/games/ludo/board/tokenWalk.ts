import type { Point } from '../../tabletop/boardPaths';
import { ludoOnSafe, ludoTokenXY } from '../ludoRules';
import { type BoardMove, boardPoint, hopOf, type Laid, timesOf } from './boardPlace';

/** A token shows a move for so long after its walk has ended. */
const FRESH_MS = 1600;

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

export type TokenPlan =
  | { kind: 'stand'; at: Point }
  /** `done` hops of the walk are over already, also parts of one. */
  | { kind: 'walk'; route: Point[]; done: number; wait: number; hop: number; captures: boolean; safe: boolean }
  | { kind: 'caught'; at: Point; wait: number };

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
  if (!move || move.path.length === 0) return { kind: 'stand', at };
  const { walk, elapsed } = timesOf(move, offset, fast, now);
  if (elapsed > walk + FRESH_MS) return { kind: 'stand', at };
  if (move.captured.some((victim) => victim.color === color && victim.token === token)) {
    return { kind: 'caught', at, wait: Math.max(0, walk - elapsed) };
  }
  if (move.color !== color || move.token !== token || elapsed >= walk) return { kind: 'stand', at };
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
