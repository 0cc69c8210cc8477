import { chainLetters } from '@/games/questions/words/categoryChain';

/** A word with its other spellings: `Mumbai|Bombay`. */
export interface AtlasWord {
  names: string;
  lat?: number;
  lon?: number;
  /** Everybody knows it: no bonus, and bots may name it. */
  known: boolean;
}

interface Entry extends AtlasWord {
  id: number;
  /** The name that was meant, as it joins the chain. */
  name: string;
}

export interface WordList {
  /** The word that a text names, in the spelling that was typed where we have it. */
  find: (typed: string) => Entry | null;
  byLetter: (letter: string) => readonly Entry[];
  all: readonly Entry[];
}

/** The same for everything that sounds alike, as people write towns: `Ahmadabad`, `Thiruchirapalli`, `Kanpoor`. */
const soundOf = (letters: string) =>
  letters
    .replace(/ph/g, 'f')
    .replace(/(?<=[bcdgjkpst])h/g, '')
    .replace(/ee|y/g, 'i')
    .replace(/oo/g, 'u')
    .replace(/w/g, 'v')
    .replace(/z/g, 's')
    .replace(/q|ck/g, 'k')
    .replace(/(.)\1+/g, '$1')
    .replace(/(?!^)[aeo](?=.)/g, 'a');

const FEWEST_TO_GUESS = 5;

export function wordList(words: readonly AtlasWord[]): WordList {
  const all: Entry[] = [];
  const spelled = new Map<string, Entry>();
  const sounds = new Map<string, Entry | null>();
  const letters = new Map<string, Entry[]>();
  words.forEach((word, id) =>
    word.names.split('|').forEach((name, i) => {
      const own = chainLetters(name);
      if (own.length < 2 || spelled.has(own)) return;
      const entry = { ...word, id, name };
      spelled.set(own, entry);
      const sound = soundOf(own);
      // What could be two of them is neither.
      sounds.set(sound, sounds.has(sound) && sounds.get(sound)?.id !== id ? null : (sounds.get(sound) ?? entry));
      if (i > 0) return;
      all.push(entry);
      const mates = letters.get(own[0]!);
      if (mates) mates.push(entry);
      else letters.set(own[0]!, [entry]);
    }),
  );
  return {
    all,
    byLetter: (letter) => letters.get(letter) ?? [],
    find(typed) {
      const own = chainLetters(typed);
      return spelled.get(own) ?? (own.length >= FEWEST_TO_GUESS ? (sounds.get(soundOf(own)) ?? null) : null);
    },
  };
}

/** What the next word begins with. */
export const lastLetter = (name: string): string => chainLetters(name).at(-1) ?? '';
export const firstLetter = (name: string): string => chainLetters(name)[0] ?? '';
