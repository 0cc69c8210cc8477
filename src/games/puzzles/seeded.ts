import { rng, shuffleWith } from '@/core/chance';
import { phoneTime, serverNow } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';

const FIRST = Date.UTC(2026, 0, 1);

/** Days of the practice corner's puzzles: they turn at midnight where the phone is. 1 is 1 January 2026. */
export const puzzleDay = (date = new Date(serverNow())): number =>
  (Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) - FIRST) / DAY_MS + 1;

/** By the phone's own clock, which saves go by. Day 32 of January is the first of February, so the day's number will do. */
export const endOfPuzzleDay = (day: number): number => phoneTime(new Date(2026, 0, day + 1).getTime());

/** A text in a number, mixed with another number. */
export function saltedHash(seed: number, salt: string): number {
  let hash = 0x811c9dc5 ^ seed;
  for (let i = 0; i < salt.length; i += 1) hash = Math.imul(hash ^ salt.charCodeAt(i), 0x01000193);
  return hash >>> 0;
}

export const seededRng = (seed: number, salt: string): (() => number) => rng(saltedHash(seed, salt));

export const seededPick = <Item>(items: readonly Item[], seed: number, salt: string): Item =>
  items[Math.floor(seededRng(seed, salt)() * items.length)]!;

export const seededSample = <Item>(items: readonly Item[], count: number, seed: number, salt: string): Item[] =>
  shuffleWith(items, seededRng(seed, salt)).slice(0, count);
