import type { Chance } from '@/core/chance';

/** Shuffled, with what somebody at the table has met before at the end: what was longest ago comes first. */
export function freshFirst<Card>(cards: readonly Card[], nameOf: (card: Card) => string, { chance, seen }: { chance: Chance; seen: ReadonlySet<string> }): Card[] {
  const ages = new Map([...seen].map((name, i) => [name, i]));
  const ageOf = (card: Card) => ages.get(nameOf(card)) ?? -1;
  return chance.shuffled(cards).sort((a, b) => ageOf(a) - ageOf(b));
}
