/*
 * Draws the words of a round, writes their hints, judges typed answers and turns outcomes into
 * points, a title and a share text. A draw depends on its seed alone, so a round can be dealt
 * again from it. Judging goes from strict to lenient: equal text, then the same root, then a few
 * slips, with a check in between that turns down other words from the list. Everything about the
 * score is derived from the solved flag and the hint count.
 */
import { damerau } from '../../answers/ttMatch';
import { drawNorm, withoutArticles } from '../../answers/drawNorm';
import { gameTitle } from '../../catalogue/gameTitle';
import { dpNorm } from '../../puzzles/dailyChance';
import { seededSample } from '../../puzzles/seeded';
import { dealtFrom } from '../lifeSeeds';
import words from './content/slang.json';

const KINDS = { genz: 'Gen Z', alpha: 'Gen Alpha', net: 'internet lingo' } as const;

export interface SlangWord {
  word: string;
  kind: keyof typeof KINDS;
  emoji: string;
  meaning: string;
  /** With `___` in place of the word. */
  chat: string;
}

export interface SlangOutcome {
  solved: boolean;
  hints: number;
}

export const SLANG_WORDS = words as readonly SlangWord[];
/**
 * The draw yields two words of each of three kinds, which is 6, so this number can't be raised on
 * its own.
 */
export const SLANG_ROUNDS = 6;
/** Until a word comes back. */
const FRESH_DAYS = 20;
export const SLANG_MOST = 3 * SLANG_ROUNDS;

export function slangRound(seed: number): SlangWord[] {
  const drawn = (['genz', 'alpha', 'net'] as const).flatMap((kind) =>
    seededSample(
      dealtFrom(SLANG_WORDS.filter((word) => word.kind === kind), seed, FRESH_DAYS),
      2,
      seed,
      `slang-${kind}`,
    ),
  );
  // Samples all six again just to mix them; otherwise the kinds would come in a fixed order.
  return seededSample(drawn, SLANG_ROUNDS, seed, 'slang-order');
}

export function slangHint({ word, emoji, kind }: SlangWord, level: number): string {
  // Letters and digits become "_", a space becomes a wider gap, and other signs stay visible: "no
  // cap" is two blanks, a gap and three blanks.
  const pattern = Array.from(word, (char) => (/[a-z0-9]/i.test(char) ? '_' : char === ' ' ? '  ' : char)).join(' ');
  if (level >= 3) return `Emoji hint: ${emoji}  ·  ${KINDS[kind]}`;
  const first = word.charAt(0).toUpperCase();
  // Cuts the first blank and the space after it, and puts the letter there: "rizz" becomes "R _ _
  // _".
  if (level === 2) return `Starts with "${first}": ${first} ${pattern.slice(2)}`;
  // Counts letters and digits only, so "no cap" has 5.
  const count = word.replace(/[^a-z0-9]/gi, '').length;
  return `${count} letter${count === 1 ? '' : 's'}: ${pattern}`;
}

/** What only leads up to a word isn't compared: "it's giving" is "giving". */
const slangNorm = (text: string): string => drawNorm(withoutArticles(text.replace(/^\s*it[’']?s\s+/i, '')));

/**
 * Normalised like a guess, so the two can be compared directly. It contains the answer as well.
 */
const OTHERS = new Set(SLANG_WORDS.map(({ word }) => slangNorm(word)));

/** "Lagging" is lag. */
const rootOf = (word: string): string => word.replace(/(ing|ed|s)$/, '').replace(/(.)\1$/, '$1');

/** Forgives another ending, and a slip in longer words, but never takes one slang word for another. */
export function slangMatches(typed: string, word: string): boolean {
  const guess = slangNorm(typed);
  const answer = slangNorm(word);
  if (guess === answer || dpNorm(typed) === dpNorm(word)) return true;
  // Has to come after the exact check, as the answer is in this set too, and before the lenient
  // ones, which could take a similar word for the answer.
  if (OTHERS.has(guess)) return false;
  const root = rootOf(guess);
  // Roots of one or two letters are too short to tell words apart.
  if (root.length > 2 && root === rootOf(answer)) return true;
  // Under 4 letters no slip is allowed, from 4 to 7 one, from 8 two. For "bussin", "busin" passes
  // with one.
  const slips = answer.length < 4 ? 0 : answer.length < 8 ? 1 : 2;
  return slips > 0 && damerau(guess, answer) <= slips;
}

/**
 * Solved without hints is 3, with one hint 2, with two or more 1. A third hint costs nothing
 * extra, and a word given up is 0.
 */
export const slangPoints = ({ solved, hints }: SlangOutcome): number => (solved ? 3 - Math.min(2, hints) : 0);

export const slangTotal = (outcomes: readonly SlangOutcome[]): number => outcomes.reduce((sum, outcome) => sum + slangPoints(outcome), 0);

/**
 * From high to low, as the first threshold reached is taken: 10 of 18 is about 0.56 and gets the
 * second title, 9 of 18 gets the third.
 */
const TITLES = [
  [0.85, 'Fluent in Brainrot', '🧠', 'You could teach the teachers. No cap.'],
  [0.55, 'Group-Chat Certified', '💬', 'You get the memes AND the lore.'],
  [0.25, 'Learning the Lingo', '📚', "Few more reels and you're there."],
  [0, 'Respectfully Offline', '🌱', 'Touching grass has its perks. New words unlocked!'],
] as const;

export function slangTitle(points: number, most: number) {
  const part = most > 0 ? points / most : 0;
  const [, title, emoji, line] = TITLES.find(([least]) => part >= least) ?? TITLES[3];
  return { title, emoji, line };
}

export function slangShareText(day: number, outcomes: readonly SlangOutcome[]): string {
  const points = slangTotal(outcomes);
  // Measured against the outcomes passed in: six give 18.
  const most = 3 * outcomes.length;
  const { title, emoji } = slangTitle(points, most);
  const row = outcomes.map(({ solved, hints }) => (solved ? (hints ? '🟨' : '🟩') : '⬜')).join('');
  return `${gameTitle('slang-decoder')} #${day} ${emoji}\n${row}\n${points}/${most} pts · ${title}`;
}
