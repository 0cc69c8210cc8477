import type { Chance } from '@/core/chance';

/** Shuffled, with what somebody at the table has met before at the end. */
export function freshFirst<Card>(cards: readonly Card[], nameOf: (card: Card) => string, { chance, seen }: { chance: Chance; seen: ReadonlySet<string> }): Card[] {
  const all = chance.shuffled(cards);
  return [...all.filter((card) => !seen.has(nameOf(card))), ...all.filter((card) => seen.has(nameOf(card)))];
}
