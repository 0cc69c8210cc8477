/*
 * Holds one session control for as long as the provider is mounted and hands its store's state to
 * the tree through two contexts, one with everything and one with just id and username. The
 * control starts in an effect and is released on unmount.
 */
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { useStore } from 'zustand';
import { needsPasswordSetup } from './googleSignup';
import { computeNeedsOnboarding, type OwnMediaPatch } from './ownProfile';
import { createSessionControl, type SessionControl, type SessionHeld } from './sessionControl';

export interface SessionState extends SessionHeld {
  /** Reloads the own profile; a failure lands in `meError`. */
  refreshMe: () => Promise<void>;
  signOut: () => Promise<void>;
  needsOnboarding: boolean;
}

interface MeLite {
  id: string;
  username: string;
}

const SessionContext = createContext<SessionState>({
  ready: false,
  session: null,
  me: null,
  meState: 'idle',
  meError: null,
  refreshMe: async () => {},
  signOut: async () => {},
  needsOnboarding: false,
});
const MeLiteContext = createContext<MeLite | null>(null);

export const useSession = (): SessionState => useContext(SessionContext);

/** Only who the user is: its readers don't redraw when the rest of the profile changes. */
export const useMeLite = (): MeLite | null => useContext(MeLiteContext);

/**
 * Lets code outside React reach the control. It is null before the effect has run and after
 * unmount, and `commitOwnMedia` then does nothing.
 */
let mounted: SessionControl | null = null;

/** Shows a new own picture everywhere at once. */
export const commitOwnMedia = (patch: OwnMediaPatch): void => mounted?.commitOwnMedia(patch);

export function SessionProvider({ children }: { children: ReactNode }) {
  // Passed uncalled, so that redraws keep the same control and store.
  const [control] = useState(createSessionControl);
  const held = useStore(control.store);

  useEffect(() => {
    mounted = control;
    const release = control.start();
    return () => {
      release();
      mounted = null;
    };
  }, [control]);

  const state = useMemo(
    () => ({
      ...held,
      refreshMe: control.refreshMe,
      signOut: control.signOut,
      needsOnboarding: computeNeedsOnboarding(held.me) || needsPasswordSetup(held.session?.user),
    }),
    [held, control],
  );
  const id = held.me?.id;
  const username = held.me?.username ?? '';
  // Compares the two strings, not `me`: a new profile object with the same id and username yields
  // the same value, and its readers stay as they are.
  const meLite = useMemo(() => (id ? { id, username } : null), [id, username]);

  return (
    <SessionContext value={state}>
      <MeLiteContext value={meLite}>{children}</MeLiteContext>
    </SessionContext>
  );
}
