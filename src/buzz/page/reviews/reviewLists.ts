import { useRef } from 'react';
import { invalidate, prefetch } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toast';
import { useLaterPages } from '@/ui/usePages';
import { type BuzzReview, ReviewsApi, reviewsKey } from './ReviewsApi';
import type { ReviewSort } from './reviewRules';

const firstPage = (slug: string, sort: ReviewSort) => () => ReviewsApi.list(slug, sort);

/** The page quotes its best review when it is shared, and knows whether the user has written one. */
export const warmReviews = (slug: string): void => prefetch(reviewsKey(slug, 'top'), firstPage(slug, 'top'));

/** Others or the user may have written since: lists on screen load again. */
export function reloadReviews(slug: string): void {
  invalidate(reviewsKey(slug, 'top'));
  invalidate(reviewsKey(slug, 'new'));
  warmReviews(slug);
}

export const useFirstReviews = (slug: string, sort: ReviewSort) => useLoad(reviewsKey(slug, sort), firstPage(slug, sort));

/** A page's reviews in one order, as far as they have been asked for. */
export function useReviews(slug: string, sort: ReviewSort) {
  const first = useFirstReviews(slug, sort);
  const isWanted = useRef<(review: BuzzReview) => boolean>(() => true);
  const later = useLaterPages<BuzzReview>({
    list: reviewsKey(slug, sort),
    next: first.data?.next,
    load: async (start) => {
      const items: BuzzReview[] = [];
      let next: string | null = start;
      while (next && !items.some(isWanted.current)) {
        const page = await ReviewsApi.list(slug, sort, next);
        items.push(...page.items);
        next = page.next;
      }
      return { items, next };
    },
    failed: (error) => toast.err(failureText(error, 'Could not load more reviews')),
  });
  /** Goes on until it has met a review that is wanted, or the end. */
  const more = (wanted: (review: BuzzReview) => boolean) => {
    isWanted.current = wanted;
    return later.more();
  };

  const all = [...(first.data?.items ?? []), ...later.items];
  // Votes may have moved a review from one page to the next.
  const items = all.filter(({ id }, i) => all.findIndex((other) => other.id === id) === i);
  return { first, items, next: later.next, loadingMore: later.loading, more };
}
