import { useEffect, useRef } from 'react';
import { sameData } from '@/core/cache/equality';
import { useAppActive, useScreenFocused } from '@/ui/screenHooks';
import { useKeyedState } from '@/ui/useKeyedState';
import { BuzzLiveApi } from './BuzzLiveApi';
import type { BuzzLiveState } from './liveRecords';

const POLL_MS = 30_000;

/** What is on at a page, asked again while somebody looks. Null until the first answer. */
export function useLiveState(slug: string) {
  const [state, setState] = useKeyedState<BuzzLiveState | null>(slug, null);
  const focused = useScreenFocused();
  const appActive = useAppActive();
  const watched = focused && appActive;
  const newest = useRef(0);

  const load = async () => {
    newest.current += 1;
    const asked = newest.current;
    // After a failure the last answer stays; the next one comes soon.
    const answer = await BuzzLiveApi.state(slug).catch(() => null);
    if (answer && asked === newest.current) setState((shown) => (sameData(shown, answer) ? shown : answer));
  };
  const poll = useRef(load);
  useEffect(() => {
    poll.current = load;
  });

  useEffect(() => {
    if (!watched) return;
    void poll.current();
    const timer = setInterval(() => void poll.current(), POLL_MS);
    return () => clearInterval(timer);
  }, [watched, slug]);

  return { state, reload: load };
}
