/*
 * Builds the word categories when the module loads, from drawing words, film groups and the film
 * lists of four languages. Building the film categories also fills DRAW_FILMS, and each category
 * holds only keys into it. WORD_CATEGORIES then turns those keys into entries with hints, so it
 * must stay below DRAW_FILM_CATEGORIES, BLURBS and HINTS.
 */
import drawWords from '@/games/draw/content/words.json';
import { drawNorm, type Word } from '@/games/answers/drawNorm';
import { type CuratedFilm, cinemaFacts, titleLeak } from '../cinema/curatedCards';
import bollywood from '../cinema/content/bollywood.json';
import hollywood from '../cinema/content/hollywood.json';
import kollywood from '../cinema/content/kollywood.json';
import tollywood from '../cinema/content/tollywood.json';
import filmWords from './filmWords.json';

/** Words by their theme, for games that draw them or chain them. Heavy: only for screens that play with them. */

const LANGS = ['te', 'ta', 'hi', 'en'] as const;
export type FilmLang = (typeof LANGS)[number];

export interface WordEntry extends Word {
  lang?: FilmLang;
  /** A hint that gives nothing away. */
  h?: string;
}

export interface WordCategory {
  id: string;
  name: string;
  emoji: string;
  blurb: string;
  lang: string;
  words: readonly WordEntry[];
}

const CINEMA = { te: tollywood, ta: kollywood, hi: bollywood, en: hollywood } as unknown as Record<
  FilmLang,
  { films: readonly CuratedFilm[] }
>;

/**
 * "Sholay" in Hindi becomes "hi|sholay". The language keeps films of the same title apart.
 */
const keyOf = (lang: string, title: string) => `${lang}|${drawNorm(title)}`;

/** Films by language and title. */
export const DRAW_FILMS: Record<string, WordEntry> = {};

/**
 * Returns the key and, on the way, enters the film. The first entry stays, so a film in several
 * groups is one shared object. Other spellings are looked up by the exact title, not the
 * normalised one.
 */
function addFilm(lang: FilmLang, w: string): string {
  const key = keyOf(lang, w);
  const a = (filmWords.aliases[lang] as Record<string, string[]>)[w];
  DRAW_FILMS[key] ??= { w, ...(a && { a }), lang };
  return key;
}

interface FilmCategory {
  name: string;
  emoji: string;
  films: readonly string[];
}

/**
 * The first groups name their titles for each language; an industry group takes every film in the
 * list of its language.
 */
export const DRAW_FILM_CATEGORIES: Record<string, FilmCategory> = Object.fromEntries([
  ...filmWords.groups.map(({ id, films, ...group }) => [
    id,
    { ...group, films: LANGS.flatMap((lang) => films[lang].map((title) => addFilm(lang, title))) },
  ]),
  ...filmWords.industryGroups.map(({ id, lang, ...group }) => [
    id,
    { ...group, films: CINEMA[lang as FilmLang].films.map(([title]) => addFilm(lang as FilmLang, title)) },
  ]),
]);

export const DRAW_COUNTRIES: readonly WordEntry[] = drawWords.countries.words;
export const DRAW_PLACES: readonly WordEntry[] = drawWords.places.words;

const BLURBS: Partial<Record<string, string>> = {
  latest: '2024–26 releases, mostly Telugu, Tamil & Hindi',
  trending: 'The films everyone is talking about',
  blockbusters: 'Box-office monsters',
  hits: 'Crowd favourites',
  classics: 'Golden oldies up to 2005',
  telugu_hits: 'Tollywood hits only',
  tamil_hits: 'Kollywood hits only',
  hindi_hits: 'Bollywood hits only',
};

/**
 * In each film's tuple the title comes first and the hint fifth.
 */
const HINTS = new Map(LANGS.flatMap((lang) => CINEMA[lang].films.map(([title, , , , hint]) => [keyOf(lang, title), hint] as const)));

/**
 * Looks for a hint under the title, then under its other spellings, as the film lists may use one
 * of those. A hint is dropped if titleLeak finds any of the names in it, or if cinemaFacts finds
 * more than one fact. The entry is copied, so those in DRAW_FILMS stay without hints.
 */
function withHint(entry: WordEntry): WordEntry {
  const names = [entry.w, ...(entry.a ?? [])];
  const h = names.map((name) => HINTS.get(keyOf(entry.lang!, name))).find(Boolean);
  return h && !names.some((name) => titleLeak(h, name)) && cinemaFacts(h).length <= 1 ? { ...entry, h } : entry;
}

export const WORD_CATEGORIES: readonly WordCategory[] = [
  ...Object.entries(DRAW_FILM_CATEGORIES).map(([id, { name, emoji, films }]) => ({
    id,
    name,
    emoji,
    blurb: BLURBS[id] ?? '',
    lang: 'mixed',
    words: films.map((key) => withHint(DRAW_FILMS[key]!)),
  })),
  { id: 'countries', name: 'Countries', emoji: '🌍', blurb: 'Drawable, famous countries', lang: 'en', words: DRAW_COUNTRIES },
  { id: 'places', name: 'Famous places', emoji: '🗼', blurb: 'Landmarks in India and abroad', lang: 'en', words: DRAW_PLACES },
];

/**
 * Compares ids one by one and gives null for an unknown one, which categoryChain passes on.
 */
export const wordCategory = (id: string): WordCategory | null => WORD_CATEGORIES.find((category) => category.id === id) ?? null;
