import { rng, shuffleWith } from '@/core/chance';
import { dayNumberFromKey } from './dayKeys';

/** Everybody's phone makes the same puzzle of a day, without asking anybody. */

export function dailyHash(text: string): number {
  let hash = 0x811c9dc5;
  for (let i = 0; i < text.length; i += 1) hash = Math.imul(hash ^ text.charCodeAt(i), 0x01000193);
  hash ^= hash >>> 13;
  hash = Math.imul(hash, 0x5bd1e995);
  return (hash ^ (hash >>> 15)) >>> 0;
}

export const dailyKeySeed = (salt: string, key: string): number => dailyHash(`${salt}|${key}`);

export const dpRng = (game: string, key: string, extra = ''): (() => number) =>
  rng(dailyKeySeed(extra ? `dp:${game}:${extra}` : `dp:${game}`, key));

export const dpShuffle = <Item>(rand: () => number, list: readonly Item[]): Item[] => shuffleWith(list, rand);

/** The order in which a bank is walked through, day after day: nothing comes back before everything was there. */
export const dpCycleOrder = (length: number, name: string): number[] =>
  dpShuffle(
    rng(dailyKeySeed(`cycle:${name}`, '2026-01-01')),
    Array.from({ length }, (_, i) => i),
  );

export const dpCycleAt = (length: number, key: string, step = 1): number =>
  ((((dayNumberFromKey(key) - 1) * step) % length) + length) % length;

/** What a day is dealt from: one part of a list after the other, so that nothing comes back before all had their turn. */
export const partOfDay = <Item>(list: readonly Item[], day: number, parts: number): Item[] => list.filter((_, i) => (day - i) % parts === 0);

/** What a bank gives on a day. */
export function dailyItems<Item>(bank: readonly Item[], name: string, key: string, count = 1): Item[] {
  const order = dpCycleOrder(bank.length, name);
  const first = dpCycleAt(bank.length, key, count);
  return Array.from({ length: count }, (_, i) => bank[order[(first + i) % bank.length]!]!);
}

export const dpNumber = dayNumberFromKey;

export const dpNorm = (value: string | number | null | undefined): string =>
  String(value ?? '')
    .toLowerCase()
    .replace(/[^a-z0-9]/g, '');
