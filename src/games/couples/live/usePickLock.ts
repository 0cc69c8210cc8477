import { useEffect } from 'react';
import { useKeyedState } from '@/ui/useKeyedState';

const RELEASE_MS = 2500;

/** Holds a card after a pick until another one comes, or the room seems not to have heard. */
export function usePickLock(card: number): [locked: boolean, lock: () => void] {
  const [locked, setLocked] = useKeyedState(card, false);
  useEffect(() => {
    if (!locked) return;
    const timer = setTimeout(() => setLocked(false), RELEASE_MS);
    return () => clearTimeout(timer);
  }, [locked, setLocked]);
  return [locked, () => setLocked(true)];
}
