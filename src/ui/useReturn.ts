import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppActive, useScreenFocused } from '@/ui/screenHooks';

/** Runs each time the screen comes back into view, from another screen or another app, but not when it opens. */
export function useReturn(back: () => void): void {
  const focused = useScreenFocused();
  const active = useAppActive();
  const away = useRef(false);
  const returned = useEffectEvent(back);
  useEffect(() => {
    const seen = focused && active;
    if (seen && away.current) returned();
    away.current = !seen;
  }, [focused, active]);
}
