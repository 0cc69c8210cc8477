/*
 * Derives the code of a day from its number and variant, checks typed guesses and counts their
 * pegs. Nothing is stored: the same day and variant give the same code again. Codes and guesses
 * are strings, so a leading 0 counts as a digit.
 */
import { scoreGuess } from './letterMarks';
import { seededRng, seededSample } from './seeded';

/** A code to break: each guess is told how many digits are right, and how many only stand elsewhere. */

export interface LockVariant {
  len: number;
  repeats: boolean;
  /**
   * Sets the variant's id apart, but reaches the draw only by making a four-digit lock no longer
   * the default.
   */
  classic: boolean;
}

export const LOCK_TRIES = 6;
export const LOCK_DEFAULT: LockVariant = { len: 4, repeats: false, classic: false };
export const LOCK_PRESETS = { easy: { ...LOCK_DEFAULT, len: 3 }, normal: LOCK_DEFAULT, hard: { ...LOCK_DEFAULT, len: 5 } } as const;
const DIGITS = '0123456789'.split('');

/**
 * Decides the salt as well as the id, so a change here changes the codes of the default lock.
 */
export const isDefaultLock = ({ len, repeats, classic }: LockVariant): boolean => len === 4 && !repeats && !classic;

/** Each variant has its own days and streak. */
export const lockVariantId = (variant: LockVariant): string =>
  isDefaultLock(variant) ? 'logic-lock' : `logic-lock.${variant.len}${variant.repeats ? 'r' : ''}${variant.classic ? 'c' : ''}`;

export function lockCodeFor(day: number, variant: LockVariant): string {
  const { len, repeats } = variant;
  // Takes from the ten digits without putting any back, so none repeats; `len` can't usefully
  // exceed 10.
  if (!repeats) return seededSample(DIGITS, len, day, isDefaultLock(variant) ? 'logic-lock' : `logic-lock.${len}`).join('');
  const next = seededRng(day, `logic-lock.${len}r`);
  return Array.from({ length: len }, () => Math.floor(next() * 10)).join('');
}

export const lockCode = (day: number): string => lockCodeFor(day, LOCK_DEFAULT);

/** What is wrong with a guess. */
export function validLockGuessFor(text: string, { len, repeats }: LockVariant): string | null {
  // Length and digits come first, so 11a4 is told "Need 4 digits" and not that a digit repeats.
  if (text.length !== len || !/^\d+$/.test(text)) return `Need ${len} digits`;
  return repeats || new Set(text).size === len ? null : 'No repeated digits';
}

export const validLockGuess = (text: string): boolean => validLockGuessFor(text, LOCK_DEFAULT) === null;

/**
 * `scoreGuess` uses up each digit of the code once, so black and white together never exceed its
 * length: 1243 against 1234 gives 2 and 2.
 */
export function mastermindClue(guess: string, code: string): { black: number; white: number } {
  const marks = scoreGuess(guess, code);
  return { black: marks.filter((mark) => mark === 'hit').length, white: marks.filter((mark) => mark === 'near').length };
}

/**
 * Blacks come first, then whites, then dots, so the row doesn't tell which digit earned which peg.
 */
export function pegEmoji(guess: string, code: string): string {
  const { black, white } = mastermindClue(guess, code);
  return '⚫'.repeat(black) + '⚪'.repeat(white) + '·'.repeat(Math.max(0, guess.length - black - white));
}
