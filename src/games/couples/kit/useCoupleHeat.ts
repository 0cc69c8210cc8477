import { useEffect } from 'react';
import { setCoupleHeat } from './sounds';

/** Close cards are quiet by themselves; whoever leaves them has sound again. */
export function useCoupleHeat(level: number): void {
  useEffect(() => {
    setCoupleHeat(level);
    return () => setCoupleHeat(1);
  }, [level]);
}
