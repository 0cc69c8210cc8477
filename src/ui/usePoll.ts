import { useEffect, useEffectEvent, useRef } from 'react';
import { useActive } from './activity';
import { useAppActive } from './screenHooks';

/** Asks again every `everyMs` while somebody looks, and at once when they return; one question at a time. */
export function usePoll(ask: () => Promise<unknown>, everyMs: number, wanted = true): void {
  const seen = [useActive(), useAppActive()].every(Boolean);
  const left = useRef(false);
  const asking = useRef(false);
  const again = useEffectEvent(async () => {
    if (asking.current) return;
    asking.current = true;
    await ask().catch(() => {}); // The next one may succeed.
    asking.current = false;
  });

  useEffect(() => {
    if (!seen) {
      left.current = true;
      return;
    }
    if (!wanted) return;
    if (left.current) void again();
    left.current = false;
    const timer = setInterval(() => void again(), everyMs);
    return () => clearInterval(timer);
  }, [seen, wanted, everyMs]);
}
