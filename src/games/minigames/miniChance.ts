import { rng, shuffleWith } from '@/core/chance';

/** A random source gives a number from 0 up to 1 on each call. */
export type Rand = () => number;

export const makeRand: (seed: number) => Rand = rng;

export const pick = <Item>(rand: Rand, list: readonly Item[]): Item => list[Math.floor(rand() * list.length)]!;

/** Both ends included. */
export const int = (rand: Rand, low: number, high: number): number => low + Math.floor(rand() * (high - low + 1));

export const shuffled = <Item>(rand: Rand, list: readonly Item[]): Item[] => shuffleWith(list, rand);

const CHOICES = 4;

/** The answer among three numbers that are near enough to tempt. */
export function numberChoices(rand: Rand, answer: number, spread = 10): string[] {
  const values = new Set([answer]);
  const reach = Math.max(3, spread);
  for (let tries = 0; tries < 200 && values.size < CHOICES; tries++) {
    const away = 1 + Math.floor(rand() * reach);
    const value = answer + (rand() < 0.5 ? -away : away);
    if (value >= 0) values.add(value);
  }
  for (let next = answer + spread + 1; values.size < CHOICES; next++) values.add(next);
  return shuffled(rand, Array.from(values, String));
}
