import { useEffect } from 'react';
import { embedBus } from '../embeds/embedBus';
import { videoBus } from './videoBus';

/** Nothing plays under a viewer while it is shown. */
export function useQuietBelow(shown: boolean): void {
  useEffect(() => {
    if (!shown) return;
    embedBus.stopAll();
    videoBus.suspend();
    return videoBus.resume;
  }, [shown]);
}
