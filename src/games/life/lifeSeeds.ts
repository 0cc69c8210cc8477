import { rng, shuffleWith } from '@/core/chance';
import { partOfDay } from '../puzzles/dailyChance';
import { saltedHash } from '../puzzles/seeded';

/** Rounds of Desi Life: the same for everybody on a day, and new ones for practice. */

export const lifeSeed = (n: number, text: string, salt = ''): number => saltedHash(n, `${text}|${salt}`);

/** What a list gives on a day: everything once, then everything once in another order. */
export function rotation<Item>(list: readonly Item[], day: number, salt: string): Item | undefined {
  const season = Math.floor((day - 1) / list.length);
  const order = shuffleWith(list, rng(lifeSeed(season, salt, 'season')));
  return order[(((day - 1) % list.length) + list.length) % list.length];
}

const PRACTICE_FROM = 1_000_000;

/** A day is dealt from its own part of a list, practice from all of it. */
export const dealtFrom = <Item>(list: readonly Item[], seed: number, parts: number): readonly Item[] =>
  seed < PRACTICE_FROM ? partOfDay(list, seed, parts) : list;

/** Never the number of a day. */
export const practiceSeed = (): number => PRACTICE_FROM + Math.floor(Math.random() * 1_000_000_000);
