import { indexKey, scoreKey } from '../../answers/ttMatch';

export interface LiteralTitle {
  lang: string;
  clue: string;
  title: string;
  aliases: readonly string[];
}

/** A letter or two beside the title; more is another film. */
const RIGHT = 4;

export function judgeTitle(guess: string, { title, aliases }: LiteralTitle): 'right' | 'close' | 'wrong' {
  const typed = indexKey(guess);
  if (!typed) return 'wrong';
  const off = Math.min(...[title, ...aliases].map((name) => scoreKey(typed, indexKey(name)!) ?? Infinity));
  if (off <= RIGHT) return 'right';
  return off === Infinity ? 'wrong' : 'close';
}
