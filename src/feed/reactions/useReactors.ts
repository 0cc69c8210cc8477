import { useCallback, useEffect, useState } from 'react';
import type { PostReaction } from '@/core/posts/reactionRules';
import type { PostReactor, PostReactors } from '@/core/rest/apiPosts';
import { Api } from '@/core/rest/Api';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';

export type ReactorsTab = 'all' | PostReaction;
export type ReactorCounts = Partial<NonNullable<PostReactors['counts']>>;

interface ReactorsPage {
  users: readonly PostReactor[];
  next: string | null;
  loading: boolean;
  error: boolean;
  /** The same request may fare better later. */
  mayRecover?: boolean;
}

const EMPTY: ReactorsPage = { users: [], next: null, loading: true, error: false };

export const reactorKey = ({ user_id, type }: PostReactor) => `${user_id}:${type}`;

function withNewcomers(users: readonly PostReactor[], more: readonly PostReactor[]): PostReactor[] {
  const known = new Set(users.map(reactorKey));
  return [...users, ...more.filter((user) => !known.has(reactorKey(user)))];
}

/** Who reacted to a post, a list for each tab, loaded page by page. */
export function useReactors(postId: string, initial: ReactorsTab, fallbackCounts: ReactorCounts) {
  const [tab, setTab] = useState(initial);
  const [counts, setCounts] = useState(fallbackCounts);
  const [pages, setPages] = useState<Partial<Record<ReactorsTab, ReactorsPage>>>({});
  const page = pages[tab] ?? EMPTY;

  const change = useCallback(
    (which: ReactorsTab, edit: (old: ReactorsPage) => ReactorsPage) =>
      setPages((all) => ({ ...all, [which]: edit(all[which] ?? EMPTY) })),
    [],
  );
  const load = useCallback(
    (which: ReactorsTab, before?: string | null) => {
      const show = ({ users: sent, counts: counted, next }: PostReactors) => {
        if (counted) setCounts(counted);
        change(which, ({ users }) => ({
          users: before ? withNewcomers(users, sent) : sent,
          next,
          loading: false,
          error: false,
        }));
      };
      const fail = (error: unknown) =>
        change(which, (old) => ({ ...old, loading: false, error: true, mayRecover: mayRecover(error) }));
      Api.reactors(postId, { type: which === 'all' ? undefined : which, before }).then(show, fail);
    },
    [postId, change],
  );
  useEffect(() => load(initial), [load, initial]);
  useRecovery(page.error && page.mayRecover === true, () => load(tab, page.next));

  const select = (which: ReactorsTab) => {
    setTab(which);
    if (pages[which]) return;
    change(which, (old) => old);
    load(which);
  };
  const more = () => {
    if (!page.next || page.loading) return;
    change(tab, (old) => ({ ...old, loading: true, error: false }));
    load(tab, page.next);
  };
  return { tab, counts, page, select, more };
}
