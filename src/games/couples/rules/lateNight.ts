/*
 * Supplies the flirty decks, a seeded order to deal them in, and the word filter that keeps them
 * mild. The banned terms are compiled once, when the module loads, and spicyViolations runs a text
 * against that list and returns the terms it found. spicyAllText gathers the decks, the date
 * cards, the level names and the share texts, so that one pass of the filter can cover them.
 */
import dares from '../content/dares.json';
import prompts from '../content/late-night.json';
import truths from '../content/truths.json';
import { pickIndices } from './basics';
import { DATE_BANK } from './dates';

export const RAAT_GAME_ID = 'couples-raat-ki-baatein';
export const TRUTH_GAME_ID = 'couples-truth-or-pyaar';

export type RaatLevel = 1 | 2 | 3;

export const RAAT_LEVELS: readonly { level: RaatLevel; name: string; blurb: string }[] = [
  { level: 1, name: 'Halki Baatein', blurb: 'Light and warm' },
  { level: 2, name: 'Dil Ki Baat', blurb: 'A little vulnerable' },
  { level: 3, name: 'Sapne', blurb: 'Dreamy future' },
];

export const RAAT_BANK: Readonly<Record<RaatLevel, readonly string[]>> = prompts;
export const TRUTH_BANK: readonly string[] = truths;
export const DARE_BANK: readonly string[] = dares;

/** Flirty stays flirty: with one of these a line is something else. */
const SPICY_BANNED: readonly string[] = [
  'sex', 'sexual', 'naked', 'nude', 'undress', 'strip', 'take off your clothes', 'without clothes', 'lingerie', 'underwear', 'bra', 'panties',
  'orgasm', 'foreplay', 'intercourse', 'erotic', 'horny', 'moan', 'lap dance', 'make out', 'suhagraat', 'kamasutra', 'sleep with me',
]; // prettier-ignore

const banned = SPICY_BANNED.map((term) => {
  const literal = term.replace(/[.*+?^${}()|[\]\\]/g, String.raw`\$&`);
  // A letter on either side prevents a match, so "bra" is not found in "brave", while a digit or
  // punctuation mark beside it does not hide it. Without the g flag, test() keeps no position
  // between calls, which lets these shared patterns be reused.
  return { term, found: new RegExp(`(?<![A-Za-z])${literal}(?![A-Za-z])`, 'i') };
});

export const spicyViolations = (text: string): string[] => banned.filter(({ found }) => found.test(text)).map(({ term }) => term);

/**
 * The size is both the range and the count, so the whole deck is dealt.
 */
export const spicyDeck = (seed: number, size: number): number[] => pickIndices(seed, size, size);

export function spicyShareText(game: string): string {
  const names: Partial<Record<string, string>> = { raat: 'Late Night Talks', truth: 'Truth or Dare: Couple Mode' };
  return `We played ${names[game] ?? 'Date Night Deck'} on Quipzy 💞`;
}

/** Every line of the flirty decks, for whoever checks them. */
export const spicyAllText = (): string[] => [
  ...RAAT_LEVELS.flatMap(({ level }) => RAAT_BANK[level]),
  ...TRUTH_BANK,
  ...DARE_BANK,
  ...DATE_BANK.flatMap(({ title, detail }) => [title, detail]),
  ...RAAT_LEVELS.flatMap(({ name, blurb }) => [name, blurb]),
  ...['raat', 'truth', 'date'].map(spicyShareText),
];
