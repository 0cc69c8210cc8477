import { capital } from '@/core/capital';
import { drawNorm } from '@/games/answers/drawNorm';
import { singular } from '@/games/answers/singular';
import { initials } from '@/games/answers/ttMatch';
import { chainLetters } from '@/games/questions/words/categoryChain';

/** A word with its other spellings: `Mumbai|Bombay`. */
export interface AtlasWord {
  names: string;
  lat?: number;
  lon?: number;
  /** Everybody knows it: no bonus, and bots may name it. */
  known: boolean;
}

export interface Entry extends AtlasWord {
  id: number;
  /** The name that was meant, as it joins the chain. */
  name: string;
  /** Of a dish that stands on no list: what it is, after all. */
  kind?: string;
}

export interface WordList {
  /** The word that a text names, in the spelling that was typed where we have it. */
  find: (typed: string) => Entry | null;
  byLetter: (letter: string) => readonly Entry[];
  all: readonly Entry[];
}

/** The same for all ways to write a sound: `Kanpoor`, `Golgapa`, `Wada`. Nobody who needs a Z or a Q gets away with `Zurat` or `Qochi`. */
const soundOf = (letters: string) =>
  letters
    .replace(/ph/g, 'f')
    .replace(/(?<=[bcdgjkpst])h/g, '')
    .replace(/(?!^)(ee|y)/g, 'i')
    .replace(/(?!^)oo/g, 'u')
    .replace(/w/g, 'v')
    .replace(/(?!^)z/g, 's')
    .replace(/(?!^)(q|ck)/g, 'k')
    .replace(/([a-z])\1+/g, '$1');

/** Of the vowels within a name, few people are sure: `Ahmadabad`, `Thiruchirapalli`. */
const nameSoundOf = (letters: string) => soundOf(letters).replace(/(?!^)[aeo](?=.)/g, 'a');

/** Hindi words in the singular, as everybody writes them: `Pakode`, `Pao Bhaji`, `Gazar`, `Yeh Jawani`. */
const wordSoundOf = (letters: string) =>
  soundOf(
    singular(letters)
      .replace(/(?<!e)e$/, 'a')
      .replace(/ao/g, 'av')
      .replace(/z/g, 'j')
      .replace(/(?<=[aeiou])h(?![aeiou])/g, '')
      // ड़ is an r to some and a d to others.
      .replace(/(?<=[aeioubhpvw])dh?(?!d)/g, 'r'),
  );

/** Other spellings are listed as thumbs write them: `imli`, `gajar ka halwa`, `ddlj`. */
function written(name: string, main: string): string {
  if (name !== name.toLowerCase()) return name;
  return name === initials(main) || /^[^aeiouy ]+$/.test(name) ? name.toUpperCase() : name.split(' ').map(capital).join(' ');
}

/** What listens to a text of at least so many letters. */
const NAMES = [{ hear: nameSoundOf, from: 5 }];
const WORDS = [{ hear: wordSoundOf, from: 5 }, { hear: nameSoundOf, from: 7 }];

/** In lists of Hindi words, `isSpoken`, more spellings count than among names, where Sadika isn't Sarika. */
export function wordList(words: readonly AtlasWord[], isSpoken = false): WordList {
  const all: Entry[] = [];
  const spelled = new Map<string, Entry>();
  const ears = (isSpoken ? WORDS : NAMES).map((ear) => ({ ...ear, heard: new Map<string, Entry | null>() }));
  const letters = new Map<string, Entry[]>();
  words.forEach((word, place) => {
    const names = word.names.split('|');
    // Momos are on two lists, and still one word.
    const id = spelled.get(drawNorm(names[0]!))?.id ?? place;
    names.forEach((name, i) => {
      const [own, first] = [drawNorm(name), firstLetter(name)];
      if (chainLetters(name).length < 2 || spelled.has(own)) return;
      const entry = { ...word, id, name: written(name, names[0]!) };
      spelled.set(own, entry);
      for (const { hear, heard } of ears) {
        const sound = hear(own);
        // What could be two of them is neither.
        heard.set(sound, heard.has(sound) && heard.get(sound)?.id !== id ? null : (heard.get(sound) ?? entry));
      }
      if (i > 0) return;
      all.push(entry);
      const mates = letters.get(first);
      if (mates) mates.push(entry);
      else letters.set(first, [entry]);
    });
  });
  const short = new Map<string, Entry | null>();
  for (const entry of isSpoken ? all : []) {
    const letters = initials(entry.name);
    // HTTYD says it all; three letters would hit some film or other.
    if (letters.length > 3) short.set(letters, short.has(letters) ? null : { ...entry, name: letters.toUpperCase() });
  }
  const named = (own: string) =>
    spelled.get(own) ?? short.get(own) ?? ears.map(({ hear, from, heard }) => (own.length < from ? null : heard.get(hear(own)))).find(Boolean);
  return {
    all,
    byLetter: (letter) => letters.get(letter) ?? [],
    // Dhoom 2 is no Dhoom, but the seventh part of whatever stands for it all.
    find: (typed) => named(drawNorm(typed)) ?? named(drawNorm(typed).replace(/\d+$/, '')) ?? null,
  };
}

/** What the next word begins with. */
export const lastLetter = (name: string): string => chainLetters(name).at(-1) ?? '';
export const firstLetter = (name: string): string => chainLetters(name)[0] ?? '';
