import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { getNetHealth, subscribeNetHealth } from '@/core/rest/netHealth';
import { useRecovery } from '@/core/rest/useRecovery';
import { useAppActive, useScreenFocused } from '@/ui/screenHooks';

const AWAY_MS = 60_000;
/** Long enough to have read a post and its replies: those come back to the list that they left. */
const ELSEWHERE_MS = 5 * 60_000;

/** Loads a feed anew by itself: once the network is back, and when its reader returns to the app or the screen after a while. */
export function useFreshFeed(load: () => void, atTop: () => boolean): void {
  const offline = useSyncExternalStore(subscribeNetHealth, getNetHealth) === 'offline';
  // Whoever reads further below goes on reading.
  const returned = () => {
    if (atTop()) load();
  };
  useRecovery(offline, load);
  useReturnAfter(useAppActive(), AWAY_MS, returned);
  useReturnAfter(useScreenFocused(), ELSEWHERE_MS, returned);
}

function useReturnAfter(here: boolean, afterMs: number, onReturn: () => void): void {
  const left = useRef(Infinity);
  const returned = useEffectEvent(onReturn);
  useEffect(() => {
    if (!here) left.current = Date.now();
    else if (Date.now() - left.current > afterMs) returned();
  }, [here, afterMs]);
}
