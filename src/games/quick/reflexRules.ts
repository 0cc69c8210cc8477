import type { MiniDifficulty } from '../minigames/miniGames';
import type { Rand } from '../minigames/miniChance';
import { comboMultiplier } from '../minigames/miniScore';

/** Rules of the games that are won by a quick thumb. */

const CELLS = 9;

/** The cup never stays where it is. */
export function nextChaiCell(rand: Rand, prev?: number): number {
  if (prev === undefined || prev < 0 || prev >= CELLS) return Math.min(CELLS - 1, Math.floor(rand() * CELLS));
  const other = Math.min(CELLS - 2, Math.floor(rand() * (CELLS - 1)));
  return other >= prev ? other + 1 : other;
}

const WINDOWS: Record<MiniDifficulty, { base: number; floor: number }> = {
  easy: { base: 2000, floor: 850 },
  normal: { base: 1600, floor: 850 },
  hard: { base: 1200, floor: 650 },
};

/** How long the cup waits, in milliseconds, after so many catches. */
export function chaiWindow(difficulty: MiniDifficulty, level: number): number {
  const { base, floor } = WINDOWS[difficulty] ?? WINDOWS.normal;
  return Math.max(floor, base - 12 * Math.max(0, level));
}

/** A miss is −1 without a combo. */
export const reflexScore = (score: number, points: number, combo: number): number => Math.max(0, score + points * comboMultiplier(combo));
