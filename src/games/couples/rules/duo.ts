/*
 * Holds the common rules of the games for two: what is dealt, how answers become a percentage, and
 * the words of the result. A deal is a list of positions in a bank, not the cards themselves, so
 * both sides need the same bank in the same order. `duoScore` and `duoOverlap` each give a
 * percentage, which `duoTier` turns into a title and stars, and `duoShareText` builds its message
 * from that title. `DUO_META` sets the mode that the deal and the wording branch on.
 */
import { freshest, percent } from './basics';
import { DAILY_BANK, dailyIndex } from './dailyLove';
import labels from '../content/labels.json';
import { C2_FUTURE_CARDS, C2_FUTURE_ROUND, c2FutureDeal } from './futureMap';
import { KNOW_BANK, KNOW_ROUNDS } from './knowMe';
import { LIKELY_BANK, LIKELY_ROUNDS } from './likely';
import { istDay } from './together';
import { verdictOf } from './verdicts';

/**
 * `DuoGame` is derived from this list, so a name added here doesn't compile until `DUO_META` and
 * `BANK_SIZES` have an entry for it.
 */
export const DUO_GAMES = ['kitna', 'daily', 'likely', 'envelope', 'cups', 'futuremap'] as const;

export type DuoGame = (typeof DUO_GAMES)[number];

/** One guesses the other; both answer blind; each sorts every card; each seals dares. */
export type DuoMode = 'guess' | 'both' | 'sort' | 'seal';

export interface DuoGameMeta {
  mode: DuoMode;
  /** Cards dealt, or dares sealed. */
  count: number;
  options: number;
  adult: boolean;
  name: string;
  emoji: string;
}

export const DUO_ENVELOPE_COUNT = 14;
export const DUO_CUP_LEVELS = 4;
export const DUO_SEAL_MAX = 2;
export const DUO_BOARD = 6;
export const DUO_NOTE_MAX = 60;
export const DUO_QUICK_MS = 5000;
export const DUO_INSTINCT_MS = 15_000;
export const DUO_AWAY_MS = 180_000;
export const DUO_REACTIONS = ['❤️', '😂', '😮', '🥺', '🔥', '🙈'] as const;

export const DUO_META: Readonly<Record<DuoGame, DuoGameMeta>> = {
  kitna: { mode: 'guess', count: KNOW_ROUNDS, options: 4, adult: false, name: 'How Well Do You Know Me?', emoji: '💞' },
  daily: { mode: 'both', count: 1, options: 4, adult: false, name: 'Daily Love Card', emoji: '💌' },
  likely: { mode: 'both', count: LIKELY_ROUNDS, options: 2, adult: false, name: "Who's More Likely?", emoji: '👉' },
  envelope: { mode: 'sort', count: DUO_ENVELOPE_COUNT, options: 3, adult: true, name: 'Yes / No / Maybe', emoji: '✉️' },
  cups: { mode: 'seal', count: DUO_SEAL_MAX, options: 0, adult: true, name: 'Sealed Cards', emoji: '🃏' },
  futuremap: { mode: 'sort', count: C2_FUTURE_ROUND, options: 3, adult: false, name: 'Future Map', emoji: '🗺️' },
};

export const isDuoGame = (value: unknown): value is DuoGame => DUO_GAMES.some((game) => game === value);

/**
 * `cups` deals nothing and has size 0. That differs from the undefined that `duoBankSize` gives
 * for an unknown game, so a plain truth test would mix the two up.
 */
const BANK_SIZES: Readonly<Record<DuoGame, number>> = {
  kitna: KNOW_BANK.length,
  daily: DAILY_BANK.length,
  likely: LIKELY_BANK.length,
  envelope: DUO_ENVELOPE_COUNT,
  cups: 0,
  futuremap: C2_FUTURE_CARDS.length,
};

export const duoBankSize = (game: string): number | undefined => (isDuoGame(game) ? BANK_SIZES[game] : undefined);

const upTo = (size: number): number[] => Array.from({ length: size }, (_, i) => i);

/** `draw(n)` gives a whole number from 0 up to n. */
export function duoDeal(game: DuoGame, draw: (limit: number) => number, now: number, level = 1, had: readonly number[] = []): number[] {
  const { mode, count } = DUO_META[game];
  if (mode === 'seal') return [];
  // A single draw becomes the seed for the whole deal, and adding 1 keeps that seed from being 0.
  if (game === 'futuremap') return c2FutureDeal(draw(2_147_483_646) + 1, level, had);
  if (game === 'envelope') return upTo(DUO_ENVELOPE_COUNT);
  // The day comes from `now` and the cards already had play no part, so two deals on the same day
  // give the same card.
  if (game === 'daily') return [dailyIndex(istDay(now))];
  const refs = upTo(BANK_SIZES[game]);
  // Shuffles from the end, swapping each place with one at or below it; only `kitna` and `likely`
  // get this far. `draw` must leave out its limit: in a list of four, i = 3 asks for 0 to 3, and a
  // 4 would bring undefined into the deal.
  for (let i = refs.length - 1; i > 0; i -= 1) {
    const j = draw(i + 1);
    [refs[i], refs[j]] = [refs[j]!, refs[i]!];
  }
  // The cut comes last, so `freshest` works on the whole shuffled bank and not just on its first
  // few cards.
  return freshest(refs, had).slice(0, count);
}

