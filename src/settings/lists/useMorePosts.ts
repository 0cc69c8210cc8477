import { useRef, useState } from 'react';
import type { LoadResult } from '@/core/cache/useLoad';
import type { PostPage } from '@/core/rest/apiPosts';
import { mergeArchivePage } from '@/feed/controls/feedControlRules';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toast';

/** Adds later pages to the one that is cached, one at a time. */
export function useMorePosts({ data, mutate }: LoadResult<PostPage>, fetchPage: (cursor: string) => Promise<PostPage>) {
  const running = useRef(false);
  const [loadingMore, setLoadingMore] = useState(false);
  const cursor = data?.next;

  const loadMore = async () => {
    if (!cursor || running.current) return;
    running.current = true;
    setLoadingMore(true);
    try {
      const more = await fetchPage(cursor);
      // A refresh in the meantime began the list anew: this page no longer follows on it.
      mutate((page) => (page.next === cursor ? mergeArchivePage(page, more) : page));
    } catch (error) {
      toast.err(failureText(error, 'Could not load more'));
    }
    running.current = false;
    setLoadingMore(false);
  };
  return { loadMore, loadingMore };
}
