import { rng } from '@/core/chance';
import { partOfDay } from '../puzzles/dailyChance';
import { dayNumberFromKey, istDateKey } from '../puzzles/dayKeys';

/** Rounds of Desi Life: the same for everybody on a day, and new ones for practice. */

/** Today's number, the one that the lobby counts by. */
export const trendDay = (): number => dayNumberFromKey(istDateKey());

export function lifeSeed(n: number, text: string, salt = ''): number {
  let hash = 0x811c9dc5 ^ n;
  const hashed = `${text}|${salt}`;
  for (let i = 0; i < hashed.length; i += 1) hash = Math.imul(hash ^ hashed.charCodeAt(i), 0x01000193);
  return hash >>> 0;
}

export function shuffled<Item>(next: () => number, list: readonly Item[]): Item[] {
  const items = [...list];
  for (let i = items.length - 1; i > 0; i -= 1) {
    const j = Math.floor(next() * (i + 1));
    [items[i], items[j]] = [items[j]!, items[i]!];
  }
  return items;
}

/** What a list gives on a day: everything once, then everything once in another order. */
export function rotation<Item>(list: readonly Item[], day: number, salt: string): Item | undefined {
  const season = Math.floor((day - 1) / list.length);
  const order = shuffled(rng(lifeSeed(season, salt, 'season')), list);
  return order[(((day - 1) % list.length) + list.length) % list.length];
}

const PRACTICE_FROM = 1_000_000;

/** A day is dealt from its own part of a list, practice from all of it. */
export const dealtFrom = <Item>(list: readonly Item[], seed: number, parts: number): readonly Item[] =>
  seed < PRACTICE_FROM ? partOfDay(list, seed, parts) : list;

/** Never the number of a day. */
export const practiceSeed = (): number => PRACTICE_FROM + Math.floor(Math.random() * 1_000_000_000);
