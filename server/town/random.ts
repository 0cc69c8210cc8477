/*
 * Makes a repeatable stream of random numbers from a name. The hash of the name gives the first
 * state, and picks, shuffles and ids all draw on that one state through `next`. One draw more or
 * less therefore changes whatever is drawn after it.
 */
import { createHash } from 'node:crypto';

/** Numbers that come out the same for the same name. */
export function createRandom(name: string) {
  let state = createHash('sha256').update(name).digest().readUInt32LE();
  const next = () => {
    // The steps of mulberry32; the bit operators and `Math.imul` keep the state within 32 bits.
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` makes the number unsigned, so the result runs from 0 up to, but not including, 1.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const below = (limit: number) => Math.floor(next() * limit);

  return {
    next,
    below,
    pick: <Item>(items: readonly Item[]): Item => items[below(items.length)]!,
    shuffled<Item>(items: readonly Item[]): Item[] {
      // A copy, so that the caller's list keeps its order.
      const all = [...items];
      for (let i = all.length - 1; i > 0; i -= 1) {
        const j = below(i + 1);
        [all[i], all[j]] = [all[j]!, all[i]!];
      }
      return all;
    },
    /** An id in the form of a UUID. */
    id(): string {
      const hex = Array.from({ length: 32 }, () => below(16).toString(16)).join('');
      // Digits 12 and 16 are drawn but replaced, by the version 4 and the variant `a`.
      return `${hex.slice(0, 8)}-${hex.slice(8, 12)}-4${hex.slice(13, 16)}-a${hex.slice(17, 20)}-${hex.slice(20)}`;
    },
  };
}

export type Random = ReturnType<typeof createRandom>;
