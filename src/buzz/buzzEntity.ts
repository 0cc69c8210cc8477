import { patchCached, prefetch } from '@/core/cache/responseCache';
import { ApiError } from '@/core/rest/ApiError';
import { BuzzApi } from './BuzzApi';
import type { BuzzEntityPage } from './buzzEntityPage';
import { SLUG_MAX } from './buzzRules';

/** The messages by which a page's screen tells its own two states from a failure. */
export const BUZZ_PENDING_MARK = 'buzz_pending';
export const BUZZ_MISSING_MARK = 'buzz_missing';

const FRESH_MS = 20_000;

export const buzzEntityKey = (slug: string): string => `buzz:e:${slug}`;

/** Changes a page wherever it is cached: it may have been opened under an older address. */
export const changePage = (slug: string, to: (page: BuzzEntityPage) => BuzzEntityPage): void =>
  patchCached([buzzEntityKey('')], (page: BuzzEntityPage) => (page.entity.slug === slug ? to(page) : page));

/** Whether the server says that the page exists and can't be shown yet. */
export const isBuzzPending = (error: unknown): boolean => error instanceof ApiError && error.code === BUZZ_PENDING_MARK;

export async function loadBuzzEntity(slug: string): Promise<BuzzEntityPage> {
  if (!slug) throw new Error(BUZZ_MISSING_MARK);
  try {
    return await BuzzApi.entity(slug);
  } catch (error) {
    if (isBuzzPending(error)) throw new Error(BUZZ_PENDING_MARK, { cause: error });
    if (error instanceof ApiError && error.status === 404) throw new Error(BUZZ_MISSING_MARK, { cause: error });
    throw error;
  }
}

export const cleanSlug = (slug: string) =>
  slug
    .toLowerCase()
    .replace(/[^a-z0-9-]/g, '')
    .slice(0, SLUG_MAX);

/** Gets a page ready for somebody who is about to open it. */
export function prefetchBuzzEntity(slug: string): void {
  const clean = cleanSlug(slug);
  if (clean) prefetch(buzzEntityKey(clean), () => loadBuzzEntity(clean), FRESH_MS);
}
