/*
 * Holds the rules of the board as plain functions: which puzzle a day or seed gets, how its words
 * are dealt, what four picks are worth, and how a result is shared. A day's state is never changed
 * in place; `jodiGuess` returns the next one. `jodiRestored` runs stored guesses through that same
 * function, so play and restore cannot disagree.
 */
import { isRecord } from '@/core/records/readers';
import { arcadeDaysBetween } from '../arcade/dayRecords';
import { shuffled } from '../minigames/miniChance';
import boards from './content/boards.json';

export interface JodiGroup {
  /**
   * Serves as the group's key in `solved`, so titles must differ within a puzzle.
   */
  title: string;
  words: readonly string[];
  /** 0 to 3: its colour. */
  level: number;
}

export interface JodiPuzzle {
  groups: readonly JodiGroup[];
}

export interface JodiDayState {
  /** Titles, in the order found. */
  solved: readonly string[];
  /** Every four words tried, the right ones too. */
  guesses: readonly (readonly string[])[];
  mistakes: number;
}

export const JODI_MAX_MISTAKES = 4;
export const JODI_FRESH: JodiDayState = { solved: [], guesses: [], mistakes: 0 };

const PICKS = 4;
/**
 * Moving this date renumbers the days and gives them other boards.
 */
const FIRST_DAY = '2026-12-01';

/** Today's number; days before the first one are the first. */
export const jodiNumber = (day: string): number => Math.max(0, arcadeDaysBetween(FIRST_DAY, day)) + 1;

/** Day n has board n, so that new boards at the end leave every day its own. */
export const jodiForDay = (day: string): JodiPuzzle => boards.daily[(jodiNumber(day) - 1) % boards.daily.length]!;

/** The words in an order of that seed. */
export function jodiTiles({ groups }: JodiPuzzle, seed = 1): string[] {
  // The generator below would stay at 0 for ever, so seed 0 starts from 1 instead.
  let x = Math.imul(seed, 2654435761) >>> 0 || 1;
  const next = () => {
    // `>>> 0` keeps each step an unsigned 32-bit number, so the result lies from 0 up to but not
    // including 1. From x = 1 the three steps give 8193, 8193 and 270369.
    x = (x ^ (x << 13)) >>> 0;
    x = (x ^ (x >>> 17)) >>> 0;
    x = (x ^ (x << 5)) >>> 0;
    return x / 2 ** 32;
  };
  return shuffled(
    next,
    groups.flatMap(({ words }) => words),
  );
}

/**
 * Seeds that follow each other walk through the boards in order. The full seed also drives the
 * shuffle.
 */
export function jodiPractice(seed: number): { puzzle: JodiPuzzle; tiles: string[] } {
  const puzzle = boards.practice[seed % boards.practice.length]!;
  return { puzzle, tiles: jodiTiles(puzzle, seed) };
}

export const jodiReshuffle = (tiles: readonly string[], rand: () => number): string[] => shuffled(rand, tiles);

type JodiVerdict = { kind: 'invalid' | 'oneAway' | 'wrong' } | { kind: 'correct'; group: JodiGroup };

/**
 * Five picks, or one word twice, are invalid. Groups already found are skipped, so three of their
 * words no longer count as one away.
 */
export function jodiCheck({ groups }: JodiPuzzle, picks: readonly string[], solved: readonly string[] = []): JodiVerdict {
  if (picks.length !== PICKS || new Set(picks).size !== PICKS) return { kind: 'invalid' };
  let most = 0;
  for (const group of groups) {
    if (solved.includes(group.title)) continue;
    const inside = picks.filter((word) => group.words.includes(word)).length;
    if (inside === PICKS) return { kind: 'correct', group };
    // The best match decides: counts of 3 and 1 are one away, 2 and 2 are wrong.
    most = Math.max(most, inside);
  }
  return { kind: most === PICKS - 1 ? 'oneAway' : 'wrong' };
}

export const jodiWon = ({ solved }: JodiDayState): boolean => solved.length === 4;
export const jodiOver = (state: JodiDayState): boolean => jodiWon(state) || state.mistakes >= JODI_MAX_MISTAKES;

/** The board after four more words. */
export function jodiGuess(puzzle: JodiPuzzle, state: JodiDayState, picks: readonly string[]): JodiDayState {
  // An invalid guess, or one on a finished board, gives back the same state object and costs
  // nothing.
  const verdict = jodiCheck(puzzle, picks, state.solved);
  if (verdict.kind === 'invalid' || jodiOver(state)) return state;
  const guesses = [...state.guesses, [...picks]];
  return verdict.kind === 'correct'
    ? { ...state, guesses, solved: [...state.solved, verdict.group.title] }
    : { ...state, guesses, mistakes: state.mistakes + 1 };
}

/**
 * The order of the picks does not matter. Both sides hold four different words, so if each old
 * word is among the picks, the sets are equal.
 */
export const jodiTried = ({ guesses }: JodiDayState, picks: readonly string[]): boolean =>
  guesses.some((guess) => guess.every((word) => picks.includes(word)));

/** What was kept of a board, played again: a record of other words or of a broken kind begins anew. */
export function jodiRestored(puzzle: JodiPuzzle, text: string | null): JodiDayState {
  let kept: unknown = null;
  try {
    kept = JSON.parse(text ?? 'null');
  } catch {
    return JODI_FRESH;
  }
  // Only the guesses are read; `solved` and `mistakes` are counted anew by the replay.
  if (!isRecord(kept) || !Array.isArray(kept.guesses)) return JODI_FRESH;
  const words = new Set<unknown>(puzzle.groups.flatMap((group) => group.words));
  let state = JODI_FRESH;
  for (const guess of kept.guesses as unknown[]) {
    // One unknown word drops the whole record, as the guesses belong to another board.
    if (!Array.isArray(guess) || !guess.every((word) => words.has(word))) return JODI_FRESH;
    state = jodiGuess(puzzle, state, guess as string[]);
  }
  return state;
}

/**
 * In the order of the levels, like the colours of the bars.
 */
const MARKS = ['🟨', '🟩', '🟦', '🟪'];

export function jodiShareText(day: string, guesses: JodiDayState['guesses'], { groups }: JodiPuzzle, won: boolean, streak: number): string {
  // A word in no group gives index -1 and so the white square.
  const mark = (word: string) => MARKS[groups.find(({ words }) => words.includes(word))?.level ?? -1] ?? '⬜';
  return [
    `Jodi #${jodiNumber(day)} ${won ? '✅' : '❌'}${streak > 1 ? ` · 🔥${streak}` : ''}`,
    ...guesses.map((guess) => guess.map(mark).join('')),
    'Play on Quipzy',
  ].join('\n');
}
