import { useEffect, useState } from 'react';
import { BuzzApi } from '../BuzzApi';
import type { BuzzSuggestion } from '../buzzSuggestions';

const TYPING_PAUSE_MS = 350;
const SHOWN = 3;

/** Pages that somebody may mean who is about to open one. */
export function useBuzzMatches(name: string): readonly BuzzSuggestion[] {
  const [found, setFound] = useState<readonly BuzzSuggestion[]>([]);
  useEffect(() => {
    let wanted = name.length >= 2;
    const timer = setTimeout(async () => {
      // Without an answer nothing is offered; the server tells in the end.
      const answer = wanted && (await BuzzApi.autocomplete(name).catch(() => null));
      if (wanted) setFound(answer ? answer.buzz.slice(0, SHOWN) : []);
    }, TYPING_PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [name]);
  return name.length >= 2 ? found : [];
}
