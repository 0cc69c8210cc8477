/*
 * Turns what was found for the word at the caret into rows of one shape, whether tags, people or
 * Buzz pages. Each builder limits its list and works out how much of the label has been typed,
 * while value holds the bare text to insert.
 */
import type { BuzzSuggestion } from '@/buzz/buzzSuggestions';
import { typeLabel } from '@/core/posts/buzzBadge';
import { type MentionToken, rankPeople } from './mentionRules';
import type { Mixed, SuggestedPerson } from './mentionSources';

export interface SuggestionRow {
  key: string;
  label: string;
  /** So many letters of the label have been typed. */
  match: number;
  sub?: string;
  seed?: string;
  url?: string | null;
  badge?: 'Friend';
  /** What stands in the text after the sign. */
  value: string;
  buzz?: BuzzSuggestion;
}

const TAGS = 6;
const PEOPLE = 6;
const MIXED = 5;

/**
 * A tag typed in full is dropped, as it has nothing left to complete. The sign counts as typed:
 * "ch" matches 3 letters of "#chai". A count of 1 isn't shown.
 */
export const tagRows = ({ query }: MentionToken, found: readonly { tag: string; count: number }[]): SuggestionRow[] =>
  found
    .filter(({ tag }) => tag.startsWith(query) && tag !== query)
    .slice(0, TAGS)
    .map(({ tag, count }) => ({
      key: `#${tag}`,
      label: `#${tag}`,
      match: 1 + query.length,
      ...(count > 1 && { sub: String(count) }),
      value: tag,
    }));

/**
 * The ranking also lets through names that don't begin with the query; those get a match of 0. A
 * mixed list has room for one person fewer.
 */
export const personRows = (
  { query }: MentionToken,
  friends: readonly SuggestedPerson[],
  others: readonly SuggestedPerson[],
  mixed: boolean,
): SuggestionRow[] =>
  rankPeople(query, friends, others, mixed ? MIXED : PEOPLE).map(({ person: { username, avatar_url }, friend }) => ({
    key: `@${username}`,
    label: `@${username}`,
    match: username.toLowerCase().startsWith(query) ? 1 + query.length : 0,
    seed: username,
    url: avatar_url,
    ...(friend && { badge: 'Friend' as const }),
    value: username,
  }));

/**
 * These labels carry no sign, so the match is the query's length without the extra 1.
 */
export const buzzRows = ({ query }: MentionToken, { buzz }: Pick<Mixed, 'buzz'>): SuggestionRow[] =>
  buzz.slice(0, MIXED).map((page) => ({
    key: page.id,
    label: page.name,
    match: page.name.toLowerCase().startsWith(query) ? query.length : 0,
    sub: typeLabel(page.type),
    value: page.name,
    buzz: page,
  }));
