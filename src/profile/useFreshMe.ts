import { useEffect, useEffectEvent } from 'react';
import { type SessionState, useSession } from '@/core/session/SessionProvider';
import { useAppActive, useScreenFocused } from '@/ui/screenHooks';

/** The session for screens that change the own profile: another phone may have done so since it was loaded. */
export function useFreshMe(): SessionState {
  const session = useSession();
  const [focused, active] = [useScreenFocused(), useAppActive()];
  const seen = focused && active;
  const refresh = useEffectEvent(() => void session.refreshMe());
  useEffect(() => {
    if (seen) refresh();
  }, [seen]);
  return session;
}
