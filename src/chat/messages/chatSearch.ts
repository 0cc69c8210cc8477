import { clipLine } from '@/core/clipLine';
import { cutAt } from '@/core/cutAt';
import { onOneLine } from '@/core/onOneLine';

const DM_SEARCH_MIN = 2;
const DM_SEARCH_MAX = 100;

interface HighlightPart {
  text: string;
  hit: boolean;
}

/** What to search for, or null when there is too little or too much of it. */
export function normalizeSearch(query: unknown): string | null {
  const term = typeof query === 'string' ? onOneLine(query) : '';
  return term.length >= DM_SEARCH_MIN && term.length <= DM_SEARCH_MAX ? term : null;
}

/** For a LIKE pattern whose escape character is the backslash. */
export const escapeLike = (text: string): string => text.replace(/[\\%_]/g, '\\$&');

/** Lower case of the same length, so that places in it hold for the text as written: "İ" alone would grow. No apostrophe is curled. */
const lower = (text: string) => text.replaceAll('’', "'").replace(/[^]/gu, (sign) => {
  const small = sign.toLowerCase();
  return small.length === sign.length ? small : sign;
});

/** One line of the text, around the first hit. */
export function searchSnippet(text: string, term: string, max = 80): string {
  const line = onOneLine(text);
  if (line.length <= max) return line;
  const hit = lower(line).indexOf(lower(term));
  if (hit < 0) return clipLine(line, max);
  const start = cutAt(line, Math.max(0, Math.min(hit - Math.floor((max - term.length) / 2), line.length - max))).length;
  const end = start + max;
  return `${start > 0 ? '…' : ''}${cutAt(line, end).slice(start).trim()}${end < line.length ? '…' : ''}`;
}

export function highlightParts(text: string, term: string): HighlightPart[] {
  const wanted = lower(term.trim());
  if (!wanted) return [{ text, hit: false }];
  const parts: HighlightPart[] = [];
  const searched = lower(text);
  let at = 0;
  for (let hit = searched.indexOf(wanted); hit >= 0; hit = searched.indexOf(wanted, at)) {
    if (hit > at) parts.push({ text: text.slice(at, hit), hit: false });
    at = hit + wanted.length;
    parts.push({ text: text.slice(hit, at), hit: true });
  }
  if (at < text.length || !parts.length) parts.push({ text: text.slice(at), hit: false });
  return parts;
}
