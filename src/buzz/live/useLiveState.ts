import { useEffect, useEffectEvent, useRef } from 'react';
import { sameData } from '@/core/cache/equality';
import { useKeyedState } from '@/ui/useKeyedState';
import { usePoll } from '@/ui/usePoll';
import { BuzzLiveApi } from './BuzzLiveApi';
import type { BuzzLiveState } from './liveRecords';

const POLL_MS = 30_000;

/** What is on at a page, asked again while somebody looks. Null until the first answer. */
export function useLiveState(slug: string) {
  const [state, setState] = useKeyedState<BuzzLiveState | null>(slug, null);
  const newest = useRef(0);

  const load = async () => {
    newest.current += 1;
    const asked = newest.current;
    // After a failure the last answer stays; the next one comes soon.
    const answer = await BuzzLiveApi.state(slug).catch(() => null);
    if (answer && asked === newest.current) setState((shown) => (sameData(shown, answer) ? shown : answer));
  };
  const begin = useEffectEvent(load);
  useEffect(() => void begin(), [slug]);
  usePoll(load, POLL_MS);

  return { state, reload: load };
}
