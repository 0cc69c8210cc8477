/*
 * Holds what the form can choose and turns it into the request that is sent. A wish keeps every
 * field whatever the kind; withKind resets those that would not suit a new kind, and requestOf
 * leaves out those that don't apply.
 */
import { capital } from '@/core/capital';
import { COUPLES_FORMATS, COUPLES_STYLES, QUIZ_FORMATS, QUIZ_STYLES } from '../../catalogue/spec/cardFormats';
import type { GameSpec } from '../../catalogue/spec/GameSpec';
import { type DeckKind, isQuizKind } from '../deckKinds';
import type { DeckRequest } from '../writing/deckRequest';

/** What is chosen on the form. */
export interface DeckWish {
  idea: string;
  kind: DeckKind;
  language: GameSpec['language'];
  players: number;
  rounds: number;
  count: number;
  style: string;
  difficulty: string;
  /**
   * Empty means no preference, and the request then carries no formats at all.
   */
  formats: readonly string[];
}

export const MAX_IDEA = 200;
export const MIN_IDEA = 3;

export const FIRST_WISH: DeckWish = { idea: '', kind: 'quiz', language: 'en', players: 4, rounds: 10, count: 14, style: 'tricky', difficulty: 'mixed', formats: [] };

/**
 * Both sets of tones share one list, marked by forTwo, so the form can filter it by the chosen
 * kind.
 */
export const STYLE_LABELS = [
  ...QUIZ_STYLES.map((value) => ({ value: value as string, forTwo: false })),
  ...COUPLES_STYLES.map((value) => ({ value: value as string, forTwo: true })),
].map(({ value, forTwo }) => ({ value, forTwo, label: value === 'spicy_clean' ? 'Spicy, but clean' : capital(value) }));

export const DIFFICULTIES = [
  { value: 'easy', label: 'Easy' },
  { value: 'mixed', label: 'Mixed' },
  { value: 'hard', label: 'Hard' },
];

export const formatsFor = (kind: DeckKind) => (kind === 'couples' ? COUPLES_FORMATS : isQuizKind(kind) ? QUIZ_FORMATS : []);

/** A deck for two has a tone and cards of its own. */
export function withKind(wish: DeckWish, kind: DeckKind): DeckWish {
  // True only when the change crosses the line between couples and the rest. From quiz to charades
  // it is false, so tone and formats are kept for a later return.
  const moves = (kind === 'couples') !== (wish.kind === 'couples');
  // Spreading false adds nothing. The reset comes last so that it wins over the copied fields.
  return { ...wish, kind, ...(moves && { formats: [], style: kind === 'couples' ? 'sweet' : 'tricky' }) };
}

export function requestOf({ idea, kind, language, players, rounds, count, style, difficulty, formats }: DeckWish): DeckRequest {
  // Other kinds have no tone or formats, so neither is sent even if the wish still holds them.
  const rich = isQuizKind(kind) || kind === 'couples';
  return {
    prompt: idea.trim(),
    kind,
    language,
    players: kind === 'couples' ? 2 : players,
    rounds,
    count,
    ...(rich && { style }),
    ...(isQuizKind(kind) && { difficulty }),
    ...(rich && formats.length > 0 && { formats: [...formats] }),
  };
}
