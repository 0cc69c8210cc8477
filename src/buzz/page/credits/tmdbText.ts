import { objectOf, type Raw, list } from '@/core/records/readers';
import { onOneLine } from '@/core/onOneLine';

/** How records of The Movie Database are read: a field of another kind counts as missing. */

export const clean = (value: unknown): string => (typeof value === 'string' ? onOneLine(value) : '');
export const cleanOrNull = (value: unknown, max = Infinity): string | null => clean(value).slice(0, max) || null;

export const rows = (value: unknown): Raw[] => list(value, (row) => row);

export function yearOf(date: unknown): number | null {
  const [year] = /^\d{4}/.exec(clean(date)) ?? [];
  return year ? Number(year) : null;
}

/** The id of another well-known film site, as far as it looks like one. */
export function imdbId(raw: Raw, prefix: 'tt' | 'nm'): string | null {
  const id = clean(objectOf(raw.external_ids).imdb_id) || clean(raw.imdb_id);
  return new RegExp(`^${prefix}\\d{5,10}$`).test(id) ? id : null;
}

const SENTENCE_END = /[.!?] /g;

/** Cuts a long text after a sentence, else after a word. */
export function trimOverview(value: unknown, max = 300): string | null {
  const whole = clean(value);
  if (whole.length <= max) return whole || null;
  const cut = whole.slice(0, max);
  const end = [...cut.matchAll(SENTENCE_END)].at(-1)?.index ?? -1;
  if (end >= max / 2) return cut.slice(0, end + 1);
  const space = cut.lastIndexOf(' ');
  return `${cut.slice(0, space > max / 2 ? space : max - 1).replace(/[,;:\-\s]+$/, '')}…`;
}
