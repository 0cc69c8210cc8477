/*
 * Holds the rules of the daily path without any drawing. A date key becomes a seeded puzzle, a
 * drawn line is judged against the puzzle's numbered stops, and a finished state becomes a score
 * and a text to share. Boxes are numbered from 0 to n × n - 1, and a stop value of 0 means a box
 * without a number. The functions keep no state of their own, so the caller holds the line, the
 * hints and the time.
 */
import { isRecord } from '@/core/records/readers';
import { minutesAndSeconds } from '@/core/time';
import { orth } from '../../grids/grid';
import { makePathPuzzle, type PathPuzzle } from '../../grids/pathPuzzle';
import { dailyKeySeed } from '../../puzzles/dailyChance';
import { dayNumberFromKey } from '../../puzzles/dayKeys';
import type { DailyResult } from '../frame/dailyResult';

export interface ZipPuzzle extends PathPuzzle {
  date: string;
  number: number;
  /** From Friday to Sunday. */
  big: boolean;
}

/**
 * Weekdays as getUTCDay counts them, where Sunday is 0.
 */
const BIG_DAYS = [5, 6, 0];

export function zipPuzzle(date: string): ZipPuzzle {
  // Midnight is read as UTC and so is the weekday, so the board size for a date is the same in
  // every time zone.
  const big = BIG_DAYS.includes(new Date(`${date}T00:00:00Z`).getUTCDay());
  const seed = dailyKeySeed('dp:zip', date);
  return { ...(big ? makePathPuzzle(seed, 6, 'normal') : makePathPuzzle(seed, 5, 'easy')), date, number: dayNumberFromKey(date), big };
}

/** Any line that keeps the rules wins, not only the stored one. */
export function isZipSolution({ n, stops, last }: PathPuzzle, path: readonly number[]): boolean {
  // The right length without repeats means each box is used once. The last box must carry the
  // highest number.
  if (path.length !== n * n || new Set(path).size !== path.length || stops[path.at(-1)!] !== last) return false;
  // The next number the line has to meet. It is raised before the comparison, hence the minus 1
  // below. With stops [1, 0, 3, 2], the path 0, 1, 3, 2 meets 1, then a plain box, then 2 and 3.
  let wanted = 1;
  return path.every((cell, i) => {
    if (stops[cell] === undefined || (i > 0 && !orth(path[i - 1]!, n, n).includes(cell))) return false;
    // A plain box fits anywhere but at the start, so a line has to begin on stop 1.
    if (stops[cell] === 0) return i > 0;
    wanted += 1;
    return stops[cell] === wanted - 1;
  });
}

/** Keeps the right beginning of a line, and draws it a little further. */
export function zipHint({ solution }: PathPuzzle, path: readonly number[], extra = 3): number[] {
  // Gives -1 when nothing differs, and then the whole line counts as right.
  const wrong = path.findIndex((cell, i) => cell !== solution[i]);
  const right = wrong < 0 ? path.length : wrong;
  // At least the first box counts as right, so an empty line gets 4 boxes. Slice stops at the end
  // of the solution, so a hint near the end is shorter.
  return solution.slice(0, Math.max(right, 1) + extra);
}

/**
 * Two lines of text. zipResult splits at the line break and takes the second as its grid, so that
 * break has to stay.
 */
export const zipShare = (number: number, seconds: number, hints: number, big: boolean): string =>
  `🟢 Dot Path #${number} ${big ? '6×6' : '5×5'}\n⏱️ ${minutesAndSeconds(seconds)} · ${hints > 0 ? `💡${hints}` : 'no hints 🎯'}`;

export interface ZipState {
  path: readonly number[];
  hints: number;
  /** Whole seconds of play. */
  elapsed: number;
}

export const zipFresh: ZipState = { path: [], hints: 0, elapsed: 0 };

/**
 * Guards stored progress before it is used as state. The box range depends on n, so a line through
 * box 30 is refused on a 5×5 board, whose last box is 24. Whether the boxes join up is left to
 * isZipSolution.
 */
export function zipSavedFits({ n }: PathPuzzle, saved: unknown): saved is ZipState {
  if (!isRecord(saved) || !Array.isArray(saved.path) || ![saved.hints, saved.elapsed].every(Number.isSafeInteger)) return false;
  return saved.path.every((cell) => Number.isInteger(cell) && (cell as number) >= 0 && (cell as number) < n * n);
}

/**
 * Each second costs 3 points and each hint 150, down to a floor of 100: 120 seconds with one hint
 * give 1000 - 360 - 150 = 490.
 */
export function zipResult({ number, big }: ZipPuzzle, { hints, elapsed }: ZipState): DailyResult {
  const time = minutesAndSeconds(elapsed);
  const quick = elapsed < 60;
  return {
    headline: `Solved in ${time}`,
    line:
      hints > 0
        ? 'Path complete. Great job 🙌'
        : quick
          ? 'Under a minute with no hints. Speedy! ⚡'
          : 'No hints needed. Nice and clean 🎯',
    grid: zipShare(number, elapsed, hints, big).split('\n')[1]!,
    score: Math.max(100, 1000 - 3 * elapsed - 150 * hints),
    perfect: hints === 0 && quick,
    shareTitle: `Dot Path #${number} (${big ? '6×6' : '5×5'})`,
    stats: [
      { label: 'Time', value: time },
      { label: 'Hints', value: hints },
    ],
  };
}
