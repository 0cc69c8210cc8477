import { useEffect, useEffectEvent, useRef } from 'react';
import { useSafetyPoll } from './useSafetyPoll';

const PACE = { liveMs: 60_000, offlineMs: 4000, maxOfflineMs: 30_000 };

/** Reloads an open chat now and then, and at once when its live link is back: what was missed doesn't wait. */
export function useCatchUp(refresh: () => Promise<unknown>, connected: boolean, enabled = true): void {
  const wasConnected = useRef(connected);
  const catchUp = useEffectEvent(() => void refresh());
  useEffect(() => {
    if (connected && !wasConnected.current) catchUp();
    wasConnected.current = connected;
  }, [connected]);
  useSafetyPoll(refresh, { connected, enabled, ...PACE });
}
