/*
 * Sends a page's review requests and turns the untyped answers into typed records. Every review
 * passes through `toReview`, which fills gaps with defaults and gives null for what has no id, so
 * the screens needn't check single fields. The summary is built from the star distribution alone.
 */
import { clamp } from '@/core/clamp';
import { isRecord, list, num, objectOf, type Raw, str, strOrNull, text, texts } from '@/core/records/readers';
import { getWith, put, remove } from '@/core/rest/calls';
import { count } from '../../buzzReaders';
import { buzzReviewPath, buzzReviewsPath, buzzReviewVotePath } from '../../buzzRoutes';
import { type RatingSummary, summariseRatings } from '../../ratingSummary';
import type { ReviewInput, ReviewSort, ReviewVote } from './reviewRules';

export interface BuzzReview extends ReviewInput {
  id: string;
  status: string;
  helpful: number;
  funny: number;
  created_at: string;
  edited: boolean;
  user: { username: string; avatar_url: string | null };
  my_votes: Record<ReviewVote, boolean>;
}

export interface ReviewsPage {
  summary: RatingSummary;
  /**
   * Null when the user hasn't reviewed this page.
   */
  mine: BuzzReview | null;
  items: BuzzReview[];
  /**
   * Goes back into `list` as the cursor for the following page; null when there is none.
   */
  next: string | null;
  pending: boolean;
}

/** Where a page's first reviews are cached. */
export const reviewsKey = (slug: string, sort: ReviewSort): string => `buzz:reviews:${slug}:${sort}`;

export function toReview(sent: unknown): BuzzReview | null {
  const raw = objectOf(sent);
  // An id is the one thing without a default. `list` filters these nulls out, while `mine` keeps
  // null as "no review".
  if (typeof raw.id !== 'string') return null;
  const [user, votes] = [objectOf(raw.user), objectOf(raw.my_votes)];
  // The rating is rounded and then clamped: 4.6 becomes 5, 7 becomes 5 and 0 becomes 1, so it can
  // index the five words. Flags count only when exactly true. A missing date becomes the present
  // moment, which keeps `created_at` a readable date.
  return {
    id: raw.id,
    rating: clamp(Math.round(num(raw.rating)), 1, 5),
    text: text(raw.text),
    tags: texts(raw.tags),
    spoiler: raw.spoiler === true,
    status: str(raw.status, 'published'),
    helpful: count(raw.helpful),
    funny: count(raw.funny),
    created_at: str(raw.created_at) || new Date().toISOString(),
    edited: raw.edited === true,
    user: { username: str(user.username), avatar_url: strOrNull(user.avatar_url) },
    my_votes: { helpful: votes.helpful === true, funny: votes.funny === true },
  };
}

function toSummary(raw: unknown): RatingSummary {
  const dist: unknown = isRecord(raw) ? raw.dist : null;
  // The position stands for the stars: a `dist` of [2, 0, 1, 4, 9] gives 2 one-star ratings and 9
  // five-star ones. Anything but an array is summarised as no ratings.
  return summariseRatings(Array.isArray(dist) ? dist.map((n: unknown, i) => ({ rating: i + 1, n })) : []);
}

/** The requests of a page's reviews. Each rejects with an `ApiError`. */
export const ReviewsApi = {
  async list(slug: string, sort: ReviewSort, cursor?: string | null): Promise<ReviewsPage> {
    const answer = await getWith(buzzReviewsPath(slug), { sort, cursor });
    return {
      summary: toSummary(answer.summary),
      mine: toReview(answer.mine),
      items: list(answer.items, toReview).filter((review) => review !== null),
      next: strOrNull(answer.next),
      pending: answer.pending === true,
    };
  },

  /** Writes the user's one review of the page, or puts it in place of the old one. */
  async save(slug: string, input: ReviewInput): Promise<{ review: BuzzReview | null; held: boolean }> {
    const { review, held } = await put(buzzReviewPath(slug), input);
    return { review: toReview(review), held: held === true };
  },

  remove: (slug: string): Promise<unknown> => remove(buzzReviewPath(slug)),

  async vote(reviewId: string, kind: ReviewVote, on: boolean): Promise<Record<ReviewVote, number>> {
    // The answer carries the new totals of both kinds, not just the one voted on.
    const answer: Raw = await put(buzzReviewVotePath(reviewId), { kind, on });
    return { helpful: num(answer.helpful), funny: num(answer.funny) };
  },
};
