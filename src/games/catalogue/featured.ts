/*
 * Decides which game is featured at a given moment. A raw schedule passes through
 * normalizeFeatured, where each unusable field becomes null, and resolveFeatured then chooses the
 * pinned game, its fallback or the daily rotation. An editor's input goes through
 * validateFeatured, which compares the raw fields with the normalized ones to tell what was lost.
 * Only games from TOGETHER_GAMES can be featured.
 */
import { indiaClock } from '@/core/indiaClock';
import { objectOf, timeOrNull } from '@/core/records/readers';
import { DAY_MS } from '@/core/time';
import { TOGETHER_GAMES } from './togetherGames';

/** Pins one game for a while; times as ISO texts. */
export interface FeaturedSchedule {
  gameId: string | null;
  startAt: string | null;
  endAt: string | null;
  /** Shown while the pinned game is outside its time. */
  fallbackId: string | null;
  updatedAt: string | null;
}

interface Featured {
  id: string;
  source: 'admin' | 'fallback' | 'rotation';
}

export const FEATURED_EMPTY: FeaturedSchedule = { gameId: null, startAt: null, endAt: null, fallbackId: null, updatedAt: null };
export const FEATURED_KEY = 'play:featured';

/** Days since 1970, which turn at midnight in India. */
export const istDay = (now: number): number => Math.floor(indiaClock(now).getTime() / DAY_MS);

export const isFeaturableGame = (id: unknown): id is string => TOGETHER_GAMES.some((game) => game.id === id);

export function rotatingFeaturedId(now: number): string {
  const { length } = TOGETHER_GAMES;
  // The remainder of a negative day is negative too, so the length is added and the remainder
  // taken again: with 5 games, day -1 gives index 4. The list must not be empty.
  return TOGETHER_GAMES[((istDay(now) % length) + length) % length]!.id;
}

const gameOf = (value: unknown) => (isFeaturableGame(value) ? value : null);

export function normalizeFeatured(raw: unknown): FeaturedSchedule {
  const { gameId, startAt, endAt, fallbackId, updatedAt } = objectOf(raw);
  return {
    gameId: gameOf(gameId),
    startAt: timeOrNull(startAt),
    endAt: timeOrNull(endAt),
    fallbackId: gameOf(fallbackId),
    updatedAt: timeOrNull(updatedAt),
  };
}

/** What an editor of the schedule reads when something is wrong with it. */
export function validateFeatured(input: unknown): { ok: true; value: FeaturedSchedule } | { ok: false; errors: string[] } {
  const raw: Record<string, unknown> = objectOf(input);
  const value = { ...normalizeFeatured(raw), updatedAt: null };
  // A field is broken when something was filled in and normalizing lost it; missing, null and
  // empty fields pass.
  const broken = (field: 'gameId' | 'startAt' | 'endAt' | 'fallbackId') => (raw[field] ?? '') !== '' && value[field] === null;
  const { gameId, startAt, endAt } = value;
  // The two times are compared as texts, which follows time only for ISO texts of one form.
  const errors = [
    broken('gameId') && 'gameId must be an Office & College Night game',
    broken('startAt') && 'startAt must be a date',
    broken('endAt') && 'endAt must be a date',
    broken('fallbackId') && 'fallbackId must be an Office & College Night game',
    startAt && endAt && startAt >= endAt && 'endAt must be after startAt',
    !gameId && (startAt ?? endAt) && 'Pick a game before setting a schedule',
  ].filter((error) => typeof error === 'string');
  return errors.length > 0 ? { ok: false, errors } : { ok: true, value };
}

/** The game that is featured at that moment, and why. */
export function resolveFeatured(raw: unknown, now: number): Featured {
  const { gameId, startAt, endAt, fallbackId } = normalizeFeatured(raw);
  // The start is included and the end is not; a missing bound leaves that side open.
  const open = (!startAt || now >= Date.parse(startAt)) && (!endAt || now < Date.parse(endAt));
  if (gameId && open) return { id: gameId, source: 'admin' };
  // A fallback counts only beside a valid pinned game; alone it is ignored.
  if (gameId && fallbackId) return { id: fallbackId, source: 'fallback' };
  return { id: rotatingFeaturedId(now), source: 'rotation' };
}
