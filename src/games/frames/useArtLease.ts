import { useEffect } from 'react';
import type { ArtLease } from './artLease';

/** Keeps a game's pictures for as long as its screen is there. */
export function useArtLease(lease: ArtLease): void {
  useEffect(() => {
    lease.acquire();
    return lease.release;
  }, [lease]);
}
