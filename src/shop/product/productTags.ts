/*
 * Cleans and checks the tags of a product, and ranks other products by how well they match one.
 * Both parts compare tags in lower case. rankRelated lowers them itself, so it does not depend on
 * its tags having gone through normalizeTags first.
 */
import type { Checked } from '@/core/records/productDetails';

const MAX_TAGS = 10;
const MAX_RELATED = 24;
/**
 * Marks are allowed after the first character because scripts such as Devanagari write vowels with
 * them.
 */
const TAG = /^[\p{L}\p{N}][\p{L}\p{N}\p{M} &'-]*$/u;

/** Checks the tags that a seller gives a product; the first fault is worded for the form. */
export function normalizeTags(input: unknown): Checked<string[]> {
  if (input === undefined || input === null) return { ok: true, value: [] };
  const refuse = (error: string) => ({ ok: false as const, error });
  if (!Array.isArray(input)) return refuse('tags must be a list');
  const tags = new Set<string>();
  for (const entry of input) {
    if (typeof entry !== 'string') return refuse('Each tag must be text');
    // Hashes go before the second trim, so "# Chai" and "#chai" become the same tag.
    const tag = entry.trim().replace(/^#+/, '').trim().replace(/\s+/g, ' ').toLowerCase();
    if (!tag) continue;
    if (tag.length < 2 || tag.length > 24) return refuse(`Tag "${tag.slice(0, 30)}" must be 2-24 characters`);
    if (!TAG.test(tag)) return refuse(`Tag "${tag}" can only use letters, numbers, spaces, &, ' and -`);
    tags.add(tag);
  }
  // Counted after duplicates have merged, so eleven entries with one repeat still pass.
  return tags.size > MAX_TAGS ? refuse(`Up to ${MAX_TAGS} tags`) : { ok: true, value: [...tags] };
}

interface Candidate {
  id: string;
  tags: readonly string[];
  category: string | null;
  createdAt: string;
  inStock: boolean;
  active?: boolean;
}

/** What somebody who looks at a product may like: most tags in common first, then its own category, then the newest. */
export function rankRelated<Other extends Candidate>(
  product: Pick<Candidate, 'id' | 'tags' | 'category'>,
  candidates: readonly Other[],
  limit = 8,
): (Other & { sharedTags: number })[] {
  const wanted = new Set(product.tags.map((tag) => tag.toLowerCase()));
  const sameCategory = ({ category }: Candidate) => Number(!!product.category && category === product.category);
  // A date that cannot be read counts as 0 and sorts as very old; NaN would upset the order.
  const since = ({ createdAt }: Candidate) => Date.parse(createdAt) || 0;
  // A missing active field counts as active. Each later sort key is reached only when the one
  // before it gives a difference of 0, and the result is capped at 24 whatever the limit.
  return candidates
    .filter(({ id, inStock, active }) => id !== product.id && inStock && active !== false)
    .map((other) => ({ ...other, sharedTags: other.tags.filter((tag) => wanted.has(tag.toLowerCase())).length }))
    .sort((a, b) => b.sharedTags - a.sharedTags || sameCategory(b) - sameCategory(a) || since(b) - since(a))
    .slice(0, Math.min(MAX_RELATED, Math.max(0, Math.floor(limit))));
}
