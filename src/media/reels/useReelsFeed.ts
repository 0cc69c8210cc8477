/*
 * Keeps the viewer's list of posts and loads more as the index nears its end. The opening post
 * comes from the live posts if it is there, or else is fetched by the first load, before the pager
 * is asked. Results go through `show`, which seeds the live posts and appends what is new. A
 * failure stops loading until `retry` resumes the pager.
 */
import { useEffect, useState } from 'react';
import { getPost, seedPost } from '@/core/posts/livePosts';
import type { Post } from '@/core/records/post';
import { Api } from '@/core/rest/Api';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { sameSession } from '@/core/session/epoch';
import { appendUnique, shouldLoadMore } from '../pagerRules';
import { type WantedKind, createMediaPages } from './mediaPages';

interface ReelsFeed {
  items: readonly Post[];
  /** A load has ended. */
  loaded: boolean;
  hasMore: boolean;
  error: string | null;
  /** The same request may fare better later. */
  mayRecover?: boolean;
}

/** The posts of the viewer: the one it was opened on, then what the media feed brings. */
export function useReelsFeed(start: string | undefined, kind: WantedKind, index: number) {
  const [feed, setFeed] = useState<ReelsFeed>(() => {
    const first = start === undefined ? undefined : getPost(start);
    return { items: first ? [first] : [], loaded: false, hasMore: true, error: null };
  });
  // Made once, so that the pager keeps its cursor between renders. A later change of `start` or
  // `kind` has no effect here.
  const [{ load, retry }] = useState(() => {
    const pages = createMediaPages({ start, kind, ask: Api.mediaFeed });
    const stillSigned = sameSession();
    const show = (posts: readonly Post[], state: Partial<ReelsFeed>) => {
      // An answer that arrives after the session has changed is dropped.
      if (!stillSigned()) return;
      posts.forEach(seedPost);
      setFeed((known) => ({ ...known, ...state, items: posts.length ? appendUnique(known.items, posts) : known.items }));
    };
    const isMissing = () => start !== undefined && !getPost(start);
    let missing = isMissing();
    const load = async () => {
      if (missing && start !== undefined) {
        // Cleared before the wait, so that a load started meanwhile doesn't fetch the post again.
        missing = false;
        // Opened by a link. When it can't be had, the others still can.
        const opened = await Api.postDetail(start).catch(() => null);
        // Leaves `loaded` as it is, since the page of the feed is still to come.
        if (opened?.media.length) show([opened], {});
      }
      try {
        const posts = await pages.load();
        // Null means that no page was asked for, and the state stays. An empty list still counts
        // as loaded.
        if (posts) show(posts, { loaded: true, hasMore: pages.hasMore, error: null });
      } catch (error) {
        const message = error instanceof Error ? error.message : 'Could not load more';
        show([], { loaded: true, hasMore: false, error: message, mayRecover: mayRecover(error) });
      }
    };
    const retry = () => {
      // Has to come before the load, which would return null after a failure.
      pages.resume();
      missing = isMissing();
      return load();
    };
    return { load, retry };
  });

  const { items, hasMore } = feed;
  const running = shouldLoadMore(index, items.length, hasMore);
  useEffect(() => {
    if (running) void load();
  }, [load, running, index, items.length]);
  useRecovery(feed.error !== null && feed.mayRecover === true, retry);
  return { ...feed, load, retry };
}
