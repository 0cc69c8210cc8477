import { useEffect, useRef, useState } from 'react';
import type { Raw } from '@/core/records/readers';

/** A room answers well within this time, or not at all. */
const ANSWERED_MS = 3000;

/**
 * A room's settings as the host has just wished them, until the room answers. Each change builds on the newest wish, so
 * that of two quick taps neither is lost.
 */
export function useRoomSettings<Settings extends object>(settings: Settings, send: (frame: Raw) => unknown) {
  const [wish, setWish] = useState<Settings | null>(null);
  const newest = useRef<Settings | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const hold = (next: Settings | null) => {
    newest.current = next;
    setWish(next);
  };
  return {
    settings: wish ?? settings,
    change(change: (settings: Settings) => Partial<Settings>) {
      const known = newest.current ?? settings;
      const next = { ...known, ...change(known) };
      if (send({ type: 'settings', ...next }) === false) return;
      hold(next);
      clearTimeout(timer.current);
      timer.current = setTimeout(() => hold(null), ANSWERED_MS);
    },
  };
}
