import { clamp } from '@/core/clamp';
import type { BuzzType } from '@/core/records/buzzTypes';
import { isRecord, objectOf, str } from '@/core/records/readers';
import type { BuzzDetectCandidate } from './buzzSuggestions';

/** Finding the pages that a text talks about without an @. */

export interface KnownPage {
  id: string;
  slug: string;
  name: string;
  type: BuzzType | 'other';
  emoji?: string | null;
  aliases?: readonly string[];
}

const WORDS_READ = 120;
const GRAMS_MAX = 200;
const LINK = /https?:\/\/\S+/g;

const NAME = 0.9;
const ALIAS = 0.75;
const ONE_WORD = 0.6;
const PICKED_BY_AI = 0.7;

/** A text as bare words: letters of any script, digits and single spaces. */
export const wordForm = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[^a-z0-9\u00c0-\uffff]+/g, ' ')
    .trim();

/** The runs of up to `n` words in a text, the longest first. */
export function textGrams(text: unknown, n = 3): string[] {
  const words = wordForm(str(text).replace(LINK, ' ')).split(' ').filter(Boolean).slice(0, WORDS_READ);
  const grams = new Set<string>();
  for (let size = n; size > 0; size -= 1) {
    for (let at = 0; at + size <= words.length; at += 1) {
      const gram = words.slice(at, at + size).join(' ');
      if (gram.length >= 3 && gram.length <= 60) grams.add(gram);
      if (grams.size === GRAMS_MAX) return [...grams];
    }
  }
  return [...grams];
}

function matchIn(grams: ReadonlySet<string>, { name, aliases = [] }: KnownPage): { match: string; confidence: number } | null {
  const named = wordForm(name);
  if (grams.has(named) && named.includes(' ')) return { match: named, confidence: NAME };
  const alias = aliases.map(wordForm).find((word) => grams.has(word));
  if (alias) return { match: alias, confidence: ALIAS };
  return grams.has(named) ? { match: named, confidence: ONE_WORD } : null;
}

export function lexicalCandidates(text: unknown, pages: readonly (KnownPage | null | undefined)[], exclude: readonly string[] = []): BuzzDetectCandidate[] {
  const grams = new Set(textGrams(text));
  return pages
    .flatMap((page): BuzzDetectCandidate[] => {
      const found = page && !exclude.includes(page.id) ? matchIn(grams, page) : null;
      if (!page || !found) return [];
      const { id, slug, name, type, emoji = null } = page;
      return [{ entity: { id, slug, name, type, emoji }, ...found, source: 'lexical' }];
    })
    .sort((a, b) => b.confidence - a.confidence || b.match.length - a.match.length || (a.entity.name < b.entity.name ? -1 : 1));
}

const hundredths = (value: number) => Math.round(value * 100) / 100;

/** Puts the pages that a language model picked first; the others count half. */
export function mergeAiRanking(candidates: readonly BuzzDetectCandidate[], ai: unknown): BuzzDetectCandidate[] {
  const picks = new Map<number, number>();
  for (const pick of isRecord(ai) && Array.isArray(ai.picks) ? (ai.picks as unknown[]) : []) {
    const { i, confidence } = objectOf(pick);
    if (typeof i !== 'number' || !candidates[i]) continue;
    const sure = typeof confidence === 'number' && Number.isFinite(confidence) ? clamp(confidence, 0, 1) : PICKED_BY_AI;
    picks.set(i, Math.max(sure, picks.get(i) ?? 0));
  }
  if (picks.size === 0) return [...candidates];
  return candidates
    .map((candidate, i): BuzzDetectCandidate => {
      const sure = picks.get(i);
      if (sure === undefined) return { ...candidate, confidence: hundredths(candidate.confidence / 2) };
      return { ...candidate, confidence: hundredths(sure), source: 'ai' };
    })
    .sort((a, b) => b.confidence - a.confidence);
}

/** How long the writer has to pause before the server is asked. */
export const DETECT_PAUSE_MS = 900;
const LEAST_TO_DETECT = 4;

/** Whether the words have changed since the text that was last sent; spaces and marks don't matter. */
export function shouldDetect(text: string, lastSent?: string | null): boolean {
  const words = wordForm(text);
  return words.length >= LEAST_TO_DETECT && words !== wordForm(lastSent ?? '');
}

export const detectSuggestions = (
  candidates: readonly BuzzDetectCandidate[],
  taggedIds: readonly string[],
  dismissedIds: readonly string[],
  n: number,
): BuzzDetectCandidate[] => {
  const settled = new Set([...taggedIds, ...dismissedIds].map((id) => id.toLowerCase()));
  return candidates.filter(({ entity }) => !settled.has(entity.id.toLowerCase())).slice(0, n);
};

/** Leads in the name of the page, which a question mark follows. */
export const detectPrompt = ({ confidence }: BuzzDetectCandidate): string => (confidence >= ALIAS ? 'Roasting' : 'Talking about');
