import { useEffect, useEffectEvent, useRef } from 'react';
import { useNavFocused } from '@/ui/activity';

/** Runs each time the screen comes back into view, but not when it opens. */
export function useReturn(back: () => void): void {
  const focused = useNavFocused();
  const away = useRef(false);
  const returned = useEffectEvent(back);
  useEffect(() => {
    if (focused && away.current) returned();
    away.current = !focused;
  }, [focused]);
}
