import { gameTitle } from '../../catalogue/gameTitle';
import { dpCycleOrder } from '../../puzzles/dailyChance';
import { seededSample } from '../../puzzles/seeded';
import { puzzleMark } from '../frame/brainResult';
import SNIPPETS from './content/snippets.json';

export interface BugHuntItem {
  id: string;
  lang: string;
  goal: string;
  lines: readonly string[];
  /** The line that breaks it, from 0. */
  bug: number;
  why: string;
  fix: string;
}

export const BUG_ROUNDS = 5;
const BANK: readonly BugHuntItem[] = SNIPPETS;

/** Nothing comes back before the whole bank was there. */
export function dailyBugs(day: number): BugHuntItem[] {
  const order = dpCycleOrder(BANK.length, 'bug-hunt');
  const first = (((day - 1) * BUG_ROUNDS) % BANK.length) + BANK.length;
  return Array.from({ length: BUG_ROUNDS }, (_, i) => BANK[order[(first + i) % BANK.length]!]!);
}

export const practiceBugs = (seed: number): BugHuntItem[] => seededSample(BANK, BUG_ROUNDS, seed, 'bug-hunt-practice');

export const bugShare = (day: number | null, found: readonly boolean[]): string =>
  [
    `Quipzy ${gameTitle('bug-hunt')} ${puzzleMark(day)} ${found.filter(Boolean).length}/${found.length}`,
    found.map((caught) => (caught ? '🐛' : '💥')).join(''),
  ].join('\n');

/** How many were found in a row, up to the latest. */
export const bugRun = (found: readonly boolean[]): number => found.length - 1 - found.lastIndexOf(false);
