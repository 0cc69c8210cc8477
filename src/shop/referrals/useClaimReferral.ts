import { useEffect, useEffectEvent } from 'react';
import type { Raw } from '@/core/records/readers';
import { useSession } from '@/core/session/SessionProvider';
import { useActive } from '@/ui/activity';
import { claimPendingReferral } from './referralCode';

/** Claims what waits whenever somebody has signed in, and whenever they come to the screen: an invitation may have followed. */
export function useClaimReferral(claimed?: (answer: Raw) => void): void {
  const signedIn = useSession().session !== null;
  const seen = useActive();
  const tell = useEffectEvent((answer: Raw) => claimed?.(answer));
  useEffect(() => {
    if (!signedIn || !seen) return;
    let open = true;
    void claimPendingReferral().then((answer) => {
      if (open && answer) tell(answer);
    });
    return () => {
      open = false;
    };
  }, [signedIn, seen]);
}
