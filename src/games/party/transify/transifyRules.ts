import { damerau, type IndexKey, indexKey, initials, scoreKey, ttPhonetic, ttWords, withoutOne } from '../../answers/ttMatch';

export interface LiteralTitle {
  lang: string;
  clue: string;
  title: string;
  aliases: readonly string[];
}

/** A letter or two beside the title; more is another film. */
const RIGHT = 4;

/** Films that are a letter or two beside another one, and no slip. */
const NEIGHBOURS = ['Sitaare Zameen Par', 'Badhaai Do', 'Chup Chup Ke', 'Logan', 'Insidious', 'Prema', 'Maja Ma', 'Maanaadu', 'Mannan', 'Mulan', 'Dunki', 'Minnale', 'Ra.One', 'Amaran', 'Tirangaa', 'Naina', 'Maari', 'Nandha', 'Narnia', 'Mynaa', 'Carrie'].map((film) => asWritten(film).ph);

/** Nearly every sound of the title; another number is another film. */
const soundsClose = (typed: IndexKey, wanted: IndexKey): boolean =>
  !/[0-9]/.test(typed.key + wanted.key) && damerau(typed.ph, wanted.ph) <= wanted.ph.length / 4;

/** Word for word, wherever the blanks are: "munnabhai" is "Munna Bhai". */
function asWritten(text: string): IndexKey {
  const key = ttWords(text).join('');
  return { key, ph: ttPhonetic(key), toks: [key] };
}

const isShort = (name: string) => name === name.toUpperCase();
/** DDLJ counts to the letter: "my" is no MI. */
const lettersOf = (name: string) => (isShort(name) ? ttWords(name).join('') : initials(name));

export function judgeTitle(text: string, { title, aliases }: LiteralTitle): 'right' | 'close' | 'wrong' {
  const guess = withoutOne(text);
  const typed = indexKey(guess);
  if (!typed) return 'wrong';
  const written = asWritten(guess);
  if ([title, ...aliases].map(lettersOf).includes(written.key)) return 'right';
  const texts = [title, ...aliases.filter((name) => !isShort(name))];
  const names = texts.map((name) => indexKey(name)!);
  const off = Math.min(...names.map((name) => scoreKey(typed, name) ?? Infinity), ...texts.map((name) => scoreKey(written, asWritten(name)) ?? Infinity));
  const isAnother = NEIGHBOURS.includes(written.ph) && !texts.some((name) => asWritten(name).ph === written.ph);
  if (off <= RIGHT && !isAnother) return 'right';
  return off < Infinity || names.some((name) => soundsClose(typed, name)) ? 'close' : 'wrong';
}
