import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';

export interface IncomingRing {
  code: string;
  video: boolean;
  group: boolean;
  from: { id: string; username: string; avatarUrl: string | null };
  at: number;
}

interface IncomingState {
  /** On show now. */
  ring: IncomingRing | null;
  /** The code of the call in progress. */
  active: string | null;
}

export const useIncomingCall = create<IncomingState>(() => ({ ring: null, active: null }));
onSignOutReset(() => useIncomingCall.setState({ ring: null, active: null }));

/** One ring at a time, and none of a call that is going on. */
export function showRing(ring: IncomingRing): 'same' | 'busy' | 'shown' {
  const { ring: shown, active } = useIncomingCall.getState();
  if (active === ring.code || shown?.code === ring.code) return 'same';
  if (active || shown) return 'busy';
  useIncomingCall.setState({ ring });
  return 'shown';
}

export function clearRing(code?: string): void {
  const { ring } = useIncomingCall.getState();
  if (ring && (!code || ring.code === code)) useIncomingCall.setState({ ring: null });
}

export const setActiveCall = (code: string | null): void => useIncomingCall.setState(code ? { active: code, ring: null } : { active: null });

export const ringWakes = ({ ring }: IncomingState): boolean => ring !== null;