export interface DuoScore {
  marks: boolean[];
  matches: number;
  total: number;
  pct: number;
}

/**
 * Compares place by place over the answers. Answers [1, 0, 2] with guesses [1, 3] mark true,
 * false, false: a missing guess is a miss, and the total stays 3.
 */
export function duoScore(answers: readonly number[], guesses: readonly number[]): DuoScore {
  const marks = answers.map((answer, i) => guesses[i] === answer);
  const matches = marks.filter(Boolean).length;
  return { marks, matches, total: answers.length, pct: percent(matches, answers.length) };
}

/** Votes: 0 no, 1 maybe, 2 yes. */
export function duoOverlap(votesA: readonly number[], votesB: readonly number[]): { items: { k: number; both: boolean }[]; pct: number } {
  // The shorter list is filled up with 0, so a card without a vote counts as a no.
  const pairs = upTo(Math.max(votesA.length, votesB.length)).map((k) => [votesA[k] ?? 0, votesB[k] ?? 0] as const);
  // The percentage is taken of the cards that at least one of them wanted. Votes [2, 1, 0, 0] and
  // [2, 2, 1, 0] give items 0 and 1, with `both` true for the first only, and count as 2 of 3,
  // because the card that both turned down is left out.
  const items = pairs.flatMap(([a, b], k) => (a > 0 && b > 0 ? [{ k, both: a === 2 && b === 2 }] : []));
  return { items, pct: percent(items.length, pairs.filter(([a, b]) => a > 0 || b > 0).length) };
}

export interface DuoTier {
  emoji: string;
  title: string;
  line: string;
  /** From 0 to 5. */
  stars: number;
}

export function duoTier(pct: number, mode: DuoMode = 'guess'): DuoTier {
  // One star for every 20 points, rounded: 50 gives 2.5 and so 3 stars. The limits hold a
  // percentage outside 0 to 100 within the range.
  const stars = Math.min(5, Math.max(0, Math.round(pct / 20)));
  if (mode === 'sort') {
    const overlap = verdictOf(
      [
        [70, '💘', 'Same wishlist', 'So much you both want. Pick one for this week.'],
        [35, '🥰', 'Sweet overlap', 'A few things you both want. Start there.'],
        [0, '🫶', 'Fresh ideas', 'Different tastes. Ask about one card tonight.'],
      ],
      pct,
    );
    return { ...overlap, stars };
  }
  // Every mode but 'sort' ends up here, 'seal' included; 'both' changes only the line of the
  // second row.
  const synced = verdictOf(
    [
      [100, '💍', 'Soulmate certified', labels.fullMarks],
      [70, '💞', 'Main character couple', mode === 'both' ? 'Same wavelength, mostly.' : 'You basically read each other’s minds.'],
      [45, '🥰', 'Cute & learning', 'Solid! A few more chai dates and you’ll ace it.'],
      [20, '😅', 'Plot twist couple', 'Still discovering each other. That’s the fun part.'],
      [0, '🫶', 'New season unlocked', 'So much left to learn. Ask these over dinner!'],
    ],
    pct,
  );
  return { ...synced, stars };
}

export const duoGrid = (marks: readonly boolean[]): string => marks.map((mark) => (mark ? '💗' : '🤍')).join('');

// oxlint-disable-next-line max-params -- Both phones build the same words from these six.
export function duoShareText(game: DuoGame, answererName: string, guesserName: string, pct: number, marks: readonly boolean[], streak = 0): string {
  const { mode, name, emoji } = DUO_META[game];
  const { title } = duoTier(pct, mode);
  // 'seal' has no score to tell, so its outcome is empty and the headline below leaves out both
  // outcome and title.
  const outcome = { guess: `${guesserName} knows ${answererName} ${pct}%`, sort: `${pct}% overlap`, both: `${pct}% in sync`, seal: '' }[mode];
  // Parts that don't apply spread an empty array, which keeps blank lines out of the joined text.
  // Only 'guess' and 'both' show the row of hearts, and a streak appears from 2 days on.
  return [
    [`${emoji} ${name}`, ...(mode === 'seal' ? [] : [outcome, title])].join(' · '),
    ...(mode === 'guess' || mode === 'both' ? [duoGrid(marks)] : []),
    ...(streak > 1 ? [`🔥 ${streak}-day streak`] : []),
    'Play with your person on Quipzy 💗',
  ].join('\n');
}

/**
 * The limit itself is no longer quick: 4999 counts, 5000 and negative times don't.
 */
export const duoQuickCount = (times: readonly number[]): number => times.filter((ms) => ms >= 0 && ms < DUO_QUICK_MS).length;
