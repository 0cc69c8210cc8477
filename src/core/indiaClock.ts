const AHEAD_MS = 19_800_000;

/** A clock in India, wherever the phone is: read its UTC fields. */
export const indiaClock = (instant: number | Date = Date.now()): Date => new Date(Number(instant) + AHEAD_MS);
