import { useEffect } from 'react';
import type { ArtLease } from './artLease';
import { useCanvasRound } from './useCanvasRound';

/** Loads a game's drawing as `useCanvasRound` does, and keeps its pictures for as long as the screen is there. */
export function usePainted<Painted extends { lease: ArtLease }>(load: () => Promise<Painted>): Painted | null | undefined {
  const painted = useCanvasRound(async () => {
    const made = await load();
    // They go again when whoever wanted them has left in the meantime.
    made.lease.acquire();
    made.lease.release();
    return made;
  });
  useEffect(() => {
    if (!painted) return;
    painted.lease.acquire();
    return painted.lease.release;
  }, [painted]);
  return painted;
}
