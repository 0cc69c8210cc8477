import { useEffect } from 'react';
import { useKeyedState } from '../useKeyedState';

/** As long as a finger takes that has already set out. */
const UNDERWAY_MS = 500;

/**
 * The `pointerEvents` of what comes unasked: at first a tap is still meant for what lay there before. Another `arrival`
 * begins anew; with false nothing has come yet.
 */
export function useArrivalTouch(arrival: string | boolean = true): 'none' | 'auto' {
  const [settled, setSettled] = useKeyedState(arrival, false);
  useEffect(() => {
    if (arrival === false) return;
    const timer = setTimeout(() => setSettled(true), UNDERWAY_MS);
    return () => clearTimeout(timer);
  }, [arrival, setSettled]);
  return settled ? 'auto' : 'none';
}
