/** Below this a difference is the time that the answer took. */
const TOLERATED_MS = 60_000;

let skew = 0;

/** Every answer says when it was sent. */
export function hearServerTime(sent: string | null): void {
  const ahead = Date.parse(sent ?? '') - Date.now();
  if (!Number.isNaN(ahead)) skew = Math.abs(ahead) > TOLERATED_MS ? ahead : 0;
}

/** The time by which posts are dated and polls close. The phone's own clock may be a day off. */
export const serverNow = (): number => Date.now() + skew;
