/*
 * Builds suggestions of pages and people, and lists of pages found in a text, out of loose
 * records. There are two ways in: toSuggestions and toCandidates read an answer whose flags are
 * real booleans, while shapeAutocomplete reads database rows. Both ways end in the same suggestion
 * types, so the code that shows them need not know where a hit came from. Records that cannot be
 * used are left out without an error.
 */
import { clamp } from '@/core/clamp';
import { type BuzzType, isBuzzType, toBuzzType } from '@/core/records/buzzTypes';
import { list, num, objectOf, type Raw, str, strOrNull } from '@/core/records/readers';
import { cappedLink, count, httpsLink } from './buzzReaders';
import { type BuzzRef, isReachable, toRef } from './buzzRecords';

/** A page to search for or to mention; `insert` is what the text gets. */
export interface BuzzSuggestion {
  kind: 'buzz';
  id: string;
  slug: string;
  name: string;
  type: BuzzType | 'other';
  emoji: string | null;
  dp_url?: string | null;
  verified: boolean;
  followers: number;
  insert: string;
}

export interface PersonSuggestion {
  kind: 'person';
  id: string;
  username: string;
  avatar_url: string | null;
  verified: boolean;
  friend: boolean;
  insert: string;
}

/** A page that was found in a text. */
export interface BuzzDetectCandidate {
  entity: BuzzRef;
  confidence: number;
  /** The words that gave it away. */
  match: string;
  source: 'ai' | 'lexical';
}

export function toBuzzSuggestion(raw: Raw): BuzzSuggestion {
  const name = str(raw.name);
  return {
    kind: 'buzz',
    dp_url: cappedLink(raw.dp_url),
    id: str(raw.id),
    slug: str(raw.slug),
    name,
    type: toBuzzType(raw.type),
    emoji: strOrNull(raw.emoji),
    verified: raw.verified === true,
    followers: count(raw.followers),
    insert: str(raw.insert) || `@${name}`,
  };
}

/**
 * The flags count only when they are exactly true, so a 1 from a database would read as false
 * here; such rows belong in shapeAutocomplete.
 */
export function toPerson(raw: Raw): PersonSuggestion {
  const username = str(raw.username);
  return {
    kind: 'person',
    id: str(raw.id),
    username,
    avatar_url: strOrNull(raw.avatar_url),
    verified: raw.verified === true,
    friend: raw.friend === true,
    insert: str(raw.insert) || `@${username}`,
  };
}

export const toSuggestions = (answer: Raw) => ({
  people: list(answer.people, toPerson).filter(({ username }) => username),
  buzz: list(answer.buzz, toBuzzSuggestion).filter((hit) => isReachable(hit) && hit.name),
});

/**
 * Confidence is held between 0 and 1, so 1.4 becomes 1, and a source other than 'ai' counts as
 * 'lexical'.
 */
export const toCandidates = (raw: unknown): BuzzDetectCandidate[] =>
  list(
    raw,
    ({ entity, confidence, match, source }): BuzzDetectCandidate => ({
      entity: toRef(objectOf(entity)),
      confidence: clamp(count(confidence), 0, 1),
      match: str(match),
      source: source === 'ai' ? source : 'lexical',
    }),
  ).filter(({ entity }) => isReachable(entity));

const SUGGESTED = 6;

/**
 * Keeps the first row of each key in the order received. Repeats and empty keys take up no place:
 * with a limit of 2, the keys a, a, empty, b, c give a and b.
 */
const firstOf = <Row>(rows: readonly Row[], keyOf: (row: Row) => string, limit: number): Row[] => {
  const found = new Map<string, Row>();
  for (const row of rows) {
    if (found.size >= limit) break;
    const key = keyOf(row);
    if (key && !found.has(key)) found.set(key, row);
  }
  return [...found.values()];
};

/** Shapes rows as a database gives them, with numbers for yes and no. */
export function shapeAutocomplete(q: string, people: readonly Raw[], buzz: readonly Raw[], limit = SUGGESTED) {
  // A row without a username gets the empty key, which firstOf skips. The pages below use the same
  // trick for rows whose type is not a Buzz type, so those are gone before the limit is reached.
  const username = (row: Raw) => (row.username ? str(row.username) : '');
  return {
    q,
    people: firstOf(people, username, limit).map(
      (row): PersonSuggestion => ({
        kind: 'person',
        id: str(row.id),
        username: username(row),
        avatar_url: row.avatar_url ? str(row.avatar_url) : null,
        verified: !!row.verified,
        friend: !!row.friend,
        insert: `@${username(row)}`,
      }),
    ),
    buzz: firstOf(buzz, (row) => (isBuzzType(row.type) ? str(row.id) : ''), limit).map(
      (row): BuzzSuggestion => ({
        kind: 'buzz',
        id: str(row.id),
        slug: str(row.slug),
        name: str(row.name),
        type: toBuzzType(row.type),
        emoji: row.emoji ? str(row.emoji) : null,
        verified: !!row.verified,
        followers: num(row.followers),
        insert: `@${str(row.name)}`,
        ...(httpsLink(row.dp_url) && { dp_url: str(row.dp_url) }),
      }),
    ),
  };
}
