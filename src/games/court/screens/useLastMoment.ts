import { useEffect, useEffectEvent } from 'react';

/** Enough for words to reach the court before its clock runs out. */
const LAST_MOMENT_MS = 800;

/** Says what was about to be said when a phase ends; `until` in the phone's time. */
export function useLastMoment(until: number, say: () => void): void {
  const interrupted = useEffectEvent(say);
  useEffect(() => {
    const timer = setTimeout(() => interrupted(), until - Date.now() - LAST_MOMENT_MS);
    return () => clearTimeout(timer);
  }, [until]);
}
