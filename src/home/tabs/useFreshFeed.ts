import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { getNetHealth, subscribeNetHealth } from '@/core/rest/netHealth';
import { useRecovery } from '@/core/rest/useRecovery';
import { useAppActive } from '@/ui/screenHooks';

const AWAY_MS = 60_000;

/** Loads a feed anew by itself: once the network is back, and when its reader returns to the app after a while. */
export function useFreshFeed(load: () => void, atTop: () => boolean): void {
  const offline = useSyncExternalStore(subscribeNetHealth, getNetHealth) === 'offline';
  const active = useAppActive();
  const left = useRef(Infinity);
  const returned = useEffectEvent(() => {
    // Whoever reads further below goes on reading.
    if (Date.now() - left.current > AWAY_MS && atTop()) load();
  });

  useRecovery(offline, load);

  useEffect(() => {
    if (active) returned();
    else left.current = Date.now();
  }, [active]);
}
