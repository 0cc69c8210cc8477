import { rng } from '@/core/chance';
import { dpShuffle } from '../puzzles/dailyChance';
import { orth } from './grid';

/** One line through all cells of a square, which meets the numbered stops in their order. */
export interface PathPuzzle {
  n: number;
  /** For every cell its number, or 0. */
  stops: readonly number[];
  solution: readonly number[];
  /** The highest number, on the line's last cell. */
  last: number;
}

export type PathLevel = 'easy' | 'normal' | 'hard';
const STOPS: Record<PathLevel, number> = { easy: 9, normal: 8, hard: 7 };

export function makePathPuzzle(seed: number, n: number, level: PathLevel = 'normal'): PathPuzzle {
  const next = rng(seed);
  const cells = n * n;
  let line = Array.from({ length: cells }, (_, i) => {
    const row = Math.floor(i / n);
    return row % 2 === 0 ? i : row * n + n - 1 - (i % n);
  });
  for (let move = 0; move < cells * 40; move += 1) {
    if (next() < 0.5) line.reverse();
    const ways = orth(line.at(-1)!, n, n).filter((cell) => cell !== line.at(-2));
    const at = line.indexOf(ways[Math.floor(next() * ways.length)]!);
    line = [...line.slice(0, at + 1), ...line.slice(at + 1).reverse()];
  }
  const last = Math.min(cells, STOPS[level]);
  const between = dpShuffle(next, Array.from({ length: cells - 2 }, (_, i) => i + 1)).slice(0, last - 2);
  const places = [0, ...between.toSorted((a, b) => a - b), cells - 1];
  const stops = Array.from({ length: cells }, () => 0);
  for (const [i, place] of places.entries()) stops[line[place]!] = i + 1;
  return { n, stops, solution: line, last };
}

export function nextStop({ stops }: Pick<PathPuzzle, 'stops'>, path: readonly number[]): number {
  let wanted = 1;
  for (const cell of path) if (stops[cell] === wanted) wanted += 1;
  return wanted;
}

/** The same list when the finger changed nothing. */
export function stepPath(puzzle: Pick<PathPuzzle, 'n' | 'stops'>, path: readonly number[], cell: number): readonly number[] {
  const stop = puzzle.stops[cell]!;
  if (path.length === 0) return stop === 1 ? [cell] : path;
  const end = path.at(-1)!;
  if (cell === end) return path;
  const at = path.indexOf(cell);
  if (at >= 0) return path.slice(0, at + 1);
  if (!orth(end, puzzle.n, puzzle.n).includes(cell) || (stop !== 0 && stop !== nextStop(puzzle, path))) return path;
  return [...path, cell];
}
