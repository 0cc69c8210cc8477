/*
 * Holds the rules of the daily word game without any drawing. A date becomes a puzzle, either from
 * the bundled list or from pinned content, and the board then asks here whether a text is a guess,
 * how it is marked, where a hint falls and whether the round is over. `shabdResult` turns the
 * finished round into what is shown and shared.
 */
import { dailyItems } from '../../puzzles/dailyChance';
import { dayNumberFromKey } from '../../puzzles/dayKeys';
import { hintPlace, isWin, marksToEmoji, scoreGuess } from '../../puzzles/letterMarks';
import type { GameContents } from '../pins/gameContent';
import type { DailyResult } from '../frame/dailyResult';
import WORDS from './content/words.json';

export const SHABD_DAILY_TRIES = 6;
export const SHABD_DAILY_HINTS = 2;
export const SHABD_DAILY_WORDS: readonly { word: string; clue: string }[] = WORDS;

export interface ShabdPuzzle {
  date: string;
  number: number;
  /** Five capital letters. */
  word: string;
  clue: string;
}

export interface ShabdState {
  guesses: readonly string[];
  /** Places whose letter a hint showed. */
  revealed: readonly number[];
}

/**
 * The date alone decides the word for a given list, which must not be empty because its first pick
 * is spread here.
 */
export const shabdDaily = (date: string, list = SHABD_DAILY_WORDS): ShabdPuzzle => ({
  ...dailyItems(list, 'shabd-daily', date)[0]!,
  date,
  number: dayNumberFromKey(date),
});

/**
 * Just the word and clue come from the pin. Date and number are derived as for a bundled word, so
 * the number in the share title follows the day either way.
 */
export const gcShabdDaily = (date: string, { word, clue }: GameContents['shabd-daily']): ShabdPuzzle => ({
  date,
  number: dayNumberFromKey(date),
  word,
  clue,
});

/**
 * Also a type guard for saved data, so it takes any value. Small letters pass, as in "mango", but
 * the text itself is not changed.
 */
export const isShabdGuess = (value: unknown): value is string => typeof value === 'string' && /^[A-Z]{5}$/.test(value.toUpperCase());
export const scoreShabd = (guess: string, answer: string) => scoreGuess(guess.toUpperCase(), answer.toUpperCase());
export const shabdDailyHint = (answer: string, guesses: readonly string[], revealed: readonly number[]): number =>
  hintPlace(answer.toUpperCase(), guesses.map((guess) => guess.toUpperCase()), revealed);

/**
 * Compares letter for letter, so guesses must be in capitals like the word. Hints play no part.
 */
export const isShabdOver = ({ guesses }: ShabdState, word: string): boolean =>
  guesses.length >= SHABD_DAILY_TRIES || guesses.includes(word);

export function shabdResult({ word, number }: ShabdPuzzle, { guesses, revealed }: ShabdState): DailyResult {
  const marks = guesses.map((guess) => scoreShabd(guess, word));
  // The last guess decides, as a round stops at the right word. With no guesses there are no
  // marks, hence the empty list.
  const won = isWin(marks.at(-1) ?? []);
  const [tries, hints] = [guesses.length, revealed.length];
  const count = `${won ? tries : 'X'}/${SHABD_DAILY_TRIES}`;
  const praise = tries <= 2 ? 'Wow, that was fast! 🤯' : tries <= 4 ? 'Nicely done 🎉' : 'Phew, just in time 😅';
  // Each try saved is worth 150 and each hint costs 100: a win at the first try gives 900, one at
  // the fourth with one hint 350. A win never falls below 100, which is also what a loss gets.
  return {
    headline: won ? `Got it in ${count}` : `The word was ${word}`,
    line: won ? praise : 'Tough one today. A fresh word tomorrow!',
    grid: marks.map(marksToEmoji).join('\n'),
    score: won ? Math.max(100, (7 - tries) * 150 - 100 * hints) : 100,
    perfect: won && tries <= 3 && hints === 0,
    lost: !won,
    shareTitle: `Daily Word #${number} ${count}`,
    stats: [
      { label: 'Tries', value: won ? count : 'X' },
      { label: 'Hints', value: hints },
    ],
  };
}
