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
/** Calls that this phone has taken or turned down. */
const answered = new Set<string>();
onSignOutReset(() => {
  useIncomingCall.setState({ ring: null, active: null });
  answered.clear();
});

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

/** From now on nothing that was still on its way makes it ring again. */
export function answerRing(code: string): void {
  answered.add(code);
  clearRing(code);
}

export const isAnswered = (code: string): boolean => answered.has(code);

export const setActiveCall = (code: string | null): void => useIncomingCall.setState(code ? { active: code, ring: null } : { active: null });

export const ringWakes = ({ ring }: IncomingState): boolean => ring !== null;
