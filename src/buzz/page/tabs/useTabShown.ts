import { useEffect, useEffectEvent } from 'react';
import { useActive } from '@/ui/activity';

/** Runs whenever the tab comes on show: it may have waited long beside another one, while people wrote and voted. */
export function useTabShown(renew: () => void): void {
  const active = useActive();
  const shown = useEffectEvent(renew);
  useEffect(() => {
    if (active) shown();
  }, [active]);
}
