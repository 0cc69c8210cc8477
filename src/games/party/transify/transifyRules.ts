import { indexKey, scoreKey } from '../../answers/ttMatch';

export interface LiteralTitle {
  lang: string;
  clue: string;
  title: string;
  aliases: readonly string[];
}

const HIDDEN = /[\p{L}\p{N}]/u;
/** A letter or two beside the title; more is another film. */
const RIGHT = 4;

/** The places of a title that are hidden at first. */
export const hiddenIn = (title: string): number[] => Array.from(title).flatMap((char, i) => (HIDDEN.test(char) ? [i] : []));

/** The title word by word, with what has been given away. */
export const maskOf = (title: string, shown: readonly number[]): string[] =>
  Array.from(title, (char, i) => (HIDDEN.test(char) ? (shown.includes(i) ? char.toUpperCase() : '_') : char)).join('').split(/\s+/); // prettier-ignore

export function judgeTitle(guess: string, { title, aliases }: LiteralTitle): 'right' | 'close' | 'wrong' {
  const typed = indexKey(guess);
  if (!typed) return 'wrong';
  const off = Math.min(...[title, ...aliases].map((name) => scoreKey(typed, indexKey(name)!) ?? Infinity));
  if (off <= RIGHT) return 'right';
  return off === Infinity ? 'wrong' : 'close';
}

/** The fastest get most: 100, falling to 40. */
export const titlePoints = (left: number): number => 40 + Math.round(60 * Math.min(1, Math.max(0, left)));
