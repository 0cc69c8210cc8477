import { create } from 'zustand';
import { onSignOutReset } from '@/core/session/signOutResets';
import { storage } from '@/platform/storage';
import type { SquadView } from './squadView';

interface SquadState {
  code: string | null;
  /** Null until the squad has been read. */
  view: SquadView | null;
  connected: boolean;
  /** Games that were answered, and calls back that were closed. */
  dismissed: readonly string[];
  /** Nobody who has been in a squad needs the steps explained. */
  introSeen: boolean;
}

const CODE_KEY = 'qz.squad.code';
const INTRO_KEY = 'qz.squad.introSeen';

function keep(key: string, value: string | null): void {
  try {
    if (value === null) storage.removeItem(key);
    else storage.setItem(key, value);
  } catch {
    // It is asked for again after the next start.
  }
}

export function storedSquad(): string | null {
  try {
    const code = storage.getItem(CODE_KEY);
    return code && /^[A-Z2-9]{6}$/.test(code) ? code : null;
  } catch {
    return null;
  }
}

const NONE = { code: null, view: null, connected: false, dismissed: [] };

/** The one squad that somebody is in. */
export const useSquad = create<SquadState>()(() => ({ ...NONE, introSeen: false }));

/** Makes a squad the current one. */
export function holdSquad(code: string, view: SquadView | null): void {
  keep(CODE_KEY, code);
  keep(INTRO_KEY, '1');
  useSquad.setState({ code, view, dismissed: [], introSeen: true });
}

export function clearSquad(): void {
  keep(CODE_KEY, null);
  useSquad.setState(NONE);
}

export function restoreSquad(): void {
  const code = useSquad.getState().code ?? storedSquad();
  useSquad.setState({ code, introSeen: useSquad.getState().introSeen || storage.getItem(INTRO_KEY) === '1' });
}

export function dismiss(mark: string): void {
  const { dismissed } = useSquad.getState();
  if (!dismissed.includes(mark)) useSquad.setState({ dismissed: [...dismissed, mark] });
}

onSignOutReset(clearSquad);
