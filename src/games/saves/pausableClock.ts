/** A countdown that can be saved: it may stand still, and goes on from where it was. */
export interface PausableClock {
  /** What was left when it last started or stopped. */
  remainingMs: number;
  /** Since when it runs; null while it stands still. */
  since: number | null;
}

export const clockStart = (ms: number, since: number | null): PausableClock => ({ remainingMs: Math.max(0, ms), since });

export const clockRemaining = ({ remainingMs, since }: PausableClock, now: number): number =>
  Math.max(0, remainingMs - (since === null ? 0 : Math.max(0, now - since)));

export const clockPause = (clock: PausableClock, now: number): PausableClock =>
  clock.since === null ? clock : { remainingMs: clockRemaining(clock, now), since: null };

export const clockResume = (clock: PausableClock, since: number): PausableClock =>
  clock.since === null ? { ...clock, since } : clock;
