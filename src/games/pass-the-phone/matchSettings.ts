/*
 * Turns a deck's suggestions and whatever was saved into settings within fixed limits, then fits
 * the deck to them. `normalizeSettings` starts from `defaultSettings` and overrides each field
 * only with a usable value. `applySettings` narrows the cards first and the rounds after that, as
 * the number of rounds depends on the cards that remain.
 */
import { clamp } from '@/core/clamp';
import { isRecord } from '@/core/records/readers';
import type { GameCard, GameSpec } from '../catalogue/spec/GameSpec';

/**
 * Kept in rising order, because `nearestSeconds` settles a draw in favour of the earlier entry.
 */
export const ROUND_SECONDS_CHOICES = [30, 45, 60, 90] as const;
export const ROUNDS_MIN = 3;
export const ROUNDS_MAX = 15;
export const DIFFICULTIES = ['easy', 'mixed', 'hard'] as const;

export interface PartySettings {
  /** From 2 to 4. */
  teams: number;
  rounds: number;
  roundSeconds: number;
  difficulty: (typeof DIFFICULTIES)[number];
  safeMode: boolean;
}

export const isSafeDeck = (safety: string): boolean => safety !== 'spicy';

/**
 * Rounds before it limits, and gives the minimum for NaN or an infinite number.
 */
const whole = (value: number, min: number, max: number) => (Number.isFinite(value) ? clamp(Math.round(value), min, max) : min);

/** Of two that are as near the shorter. */
function nearestSeconds(seconds: number): number {
  const distance = (choice: number) => Math.abs(choice - seconds);
  // The strict `<` lets a later choice win only when it is really nearer: 75 stays with 60, though
  // 90 is just as near.
  return ROUND_SECONDS_CHOICES.reduce((best, choice) => (distance(choice) < distance(best) ? choice : best), ROUND_SECONDS_CHOICES[0] as number);
}

export const defaultSettings = ({ rounds, roundSeconds }: Pick<GameSpec, 'rounds' | 'roundSeconds'>): PartySettings => ({
  teams: 2,
  rounds: whole(rounds, ROUNDS_MIN, ROUNDS_MAX),
  roundSeconds: nearestSeconds(roundSeconds),
  difficulty: 'mixed',
  safeMode: true,
});

/** What was saved, as far as it makes sense; the rest as the deck suggests. */
export function normalizeSettings(spec: Pick<GameSpec, 'rounds' | 'roundSeconds'>, saved: unknown): PartySettings {
  // A new object on each call, so the assignments below touch nobody else's settings.
  const settings = defaultSettings(spec);
  if (!isRecord(saved)) return settings;
  const { teams, rounds, roundSeconds, difficulty, safeMode } = saved;
  if (typeof teams === 'number') settings.teams = whole(teams, 2, 4);
  if (typeof rounds === 'number') settings.rounds = whole(rounds, ROUNDS_MIN, ROUNDS_MAX);
  if (typeof roundSeconds === 'number') settings.roundSeconds = nearestSeconds(roundSeconds);
  // Looking the value up in the list both checks it and gives it its type; an unknown word leaves
  // the default.
  settings.difficulty = DIFFICULTIES.find((each) => each === difficulty) ?? settings.difficulty;
  if (typeof safeMode === 'boolean') settings.safeMode = safeMode;
  return settings;
}

/** The cards of that difficulty, and the next ones where there are too few. */
export function filterByDifficulty(cards: readonly GameCard[], difficulty: string, min = 3): readonly GameCard[] {
  if (difficulty === 'mixed') return cards;
  // Whatever is neither 'mixed' nor 'easy' is treated as hard.
  const wanted = difficulty === 'easy' ? 1 : 3;
  const enough = Math.min(min, cards.length);
  const only = (...grades: number[]) => cards.filter((card) => grades.includes(card.difficulty));
  // Tries the wanted grade, then adds grade 2, then gives up and takes all cards. With `min` 3,
  // two cards of grade 1 and five of grade 2 give seven for 'easy'. `enough` never exceeds the
  // deck's size.
  return [only(wanted), only(wanted, 2)].find((kept) => kept.length >= enough) ?? cards;
}

export function applySettings(spec: GameSpec, { difficulty, rounds, roundSeconds }: PartySettings): GameSpec {
  const cards = filterByDifficulty(spec.cards, difficulty);
  // The floor is 1 and not `ROUNDS_MIN`, since a small deck may hold fewer than three cards. The
  // upper limit uses the filtered cards.
  return { ...spec, cards, rounds: clamp(rounds, 1, Math.max(1, cards.length)), roundSeconds };
}

export const hasDifficultySpread = ({ cards }: Pick<GameSpec, 'cards'>): boolean => new Set(cards.map((card) => card.difficulty)).size > 1;
