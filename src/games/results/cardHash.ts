/** Picks the words of a card: the same result reads the same on every phone. */
export function cardHash(text: string): number {
  let hash = 7;
  for (const character of text) hash = (Math.imul(hash, 31) + character.charCodeAt(0)) >>> 0;
  return hash;
}

/** The line that a hash picks. */
export const hashedLine = (lines: readonly string[], hash: number): string => lines[hash % lines.length]!;
