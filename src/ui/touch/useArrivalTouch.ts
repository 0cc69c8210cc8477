import { useEffect, useState } from 'react';

/** As long as a finger takes that has already set out. */
const UNDERWAY_MS = 500;

/** The `pointerEvents` of what comes unasked: at first a tap is still meant for what lay there before. */
export function useArrivalTouch(arrived = true): 'none' | 'auto' {
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    if (!arrived) return;
    const timer = setTimeout(() => setSettled(true), UNDERWAY_MS);
    return () => clearTimeout(timer);
  }, [arrived]);
  return settled ? 'auto' : 'none';
}
