/*
 * Turns the bundled language packs into uniform cards for the team games. A deck id is mapped to a
 * kind of pack, and `packCards` converts that kind's entries for one language or deals all
 * languages alternately for “mix”. The language lists also supply the types, so picks and packs
 * are checked against each other.
 */
import EN from '../questions/packs/en.json';
import HI from '../questions/packs/hi.json';
import type { LanguagePack, PackItem } from '../questions/packs/LanguagePack';
import TA from '../questions/packs/ta.json';
import TE from '../questions/packs/te.json';

export type PackKind = keyof LanguagePack;

export const LANG_PACKS: Record<(typeof CONTENT_LANGS)[number], LanguagePack> = { hi: HI, te: TE, ta: TA, en: EN };
/**
 * The order counts: a mix deals its languages in this sequence. “mix” is a pick but not a
 * language, so it is absent here.
 */
export const CONTENT_LANGS = ['hi', 'te', 'ta', 'en'] as const;

export const LANG_OPTIONS = [
  { id: 'hi', script: 'हिंदी', label: 'Hindi', flag: '🇮🇳' },
  { id: 'te', script: 'తెలుగు', label: 'Telugu', flag: '🇮🇳' },
  { id: 'ta', script: 'தமிழ்', label: 'Tamil', flag: '🇮🇳' },
  { id: 'en', script: 'English', label: 'English', flag: '🌍' },
  { id: 'mix', script: 'Mix', label: 'All languages', flag: '🌐' },
] as const;

export type LangPick = (typeof LANG_OPTIONS)[number]['id'];

/** A card as teams play it. */
export interface LangCard {
  lang: (typeof CONTENT_LANGS)[number];
  difficulty: number;
  prompt: string;
  answer: string;
  native?: string;
  forbidden?: readonly string[];
}

/**
 * Several decks may share one kind. A deck that is not listed yields undefined, and `deckCards`
 * then looks for its cards elsewhere.
 */
const DECK_PACK_KIND = new Map<string, PackKind>([
  ['forehead-desi', 'headsup'],
  ['hum-song', 'songs'],
  ['filmy-dialogue', 'dialogues'],
  ['rapid-fire', 'rapid'],
  ['dumsharas', 'movies'],
  ['movie', 'movies'],
  ['movie-en', 'movies'],
  ['taboo', 'taboo'],
]);

const INSTRUCTIONS: Partial<Record<PackKind, string>> = {
  // One game acts the film, another tells it: each says so itself.
  movies: '',
  songs: 'Hum only. No words.',
  headsup: 'Never say the word.',
};

export const isLangPick = (value: unknown): value is LangPick => LANG_OPTIONS.some(({ id }) => id === value);
export const langLabel = (id: LangPick): string => LANG_OPTIONS.find((option) => option.id === id)!.label;
export const packKindForDeck = (deckId: string): PackKind | undefined => DECK_PACK_KIND.get(deckId);
export const defaultLangForDeck = (deckId: string): LangPick => (deckId === 'movie-en' ? 'en' : 'hi');

type Entry = PackItem & { answer?: string; forbidden?: readonly string[] };

function toCard(kind: PackKind, lang: LangCard['lang'], { text, answer = '', hint, d = 1, native, forbidden }: Entry): LangCard {
  const card = { lang, difficulty: d, ...(native && { native }) };
  const told = INSTRUCTIONS[kind];
  // For kinds with an entry in `INSTRUCTIONS` the text is the secret, so it becomes the answer,
  // and the prompt holds only hint and instruction. The test is against undefined, so being listed
  // is what counts.
  if (told !== undefined) return { ...card, prompt: [hint, told].filter(Boolean).join(' · '), answer: text };
  return kind === 'taboo' ? { ...card, prompt: text, answer: text, ...(forbidden && { forbidden }) } : { ...card, prompt: text, answer };
}

/** One card of each in turn, until all are used. */
export function interleaved<Card>(lists: readonly (readonly Card[])[]): Card[] {
  // The leading 0 keeps the result at 0 when there are no lists; `Math.max` alone would give
  // -Infinity.
  const longest = Math.max(0, ...lists.map(({ length }) => length));
  // Shorter lists simply drop out: [a, b, c] and [d] become a, d, b, c.
  return Array.from({ length: longest }, (_, i) => lists.flatMap((list) => (i < list.length ? [list[i]!] : []))).flat();
}

export function packCards(kind: PackKind, pick: LangPick): LangCard[] {
  const of = (lang: LangCard['lang']) => (LANG_PACKS[lang][kind] as readonly Entry[]).map((entry) => toCard(kind, lang, entry));
  return pick === 'mix' ? interleaved(CONTENT_LANGS.map(of)) : of(pick);
}
