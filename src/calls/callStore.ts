import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';

/** The one call of this phone, for whoever has to know: screens, players, the notification's buttons. */

export interface CallSession {
  /** In upper case. */
  code: string;
  role: 'caller' | 'callee';
  video: boolean;
  group: boolean;
  /** Of the other side. */
  name: string;
}

interface CallUi {
  session: CallSession | null;
  view: 'full' | 'mini';
  /** The call is over and its last words are still on show. */
  ended: boolean;
}

/** What the running call tells the rest of the app. */
interface CallLive {
  /** When it connected, in milliseconds. */
  startedAt: number | null;
  /** Empty once connected. */
  status: string;
  muted: boolean;
}

type CallAction = { type: 'open'; session: CallSession } | { type: 'minimise' | 'restore' | 'ended' | 'clear' };

export const initialCallUi: CallUi = { session: null, view: 'full', ended: false };
const QUIET: CallLive = { startedAt: null, status: '', muted: false };

/** Answers the same state when nothing changes. */
export function reduceCallUi(state: CallUi, action: CallAction): CallUi {
  const { session, view, ended } = state;
  const running = session !== null && !ended;
  switch (action.type) {
    case 'open':
      if (!running) return { session: action.session, view: 'full', ended: false };
      return action.session.code === session.code && view === 'mini' ? { ...state, view: 'full' } : state;
    case 'minimise':
      return running && view === 'full' ? { ...state, view: 'mini' } : state;
    case 'restore':
      return running && view === 'mini' ? { ...state, view: 'full' } : state;
    case 'ended':
      return running ? { ...state, ended: true } : state;
    case 'clear':
      return initialCallUi;
  }
}

interface CallState extends CallUi {
  live: CallLive;
  /** The full-screen call lies on the navigation stack. */
  routeMounted: boolean;
}

export const useCallStore = create<CallState>(() => ({ ...initialCallUi, live: QUIET, routeMounted: false }));

function act(action: CallAction): void {
  const { session, view, ended } = useCallStore.getState();
  const before = { session, view, ended };
  const after = reduceCallUi(before, action);
  if (after !== before) useCallStore.setState(after);
}

export const callUi = {
  open: (session: CallSession) => act({ type: 'open', session }),
  minimise: () => act({ type: 'minimise' }),
  restore: () => act({ type: 'restore' }),
  ended: () => act({ type: 'ended' }),
  clear: () => useCallStore.setState({ ...initialCallUi, live: QUIET }),
  /** A ring names only whoever called; the server knows the name of a group's call. */
  named(code: string, name: string): void {
    const { session } = useCallStore.getState();
    if (session?.code === code && session.name !== name) useCallStore.setState({ session: { ...session, name } });
  },
  setLive(patch: Partial<CallLive>): void {
    const { live } = useCallStore.getState();
    const next = { ...live, ...patch };
    if ((Object.keys(next) as (keyof CallLive)[]).some((key) => next[key] !== live[key])) useCallStore.setState({ live: next });
  },
  setRouteMounted: (routeMounted: boolean) => useCallStore.setState({ routeMounted }),
};

export function isInCall(): boolean {
  const { session, ended } = useCallStore.getState();
  return session !== null && !ended;
}

export interface CallControls {
  toggleMute: () => void;
  hangup: () => void;
}

let controls: CallControls | null = null;

/** The buttons of the call on screen, for code outside its view. */
export const callControls = {
  set: (next: CallControls | null): void => void (controls = next),
  get: (): CallControls | null => controls,
};

onSignOutReset(() => {
  callControls.get()?.hangup();
  callUi.clear();
});
