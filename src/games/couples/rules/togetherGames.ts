/*
 * Holds the catalogue of games with their modes, round counts and rules, and reads their prompt
 * decks from JSON. A ref is a place in the deck of one game and heat. tgPrompts splits a deck's
 * lines when first asked and keeps the result in a map shared by the module; tgOptionCount reads
 * through it, so the options a pick may take come from the prompt line itself.
 */
import decks from '../content/together.json';

/**
 * TgGame is drawn from this list, and the records below are keyed by it, so a new id doesn't
 * compile until it has an entry in TG_META and a deck.
 */
export const TG_GAMES = ['thisthat', 'finish', 'lovelang', 'memory', 'ratedate', 'never', 'future', 'emoji', 'deeptalk', 'dares'] as const;

export type TgGame = (typeof TG_GAMES)[number];
export type TgHeat = 1 | 2 | 3;

/** Both answer; one answers and the other guesses; one talks and the other sends a heart. */
export type TgMode = 'match' | 'guess' | 'talk';

export interface TgMeta {
  name: string;
  mode: TgMode;
  rounds: number;
  rule: string;
  adult: boolean;
}

/**
 * The mode sets the rounds, 8 for talk and 10 otherwise. Both are even, so a full deal gives each
 * seat the same number of turns.
 */
const meta = (name: string, mode: TgMode, rule: string, adult = false): TgMeta => ({ name, mode, rounds: mode === 'talk' ? 8 : 10, rule, adult });

export const TG_META: Readonly<Record<TgGame, TgMeta>> = {
  thisthat: meta('This or That', 'match', 'Both pick one in secret. Reveal. Same pick = in sync.'),
  finish: meta('Finish My Sentence', 'guess', 'Finish the line about you. Your partner guesses how.'),
  lovelang: meta('Love Language Quiz', 'match', 'Pick what feels like love to you. See both your love languages.'),
  memory: meta('Memory Lane', 'guess', 'Answer about your story. Your partner guesses your answer.'),
  ratedate: meta('Rate the Date', 'match', 'Both rate the date idea 1 to 5. Within a star = in sync.'),
  never: meta('Never Have We Ever', 'match', 'Both tap We have or Not yet. Do your memories agree?'),
  future: meta('Future Us', 'match', 'Both pick your future in secret. Reveal and compare.'),
  emoji: meta('Emoji Story', 'guess', 'Pick the emoji story that fits. Your partner guesses which.'),
  deeptalk: meta('Deep Talk', 'talk', 'Take turns answering out loud. Listen, then send a heart.'),
  dares: meta('Flirty Dares', 'talk', 'Take turns doing a sweet dare. Skip anything, any time.', true),
};

export const TG_HEATS: readonly { heat: TgHeat; name: string; line: string }[] = [
  { heat: 1, name: 'Sweet', line: 'Light and cute' },
  { heat: 2, name: 'Flirty', line: 'Romantic, never explicit' },
  { heat: 3, name: 'Deep', line: 'Honest and heartfelt' },
];

/**
 * The order matters: TogetherScore.lang stores a place in this list, and the count behind it
 * covers places 0 to 4.
 */
export const LOVE_LANGUAGES = ['Kind words', 'Quality time', 'Thoughtful gifts', 'Warm hugs and closeness', 'Helpful acts'] as const;
export const RATE_OPTIONS = ['1 star', '2 stars', '3 stars', '4 stars', '5 stars'] as const;
export const NEVER_OPTIONS = ['We have', 'Not yet'] as const;

/** A line is a prompt and its options, parted by "|". */
export const TG_DECKS: Readonly<Record<TgGame, Readonly<Record<TgHeat, readonly string[]>>>> = decks;

export const isTgGame = (value: unknown): value is TgGame => TG_GAMES.some((game) => game === value);
export const isTgHeat = (value: unknown): value is TgHeat => value === 1 || value === 2 || value === 3;
/**
 * Heat 2 makes any game adult, while dares are adult at every heat.
 */
export const tgAdult = (game: TgGame, heat: TgHeat): boolean => TG_META[game].adult || heat === 2;

export interface TogetherPrompt {
  q: string;
  o: string[];
}

const parsed = new Map<string, TogetherPrompt[]>();

/**
 * Returns the kept array itself, so callers must not change it; a change would show up in every
 * later deal.
 */
export function tgPrompts(game: TgGame, heat: TgHeat): TogetherPrompt[] {
  const key = `${game}${heat}`;
  const known = parsed.get(key);
  if (known) return known;
  const prompts = TG_DECKS[game][heat].map((line) => {
    // 'Tea or coffee?|Tea|Coffee' gives the question and two options. A line without a bar gives
    // no options, as suits a talk card.
    const [q = '', ...o] = line.split('|');
    return { q, o };
  });
  parsed.set(key, prompts);
  return prompts;
}

export const tgDeckSize = (game: TgGame): number => TG_HEATS.reduce((sum, { heat }) => sum + TG_DECKS[game][heat].length, 0);

/**
 * An unknown ref counts as 0 options, so tgPick refuses every pick for it instead of throwing.
 */
export const tgOptionCount = (game: TgGame, heat: TgHeat, ref: number): number => tgPrompts(game, heat)[ref]?.o.length ?? 0;
