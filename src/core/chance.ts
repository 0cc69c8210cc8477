/** Numbers from 0 up to 1, the same ones for the same seed on every phone. */
export function rng(seed: number): () => number {
  let state = seed | 0;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

function swapAll<Item>(items: Item[], next: () => number): Item[] {
  for (let i = items.length - 1; i > 0; i -= 1) {
    const j = Math.floor(next() * (i + 1));
    [items[i], items[j]] = [items[j]!, items[i]!];
  }
  return items;
}

/** The numbers from 0 up to `length`, in the order of that seed. */
export const shuffle = (length: number, seed: number): number[] => swapAll(Array.from({ length }, (_, i) => i), rng(seed));

/** A copy in an order that `next` decides. */
export const shuffleWith = <Item>(items: readonly Item[], next: () => number): Item[] => swapAll([...items], next);

export function textSeed(text: string): number {
  let hash = 2166136261;
  for (let i = 0; i < text.length; i += 1) hash = Math.imul(hash ^ text.charCodeAt(i), 16777619);
  return hash >>> 0;
}

export const shuffleByText = <Item>(list: readonly Item[], seedText: string): Item[] => swapAll([...list], rng(textSeed(seedText)));

/** Dice and decks for the rules of a game. */
export interface Chance {
  /** From 0 up to 1. */
  next: () => number;
  below: (limit: number) => number;
  pick: <Item>(items: readonly Item[]) => Item;
  shuffled: <Item>(items: readonly Item[]) => Item[];
}

export function createChance(seed: number): Chance {
  const next = rng(seed);
  const below = (limit: number) => Math.floor(next() * limit);
  return { next, below, pick: (items) => items[below(items.length)]!, shuffled: (items) => swapAll([...items], next) };
}
