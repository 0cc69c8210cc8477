import { useEffect } from 'react';
import { useKeyedState } from '../useKeyedState';

/** As long as a finger takes that has already set out. */
export const UNDERWAY_MS = 500;

/** Between the two halves of a double tap. */
export const DOUBLE_TAP_MS = 300;

/**
 * The `pointerEvents` of what comes unasked: at first a tap is still meant for what lay there before. Another `arrival`
 * begins anew; with false nothing has come yet.
 */
export function useArrivalTouch(arrival: string | boolean = true, ms = UNDERWAY_MS): 'none' | 'auto' {
  const [settled, setSettled] = useKeyedState(arrival, false);
  useEffect(() => {
    if (arrival === false) return;
    const timer = setTimeout(() => setSettled(true), ms);
    return () => clearTimeout(timer);
  }, [arrival, setSettled, ms]);
  return settled ? 'auto' : 'none';
}
