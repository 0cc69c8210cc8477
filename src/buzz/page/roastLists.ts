import { createStore } from 'zustand';
import { replaceInPage } from '@/compose/edit/editRules';
import type { Post } from '@/core/records/post';
import { mayRecover } from '@/core/rest/recovery';
import { BuzzApi } from '../BuzzApi';

export const ROAST_SORTS = [
  { id: 'top', label: 'Top', icon: 'flame' },
  { id: 'latest', label: 'Latest', icon: 'clock' },
] as const;

export type RoastSort = (typeof ROAST_SORTS)[number]['id'];

export interface RoastListState {
  /** Null until the first page has come. */
  posts: readonly Post[] | null;
  next: string | null;
  loading: boolean;
  failed: boolean;
  /** The same request may fare better later. */
  mayRecover?: boolean;
}

const EMPTY: RoastListState = { posts: null, next: null, loading: false, failed: false };

/** The roasts about one page, sorted either way, page by page. */
export function createRoastLists(slug: string) {
  const store = createStore<Record<RoastSort, RoastListState>>()(() => ({ top: EMPTY, latest: EMPTY }));
  const change = (sort: RoastSort, to: Partial<RoastListState>) => store.setState((lists) => ({ [sort]: { ...lists[sort], ...to } }));

  const turns: Record<RoastSort, number> = { top: 0, latest: 0 };

  async function load(sort: RoastSort, from: string | null): Promise<void> {
    const { loading, posts: shown } = store.getState()[sort];
    // A list that begins anew doesn't wait for a later page.
    if (loading && (from !== null || shown === null)) return;
    const turn = (turns[sort] += 1);
    change(sort, { loading: true, failed: false });
    try {
      const { posts, next } = await BuzzApi.entityPosts(slug, from, sort);
      if (turn !== turns[sort]) return;
      const before = (from !== null && store.getState()[sort].posts) || [];
      const known = new Set(before.map(({ id }) => id));
      change(sort, { posts: [...before, ...posts.filter(({ id }) => !known.has(id))], next, loading: false });
    } catch (error) {
      // The list says so, and tries again by itself.
      if (turn === turns[sort]) change(sort, { loading: false, failed: true, mayRecover: mayRecover(error) });
    }
  }

  /** Puts what is new at the front, and leaves what has been read so far in its place. */
  async function renew(sort: RoastSort): Promise<void> {
    if (store.getState()[sort].posts === null) return;
    const turn = turns[sort];
    const fresh = await BuzzApi.entityPosts(slug, null, sort).catch(() => null); // What is on screen will do.
    if (!fresh || turn !== turns[sort]) return;
    const { posts, next } = store.getState()[sort];
    const known = new Set(fresh.posts.map(({ id }) => id));
    // Where the two don't meet, others are missing between them.
    const rest = fresh.next !== null && posts!.some(({ id }) => known.has(id)) ? posts!.filter(({ id }) => !known.has(id)) : [];
    change(sort, { posts: [...fresh.posts, ...rest], next: rest.length > 0 ? next : fresh.next });
  }

  return {
    store,
    renew,
    onPostChange: (post: Post) => store.setState(({ top, latest }) => ({ top: replaceInPage(top, post), latest: replaceInPage(latest, post) })),
    first: (sort: RoastSort) => load(sort, null),
    async more(sort: RoastSort): Promise<void> {
      const { next } = store.getState()[sort];
      if (next !== null) await load(sort, next);
    },
  };
}
