/*
 * Deals a round of question cards from a seed, scores one partner's guesses against the other's
 * answers, and packs a round into a link. The link carries the seed, the masked answers and a name
 * but no questions, so the other side gets its cards by giving the same seed to `knowRound`.
 * Reordering `KNOW_BANK` therefore changes which questions an existing link shows.
 */
import bank from '../content/know.json';
import { COUPLES_LINK_BASE, couplesName, enc, maskPicks, parseSeed, percent, pickIndices, unmaskPicks } from './basics';
import { type Verdict, verdictOf } from './verdicts';

export interface KnowCard {
  q: string;
  options: readonly string[];
}

export const KNOW_BANK: readonly KnowCard[] = bank;
export const KNOW_ROUNDS = 7;

export const knowRound = (seed: number): number[] => pickIndices(seed, KNOW_BANK.length, KNOW_ROUNDS);

/**
 * Counts places that agree: answers [0, 2, 1] and guesses [0, 1, 1] give 2 of 3. A missing guess
 * counts as a miss.
 */
export function knowScore(answers: readonly number[], guesses: readonly number[]): { matches: number; total: number; pct: number } {
  const matches = answers.filter((answer, i) => guesses[i] === answer).length;
  return { matches, total: answers.length, pct: percent(matches, answers.length) };
}

export const knowVerdict = (pct: number): Verdict =>
  verdictOf(
    [
      [100, '💍', 'Every detail remembered', 'You noticed every little thing today. Keep asking, keep discovering.'],
      [70, '💞', 'Main character couple', 'You basically read each other’s minds.'],
      [45, '🥰', 'Cute & learning', 'Solid! A few more chai dates and you’ll ace it.'],
      [20, '😅', 'Plot twist couple', 'Still discovering each other — that’s the fun part.'],
      [0, '🫶', 'New season unlocked', 'So much left to learn. Ask these over dinner!'],
    ],
    pct,
  );

export function knowShareText(answererName: string, guesserName: string, pct: number): string {
  const { emoji, title } = knowVerdict(pct);
  return `${emoji} ${guesserName} knows ${answererName} ${pct}% on "How Well Do You Know Me?" — ${title}. Play with your person on Quipzy 💗`;
}

/**
 * The seed travels beside the answers it masks, because `knowParseLink` can't unmask them without
 * it.
 */
export const knowLink = (seed: number, answers: readonly number[], name: string, base = `${COUPLES_LINK_BASE}/kitna`): string =>
  `${base}?version=3&s=${seed}&a=${maskPicks(seed, answers)}&n=${enc(couplesName(name, 'Partner'))}`;

export type LinkParams = Readonly<Record<string, unknown>>;

/** Links from before versions count as the first; null is none of ours. */
export function linkVersion(version: unknown): 1 | 2 | 3 | null {
  // Versions are compared as text, so '2' is known while the number 2 gives null.
  if (version === undefined || version === '1') return 1;
  if (version === '2') return 2;
  return version === '3' ? 3 : null;
}

export function knowParseLink(params: LinkParams): { version: number; seed: number; answers: number[]; nameA: string } | null {
  const version = linkVersion(params['version']);
  const seed = parseSeed(params['s']);
  // The seed has to be read before the answers can be unmasked. It is compared with null and not
  // tested for truth, so a seed of 0 isn't turned away here.
  const answers = seed === null ? null : unmaskPicks(seed, params['a'] ?? '', KNOW_ROUNDS);
  if (!version || seed === null || !answers) return null;
  return { version, seed, answers, nameA: couplesName(params['n'], 'Partner') };
}
