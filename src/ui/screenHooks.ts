import { useEffect, useState, useSyncExternalStore } from 'react';
import { onSkew, phoneTime } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';
import { appState, onAppState } from '@/platform/appState';
import { useNavFocused } from './activity';

export const useScreenFocused = useNavFocused;

const isActive = () => appState() === 'active';
export const useAppActive = (): boolean => useSyncExternalStore(onAppState, isActive, isActive);

const phoneZero = () => phoneTime(0);

/** The server's time at what this phone's own clock shows, also once that turns out to be wrong. */
export const useServerTime = (shown: number): number => shown - useSyncExternalStore(onSkew, phoneZero, phoneZero);

/** The server's time for a countdown to `endMs`: it ticks only while someone can see it. */
export function useCountdownNow(endMs: number): number {
  const [shown, setShown] = useState(Date.now);
  const now = useServerTime(shown);
  const focused = useScreenFocused();
  const appActive = useAppActive();
  const remaining = Number.isFinite(endMs) ? endMs - now : 0;
  const ticking = focused && appActive && remaining > 0;
  const period = remaining > DAY_MS ? 15_000 : 1000;

  useEffect(() => {
    if (!ticking) return;
    const tick = () => setShown(Date.now());
    tick();
    const timer = setInterval(tick, period);
    return () => clearInterval(timer);
  }, [ticking, period]);

  return now;
}

/** Runs `fn` once the new screen has arrived; returns what calls it off. */
export function afterTransition(fn: () => void, delayMs = 320): () => void {
  const timer = setTimeout(fn, delayMs);
  return () => clearTimeout(timer);
}
