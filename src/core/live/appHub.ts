import { useEffect, useState } from 'react';
import { appState, onAppState } from '@/platform/appState';
import { runEach } from '../session/signOutResets';

/** The app leaves the foreground and comes back: one watch for everything that pauses, saves or reconnects. */

type ResumeListener = (awayMs: number) => void;

const leaving = new Set<() => void>();
const returning = new Set<ResumeListener>();
let leftAt = appState() === 'active' ? null : Date.now();
let watching = false;

function watch(): void {
  if (watching) return;
  watching = true;
  onAppState((state) => {
    if (state !== 'active') {
      leftAt ??= Date.now();
      runEach([...leaving], 'app-state');
    } else if (leftAt !== null) {
      const awayMs = Date.now() - leftAt;
      leftAt = null;
      runEach([...returning].map((listener) => () => listener(awayMs)), 'app-state');
    }
  });
}

function add<Listener>(listeners: Set<Listener>, listener: Listener): () => void {
  watch();
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** May be called twice for one trip. Returns the removal. */
export const onAppBackground = (listener: () => void): (() => void) => add(leaving, listener);

/** Hears how long the app was away. Returns the removal. */
export const onAppResume = (listener: ResumeListener): (() => void) => add(returning, listener);

export function useForeground(): boolean {
  const [inFront, setInFront] = useState(() => appState() === 'active');
  useEffect(() => onAppState((state) => setInFront(state === 'active')), []);
  return inFront;
}
