import { useEffect, useState } from 'react';
import { create } from 'zustand';
import { BuzzApi } from '@/buzz/BuzzApi';
import { onBuzzCreated } from '@/buzz/buzzCreated';
import type { BuzzSuggestion } from '@/buzz/buzzSuggestions';
import { LruCache } from '@/core/cache/LruCache';
import { onMentionReset } from '@/core/chat/mentionResets';
import { Api } from '@/core/rest/Api';
import { sameSession } from '@/core/session/epoch';
import { hasScreen } from '@/nav/knownScreens';

/** Where suggestions come from while somebody writes. What was found stays until sign-out. */

export interface SuggestedPerson {
  username: string;
  avatar_url: string | null;
  friend?: boolean;
}

export interface Mixed {
  people: readonly SuggestedPerson[];
  buzz: readonly BuzzSuggestion[];
}

const PAUSE_MS = 220;
const ELIGIBLE_MS = 300_000;

interface Source<Found> {
  kept: LruCache<string, Found>;
  load: (query: string) => Promise<Found>;
}

const source = <Found>(load: Source<Found>['load']): Source<Found> => ({ kept: new LruCache(100), load });

export const peopleSource = source<readonly SuggestedPerson[]>(async (query) => (await Api.searchPeople(query)).people);
export const tagSource = source(async (query) => (await Api.tagSuggest(query)).tags);
export const mixedSource = source<Mixed>((query) =>
  BuzzApi.autocomplete(query).catch(async () => ({ people: (await Api.searchPeople(query)).people, buzz: [] })),
);

/** How many pages were opened on the way: what had been found before doesn't know the newest. */
const useOpenedPages = create(() => ({ count: 0 }));
onBuzzCreated(() => {
  mixedSource.kept.clear();
  useOpenedPages.setState(({ count }) => ({ count: count + 1 }));
});

/** What a source finds, once its query has stood for a moment; undefined until then, and without a query. */
export function useRemote<Found>({ kept, load }: Source<Found>, query: string | null): Found | undefined {
  const opened = useOpenedPages(({ count }) => count);
  const [answer, setAnswer] = useState<{ query: string; opened: number; found: Found } | null>(null);
  useEffect(() => {
    if (query === null || kept.has(query)) return;
    let current = true;
    const ask = async () => {
      const stillSigned = sameSession();
      try {
        const found = await load(query);
        if (!stillSigned()) return;
        kept.set(query, found);
        if (current) setAnswer({ query, opened, found });
      } catch {
        // A suggestion less; the next letter asks again.
      }
    };
    const timer = setTimeout(() => void ask(), PAUSE_MS);
    return () => {
      current = false;
      clearTimeout(timer);
    };
  }, [kept, load, query, opened]);
  if (query === null) return undefined;
  return answer?.query === query && answer.opened === opened ? answer.found : kept.get(query);
}

let eligible: { allowed: boolean; at: number } | null = null;
let asking: Promise<boolean> | null = null;

async function askEligibility(): Promise<boolean> {
  const stillSigned = sameSession();
  const allowed = await BuzzApi.createEligibility().then((answer) => answer.allowed, () => false);
  if (!stillSigned()) return false;
  eligible = { allowed, at: Date.now() };
  asking = null;
  return allowed;
}

/** Whether the writer may open a new Buzz page, and there is a screen to do it on. */
export function useMayCreate(wanted: boolean): boolean {
  const [allowed, setAllowed] = useState(() => eligible?.allowed ?? false);
  useEffect(() => {
    if (!wanted || !hasScreen('/buzz-create')) return;
    if (eligible && Date.now() - eligible.at < ELIGIBLE_MS) return;
    let current = true;
    asking ??= askEligibility();
    void asking.then((answer) => current && setAllowed(answer));
    return () => {
      current = false;
    };
  }, [wanted]);
  return wanted && allowed;
}

onMentionReset(() => {
  for (const { kept } of [peopleSource, tagSource, mixedSource]) kept.clear();
  eligible = null;
  asking = null;
});
