/*
 * Finds which dictionary words a rack of letters can spell. A cheap bit test throws out words with
 * a letter the rack lacks, then canBuildWord counts repeated letters in the few that remain.
 * rackWords keeps its answers by letters, so asking again for the same rack costs a sort and a
 * lookup.
 */
import { dictionary } from './flightWords';

export function canBuildWord(word: string, letters: readonly string[]): boolean {
  // A copy, because matched letters are removed from it and the caller's rack must stay whole.
  const left = letters.map((letter) => letter.toLowerCase());
  // Takes one rack letter for each letter of the word. From n, o, n the word "noon" uses n and o,
  // then finds no second o and fails.
  return word.toLowerCase().split('').every((letter) => {
    const at = left.indexOf(letter);
    if (at >= 0) left.splice(at, 1);
    return at >= 0;
  });
}

/**
 * One bit per letter, a in bit 0 to z in bit 25, so "cab" gives 4 | 1 | 2 = 7. It needs lower-case
 * a to z, and repeats leave no trace: "noon" and "no" have the same mask.
 */
const maskOf = (word: string): number => {
  let mask = 0;
  for (let i = 0; i < word.length; i++) mask |= 1 << (word.charCodeAt(i) - 97);
  return mask;
};
/**
 * Worked out once for the whole dictionary, at the first search.
 */
let masks: [word: string, mask: number][] | undefined;

/**
 * Has no answer for equal texts; the words come from a set, so two equal ones do not meet here.
 */
const byText = (a: string, b: string) => (a < b ? -1 : 1);

/** Every word that the letters make, longest first. */
export function wordsForTiles(letters: readonly string[]): string[] {
  masks ??= Array.from(dictionary(), (word) => [word, maskOf(word)]);
  // The bits of the letters that the rack does not have; a word that shares one of them cannot be
  // built.
  const others = ~maskOf(letters.join('').toLowerCase());
  const found: string[] = [];
  // Most words have a letter that the rack lacks, and cost no more than this look.
  for (const [word, mask] of masks) if ((mask & others) === 0 && canBuildWord(word, letters)) found.push(word);
  return found.sort((a, b) => b.length - a.length || byText(a, b));
}

const KEPT = 64;
const cache = new Map<string, readonly string[]>();

/** The words to find, shortest first. */
export function rackWords(letters: readonly string[]): readonly string[] {
  // Sorted, so a shuffled rack finds the same entry: T, a, C and c, A, t both become "act".
  const key = letters.map((letter) => letter.toLowerCase()).sort().join('');
  const kept = cache.get(key);
  // Callers share this array, so changing it would change later answers too.
  if (kept) return kept;
  const words = wordsForTiles(letters).filter(({ length }) => length >= 3).sort((a, b) => a.length - b.length || byText(a, b));
  // Checked before adding, so the cache reaches 65 racks, and the next new rack empties it first.
  if (cache.size > KEPT) cache.clear();
  cache.set(key, words);
  return words;
}
