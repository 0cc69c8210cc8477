/*
 * Joins cursor paging to a cached first page: later pages are merged into the same cached data, so
 * whoever reads it sees one growing page.
 */
import type { LoadResult } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import type { PostPage } from '@/core/rest/apiPosts';
import { mergeArchivePage } from '@/feed/controls/feedControlRules';
import { toast } from '@/ui/layers/toast';
import { usePages } from '@/ui/usePages';

/** Adds later pages to the one that is cached. */
export function useMorePosts({ data, mutate }: LoadResult<PostPage>, load: (cursor: string) => Promise<PostPage>) {
  // `next` is undefined until the first page is there.
  const { more, loading } = usePages({
    next: data?.next,
    load,
    add: (found) => mutate((page) => mergeArchivePage(page, found)),
    failed: (error) => toast.err(failureText(error, 'Could not load more')),
  });
  return { loadMore: more, loadingMore: loading };
}
