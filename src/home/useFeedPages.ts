/*
 * Serves one feed as a growing list. The first page is loaded through the cache under a key of its
 * own, and `more` appends later pages to that same cached entry, so the list has a single home.
 * Paging starts over whenever the feed changes or a fresh first page arrives.
 */
import { useEffect, useState } from 'react';
import { peekCache, useLoad } from '@/core/cache/responseCache';
import { Api } from '@/core/rest/Api';
import { appendPosts, continuedBy, createFeedPaging, type FeedPage, type PagingStatus } from './feedPaging';
import type { FeedRow } from './feedTabs';

/** One of Home's feeds: what is stored of it at once, then page after page. */
export function useFeedPages({ key, filter, topic }: FeedRow, readingBelow: () => boolean) {
  const [status, setStatus] = useState<PagingStatus>('idle');
  const [paging] = useState(() => createFeedPaging(setStatus));
  const cacheKey = `feed:${key}`;
  const { data, error, refreshing, refresh, reload, mutate } = useLoad<FeedPage>(cacheKey, async () => {
    const page = await Api.feed({ filter, topic });
    paging.restart();
    // A reader further below gets the fresh page run through `continuedBy` with the cached one;
    // otherwise the fresh page alone becomes the entry.
    return readingBelow() ? continuedBy(page, peekCache(cacheKey)) : page;
  });
  useEffect(() => paging.restart(), [paging, cacheKey]);

  const posts = data?.posts;
  return {
    /** Missing until anything is known. */
    posts,
    error,
    refreshing,
    refresh,
    reload,
    status,
    more: () =>
      paging.more(
        posts ?? [],
        (before) => Api.feed({ filter, topic, before }),
        (added) => mutate((page) => appendPosts(page, added)),
      ),
  };
}
