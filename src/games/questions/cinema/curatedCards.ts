/*
 * Turns the curated films and songs into game cards without letting a prompt tell its own title.
 * cinemaFacts finds the years and people in a text, and titleLeak finds a title word in it.
 * songHint uses both to choose a hint from a song's albums, while film prompts use cinemaFacts to
 * decide whether a fact must be added. The name lists are prepared once, when the module loads.
 */
import type { GameCard } from '@/games/catalogue/spec/GameSpec';
import names from './content/names.json';

/** Title, fact, clue, title in emoji, hint, difficulty. */
export type CuratedFilm = readonly [title: string, fact: string, clue: string, emoji: string, hint: string, difficulty: number];

export interface CuratedSong {
  title: string;
  emoji: string;
  /** The films or albums that it comes from, parted by ";". */
  album: string;
}

/** Marks questions about films and songs. */
export const CINEMA_COLLECTION_TAG = 'cinema';

/**
 * The lookarounds keep four digits of a longer number from passing as a year: "12019" holds none.
 */
const YEAR = /(?<!\d)(?:19|20)\d\d(?!\d)/g;
/**
 * Longest first, so that a full name claims its place before a shorter name inside it is tried.
 * toSorted leaves the imported list as it is.
 */
const PEOPLE = names.people.toSorted((a, b) => b.length - a.length);
const STOP_WORDS = new Set(names.stopWords);
const isLetter = (char: string | undefined) => !!char && /\p{L}/u.test(char);

/** The years and people that a text names. */
export function cinemaFacts(text: string): string[] {
  // match gives null where there is no year, and a Set made from null is empty.
  const found = new Set<string>(text.match(YEAR));
  const taken: [start: number, end: number][] = [];
  for (const person of PEOPLE) {
    for (let at = text.indexOf(person); at >= 0; at = text.indexOf(person, at + 1)) {
      const end = at + person.length;
      const inside = taken.some(([from, to]) => at >= from && at < to);
      // A name must stand as a word of its own; the start and end of the text count as no letter.
      if (inside || isLetter(text[at - 1]) || isLetter(text[end])) continue;
      taken.push([at, end]);
      found.add(person);
    }
  }
  return [...found];
}

const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** The title word that a text gives away. */
export function titleLeak(text: string, title: string): string | undefined {
  // Words under three characters and stop words are too common to give a title away.
  const titleWords = wordsOf(title).filter((word) => word.length >= 3 && !STOP_WORDS.has(word));
  for (const word of wordsOf(text)) {
    const leak = titleWords.find((own) => {
      const [short, long] = word.length < own.length ? [word, own] : [own, word];
      // Equal words leak from three characters on, but a mere beginning needs four: "kingdom"
      // tells "king", while "catwalk" doesn't tell "cat".
      return short === long || (short.length >= 4 && long.startsWith(short));
    });
    if (leak) return leak;
  }
  return undefined;
}

/** Where a song comes from, as far as that doesn't tell its title. */
export function songHint({ title, album }: CuratedSong): string {
  // Pieces are tried in their order. Each loses its brackets and whatever follows " and " or "
  // featuring ", and is passed over if it is empty, leaks the title or names more than one year or
  // person.
  const from = album
    .split(';')
    .map((piece) => piece.replace(/\s*\([^)]*\)/g, '').split(/\s(?:and|featuring)\s/, 1)[0]!.trim())
    .find((piece) => piece && !titleLeak(piece, title) && cinemaFacts(piece).length <= 1);
  // A bare number would read like a year or a count, so "96" is introduced as a film.
  if (from) return /^[\d.]+$/.test(from) ? `the film “${from}”` : from;
  const { length } = title.trim().split(/\s+/);
  return length === 1 ? '1 word' : `${length} words`;
}

const MIME_RULE = 'Actor only: show the word count, then mime the title. No speaking, sounds or spelling.';
export const emojiPrompt = (emoji: string, hint: string) => `${emoji} — Hint: ${hint}`;

function filmPrompt([, fact, clue, emoji, hint]: CuratedFilm, gameType: string): string {
  if (gameType === 'emoji_decode') return emojiPrompt(emoji, hint);
  if (gameType === 'act_it_out') return MIME_RULE;
  // A clue that already names a year or person needs no fact on top. An empty fact adds no
  // brackets.
  return fact && cinemaFacts(clue).length === 0 ? `${clue} (${fact})` : clue;
}

export const curatedMovieCards = (films: readonly CuratedFilm[], gameType: string): GameCard[] =>
  films.map((film) => ({ prompt: filmPrompt(film, gameType), answer: film[0], difficulty: film[5] }));

export const curatedSongCards = (songs: readonly CuratedSong[]): GameCard[] =>
  songs.map((song) => ({ prompt: emojiPrompt(song.emoji, songHint(song)), answer: song.title, difficulty: 1 }));
