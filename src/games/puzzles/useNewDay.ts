import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';
import { onAppResume } from '@/core/live/appHub';
import { onSkew } from '@/core/serverClock';
import { useLatest } from '@/motion/useLatest';
import { istDateKey, msUntilIstMidnight } from './dayKeys';

/** The server, which is asked for the new day, may be a moment behind this phone. */
const SURELY_MS = 2000;

/** Calls `turned` once a day has begun: at midnight, or as soon as somebody looks again. */
export function useNewDay(turned: () => void): void {
  const latest = useLatest(turned);
  const shown = useRef<string>(undefined);
  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout>;
      const look = () => {
        clearTimeout(timer);
        timer = setTimeout(look, msUntilIstMidnight() + SURELY_MS);
        const today = istDateKey();
        if (shown.current !== undefined && shown.current !== today) latest.current();
        shown.current = today;
      };
      look();
      const releases = [onAppResume(look), onSkew(look)];
      return () => {
        clearTimeout(timer);
        releases.forEach((release) => release());
      };
    }, [latest]),
  );
}
