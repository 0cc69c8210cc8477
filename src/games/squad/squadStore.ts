import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';
import { readText, removeStored, writeText } from '@/core/storedJson';
import type { SquadView } from './squadView';

interface SquadState {
  code: string | null;
  /** Null until the squad has been read. */
  view: SquadView | null;
  connected: boolean;
  /** Games that were answered, and calls back that were closed. */
  dismissed: readonly string[];
  /** They know how squads work. */
  introSeen: boolean;
}

const CODE_KEY = 'qz.squad.code';
/** It belongs to the phone, and outlives a sign-out. */
const INTRO_KEY = 'qz.squad.introSeen';

function storedCode(): string | null {
  const code = readText(CODE_KEY);
  return code && /^[A-Z2-9]{6}$/.test(code) ? code : null;
}

const NONE = { code: null, view: null, connected: false, dismissed: [] };

/** The one squad that somebody is in. */
export const useSquad = create<SquadState>()(() => ({ ...NONE, introSeen: false }));

/** What the phone remembers; the squad itself is read by whoever keeps the line to it. */
export function restoreSquad(): void {
  const { code, introSeen } = useSquad.getState();
  useSquad.setState({ code: code ?? storedCode(), introSeen: introSeen || readText(INTRO_KEY) === '1' });
}

export function markSquadIntroSeen(): void {
  writeText(INTRO_KEY, '1');
  useSquad.setState({ introSeen: true });
}

/** Makes a squad the current one. */
export function holdSquad(code: string, view: SquadView | null): void {
  writeText(CODE_KEY, code);
  markSquadIntroSeen();
  useSquad.setState({ code, view, dismissed: [] });
}

export function clearSquad(): void {
  removeStored(CODE_KEY);
  useSquad.setState(NONE);
}

export function dismiss(mark: string): void {
  const { dismissed } = useSquad.getState();
  if (!dismissed.includes(mark)) useSquad.setState({ dismissed: [...dismissed, mark] });
}

// At once, so that nobody in a squad is invited to start one.
restoreSquad();
onSignOutReset(clearSquad);
