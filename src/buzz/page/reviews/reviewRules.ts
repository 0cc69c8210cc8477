import { clamp } from '@/core/clamp';
import { numeric, objectOf, type Raw, texts } from '@/core/records/readers';
import type { BuzzStyle } from '../../styles/entityStyles';
import { REVIEW_CONFIG, type ReviewTag } from './reviewConfig';

/** Code points of a review's text. */
export const REVIEW_MAX_CHARS = 280;
export const REVIEW_MAX_TAGS = 4;
/** Reviews in one page of a list. */
export const REVIEW_PAGE = 20;

const OFFSET_MAX = 500;

export type ReviewSort = 'top' | 'new';
export type ReviewVote = 'helpful' | 'funny';

export const isReviewSort = (x: unknown): x is ReviewSort => x === 'top' || x === 'new';
export const isReviewVote = (x: unknown): x is ReviewVote => x === 'helpful' || x === 'funny';

export interface ReviewInput {
  /** 1 to 5. */
  rating: number;
  text: string;
  tags: string[];
  spoiler: boolean;
}

type Checked = { ok: true; value: ReviewInput } | { ok: false; error: string };

/** Checks a review and cleans it up. Tags that the style doesn't have are left out in silence. */
export function parseReviewInput(input: unknown, style: BuzzStyle): Checked {
  const sent: Raw = objectOf(input);
  const config = REVIEW_CONFIG[style];
  const rating = numeric(sent.rating, NaN);
  if (!Number.isInteger(rating) || rating < 1 || rating > 5) return { ok: false, error: 'Pick 1 to 5' };
  const text = typeof sent.text === 'string' ? sent.text.replace(/\s+/gu, ' ').trim() : '';
  if (Array.from(text).length > REVIEW_MAX_CHARS) return { ok: false, error: `Keep it under ${REVIEW_MAX_CHARS} characters` };
  const known = new Set(config.tags.map(({ id }) => id));
  const tags = [...new Set(texts(sent.tags).filter((tag) => known.has(tag)))].slice(0, REVIEW_MAX_TAGS);
  return { ok: true, value: { rating, text, tags, spoiler: config.spoilers && sent.spoiler === true && text !== '' } };
}

/** What an average means on a page of this style. */
export function ratingVerdictWord(style: BuzzStyle, avg: unknown): { word: string; tier: string; bucket: number } | null {
  if (typeof avg !== 'number' || !Number.isFinite(avg) || avg <= 0) return null;
  const bucket = clamp(Math.round(avg), 1, 5);
  const { words, tiers } = REVIEW_CONFIG[style];
  return { word: words[bucket - 1]!, tier: tiers[bucket - 1]!, bucket };
}

/** What the reviews praise or blame the most; of equals, what was met first. */
export function topReviewTags(style: BuzzStyle, reviews: readonly { tags?: readonly string[] }[], limit = 5): (ReviewTag & { count: number })[] {
  const known = new Map(REVIEW_CONFIG[style].tags.map((tag) => [tag.id, tag]));
  const counts = new Map<string, number>();
  for (const id of reviews.flatMap(({ tags = [] }) => tags)) if (known.has(id)) counts.set(id, (counts.get(id) ?? 0) + 1);
  return [...counts]
    .map(([id, count]) => ({ ...known.get(id)!, count }))
    .sort((a, b) => b.count - a.count)
    .slice(0, limit);
}

/** Where a list of reviews goes on; null for a cursor that doesn't fit the sort. */
export function reviewCursor(sort: string, cursor?: string | null): { before: string | null; offset: number } | null {
  if (!cursor) return { before: null, offset: 0 };
  if (sort === 'new') {
    const time = new Date(cursor).getTime();
    return Number.isNaN(time) ? null : { before: new Date(time).toISOString(), offset: 0 };
  }
  const offset = Number(cursor);
  return Number.isInteger(offset) && offset >= 0 && offset <= OFFSET_MAX ? { before: null, offset } : null;
}
