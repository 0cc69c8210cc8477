/*
 * Keeps the state of a search inside one conversation and asks the server once typing has paused
 * for 300 ms. `type` stores the text, the effect runs on its normalized form, and an answer
 * replaces the hits and hands the first one to `reach`; `step` then walks through the hits already
 * held. An answer that comes after the term, the peer or the session has changed is dropped.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Api } from '@/core/rest/Api';
import type { DmSearchResult } from '@/core/rest/apiChats';
import { sameSession } from '@/core/session/epoch';
import { failureText } from '@/core/failureText';
import { normalizeSearch } from '../messages/chatSearch';

export type DmSearchHit = DmSearchResult['results'][number];

export interface DmSearchState {
  open: boolean;
  q: string;
  /** Newest first. */
  hits: readonly DmSearchHit[];
  total: number;
  index: number;
  loading: boolean;
  error: string | null;
}

const CLOSED: DmSearchState = { open: false, q: '', hits: [], total: 0, index: 0, loading: false, error: null };
const PAUSE_MS = 300;

/** Looks for words in one conversation; `reach` shows the message of a hit. */
export function useDmSearch(peerId: string, reach: (hit: DmSearchHit) => void) {
  const [search, setSearch] = useState(CLOSED);
  const term = normalizeSearch(search.q);

  // An effect event, so that a new `reach` on each render doesn't start the search again.
  const show = useEffectEvent((hit?: DmSearchHit) => hit && reach(hit));
  useEffect(() => {
    if (!term) return;
    const stillSigned = sameSession();
    let wanted = true;
    // Gives false when the answer is no longer wanted and undefined when the state was set, which
    // is why the caller compares with `false`.
    const settle = (change: Partial<DmSearchState>) =>
      wanted && stillSigned() && setSearch((now) => ({ ...now, loading: false, ...change }));
    const timer = setTimeout(async () => {
      settle({ loading: true, error: null });
      try {
        const { results, total } = await Api.dmSearch(peerId, term);
        if (settle({ hits: results, total, index: 0 }) !== false) show(results[0]);
      } catch (failure) {
        settle({ hits: [], total: 0, error: failureText(failure, 'Could not search') });
      }
    }, PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [peerId, term]);

  return {
    ...search,
    /** What the bubbles mark. */
    term: term ?? '',
    start: () => setSearch((now) => ({ ...now, open: true })),
    close: () => setSearch(CLOSED),
    // Text that normalizes to nothing clears the old hits but keeps the search open with what was
    // typed.
    type: (q: string) => setSearch((now) => (normalizeSearch(q) ? { ...now, q } : { ...CLOSED, open: true, q })),
    /** To an older hit with 1, to a newer one with -1. */
    step(by: 1 | -1): void {
      // Past either end there is no hit, as with index 0 and -1, so nothing moves.
      const hit = search.hits[search.index + by];
      if (!hit) return;
      setSearch((now) => ({ ...now, index: now.index + by }));
      reach(hit);
    },
  };
}
