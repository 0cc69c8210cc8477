import type { CardFormat, Lifeline, PaletteId, RoundStage } from './cardFormats';

export const DECK_GAME_TYPES = [
  'guess_title',
  'act_it_out',
  'emoji_decode',
  'prompt_vote',
  'two_truths',
  'song_chain',
  'nominate',
  'taboo',
] as const;
export const LIVE_GAME_TYPES = ['sita_jodi', 'raja_rani_live', 'tambola_theme', 'atlas_chain', 'four_chits', 'roast_court'] as const;
export const GAME_TYPES = [...DECK_GAME_TYPES, ...LIVE_GAME_TYPES] as const;
export const PAIR_GAME_TYPES = ['sita_jodi', 'raja_rani_live', 'four_chits'] as const;
export const VALIDATION_DATASETS = ['geo_india_world'] as const;
export const LANGUAGES = ['en', 'hinglish', 'hi', 'te', 'ta'] as const;
export const SAFETY_LEVELS = ['office', 'family', 'spicy'] as const;
export const CELEBRATIONS = ['none', 'confetti_small', 'confetti_large'] as const;
export const ACCENTS = ['#58CC02', '#FF9600', '#FFC800', '#FF4B4B', '#1CB0F6', '#CE82FF'] as const;
export const ROAST_COURT_SPEC_MAX = { cases: 20, evidence: 15, excuses: 15, punishments: 8 } as const;
export const MAX_PAIR_DEFS = 24;
export const MAX_DIVIDENDS = 12;
export const MAX_CARDS = 60;

export type DeckGameType = (typeof DECK_GAME_TYPES)[number];
export type GameType = (typeof GAME_TYPES)[number];

/** One card of a deck. What stands below `seconds` needs a `format`. */
export interface GameCard {
  prompt: string;
  answer: string;
  /** From 1, the easiest, to 3. */
  difficulty: number;
  /** Words that a clue-giver may not say. */
  forbidden?: readonly string[];
  /** A poster, which shows with the answer. */
  image?: string;
  options?: readonly string[];
  /** The index of the option that equals the answer. */
  correct?: number;
  seconds?: number;
  format?: CardFormat;
  explanation?: string;
  hint?: string;
  aliases?: readonly string[];
  items?: readonly string[];
  stage?: RoundStage;
}

/** The look and the powers of quiz, trivia and couples decks. */
export interface DeckExtras {
  palette?: PaletteId;
  tagline?: string;
  couples?: boolean;
  scoring?: { streakMultiplier: boolean; timeBonus: boolean; lifelines: readonly Lifeline[] };
}

/** A card game for a party, as it is dealt, stored and sent. */
export interface GameSpec {
  schemaVersion: 1;
  title: string;
  gameType: GameType;
  language: (typeof LANGUAGES)[number];
  safety: (typeof SAFETY_LEVELS)[number];
  minPlayers: number;
  maxPlayers: number;
  roundSeconds: number;
  /** Cards played in one match. */
  rounds: number;
  cards: readonly GameCard[];
  scoring: { correct: number; skip: 0 };
  theme: { accent: string; celebration: (typeof CELEBRATIONS)[number] };
  pairDefs?: readonly { left: string; right: string }[];
  dividends?: readonly string[];
  validationDataset?: (typeof VALIDATION_DATASETS)[number];
  roastCourt?: { case?: string } & Partial<Record<keyof typeof ROAST_COURT_SPEC_MAX, readonly string[]>>;
  deck?: DeckExtras;
}
