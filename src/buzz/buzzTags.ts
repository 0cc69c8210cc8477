import { findEntityRanges } from '@/core/posts/buzzMentions';
import { isRecord } from '@/core/records/readers';
import { isBuzzId, MAX_POST_ENTITIES } from './buzzRules';

/** The pages that a post is tagged with, while it is written and when it arrives. */

const LIST_MAX = 20;

type CheckedIds = { ok: true; ids: string[] | null } | { ok: false; error: string };

const distinct = (ids: readonly string[], max: number) => [...new Set(ids.map((id) => id.toLowerCase()))].slice(0, max);

/** Checks a list of tags that somebody sent: ids, or records with one. */
export function cleanEntityIds(value: unknown, max = MAX_POST_ENTITIES): CheckedIds {
  if (value === null || value === undefined) return { ok: true, ids: null };
  if (!Array.isArray(value)) return { ok: false, error: 'entities must be a list of ids' };
  if (value.length > LIST_MAX) return { ok: false, error: 'Too many tags' };
  const ids: unknown[] = value.map((item: unknown) => (isRecord(item) ? item.id : item));
  return ids.every(isBuzzId) ? { ok: true, ids: distinct(ids, max) } : { ok: false, error: 'Unknown Buzz tag' };
}

interface Named {
  id: string;
  name: string;
  slug?: string | null;
}

/** The tags of a post: a picked page counts while the text still mentions it, an attached one always. */
export function entityIdsFor(text: string, picks: readonly Named[], attached: readonly { id: string }[] = [], max = MAX_POST_ENTITIES): string[] {
  const mentioned = findEntityRanges(text, picks).map(({ entity }) => entity.id);
  return distinct([...mentioned, ...attached.map(({ id }) => id)], max);
}

export const addEntity = <Ref extends { id: string }>(tags: readonly Ref[], added: Ref): Ref[] =>
  tags.some(({ id }) => id === added.id) ? [...tags] : [...tags, added];

export const removeEntity = <Ref extends { id: string }>(tags: readonly Ref[], removed: string): Ref[] =>
  tags.filter(({ id }) => id !== removed);

const NAME_MIN = 2;
const NAME_MAX = 60;

const bare = (name: string) => name.toLowerCase().replace(/[\s_.-]+/g, '');

/** The name of the page that an @ word could open, when there is none of that name yet. */
export function createOffer(word: string, existingNames: readonly string[], allowed: boolean): string | null {
  if (!allowed) return null;
  const name = word
    .replace(/[._]+$/, '')
    .replace(/[_\s]+/g, ' ')
    .trim();
  if (name.length < NAME_MIN || name.length > NAME_MAX) return null;
  return existingNames.some((existing) => bare(existing) === bare(name)) ? null : name;
}
