/*
 * Builds the letter grid for a theme and holds the rules for swiping on it. Words are laid one
 * after another along touching free cells, and the gaps are filled with random letters. Cells are
 * plain indexes, counted row by row. All randomness comes from one seeded stream, so the order of
 * the draws is part of the result: an added or moved draw changes the boards that seeds give.
 */
import { rng } from '@/core/chance';
import { minutesAndSeconds } from '@/core/time';
import { gameTitle } from '../../catalogue/gameTitle';
import { touching } from '../../grids/grid';
import { dpShuffle } from '../../puzzles/dailyChance';
import { puzzleMark, timeLine } from '../frame/brainResult';
import THEMES from './content/themes.json';

export const WH_COLS = 6;
export const WH_ROWS = 8;
const CELLS = Array.from({ length: WH_COLS * WH_ROWS }, (_, i) => i);
/**
 * Repeats are weights: A and E come up 3 times in 40, the others twice.
 */
const FILLER = 'AAAEEEIIOOUURRSSTTNNLLDDMMHHKKPPBBCCGGYY';
const ATTEMPTS = 50;

export interface HuntTheme {
  id: string;
  theme: string;
  hint: string;
  words: readonly string[];
}

export const HUNT_THEMES: readonly HuntTheme[] = THEMES;

export interface HuntPuzzle {
  theme: HuntTheme;
  letters: readonly string[];
  /** The cells of each word, letter by letter. */
  paths: readonly (readonly number[])[];
}

/** Neighbours from the upper left to the lower right, in the order that seeded grids draw from. */
const AROUND = CELLS.map((cell) => CELLS.filter((other) => touching(cell, other, WH_COLS)));

/** A chain of free cells for a word; null when none fits any more. */
export function placeWord(draw: () => number, taken: ReadonlySet<number>, word: string): number[] | null {
  const chain: number[] = [];
  // Goes deeper cell by cell and returns true as soon as the word is long enough, which leaves the
  // chain complete.
  const grow = (cell: number): boolean => {
    chain.push(cell);
    if (chain.length === word.length) return true;
    // Leaves out other words' cells and the chain's own, so a word never crosses itself.
    const free = AROUND[cell]!.filter((other) => !taken.has(other) && !chain.includes(other));
    if (dpShuffle(draw, free).some(grow)) return true;
    // A dead end: the cell is given back before the caller tries the next neighbour.
    chain.pop();
    return false;
  };
  return dpShuffle(draw, CELLS).some((cell) => !taken.has(cell) && grow(cell)) ? chain : null;
}

/**
 * Lays the words in their given order. If one finds no room the whole layout is dropped, since
 * earlier words may block it.
 */
function layWords(draw: () => number, words: readonly string[]): number[][] | null {
  const taken = new Set<number>();
  const paths: number[][] = [];
  for (const word of words) {
    const path = placeWord(draw, taken, word);
    if (!path) return null;
    for (const cell of path) taken.add(cell);
    paths.push(path);
  }
  return paths;
}

/**
 * Without a given theme the first draw picks one. A given theme skips that draw, so the same seed
 * then lays its words differently.
 */
export function makeHuntBoard(seed: number, given?: HuntTheme): HuntPuzzle {
  const draw = rng(seed);
  const theme = given ?? HUNT_THEMES[Math.floor(draw() * HUNT_THEMES.length)]!;
  // The stream runs on between attempts, so a retry tries new places and the seed still repeats
  // exactly.
  for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
    const paths = layWords(draw, theme.words);
    if (!paths) continue;
    const laid = new Map(paths.flatMap((path, word) => path.map((cell, i) => [cell, theme.words[word]![i]!] as const)));
    // Filler is drawn just for cells without a word letter.
    return { theme, paths, letters: CELLS.map((cell) => laid.get(cell) ?? FILLER[Math.floor(draw() * FILLER.length)]!) };
  }
  throw new Error(`word hunt: could not place ${theme.id}`);
}

/** The same list when the finger changed nothing. A step back takes the last letter away. */
export function stepSwipe(swipe: readonly number[], cell: number): readonly number[] {
  if (swipe.length === 0) return [cell];
  // Must come before the check for used cells, which would refuse the step back. With one letter
  // there is no second-last, so nothing matches.
  if (cell === swipe.at(-2)) return swipe.slice(0, -1);
  return swipe.includes(cell) || !touching(swipe.at(-1)!, cell, WH_COLS) ? swipe : [...swipe, cell];
}

export const spelled = ({ letters }: HuntPuzzle, swipe: readonly number[]): string => swipe.map((cell) => letters[cell]).join('');

/** Only the letters count, whichever cells they were found on. */
export function matchSwipe(puzzle: HuntPuzzle, swipe: readonly number[], found: readonly number[]): number {
  // Read in swipe order, so a word drawn backwards or with a letter too many does not match.
  const text = spelled(puzzle, swipe);
  return puzzle.theme.words.findIndex((word, i) => word === text && !found.includes(i));
}

/**
 * Three of five words give three blue and two white squares. The floor at zero matters because
 * repeat throws on a negative count.
 */
export const huntShare = (day: number | null, theme: string, found: number, words: number, seconds: number, hints: number): string =>
  [
    `🔎 Quipzy ${gameTitle('word-hunt')} ${puzzleMark(day)} · ${theme}`,
    '🟦'.repeat(found) + '⬜'.repeat(Math.max(0, words - found)),
    timeLine(minutesAndSeconds(seconds), hints, '🧠'),
  ].join('\n');
