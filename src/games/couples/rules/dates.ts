/*
 * Filters the bank of date ideas by tag, and reads and toggles a list of favourite ids.
 */
import { parseJson } from '@/core/parseJson';
import bank from '../content/dates.json';
import labels from '../content/labels.json';

export const DATE_GAME_ID = 'couples-date-night';

export interface DateIdea {
  id: string;
  title: string;
  detail: string;
  tags: readonly string[];
}

export const DATE_BANK: readonly DateIdea[] = bank;
export const DATE_TAG_LABEL: Readonly<Record<string, string>> = labels.dateTags;

/** The ideas that are still there, each once. */
export function dateParseFavs(text: string | null | undefined): string[] {
  const stored = parseJson(text ?? '');
  // Ids are checked against the bank, so a favourite whose idea was taken out drops away. A stored
  // value that isn't an array gives an empty list.
  const known = new Set(DATE_BANK.map(({ id }) => id));
  const ids = Array.isArray(stored) ? stored.filter((id): id is string => typeof id === 'string' && known.has(id)) : [];
  return [...new Set(ids)];
}

/**
 * The input stays as it is: ['a', 'b'] toggled with 'a' gives ['b'], with 'c' ['a', 'b', 'c'].
 */
export const dateToggleFav = (favs: readonly string[], id: string): string[] =>
  favs.includes(id) ? favs.filter((each) => each !== id) : [...favs, id];

export const dateFilter = (tag: string): DateIdea[] => DATE_BANK.filter(({ tags }) => tag === 'all' || tags.includes(tag));
