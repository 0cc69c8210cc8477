import { useEffect, useEffectEvent } from 'react';
import { retryUntilReleased } from './recovery';

/** While something on screen could not be loaded, it is tried again by itself. */
export function useRecovery(failed: boolean, retry: () => unknown): void {
  const again = useEffectEvent(retry);
  useEffect(() => {
    if (failed) return retryUntilReleased(() => void again());
  }, [failed]);
}
