import { invalidate, prefetch } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toast';
import { useKeyedState } from '@/ui/useKeyedState';
import { type BuzzReview, ReviewsApi, reviewsKey, type ReviewsPage } from './ReviewsApi';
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

interface Further extends Pick<ReviewsPage, 'items' | 'next'> {
  loading: boolean;
}

/** A page's reviews in one order, as far as they have been asked for. */
export function useReviews(slug: string, sort: ReviewSort) {
  const first = useFirstReviews(slug, sort);
  const [further, setFurther] = useKeyedState<Further | null>(reviewsKey(slug, sort), null);
  const next = further ? further.next : (first.data?.next ?? null);

  /** Goes on until it has met a review that is wanted, or the end. */
  const more = async (wanted: (review: BuzzReview) => boolean) => {
    if (!next || further?.loading) return;
    let found: Further = { items: further?.items ?? [], next, loading: true };
    setFurther(found);
    try {
      for (let met = false; found.next && !met; ) {
        const page = await ReviewsApi.list(slug, sort, found.next);
        met = page.items.some(wanted);
        found = { items: [...found.items, ...page.items], next: page.next, loading: true };
      }
    } catch (error) {
      toast.err(failureText(error, 'Could not load more reviews'));
    }
    setFurther({ ...found, loading: false });
  };

  const all = [...(first.data?.items ?? []), ...(further?.items ?? [])];
  // Votes may have moved a review from one page to the next.
  const items = all.filter(({ id }, i) => all.findIndex((other) => other.id === id) === i);
  return { first, items, next, loadingMore: further?.loading === true, more };
}
