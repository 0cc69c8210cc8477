import { useEffect } from 'react';
import { useKeyedState } from '@/ui/useKeyedState';

const LOOK_MS = 1500;

/** Turns true a moment after the end, once the last line has been seen. `game` is the position, another for each game. */
export function useLastLook(game: object, over: boolean): boolean {
  const [seen, setSeen] = useKeyedState(game, false);
  useEffect(() => {
    if (!over) return;
    const timer = setTimeout(() => setSeen(true), LOOK_MS);
    return () => clearTimeout(timer);
  }, [over, game, setSeen]);
  return over && seen;
}
