import { shuffle } from '@/core/chance';
import { texts } from '@/core/records/readers';
import { readJson, writeJson } from '@/core/storedJson';
import { type GameCard, type GameSpec, MAX_CARDS } from '../catalogue/spec/GameSpec';

/** What a phone has dealt, so that no card comes back on the second evening. */

const keyOf = (bank: string) => `qz.party.seen.${bank}`;

/** The answers of a bank that were on the table, the oldest first. */
export const seenCards = (bank: string): readonly string[] => texts(readJson(keyOf(bank)));

export function markSeen(bank: string, answer: string): void {
  writeJson(keyOf(bank), [...seenCards(bank).filter((each) => each !== answer), answer]);
}

/** As many cards as a match may hold: the new ones first, then those that were seen longest ago. */
export function freshCards(pool: readonly GameCard[], seen: readonly string[], max = MAX_CARDS): GameCard[] {
  const age = new Map(seen.map((answer, i) => [answer, i]));
  const isNew = ({ answer }: GameCard) => !age.has(answer);
  const known = pool.filter((card) => !isNew(card)).toSorted((a, b) => age.get(a.answer)! - age.get(b.answer)!);
  return [...pool.filter(isNew), ...known].slice(0, max);
}

/** Shuffled, yet with every new card before one that was seen. */
export function dealFresh(cards: readonly GameCard[], seen: readonly string[], seed: number): number[] {
  const known = new Set(seen);
  const mixed = shuffle(cards.length, seed);
  const isSeen = (i: number) => known.has(cards[i]!.answer);
  const old = seen.length > 0 ? mixed.filter(isSeen).toSorted((a, b) => seen.indexOf(cards[a]!.answer) - seen.indexOf(cards[b]!.answer)) : [];
  return [...mixed.filter((i) => !isSeen(i)), ...old];
}

export type Dealer = (spec: GameSpec, seed: number) => readonly number[];

/** In the game's own order, for which new cards are used while there are enough. */
export const freshDealer =
  (deal: Dealer, seen: readonly string[]): Dealer =>
  (spec, seed) => {
    const order = dealFresh(spec.cards, seen, seed);
    const isNew = (i: number) => !seen.includes(spec.cards[i]!.answer);
    const used = order.slice(0, Math.max(spec.rounds, order.filter(isNew).length));
    const dealt = deal({ ...spec, cards: used.map((i) => spec.cards[i]!) }, seed);
    return [...dealt.map((i) => used[i]!), ...order.slice(used.length)];
  };
