import { singular } from '../../answers/singular';
import { damerau, TT_SYNONYMS, ttWords } from '../../answers/ttMatch';
import type { NpatCat } from '../partyModes';

/** The words of each category, each with its other spellings after a `|`. */
export type NpatBank = Record<NpatCat, readonly string[]> & {
  /** What else is a word, and so no slip. */
  isWord?: (word: string) => boolean;
};

const groups = [
  'hippo hippopotamus', 'rhino rhinoceros', 'croc crocodile', 'chimp chimpanzee', 'dino dinosaur', 'orangutan orangutang', 'mouse mice', 'goose geese', 'ox oxen', 'wolf wolves',
  'specs spectacles', 'mic mike microphone', 'knife knives', 'shelf shelves', 'leaf leaves', 'jewellery jewelry', 'tyre tire', 'aeroplane airplane', 'handkerchief hankerchief hanky hankie',
  'racket racquet', 'almirah almari almira almirah', 'mixer mixie', 'tab tablet', 'dice die', 'axe ax', 'sock sox', 'fridge freeze',
  'ac airconditioner', 'iron ironbox', 'tiffin tiffinbox', 'mixer mixergrinder', 'microwave microwaveoven', 'nailpolish nailpaint', 'tissue tissuepaper', 'harddisk harddrive',
  'wifi wifirouter', 'dog doggy', 'pig piggy', 'panda pandabear', 'mohammed muhammad mohammad mohamed mohd md',
]; // prettier-ignore
const SHORT = new Map(groups.flatMap((group) => group.split(' ').map((word) => [singular(word), group.split(' ')[0]!] as const)));

/** Lonavala is Lonavla, and Vimala Vimla, though Anaya is no Anya. */
const withoutSilentA = (word: string) => word.replace(/(?<=[aeiou][^aeiou]h?)a(?=[^aeiouy]h?[aeiou]+$)/, '');

/** Snakes are a snake, and a mobile phone is a mobile. */
function itemOf(text: string): string {
  const words = ttWords(text).map(singular);
  const item = [...new Set(words.map((word) => SHORT.get(word) ?? TT_SYNONYMS.get(word) ?? word))].join('');
  return SHORT.get(item) ?? item;
}

/** Karthick is Kartik, Dhivya Divya, and Gowtham Gautam. */
const nameOf = (word: string) =>
  word
    .replace(/ck/g, 'k')
    .replace(/(ksh|x)(?=[aeiou]|m)/g, 'ks')
    .replace(/th(?=[aiuhy]|$)/g, 't')
    .replace(/dh(?=[iy]|$)/g, 'd')
    .replace(/o[uw](?=[^aeiou])/g, 'au')
    .replace(/(?<=[^aeiou])y$/, 'i')
    .replace(/(?<=[^aeiou])iy(?=a)/g, 'i')
    .replace(/(?<=j)(ey|ai)$/, 'ay');

/** Everybody writes Hindi in their own letters: Tawa or Tava, Neelgai or Nilgai, Shweta or Swetha. */
function spelt(text: string, cat: NpatCat): string {
  const word = cat === 'thing' || cat === 'animal' ? itemOf(text) : ttWords(text).join('');
  const consonants = word.replace(/ph/g, 'f').replace(cat === 'place' ? /sh/g : /sh(?=[rvw])/g, 's').replace(/w(?=[aio]|e(?!r))/g, 'v');
  // A pan is no paan, and a tin no teen: in short things each letter counts.
  if (cat === 'thing' && !/[aeiou][^aeiou]+[aeiou]/.test(word)) return consonants;
  const sounds = consonants.replace(/aa/g, 'a').replace(/ee/g, 'i').replace(/oo/g, 'u');
  // An umbrela is an umbrella, but a sleeper no slipper, and a desert no dessert.
  if (cat === 'thing') return sounds.length < 6 ? sounds : sounds.replace(/(?<=[ae])([^aeious])\1/g, '$1');
  const single = sounds.replace(/([a-z])\1/g, '$1').replace(/ah$/, 'a');
  if (cat === 'animal') return single;
  return withoutSilentA(cat === 'name' ? nameOf(SHORT.get(word) ?? single) : single);
}

/** Asish is Ashish, and Aysha Aisha, unless it is somebody else's name. */
const heard = (name: string) => name.replace(/h/g, '').replace(/y/g, 'i').replace(/([a-z])\1/g, '$1');

function isSlip(typed: string, word: string, cat: NpatCat): boolean {
  if (typed[0] !== word[0]) return false;
  if (cat === 'name') return heard(typed) === heard(word);
  return typed.length > 4 && Math.abs(typed.length - word.length) < 3 && damerau(typed, word) <= (word.length < 8 ? 1 : 2);
}

const indexes = new WeakMap<readonly string[], ReadonlyMap<string, string>>();

/** Each known spelling and what it stands for. Sher and Simha are two words for a lion, but Bangalore is Bengaluru. */
function spellingsOf(words: readonly string[], cat: NpatCat): ReadonlyMap<string, string> {
  const made = indexes.get(words);
  if (made) return made;
  const known = new Map<string, string>();
  for (const entry of words) {
    const names = entry.split('|').map((name) => spelt(name, cat));
    const isOne = cat === 'place' || cat === 'name';
    for (const name of names) if (!known.has(name)) known.set(name, names.find((other) => isOne || other === name || isSlip(name, other, cat))!);
  }
  indexes.set(words, known);
  return known;
}

/** The word that somebody means: an elephent is an elephant. What is a word itself is no slip. */
export function wordMeant(text: string, cat: NpatCat, bank: NpatBank): string {
  const own = spelt(text, cat);
  const known = spellingsOf(bank[cat] ?? [], cat);
  if (known.has(own)) return known.get(own)!;
  if (cat !== 'name' && bank.isWord?.(ttWords(text).map(singular).join(''))) return own;
  const near = new Set([...known].flatMap(([word, meant]) => (isSlip(own, word, cat) ? [meant] : [])));
  return near.size === 1 ? [...near][0]! : own;
}
