import { useEffect, useState } from 'react';
import { BuzzApi } from '@/buzz/BuzzApi';
import { createSearchController, type SearchController } from '@/buzz/searchController';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { failureText } from '@/core/failureText';
import type { SearchResult } from './searchRows';

interface Found {
  /** Of the newest search that was answered; it stays while the user types on. */
  result: SearchResult | null;
  busy: boolean;
  error: string | null;
  /** The same search may fare better later. */
  mayRecover?: boolean;
}
const NOTHING: Found = { result: null, busy: false, error: null };

export const QUERY_MAX = 60;
/** Shorter texts are searched only while typing, without posts. */
const FULL_SEARCH_FROM = 2;

/** The text of the search field and what was found for it. */
export function useSearch(asked: string) {
  const [query, setQuery] = useState(asked.slice(0, QUERY_MAX));
  const [found, setFound] = useState(NOTHING);
  const [controller] = useState(() => {
    const search: SearchController = createSearchController(async ({ q, submit, seq }) => {
      setFound(({ result }) => ({ result, busy: true, error: null }));
      try {
        const answer = await BuzzApi.search(q, submit);
        if (search.isCurrent(seq)) setFound({ result: { ...answer, q, submit }, busy: false, error: null });
      } catch (failure) {
        const lost = { busy: false, error: failureText(failure, 'Search failed'), mayRecover: mayRecover(failure) };
        if (search.isCurrent(seq)) setFound(({ result }) => ({ result, ...lost }));
      }
    });
    return search;
  });
  const [first] = useState(query);
  useEffect(() => {
    controller.submit(first);
    return controller.cancel;
  }, [controller, first]);

  /** False when the text is too short for a full search. */
  const submit = (text = query): boolean => {
    setQuery(text);
    // The controller never sends the same twice in a row, but a search that failed may be asked again.
    if (found.error !== null) controller.type('');
    return controller.submit(text);
  };
  const retry = (): void => {
    if (!submit()) controller.type(query);
  };
  useRecovery(found.mayRecover === true, retry);
  const q = query.trim();
  return {
    ...found,
    query,
    q,
    /** The answer on screen has no posts, and could have. */
    offersPosts: found.result?.submit === false && q.length >= FULL_SEARCH_FROM,
    submit,
    type(text: string): void {
      setQuery(text);
      if (!text.trim()) setFound(NOTHING);
      controller.type(text);
    },
    retry,
    /** What wasn't there may have been posted since. */
    lookAgain(): void {
      if (!found.result?.submit) return;
      controller.type('');
      controller.submit(query);
    },
  };
}
