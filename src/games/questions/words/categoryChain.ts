import { drawNorm } from '@/games/answers/drawNorm';
import { WORD_CATEGORIES, wordCategory, type WordCategory } from './wordCategories';

/** A word category as Atlas plays it. */
export interface AtlasCategoryMode {
  id: string;
  category: string;
  label: string;
  emoji: string;
  blurb: string;
}

export const ATLAS_CATEGORY_MODES: readonly AtlasCategoryMode[] = WORD_CATEGORIES.map(({ id, name, emoji, blurb }) => ({
  // Atlas has places of its own.
  id: id === 'places' ? 'famous_places' : id,
  category: id,
  label: name,
  emoji,
  blurb,
}));

export const atlasCategoryOf = (modeId: string): string | null =>
  ATLAS_CATEGORY_MODES.find(({ id }) => id === modeId)?.category ?? null;

/** What counts when the next word must begin with the last letter. */
export const chainLetters = (word: string): string => drawNorm(word).replace(/[^a-z]/g, '');

/** The words of a category, each under its normalised form. */
export interface CategoryChain {
  display: Record<string, string>;
  letters: Record<string, string>;
  byLetter: Record<string, string[]>;
  /** The word that a text names, by itself or by another spelling. */
  lookup: (text: string) => string | null;
}

function build({ words }: WordCategory): CategoryChain {
  const display: Record<string, string> = Object.create(null);
  const letters: Record<string, string> = Object.create(null);
  const byLetter: Record<string, string[]> = Object.create(null);
  const names = new Map<string, string>();
  for (const { w, a = [] } of words) {
    const [norm, own] = [drawNorm(w), chainLetters(w)];
    if (own.length < 2 || norm in display) continue;
    display[norm] = w;
    letters[norm] = own;
    (byLetter[own[0]!] ??= []).push(norm);
    for (const name of [w, ...a].map(drawNorm)) if (name && !names.has(name)) names.set(name, norm);
  }
  return { display, letters, byLetter, lookup: (text) => names.get(drawNorm(text)) ?? null };
}

const built = new Map<string, CategoryChain>();

export function categoryChain(id: string): CategoryChain | null {
  const category = wordCategory(id);
  if (!category) return null;
  const chain = built.get(id) ?? build(category);
  built.set(id, chain);
  return chain;
}
