import { useEffect, useEffectEvent } from 'react';

/** Enough for words to reach the room before its clock runs out, also on a slow line. */
const LAST_MOMENT_MS = 1000;

/** Says what was about to be said when time is up; `until` in the phone's time, undefined where nothing ends. */
export function useLastMoment(until: number | undefined, say: () => void, early = LAST_MOMENT_MS): void {
  const interrupted = useEffectEvent(say);
  useEffect(() => {
    if (until === undefined) return;
    const timer = setTimeout(() => interrupted(), until - Date.now() - early);
    return () => clearTimeout(timer);
  }, [until, early]);
}
