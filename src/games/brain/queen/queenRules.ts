import { rng } from '@/core/chance';
import { atOnce } from '@/core/inSlices';
import { minutesAndSeconds } from '@/core/time';
import { gameTitle } from '../../catalogue/gameTitle';
import { orth, touching } from '../../grids/grid';
import { dpShuffle } from '../../puzzles/dailyChance';
import { puzzleMark, timeLine } from '../frame/brainResult';
import type { LevelId } from '../frame/brainSeeds';

export const QUEEN_SIZE: Record<LevelId, number> = { easy: 5, normal: 6, hard: 7 };

export interface QueenPuzzle {
  /** Cells to a side. */
  n: number;
  /** The colour zone of each cell, row after row. */
  regions: readonly number[];
  /** For each row the column of its crown. */
  solution: readonly number[];
}

/** Far more than any seed has needed. */
const ATTEMPTS = 2000;

function crownLayout(next: () => number, n: number): number[] | null {
  const columns = Array.from({ length: n }, (_, i) => i);
  const layout: number[] = [];
  const place = (row: number): boolean => {
    if (row === n) return true;
    for (const column of dpShuffle(next, columns)) {
      if (layout.includes(column) || (row > 0 && Math.abs(column - layout[row - 1]!) <= 1)) continue;
      layout.push(column);
      if (place(row + 1)) return true;
      layout.pop();
    }
    return false;
  };
  return place(0) ? layout : null;
}

/** Zones grow from the crowns, one cell at a time, until nothing is left. */
function growZones(next: () => number, layout: readonly number[], neighbours: readonly (readonly number[])[]): number[] {
  const n = layout.length;
  const regions = Array.from({ length: n * n }, () => -1);
  for (const [row, column] of layout.entries()) regions[row * n + column] = row;
  const open: number[] = [];
  for (let left = n * n - n; left > 0; left -= 1) {
    open.length = 0;
    for (let cell = 0; cell < regions.length; cell += 1) {
      if (regions[cell] === -1 && neighbours[cell]!.some((other) => regions[other] !== -1)) open.push(cell);
    }
    const cell = open[Math.floor(next() * open.length)]!;
    const beside = neighbours[cell]!.filter((other) => regions[other] !== -1);
    regions[cell] = regions[beside[Math.floor(next() * beside.length)]!]!;
  }
  return regions;
}

/** How many crown layouts obey the rules, counting no further than `limit`. */
export function countQueenSolutions(n: number, regions: readonly number[], limit = 2): number {
  let found = 0;
  const place = (row: number, columns: number, zones: number, before: number): void => {
    if (row === n) {
      found += 1;
      return;
    }
    for (let column = 0; column < n && found < limit; column += 1) {
      const zone = 1 << regions[row * n + column]!;
      if (columns & (1 << column) || zones & zone || Math.abs(column - before) <= 1) continue;
      place(row + 1, columns | (1 << column), zones | zone, column);
    }
  };
  if (limit > 0) place(0, 0, 0, -2);
  return found;
}

/** Each step is one attempt, so that a busy phone can take them a few at a time. What it returns has one solution. */
export function* queenAttempts(seed: number, n: number): Generator<undefined, QueenPuzzle | null> {
  const next = rng(seed);
  const neighbours = Array.from({ length: n * n }, (_, cell) => orth(cell, n, n));
  let last: QueenPuzzle | null = null;
  for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
    const solution = crownLayout(next, n);
    if (!solution) return null;
    last = { n, solution, regions: growZones(next, solution, neighbours) };
    if (countQueenSolutions(n, last.regions) === 1) return last;
    yield;
  }
  return last;
}

export const makeQueenPuzzle = (seed: number, n: number): QueenPuzzle | null => atOnce(queenAttempts(seed, n));

export interface QueenCheck {
  /** Cells whose crowns break a rule. */
  conflicts: ReadonlySet<number>;
  solved: boolean;
  placed: number;
}

export function checkQueens({ n, regions }: QueenPuzzle, crowns: readonly boolean[]): QueenCheck {
  const cells = crowns.flatMap((crown, cell) => (crown ? [cell] : []));
  const conflicts = new Set<number>();
  for (const [i, a] of cells.entries()) {
    for (const b of cells.slice(i + 1)) {
      const same = Math.floor(a / n) === Math.floor(b / n) || a % n === b % n || regions[a] === regions[b];
      if (same || touching(a, b, n)) conflicts.add(a).add(b);
    }
  }
  return { conflicts, solved: cells.length === n && conflicts.size === 0, placed: cells.length };
}

/** The first crown that is missing; −1 when none is. */
export const queenHint = ({ n, solution }: QueenPuzzle, crowns: readonly boolean[]): number =>
  solution.map((column, row) => row * n + column).find((cell) => !crowns[cell]) ?? -1;

export const queenShare = (day: number | null, level: LevelId, seconds: number, hints: number): string =>
  `👑 Quipzy ${gameTitle('queen-me')} ${puzzleMark(day)} · ${level}\n${timeLine(minutesAndSeconds(seconds), hints, '💅')}`;
