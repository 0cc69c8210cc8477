import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { failureText } from '@/core/failureText';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { usePages } from '@/ui/usePages';
import { DEFAULT_COLLEGE_CITY } from '../adda/colleges';
import { type BuzzCollege, ZereZaz } from '../ZereZaz';

const TYPING_PAUSE_MS = 250;

interface Shown {
  /** Null until the first answer for this city. */
  items: readonly BuzzCollege[] | null;
  next: number | null;
  /** What the latest question failed with. */
  error: unknown;
  loading: boolean;
}

const NOTHING: Shown = { items: null, next: null, error: null, loading: false };

/** Those that aren't on the list yet come after it. */
function joined(shown: readonly BuzzCollege[], more: readonly BuzzCollege[]): BuzzCollege[] {
  const known = new Set(shown.map(({ slug }) => slug));
  return [...shown, ...more.filter(({ slug }) => !known.has(slug))];
}

/** The directory as it is searched: the answer to the latest question counts, whenever it comes. */
export function useColleges() {
  const [query, setQuery] = useState('');
  const [picked, setPicked] = useState({ city: DEFAULT_COLLEGE_CITY });
  const [shown, setShown] = useState(NOTHING);
  const latest = useRef(0);
  const ask = (offset: number) => ZereZaz.colleges(query.trim(), picked.city, offset);

  /** Tried again by itself, it leaves the failure on screen until there is an answer. */
  const load = async (unasked = false) => {
    const turn = (latest.current += 1);
    if (!unasked) setShown((now) => ({ ...now, loading: true, error: null }));
    const answer = await ask(0).catch((error: unknown) => ({ error }));
    if (turn !== latest.current) return;
    if ('error' in answer) setShown((now) => ({ ...now, items: now.items ?? [], error: answer.error, loading: false }));
    else setShown({ ...NOTHING, ...answer });
  };

  const start = useEffectEvent(() => void load());
  useEffect(() => {
    const timer = setTimeout(start, query ? TYPING_PAUSE_MS : 0);
    return () => clearTimeout(timer);
  }, [query, picked]);
  useRecovery(mayRecover(shown.error), () => load(true));

  const pages = usePages({
    list: shown.items,
    next: shown.loading ? null : shown.next,
    load: ask,
    add: ({ items, next }) => setShown((now) => ({ ...now, items: joined(now.items ?? [], items), next })),
  });
  const error = shown.error ?? pages.error;

  return {
    items: shown.items,
    error: error === null ? null : failureText(error, 'Could not load colleges'),
    loading: shown.loading || pages.loading,
    query,
    setQuery,
    city: picked.city,
    pickCity(city: string | null) {
      setShown(NOTHING);
      setPicked({ city });
    },
    reload: () => void load(),
    more: () => void pages.more(),
  };
}
