/** A countdown that neither pauses nor late reads can bend. Times are in milliseconds of `monoNow`. */
export interface RoundClock {
  /** What was left when it was last held. */
  bankedMs: number;
  /** Since when it runs; null while it is held. */
  since: number | null;
  /** Its end has been told. */
  ended: boolean;
}

export const monoNow = (): number => globalThis.performance?.now() ?? Date.now();

export const roundClock = (seconds: number): RoundClock => ({ bankedMs: Math.max(0, seconds * 1000), since: null, ended: false });

export const clockRemainingMs = ({ bankedMs, since }: RoundClock, now: number): number =>
  since === null ? bankedMs : Math.max(0, bankedMs - (now - since));

export const clockRun = (clock: RoundClock, now: number): RoundClock => (clock.since === null ? { ...clock, since: now } : clock);

export const clockHold = (clock: RoundClock, now: number): RoundClock =>
  clock.since === null ? clock : { ...clock, bankedMs: clockRemainingMs(clock, now), since: null };

/** Whole seconds left, rounded up; an exact second stays one whatever the arithmetic left over. */
export const clockSeconds = (clock: RoundClock, now: number): number => Math.max(0, Math.ceil(clockRemainingMs(clock, now) / 1000 - 1e-9));

/** True once, at the first look after the end. */
export function clockCheckEnd(clock: RoundClock, now: number): boolean {
  if (clock.ended || clockRemainingMs(clock, now) > 0) return false;
  clock.ended = true;
  return true;
}

export const clockAddTime = (clock: RoundClock, ms: number): RoundClock =>
  clock.ended || !(ms > 0) ? clock : { ...clock, bankedMs: clock.bankedMs + ms };
