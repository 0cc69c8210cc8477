import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { getNetHealth, subscribeNetHealth } from '@/core/rest/netHealth';
import { retryUntilReleased } from '@/core/rest/recovery';
import { useAppActive } from '@/ui/screenHooks';

const AWAY_MS = 60_000;

/** Loads a feed anew by itself: once the network is back, and when its reader returns to the app after a while. */
export function useFreshFeed(load: () => void, atTop: () => boolean): void {
  const offline = useSyncExternalStore(subscribeNetHealth, getNetHealth) === 'offline';
  const active = useAppActive();
  const left = useRef(Infinity);
  const missed = useRef(false);
  const retry = useEffectEvent(load);
  const returned = useEffectEvent(() => {
    // Whoever reads further below goes on reading.
    if (Date.now() - left.current > AWAY_MS && atTop()) load();
  });

  useEffect(() => {
    // Some other request may have been the first to get through.
    if (!offline && missed.current) retry();
    missed.current = offline;
  }, [offline]);

  useEffect(() => {
    if (offline) return retryUntilReleased(() => retry());
  }, [offline]);

  useEffect(() => {
    if (active) returned();
    else left.current = Date.now();
  }, [active]);
}
