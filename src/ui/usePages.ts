import { useEffect, useRef, useState } from 'react';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { sameSession } from '@/core/session/epoch';
import { useKeyedState } from './useKeyedState';

/** Where a list ends: a page goes on from there, or is too late. */
interface End {
  list: unknown;
  next: unknown;
}
interface Failed extends End {
  error: unknown;
}
const sameEnd = (a: End | null, b: End) => a !== null && a.list === b.list && a.next === b.next;

interface PagesOptions<Cursor, Page> {
  /** What the server wants to hear for the next page; null when there is none. */
  next: Cursor | null | undefined;
  load: (next: Cursor) => Promise<Page>;
  add: (page: Page) => void;
  /** Tells the user, who has asked for more, that it failed. */
  failed?: (error: unknown) => void;
  /** Which list it is, where another one could end with the same `next`. */
  list?: unknown;
}

/**
 * Loads what follows a list, one page at a time. A page whose list has begun anew meanwhile is dropped;
 * one that failed is tried again when the network is back, and by whoever scrolls on.
 */
export function usePages<Cursor, Page>({ next, load, add, failed, list }: PagesOptions<Cursor, Page>) {
  const [loading, setLoading] = useState<End | null>(null);
  const [failure, setFailure] = useState<Failed | null>(null);
  const open = useRef<End | null>(null);
  const end = useRef<End>({ list, next });
  useEffect(() => {
    end.current = { list, next };
  }, [list, next]);

  const ask = async (unasked: boolean) => {
    const asked = { list, next };
    if (next === null || next === undefined || sameEnd(open.current, asked)) return;
    open.current = asked;
    const stillSigned = sameSession();
    const isWanted = () => stillSigned() && sameEnd(end.current, asked);
    if (!unasked) {
      setLoading(asked);
      setFailure(null);
    }
    try {
      const page = await load(next);
      if (isWanted()) add(page);
      setFailure(null);
    } catch (error) {
      if (isWanted()) {
        setFailure({ ...asked, error });
        if (!unasked) failed?.(error);
      }
    }
    if (open.current === asked) open.current = null;
    setLoading((now) => (now === asked ? null : now));
  };

  const here = { list, next };
  const error = sameEnd(failure, here) ? failure!.error : null;
  useRecovery(mayRecover(error), () => ask(true));
  return { more: () => ask(false), loading: sameEnd(loading, here), error };
}

interface Later<Item, Cursor> {
  items: readonly Item[];
  next: Cursor | null;
}

interface LaterOptions<Item, Cursor> extends Pick<PagesOptions<Cursor, Later<Item, Cursor>>, 'next' | 'load' | 'failed'> {
  /** Another one has later pages of its own. */
  list: unknown;
}

/** The pages after a list's first one, for this visit only. `next` is what the first one gave. */
export function useLaterPages<Item, Cursor = string>({ list, next: start = null, load, failed }: LaterOptions<Item, Cursor>) {
  const [later, change] = useKeyedState<Later<Item, Cursor> | null>(list, null);
  const next = later ? later.next : start;
  const pages = usePages({
    list,
    next,
    load,
    add: (page) => change((before) => ({ items: [...(before?.items ?? []), ...page.items], next: page.next })),
    failed,
  });
  return { ...pages, items: later?.items ?? [], next, change };
}
