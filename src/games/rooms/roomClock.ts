const TOLERATED_MS = 150;

/** How far the server's clock is ahead of the phone's. Small changes are the network's, and would make countdowns jump. */
export function steadyOffset(previous: number | null, sample: number, tolerance = TOLERATED_MS): number {
  const known = previous !== null && Number.isFinite(previous);
  if (!Number.isFinite(sample)) return known ? previous : 0;
  return known && Math.abs(sample - previous) <= tolerance ? previous : sample;
}

/** The server's time now. */
export const serverNow = (offset: number): number => Date.now() + offset;
