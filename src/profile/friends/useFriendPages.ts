/*
 * Collects a user's friends page by page, keyed by username, and turns raw errors into what the
 * list can show. The effect asks for the first page; later ones come when the caller runs more.
 */
import { useEffect, useEffectEvent } from 'react';
import { failureText } from '@/core/failureText';
import { ensureRelationships } from '@/core/people/relationships';
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import type { UserFriend } from '@/core/rest/apiPeople';
import { useKeyedState } from '@/ui/useKeyedState';
import { usePages } from '@/ui/usePages';

interface Friends {
  friends: readonly UserFriend[];
  next: string | null;
}

const FORBIDDEN = 403;
/**
 * The starting next differs from null, which lets the hook tell "nothing asked yet" from "no
 * further page".
 */
const FIRST: Friends = { friends: [], next: '' };

/** Somebody's friends, page by page, for as long as the list is open. */
export function useFriendPages(username: string) {
  const [{ friends, next }, change] = useKeyedState(username, FIRST);
  const { more, loading, error } = usePages({
    list: username,
    next,
    load: (before) => Api.userFriends(username, before || undefined),
    add(page) {
      // The reader's own id is left out, since nobody has a relationship with themselves.
      ensureRelationships(page.friends.filter(({ me }) => !me).map(({ id }) => id));
      change((old) => {
        // Pages can overlap when the list shifts between requests. With a and b known, a page of b
        // and c adds only c, which keeps the list's row keys unique.
        const known = new Set(old.friends.map(({ id }) => id));
        return { friends: [...old.friends, ...page.friends.filter(({ id }) => !known.has(id))], next: page.next };
      });
    },
  });
  // As an effect event, begin calls the latest more without being a dependency, so the first page
  // is requested per username and not on every render.
  const begin = useEffectEvent(more);
  useEffect(() => void begin(), [username]);

  // Before the first request starts, loading is already true; otherwise the first render would
  // briefly claim there are no friends. An error ends that state.
  return {
    friends,
    loading: loading || (next === '' && error === null),
    isPrivate: error instanceof ApiError && error.status === FORBIDDEN,
    error: error === null ? null : failureText(error, 'Could not load friends'),
    more,
  };
}
