/*
 * Loads the people who reacted to a post, with a list and a cursor for each tab. usePages asks for
 * a page through `load` and hands it to `add`, which joins it to the list of that tab. A tab
 * opened for the first time starts its own first page; one loaded before shows what it has.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { PostReaction } from '@/core/posts/reactionRules';
import type { PostReactor, PostReactors } from '@/core/rest/apiPosts';
import { Api } from '@/core/rest/Api';
import { usePages } from '@/ui/usePages';

export type ReactorsTab = 'all' | PostReaction;
export type ReactorCounts = Partial<NonNullable<PostReactors['counts']>>;

interface Reactors {
  users: readonly PostReactor[];
  next: string | null;
}

const FIRST: Reactors = { users: [], next: '' };

export const reactorKey = ({ user_id, type }: PostReactor) => `${user_id}:${type}`;

function withNewcomers(users: readonly PostReactor[], more: readonly PostReactor[]): PostReactor[] {
  // Pages may overlap. With 7:love already listed, a page of 7:love and 7:sad adds only the
  // second, since the key holds both user and type.
  const known = new Set(users.map(reactorKey));
  return [...users, ...more.filter((user) => !known.has(reactorKey(user)))];
}

/** Who reacted to a post, a list for each tab, loaded page by page. */
export function useReactors(postId: string, initial: ReactorsTab, fallbackCounts: ReactorCounts) {
  const [tab, select] = useState(initial);
  const [counts, setCounts] = useState(fallbackCounts);
  const [lists, setLists] = useState<Partial<Record<ReactorsTab, Reactors>>>({});
  const { users, next } = lists[tab] ?? FIRST;
  const { more, loading, error } = usePages({
    list: tab,
    next,
    load: (before) => Api.reactors(postId, { type: tab === 'all' ? undefined : tab, before: before || undefined }),
    add(page) {
      if (page.counts) setCounts(page.counts);
      setLists((all) => ({ ...all, [tab]: { users: withNewcomers(all[tab]?.users ?? [], page.users), next: page.next } }));
    },
  });
  // Reads the latest `lists` and `more` without making them dependencies, so the effect runs when
  // the tab changes and not after each page.
  const begin = useEffectEvent(() => {
    if (!lists[tab]) void more();
  });
  useEffect(() => begin(), [tab]);

  const failed = error !== null;
  return { tab, counts, select, more, page: { users, loading: loading || (next === '' && !failed), error: failed } };
}
