import { useEffect, useState } from 'react';
import { create } from 'zustand';
import { ensureRelationships } from '@/core/people/relationships';
import type { UserFriend } from '@/core/rest/apiPeople';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { failureText } from '@/core/failureText';

interface FriendPages {
  friends: readonly UserFriend[];
  next: string | null;
  status: 'idle' | 'loading' | 'error' | 'private';
  error: string;
  /** The same request may fare better later. */
  mayRecover: boolean;
}

const FORBIDDEN = 403;

function createFriendPages(username: string) {
  const usePages = create<FriendPages>()(() => ({ friends: [], next: null, status: 'loading', error: '', mayRecover: false }));

  async function load(before?: string): Promise<void> {
    usePages.setState({ status: 'loading' });
    try {
      const page = await Api.userFriends(username, before);
      ensureRelationships(page.friends.filter(({ me }) => !me).map(({ id }) => id));
      usePages.setState(({ friends }) => {
        const known = new Set(before ? friends.map(({ id }) => id) : []);
        return {
          friends: [...(before ? friends : []), ...page.friends.filter(({ id }) => !known.has(id))],
          next: page.next,
          status: 'idle',
        };
      });
    } catch (error) {
      const isPrivate = error instanceof ApiError && error.status === FORBIDDEN;
      usePages.setState({ status: isPrivate ? 'private' : 'error', error: failureText(error, 'Could not load friends'), mayRecover: mayRecover(error) });
    }
  }

  return {
    usePages,
    first: () => load(),
    /** Goes on where the list ends, also after a failure there. */
    more(): void {
      const { next, status } = usePages.getState();
      if (next !== null && status !== 'loading') void load(next);
    },
  };
}

/** Somebody's friends, page by page, for as long as the list is open. */
export function useFriendPages(username: string) {
  const [pages] = useState(() => createFriendPages(username));
  useEffect(() => void pages.first(), [pages]);
  const { usePages, first, more } = pages;
  const shown = usePages();
  useRecovery(shown.status === 'error' && shown.mayRecover, shown.friends.length > 0 ? more : first);
  return { ...shown, first, more };
}
