import { useEffect, useRef } from 'react';

const WINDOW_MS = 260;

/** Tells one tap from two quick ones. Without a use for two, one acts at once. */
export function useTwoTaps(onOne: () => void, onTwo?: () => void): () => void {
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const firstAt = useRef(-Infinity);
  useEffect(() => () => clearTimeout(pending.current), []);

  return () => {
    if (!onTwo) return onOne();
    const now = Date.now();
    if (now - firstAt.current >= WINDOW_MS) {
      firstAt.current = now;
      pending.current = setTimeout(onOne, WINDOW_MS);
      return;
    }
    firstAt.current = -Infinity;
    clearTimeout(pending.current);
    onTwo();
  };
}
