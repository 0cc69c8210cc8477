/*
 * Turns a count of right answers into a level and a level into points, and puts a written sum into
 * words. The sum and pattern games share one level formula and differ in their tops.
 */
import type { MiniDifficulty } from '../minigames/miniGames';
import { comboScore } from '../minigames/miniScore';

/** Levels and points of the games that ask. Three right answers are a level. */

const STEP = 3;
/**
 * Seven right answers from level 1 give 1 + 2 = 3. A negative count is taken as 0.
 */
const levelAfter = (right: number, top: number, start = 1): number => Math.min(top, start + Math.floor(Math.max(0, right) / STEP));

/**
 * Easy has its own lower top; hard keeps the normal top but starts at level 3. Without a
 * difficulty the normal levels apply.
 */
const levels =
  (top: number, easyTop: number) =>
  (right: number, difficulty?: MiniDifficulty): number =>
    difficulty === 'easy' ? levelAfter(right, easyTop) : levelAfter(right, top, difficulty === 'hard' ? 3 : 1);

/**
 * Has to agree with the two tops given to levels on the next line.
 */
export const mathTop = (difficulty: MiniDifficulty): number => (difficulty === 'easy' ? 3 : 6);
export const mathLevelFor = levels(6, 3);
export const mathLevel = (right: number): number => mathLevelFor(right);
export const mathPoints = (level: number): number => (level >= 4 ? 2 : 1);
/** Without a combo. */
export const mathScore = (score: number, right: boolean, level: number): number => comboScore(score, right, mathPoints(level), 0);

export const patternLevelFor = levels(5, 2);
export const patternLevel = (right: number): number => patternLevelFor(right);

/**
 * From 1 to 3, never 0: after 3 right answers it is 3 again, after 4 it is 2. It doesn't know the
 * top level.
 */
export const toNextLevel = (right: number): number => STEP - (right % STEP);

/**
 * The spaces around the words separate them in a sum like 8÷2; spokenSum then reduces double
 * spaces to one.
 */
const SIGNS: readonly (readonly [RegExp, string])[] = [
  [/[×*]/g, ' times '],
  [/[÷/]/g, ' divided by '],
  [/[−–-]/g, ' minus '],
  [/\+/g, ' plus '],
  [/%/g, ' percent'],
  [/²/g, ' squared'],
];

export const spokenSum = (prompt: string): string =>
  `${SIGNS.reduce((text, [sign, word]) => text.replace(sign, word), prompt).replace(/\s+/g, ' ').trim()} equals what?`;
