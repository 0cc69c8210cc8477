/** How the cards of quiz, trivia and couples decks are played. */

export const QUIZ_FORMATS = ['mcq', 'not', 'odd_one_out', 'emoji_riddle', 'true_false', 'this_or_that', 'order', 'fill_blank'] as const;
/**
 * deckChecks reads this list twice: the options of a card in one of these formats keep their
 * places, and a deck whose cards all have such a format counts as a deck for two. A format added
 * here takes on both.
 */
export const COUPLES_FORMATS = ['would_you_rather', 'know_me', 'most_likely', 'truth', 'dare', 'date_scenario', 'compliment'] as const;
export const CARD_FORMATS = [...QUIZ_FORMATS, ...COUPLES_FORMATS] as const;
export const ROUND_STAGES = ['warmup', 'main', 'lightning'] as const;
export const QUIZ_STYLES = ['classic', 'tricky', 'funny'] as const;
export const COUPLES_STYLES = ['sweet', 'flirty', 'deep', 'spicy_clean'] as const;
export const DECK_DIFFICULTIES = ['easy', 'mixed', 'hard'] as const;
/** One pass, and one fifty-fifty, for each team. */
export const LIFELINES = ['skip', 'fifty_fifty'] as const;
export const PALETTE_IDS = ['marigold', 'rose', 'ocean', 'mint', 'grape', 'ember'] as const;
export const LIGHTNING_SECONDS = 10;
export const RICH_CARD_KEYS = ['format', 'difficulty', 'explanation', 'hint', 'aliases', 'items', 'stage'] as const;
export const RICH_CARD_LIMITS = {
  explanation: 160,
  hint: 120,
  aliases: 6,
  alias: 60,
  itemsMin: 3,
  itemsMax: 5,
  item: 40,
  blankAnswer: 60,
  tagline: 80,
} as const;

/**
 * These types follow from the lists, so a new entry widens its type by itself. `as const` is
 * needed for that; without it they would all be plain strings.
 */
export type CardFormat = (typeof CARD_FORMATS)[number];
export type RoundStage = (typeof ROUND_STAGES)[number];
export type Lifeline = (typeof LIFELINES)[number];
export type PaletteId = (typeof PALETTE_IDS)[number];

/**
 * The Record type asks for a label per CardFormat, so a format added to either list does not
 * compile until it is named here.
 */
export const FORMAT_LABELS: Record<CardFormat, string> = {
  mcq: 'Pick one',
  not: 'Which one isn’t?',
  odd_one_out: 'Odd one out',
  emoji_riddle: 'Emoji riddle',
  true_false: 'True or false',
  this_or_that: 'This or that',
  order: 'Put in order',
  fill_blank: 'Fill the blank',
  would_you_rather: 'Would you rather',
  know_me: 'Know me',
  most_likely: 'Most likely',
  truth: 'Truth',
  dare: 'Dare',
  date_scenario: 'Date night',
  compliment: 'Compliment',
};

/** Each deck's gradient and its accent. */
export const DECK_PALETTES: Record<PaletteId, { from: string; to: string; accent: string }> = {
  marigold: { from: '#FF9600', to: '#FFC800', accent: '#FFC800' },
  rose: { from: '#C22A6C', to: '#FF6FB5', accent: '#FF9CCB' },
  ocean: { from: '#0F5CA8', to: '#1CB0F6', accent: '#6FD0FF' },
  mint: { from: '#16784A', to: '#58CC02', accent: '#9BE35C' },
  grape: { from: '#5B2BA8', to: '#CE82FF', accent: '#DDB0FF' },
  ember: { from: '#A3171D', to: '#FF9600', accent: '#FFB84D' },
};

/**
 * Stage and format are plain strings, so a card with values outside the lists can still be placed.
 */
interface StagedCard {
  stage?: string;
  format?: string;
  difficulty?: number;
}

/** When in a match a card comes. */
export function stageOf({ stage, format, difficulty = 2 }: StagedCard): RoundStage {
  // A known stage wins over format and difficulty; an unknown one is treated as missing.
  const known = ROUND_STAGES.find((each) => each === stage);
  if (known) return known;
  if (format === 'this_or_that' || format === 'true_false') return 'lightning';
  // A missing difficulty counts as 2, so an unmarked card is 'main', and it takes a 1 or less to
  // make a warm-up.
  return difficulty <= 1 ? 'warmup' : 'main';
}
