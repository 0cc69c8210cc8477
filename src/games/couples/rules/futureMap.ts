/*
 * Deals cards about future plans by category and finds the ones both partners picked. Deals, picks
 * and matches are all positions in `C2_FUTURE_CARDS`, so reordering the bank changes what a stored
 * position means.
 */
import { rng, shuffleWith } from '@/core/chance';
import bank from '../content/future-map.json';
import { freshest, percent } from './basics';
import type { C2Lang, Texts } from './languages';

export const C2_FUTURE_ROUND = 15;
const PER_CATEGORY = 3;

export const C2_FUTURE_CATS = [
  { id: 'city', name: 'City' },
  { id: 'budget', name: 'Budget' },
  { id: 'home', name: 'Home' },
  { id: 'pet', name: 'Pet names' },
  { id: 'weekend', name: 'Weekends' },
  { id: 'intimacy', name: 'Intimacy & us' },
] as const;

export type FutureCat = (typeof C2_FUTURE_CATS)[number]['id'];

export interface FutureCard {
  cat: FutureCat;
  level?: number;
  t: Texts<C2Lang>;
}

export const C2_FUTURE_CARDS = bank as readonly FutureCard[];

/**
 * Must agree with `c2FutureDeal`: five categories of three make 15, and from level 3 the intimacy
 * category brings it to 18.
 */
export const c2FutureRound = (level = 1): number => C2_FUTURE_ROUND + (level >= 3 ? PER_CATEGORY : 0);

export function c2FutureDeal(seed: number, level = 1, had: readonly number[] = []): number[] {
  // One generator runs through the categories in turn, so their order is part of what a seed
  // stands for.
  const next = rng(seed);
  return C2_FUTURE_CATS.filter(({ id }) => id !== 'intimacy' || level >= 3).flatMap(({ id }) => {
    // A card without a level counts as level 1. A category with fewer than three cards left at
    // this level makes the deal shorter.
    const refs = C2_FUTURE_CARDS.flatMap((card, ref) => (card.cat === id && (card.level ?? 1) <= level ? [ref] : []));
    return freshest(shuffleWith(refs, next), had).slice(0, PER_CATEGORY);
  });
}

export interface FutureMatch {
  matches: number[];
  byCat: Record<FutureCat, number[]>;
  pct: number;
}

export function c2FutureMatch(dealt: readonly number[], picksA: readonly unknown[], picksB: readonly unknown[]): FutureMatch {
  // Starting from the dealt cards keeps their order and ignores picks that were never dealt.
  const matches = dealt.filter((ref) => picksA.includes(ref) && picksB.includes(ref));
  const inCat = (cat: FutureCat) => matches.filter((ref) => C2_FUTURE_CARDS[ref]?.cat === cat);
  const byCat = Object.fromEntries(C2_FUTURE_CATS.map(({ id }) => [id, inCat(id)])) as FutureMatch['byCat'];
  return { matches, byCat, pct: percent(matches.length, dealt.length) };
}

export const c2FutureShareText = (matched: number, total: number): string =>
  `We built our Future Map on Quipzy: ${matched} of ${total} plans matched. The rest stays between us.`;
