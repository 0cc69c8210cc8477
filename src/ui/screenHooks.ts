import { useEffect, useState, useSyncExternalStore } from 'react';
import { onSkew, phoneTime } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';
import { appState, onAppState } from '@/platform/appState';
import { useNavFocused } from './activity';

export const useScreenFocused = useNavFocused;

const isActive = () => appState() === 'active';
export const useAppActive = (): boolean => useSyncExternalStore(onAppState, isActive, isActive);

const phoneZero = () => phoneTime(0);

const tickFor = (remaining: number): number => (remaining > DAY_MS ? 15_000 : 1000);

/**
 * The server's time for a countdown to `endMs`, also once this phone's own clock turns out to be wrong. It ticks only
 * while someone can see it, as often as `tickMs` says for what remains.
 */
export function useCountdownNow(endMs: number, tickMs = tickFor): number {
  const [shown, setShown] = useState(Date.now);
  const now = shown - useSyncExternalStore(onSkew, phoneZero, phoneZero);
  const focused = useScreenFocused();
  const appActive = useAppActive();
  const remaining = Number.isFinite(endMs) ? endMs - now : 0;
  const ticking = focused && appActive && remaining > 0;
  const period = tickMs(remaining);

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
