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
}

const CODE_KEY = 'qz.squad.code';

function keep(key: string, value: string | null): void {
  try {
    if (value === null) storage.removeItem(key);
    else storage.setItem(key, value);
  } catch {
    // It is asked for again after the next start.
  }
}

function kept(key: string): string | null {
  try {
    return storage.getItem(key);
  } catch {
    return null;
  }
}

function storedCode(): string | null {
  const code = kept(CODE_KEY);
  return code && /^[A-Z2-9]{6}$/.test(code) ? code : null;
}

const NONE = { code: null, view: null, connected: false, dismissed: [] };

/** The one squad that somebody is in. */
export const useSquad = create<SquadState>()(() => ({ ...NONE, code: storedCode() }));

/** Makes a squad the current one. */
export function holdSquad(code: string, view: SquadView | null): void {
  keep(CODE_KEY, code);
  useSquad.setState({ code, view, dismissed: [] });
}

export function clearSquad(): void {
  keep(CODE_KEY, null);
  useSquad.setState(NONE);
}

export function dismiss(mark: string): void {
  const { dismissed } = useSquad.getState();
  if (!dismissed.includes(mark)) useSquad.setState({ dismissed: [...dismissed, mark] });
}

onSignOutReset(clearSquad);
