/*
 * Joins the first page of a points board with the pages loaded by scrolling, and sends or
 * withdraws friend requests to its strangers. The first page lives in useLoad and the later ones
 * in useLaterPages, both under one key, so a new scope or period switches them together. A change
 * of status is written into both stores, and the entries are derived from them on each render.
 */
import { invalidate } from '@/core/cache/responseCache';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { Leaderboard, lbKey } from '@/core/play/leaderboard';
import { type BoardPeriod, type BoardScope, markRequested } from '@/core/play/pointsBoard';
import { sameSession } from '@/core/session/epoch';
import { withdrawAnonymous } from '@/home/requests/requestActions';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useLaterPages } from '@/ui/usePages';
import { useReturn } from '@/ui/useReturn';
import type { Stranger } from './RequestButton';

/** The points board with the pages that were scrolled to, and friend requests to its players. */
export function usePointsBoard(scope: BoardScope, period: BoardPeriod) {
  const key = lbKey(scope, period);
  const first = useLoad(key, () => Leaderboard.board(scope, period));
  const later = useLaterPages({
    list: key,
    next: first.data?.next,
    // The whole page is kept as a single item, so that markRequested can treat it just like the
    // first board.
    load: async (next) => {
      const page = await Leaderboard.board(scope, period, next);
      return { items: [page], next: page.next };
    },
  });

  // Flattened in page order and then keyed: of two entries with one key, the later page's data
  // wins but keeps the earlier position.
  const pages = first.data ? [first.data, ...later.items] : [];
  // Somebody who has climbed or fallen meanwhile would stand on two pages.
  const entries = [...new Map(pages.flatMap((page) => page.entries).map((entry) => [entry.key, entry])).values()];

  // Later pages are dropped only after the first has been refreshed, so a failed refresh leaves
  // the scrolled list whole.
  const refresh = async () => {
    if (await first.refresh()) later.change(null);
  };

  // Whoever has scrolled on keeps their place.
  useReturn(() => void (later.items.length === 0 && first.silent()));

  // The stranger may stand on the first page or a later one, so both are marked.
  const mark = (handle: string, status: Stranger['status']) => {
    first.mutate((board) => markRequested(board, handle, status));
    later.change((pages) => pages && { ...pages, items: pages.items.map((page) => markRequested(page, handle, status)) });
  };

  const ask = async (e: Stranger) => {
    if (e.status === 'requested') {
      // The mark is handed over as a callback, so the status is reset only if withdrawAnonymous
      // calls it.
      await withdrawAnonymous({ handle: e.handle, alias: e.alias, sentAt: '' }, (handle) => mark(handle, 'none'));
      return;
    }
    // Taken before the request: if the session changes while it runs, neither success nor failure
    // marks or announces anything in the new one.
    const stillSigned = sameSession();
    try {
      await Leaderboard.request(e.handle, period);
      if (!stillSigned()) return;
      invalidate('lb:sent');
      haptic.success();
      // This makes a friendship, which a status can't express, so the board is fetched again
      // instead of marked.
      if (e.status === 'incoming') {
        toast.ok('You are friends now. See who it was!', '🤝');
        await refresh();
      } else {
        mark(e.handle, 'requested');
        toast.ok(`Request sent to ${e.alias}`, '🥷');
      }
    } catch (failure) {
      if (!stillSigned()) return;
      haptic.error();
      toast.err(failureText(failure, 'Could not send the request. Try again.'));
    }
  };

  // The spread comes first so that the refresh above replaces the one from useLoad.
  return { ...first, refresh, entries, more: later.next !== null, loadMore: later.more, ask };
}
