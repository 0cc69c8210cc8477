import { useEffect, useReducer } from 'react';

/** Past the deadline by the time of the render that follows it. */
const LATE_MS = 30;
const LONGEST_MS = 2_147_000_000;

/** The server's time, and a new render as each deadline of the server passes. Nothing ticks in between. */
export function useDeadline(offset: number, deadlines: readonly number[]): number {
  'use no memo';
  const [, rerender] = useReducer((renders: number) => renders + 1, 0);
  // oxlint-disable-next-line react/purity -- What is drawn depends on the time.
  const now = Date.now() + offset;
  const coming = deadlines.filter((at) => Number.isFinite(at) && at > now);
  const next = coming.length ? Math.min(...coming) : null;
  useEffect(() => {
    if (next === null) return;
    const timer = setTimeout(rerender, Math.min(LONGEST_MS, next - (Date.now() + offset) + LATE_MS));
    return () => clearTimeout(timer);
  }, [next, offset]);
  return now;
}
