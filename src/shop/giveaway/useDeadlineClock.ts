import { useEffect, useState } from 'react';
import { useAppActive, useScreenFocused, useServerTime } from '@/ui/screenHooks';
import { msLeft, tickMs } from '../drops/productDropRules';

/** The server's time, while there is a deadline to count to and somebody to see it: by the second in the final hour only. */
export function useDeadlineClock(deadline: string | null): number {
  const [shown, setShown] = useState(Date.now);
  const now = useServerTime(shown);
  const seen = [useScreenFocused(), useAppActive()].every(Boolean);
  const left = msLeft(deadline, now);
  const period = tickMs(left);
  const ticking = seen && left > 0;
  useEffect(() => {
    if (!ticking) return;
    const tick = () => setShown(Date.now());
    tick();
    const timer = setInterval(tick, period);
    return () => clearInterval(timer);
  }, [ticking, period, deadline]);
  return now;
}
