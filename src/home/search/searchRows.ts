/*
 * Flattens one search answer into a single list of keyed rows, so one recycled list can show
 * sections of different shapes. Sections come in a fixed order: Buzz pages, people, hashtags,
 * posts. A section without hits adds no rows, except Buzz while its answer is pending.
 */
import type { BuzzApi } from '@/buzz/BuzzApi';
import { hasBuzzPages } from '@/buzz/buzzLinks';
import type { BuzzSuggestion, PersonSuggestion } from '@/buzz/buzzSuggestions';
import { postItemType } from '@/core/posts/postCardRules';
import type { Post } from '@/core/records/post';

export interface SearchResult extends Awaited<ReturnType<typeof BuzzApi.search>> {
  /** A full search, not one while typing. */
  submit: boolean;
}

export type FoundTag = SearchResult['hashtags'][number];

export type SearchRow = { key: string } & (
  | { kind: 'head'; title: string; note?: string }
  | { kind: 'buzz'; page: BuzzSuggestion; index: number }
  | { kind: 'person'; person: PersonSuggestion; index: number }
  | { kind: 'tags'; tags: readonly FoundTag[] }
  | { kind: 'post'; post: Post }
);

/** What was found, section by section. */
export function searchRows(result: SearchResult | null): SearchRow[] {
  if (!result) return [];
  const { buzz, people, hashtags, posts, pending, submit } = result;
  const rows: SearchRow[] = [];
  // Pending with no pages yet still gives a head, whose note then stands in for the rows.
  if (hasBuzzPages() && (buzz.length > 0 || pending)) {
    rows.push({ kind: 'head', key: 'h:buzz', title: 'Buzz', note: buzz.length > 0 ? undefined : 'warming up, back soon' });
    rows.push(...buzz.map((page, index): SearchRow => ({ kind: 'buzz', key: `b:${page.id}`, page, index })));
  }
  if (people.length > 0) {
    rows.push({ kind: 'head', key: 'h:people', title: 'People' });
    // The index starts at 0 in each section and doesn't count the head. A person without an id is
    // keyed by username; the prefix keeps keys of different sections apart.
    rows.push(...people.map((person, index): SearchRow => ({ kind: 'person', key: `p:${person.id || person.username}`, person, index })));
  }
  if (hashtags.length > 0) {
    rows.push({ kind: 'head', key: 'h:tags', title: 'Hashtags' }, { kind: 'tags', key: 'tags', tags: hashtags });
  }
  // Posts found while the user is still typing are left out, even if the answer has some.
  if (submit && posts.length > 0) {
    rows.push({ kind: 'head', key: 'h:posts', title: 'Posts' });
    rows.push(...posts.map((post): SearchRow => ({ kind: 'post', key: `x:${post.id}`, post })));
  }
  return rows;
}

/** Rows are reused for others of their shape. */
export const searchRowType = (row: SearchRow): string => (row.kind === 'post' ? `post:${postItemType(row.post)}` : row.kind);
