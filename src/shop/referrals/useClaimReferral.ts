import { useEffect, useEffectEvent } from 'react';
import type { Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { claimPendingReferral } from './referralCode';

/** Claims what waits whenever somebody has signed in, while the screen is there. */
export function useClaimReferral(claimed?: (answer: Raw) => void): void {
  const signedIn = useSession().session !== null;
  const tell = useEffectEvent((answer: Raw) => claimed?.(answer));
  useEffect(() => {
    if (!signedIn) return;
    let open = true;
    void claimPendingReferral().then((answer) => {
      if (open && answer) tell(answer);
    });
    return () => {
      open = false;
    };
  }, [signedIn]);
}
