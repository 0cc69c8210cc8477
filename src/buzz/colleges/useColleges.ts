import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { mayRecover } from '@/core/rest/recovery';
import { useRecovery } from '@/core/rest/useRecovery';
import { failureText } from '@/core/failureText';
import { DEFAULT_COLLEGE_CITY } from '../adda/colleges';
import { type BuzzCollege, ZereZaz } from '../ZereZaz';

const TYPING_PAUSE_MS = 250;

interface Shown {
  /** Null until the first answer for this city. */
  items: readonly BuzzCollege[] | null;
  next: number | null;
  error: string | null;
  /** The same question may fare better later. */
  mayRecover: boolean;
  loading: boolean;
}

const NOTHING: Shown = { items: null, next: null, error: null, mayRecover: false, loading: false };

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
  const failedAt = useRef(0);

  /** Tried again by itself, it leaves the failure on screen until there is an answer. */
  const load = async (offset: number, unasked = false) => {
    const turn = (latest.current += 1);
    const settle = (change: (now: Shown) => Partial<Shown>) => {
      if (turn === latest.current) setShown((now) => ({ ...now, ...change(now), loading: false }));
    };
    if (!unasked) setShown((now) => ({ ...now, loading: true, error: null, mayRecover: false }));
    try {
      const { items, next } = await ZereZaz.colleges(query.trim(), picked.city, offset);
      settle((now) => ({ items: offset > 0 && now.items ? joined(now.items, items) : items, next, error: null, mayRecover: false }));
    } catch (error) {
      if (turn === latest.current) failedAt.current = offset;
      settle((now) => ({ items: now.items ?? [], error: failureText(error, 'Could not load colleges'), mayRecover: mayRecover(error) }));
    }
  };

  const start = useEffectEvent(() => void load(0));
  useEffect(() => {
    const timer = setTimeout(start, query ? TYPING_PAUSE_MS : 0);
    return () => clearTimeout(timer);
  }, [query, picked]);

  useRecovery(shown.mayRecover, () => load(failedAt.current, true));

  return {
    ...shown,
    query,
    setQuery,
    city: picked.city,
    pickCity(city: string | null) {
      setShown(NOTHING);
      setPicked({ city });
    },
    reload: () => void load(0),
    more() {
      if (shown.next !== null && !shown.loading) void load(shown.next);
    },
  };
}
