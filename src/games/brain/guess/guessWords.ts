/*
 * Turns the bundled word texts into clean lists, picks an answer from them for a day or a practice
 * seed, and writes the result as emoji rows. Answers are parsed on load, while the much wider set
 * of allowed guesses waits for the first check.
 */
import { marksToEmoji, scoreGuess } from '../../puzzles/letterMarks';
import { pegEmoji } from '../../puzzles/logicLock';
import { seededPick } from '../../puzzles/seeded';
import { puzzleMark } from '../frame/brainResult';
import WORDS from './content/words.json';

export const SHABD_TRIES = 6;
export const SHABD_MAX_HINTS = 2;
const WORD = /^[A-Z]{5}$/;

/**
 * The set keeps the first of two equal words in its place. The pattern then drops other lengths
 * and the empty pieces that outer spaces leave.
 */
const listed = (text: string): string[] => [...new Set(text.toUpperCase().split(/\s+/))].filter((word) => WORD.test(word));

/** Their order decides which day gets which. */
export const SHABD_ANSWERS: readonly string[] = listed(WORDS.answers);

let valid: ReadonlySet<string> | undefined;

/**
 * Builds the set once and keeps it. The answers go in too, so no answer can be refused as a guess.
 */
export function isValidWord(word: string): boolean {
  valid ??= new Set([...SHABD_ANSWERS, ...listed(WORDS.more), ...listed(WORDS.dictionary)]);
  return valid.has(word.toUpperCase());
}

export const shabdAnswer = (day: number): string => seededPick(SHABD_ANSWERS, day, 'shabd');
/**
 * The shift wraps the seed to 32 bits without a sign: 2 ** 32 + 7 picks like 7, and -1 like
 * 4294967295.
 */
export const shabdPracticeAnswer = (seed: number): string => seededPick(SHABD_ANSWERS, seed >>> 0, 'shabd-practice');

/** One row of squares for each guess. */
export function gridShare(title: string, day: number | null, guesses: readonly string[], answer: string, won: boolean, tries: number, hints = 0): string {
  const head = `Quipzy ${title} ${puzzleMark(day)} ${won ? guesses.length : 'X'}/${tries}${hints > 0 ? ` 💡${hints}` : ''}`;
  return [head, ...guesses.map((guess) => marksToEmoji(scoreGuess(guess, answer)))].join('\n');
}

/** One row of pegs for each guess: black for the right spot, white for a wrong one. */
export const pegShare = (title: string, day: number | null, guesses: readonly string[], answer: string, tries: number): string =>
  [`Quipzy ${title} ${puzzleMark(day)} ${guesses.at(-1) === answer ? guesses.length : 'X'}/${tries}`, ...guesses.map((guess) => pegEmoji(guess, answer))].join('\n');
