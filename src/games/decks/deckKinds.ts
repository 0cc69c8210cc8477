/*
 * Lists the kinds and languages offered for AI decks, and maps a kind to the tag on its cards and
 * to the game that plays it. AI_KINDS is the source: the DeckKind type is derived from its ids,
 * and the two maps are checked against that type.
 */
import type { GameSpec, GameType } from '../catalogue/spec/GameSpec';

export const AI_KINDS = [
  { id: 'quiz', label: 'Quiz', emoji: '🧠' },
  { id: 'guess', label: 'Guess', emoji: '🤔' },
  { id: 'charades', label: 'Charades', emoji: '🤫' },
  { id: 'would-you-rather', label: 'Would you rather', emoji: '⚖️' },
  { id: 'trivia', label: 'Trivia', emoji: '🎯' },
  { id: 'couples', label: 'Couples', emoji: '💞' },
] as const;

/**
 * A kind added above without an entry in KIND_TAG and KIND_GAME fails to compile. Both maps can
 * still be asked with any string, so callers must reckon with undefined.
 */
export type DeckKind = (typeof AI_KINDS)[number]['id'];

export const AI_LANGUAGES: readonly { id: GameSpec['language']; label: string }[] = [
  { id: 'en', label: 'English' },
  { id: 'hinglish', label: 'Hinglish' },
  { id: 'te', label: 'Telugu' },
  { id: 'ta', label: 'Tamil' },
  { id: 'hi', label: 'Hindi' },
];

/** What stands on each card. */
export const KIND_TAG: Partial<Record<string, string>> = {
  quiz: 'QUESTION',
  guess: 'YOUR CLUE',
  charades: 'ACT THIS OUT',
  'would-you-rather': 'WOULD YOU RATHER',
  trivia: 'TRIVIA',
  couples: 'FOR TWO',
} satisfies Record<DeckKind, string>;

/** How a deck is played on one phone. */
export const KIND_GAME: Partial<Record<string, GameType>> = {
  quiz: 'guess_title',
  guess: 'guess_title',
  charades: 'act_it_out',
  'would-you-rather': 'prompt_vote',
  trivia: 'guess_title',
  couples: 'prompt_vote',
} satisfies Record<DeckKind, GameType>;

/**
 * 'guess' is left out, although KIND_GAME gives it the same game as these two.
 */
export const isQuizKind = (kind: string): boolean => kind === 'quiz' || kind === 'trivia';
