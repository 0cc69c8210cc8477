import { useEffect, useState } from 'react';

const RELEASE_MS = 2500;

/** Holds one card after a pick, until the room has taken it or seems not to have heard. */
export function usePickLock(card: number): [locked: boolean, lock: () => void] {
  const [held, setHeld] = useState(-1);
  useEffect(() => {
    if (held < 0) return;
    const timer = setTimeout(() => setHeld(-1), RELEASE_MS);
    return () => clearTimeout(timer);
  }, [held]);
  return [held === card, () => setHeld(card)];
}
