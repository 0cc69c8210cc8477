import { createStore } from 'zustand';
import { fetchCached, isFreshCache, peekCache, putCache } from '@/core/cache/responseCache';
import { feedKey } from '@/core/posts/reroastFeed';
import type { Post } from '@/core/records/post';
import type { MediaTile } from '@/core/records/profile';
import { Api } from '@/core/rest/Api';
import { mayRecover } from '@/core/rest/recovery';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { TAB_KEYS, type TabKey } from '../profileRules';

/** The first page of a tab, as it is stored. */
interface TabPage {
  posts: readonly Post[];
  tiles: MediaTile[];
  next: string | null;
  end: boolean;
}

export interface TabState extends TabPage {
  loading: boolean;
  error: string | null;
  /** The failure may pass by itself. */
  mayRecover: boolean;
  loaded: boolean;
  /** From the cache, and not refreshed yet. */
  stale: boolean;
}

/** `first` fills a tab that is opened, `more` goes on at its end, `reload` begins anew. */
type LoadMode = 'first' | 'more' | 'reload';

export const pageKey = (username: string, tab: TabKey): string => `ptab:${username}:${tab}`;

const EMPTY: TabState = { posts: [], tiles: [], next: null, end: false, loading: false, error: null, mayRecover: false, loaded: false, stale: false };

const tileKey = ({ postId, index }: MediaTile) => `${postId}:${index}`;

function appended<T>(list: readonly T[], more: readonly T[], keyOf: (item: T) => string): T[] {
  const known = new Set(list.map(keyOf));
  return [...list, ...more.filter((item) => !known.has(keyOf(item)) && known.add(keyOf(item)))];
}

const LOADERS: Record<TabKey, (username: string, after: TabState | null) => Promise<TabPage>> = {
  async posts(username, after) {
    const { posts } = await Api.userPosts(username, after?.posts.at(-1)?.created_at);
    return { posts, tiles: [], next: null, end: posts.length === 0 };
  },
  async reroasts(username, after) {
    const { posts, next } = await Api.userReroasts(username, after?.next);
    return { posts, tiles: [], next, end: next === null };
  },
  photos: (username, after) => media(username, 'photo', after),
  videos: (username, after) => media(username, 'video', after),
};

async function media(username: string, kind: 'photo' | 'video', after: TabState | null): Promise<TabPage> {
  const { items, next } = await Api.userMedia(username, kind, after?.next);
  return { posts: [], tiles: items, next, end: next === null };
}

/** The four tabs of one person. Another person gets tabs of their own, so that late answers change nothing there. */
export function createProfileTabs(username: string) {
  const first = (tab: TabKey): TabState => {
    const page = username ? peekCache<TabPage>(pageKey(username, tab)) : undefined;
    return page ? { ...EMPTY, ...page, loaded: true, stale: !isFreshCache(pageKey(username, tab)) } : EMPTY;
  };
  const store = createStore<Record<TabKey, TabState>>()(
    () => Object.fromEntries(TAB_KEYS.map((tab) => [tab, first(tab)])) as Record<TabKey, TabState>,
  );
  const change = (tab: TabKey, to: Partial<TabState>) => store.setState((tabs) => ({ [tab]: { ...tabs[tab], ...to } }));
  const underWay = new Set<TabKey>();
  /** How each tab was asked when it last failed. */
  const failed = new Map<TabKey, LoadMode>();

  async function pageFor(tab: TabKey, mode: LoadMode, shown: TabState): Promise<TabPage> {
    const key = pageKey(username, tab);
    if (mode === 'more') return LOADERS[tab](username, shown);
    // Whoever opened the page has already asked for its first posts.
    if (mode === 'first') return fetchCached(key, () => LOADERS[tab](username, null));
    const stillSigned = sameSession();
    const page = await LOADERS[tab](username, null);
    return stillSigned() ? putCache(key, page) : page;
  }

  /** `unasked` leaves the failure on show until there is something better. */
  async function load(tab: TabKey, mode: LoadMode, unasked = false): Promise<void> {
    if (!username) return;
    const before = store.getState()[tab];
    if (underWay.has(tab)) {
      // Whoever presses while it is tried again by itself sees that it is.
      if (!unasked && before.error !== null) change(tab, { loading: true, error: null, mayRecover: false });
      return;
    }
    if (mode === 'first' && ((before.loaded && !before.stale) || before.error !== null)) return;
    if (mode === 'more' && (!before.loaded || before.end)) return;

    const refreshes = mode === 'first' && before.stale;
    underWay.add(tab);
    if (!refreshes && !unasked) change(tab, { loading: true, error: null, mayRecover: false });
    try {
      const page = await pageFor(tab, mode, before);
      const from = mode === 'more' ? before : EMPTY;
      change(tab, {
        ...page,
        posts: appended(from.posts, page.posts, feedKey),
        tiles: appended(from.tiles, page.tiles, tileKey),
        loading: false,
        error: null,
        mayRecover: false,
        loaded: true,
        stale: false,
      });
    } catch (error) {
      failed.set(tab, mode);
      change(tab, refreshes ? { stale: false } : { loading: false, error: failureText(error, 'Something went wrong'), mayRecover: mayRecover(error) });
    } finally {
      underWay.delete(tab);
    }
  }

  return {
    store,
    load,
    /** Goes on where it failed. */
    retry: (tab: TabKey, unasked = false): Promise<void> => load(tab, failed.get(tab) === 'more' ? 'more' : 'reload', unasked),
    /** Asks for the first page again, while what is there stays. */
    async renew(tab: TabKey): Promise<void> {
      if (store.getState()[tab].loaded) change(tab, { stale: true });
      await load(tab, 'first');
    },
  };
}
