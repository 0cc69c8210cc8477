import { useEffect, useEffectEvent, useRef } from 'react';
import { useScreenFocused } from '@/ui/screenHooks';
import { useSafetyPoll } from './useSafetyPoll';

const PACE = { liveMs: 60_000, offlineMs: 4000, maxOfflineMs: 30_000 };

/** Reloads an open chat now and then, and at once when its live link or its screen is back: what was missed doesn't wait. */
export function useCatchUp(refresh: () => Promise<unknown>, connected: boolean, enabled = true): void {
  const focused = useScreenFocused();
  const live = connected && focused;
  const wasLive = useRef(live);
  const catchUp = useEffectEvent(() => void refresh());
  useEffect(() => {
    if (live && !wasLive.current) catchUp();
    wasLive.current = live;
  }, [live]);
  useSafetyPoll(refresh, { connected, enabled, ...PACE });
}
