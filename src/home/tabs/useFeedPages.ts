import { useEffect, useRef, useState } from 'react';
import { peekCache, prefetch } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { Api } from '@/core/rest/Api';
import { getNetHealth } from '@/core/rest/netHealth';
import { useRecovery } from '@/core/rest/useRecovery';
import { afterSettle } from '@/nav/afterSettle';
import { appendPosts, continuedBy, createFeedPaging, type FeedPage, type PagingStatus } from './feedPaging';
import type { FeedRow } from './feedTabs';

const WARM_AFTER_MS = 1500;

const cacheKeyOf = (feedKey: string) => `feed:${feedKey}`;

/** Gets the feed ready that lies next to the one on show. */
export function useWarmFeed({ key, filter, topic }: Partial<FeedRow> = {}): void {
  useEffect(() => {
    if (!key) return;
    const warm = () => {
      if (getNetHealth() === 'ok') prefetch(cacheKeyOf(key), () => Api.feed({ filter, topic }));
    };
    return afterSettle(warm, { minMs: WARM_AFTER_MS }).cancel;
  }, [key, filter, topic]);
}

/** One of Home's feeds: what is stored of it at once, then page after page. */
export function useFeedPages({ key, filter, topic }: FeedRow, readingBelow: () => boolean) {
  const cacheKey = cacheKeyOf(key);
  const [status, setStatus] = useState<PagingStatus>('idle');
  const [paging] = useState(() => createFeedPaging(setStatus));
  // The cache forgets a feed that has changed, while the reader is still in it.
  const shown = useRef<{ key: string; page?: FeedPage }>({ key: cacheKey });
  const { data, error, refreshing, refresh, reload, silent, mutate } = useLoad<FeedPage>(cacheKey, async () => {
    const page = await Api.feed({ filter, topic });
    paging.restart();
    return readingBelow() && shown.current.key === cacheKey ? continuedBy(page, shown.current.page) : page;
  });
  useEffect(() => {
    shown.current = { key: cacheKey, page: data };
  }, [cacheKey, data]);
  useEffect(() => paging.restart(), [paging, cacheKey]);

  const more = () =>
    paging.more(
      // What is stored by now: a refresh may not have been drawn yet.
      peekCache<FeedPage>(cacheKey)?.posts ?? [],
      (before) => Api.feed({ filter, topic, before }),
      (added) => mutate((page) => appendPosts(page, added)),
    );
  useRecovery(status === 'failed', more);

  return {
    /** Missing until anything is known. */
    posts: data?.posts,
    error,
    refreshing,
    refresh,
    reload,
    silent,
    status,
    more,
  };
}
