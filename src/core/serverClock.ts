import { createListeners } from './createListeners';

/** Below this a difference is the time that the answer took. */
const TOLERATED_MS = 60_000;

const changes = createListeners<number>();
let skew = 0;

/** How far the server's clock is ahead of this phone's. */
export function setSkew(ahead: number): void {
  const before = skew;
  skew = Math.abs(ahead) > TOLERATED_MS ? ahead : 0;
  if (Math.abs(skew - before) > TOLERATED_MS) changes.emit(skew);
}

/** Every answer says when it was sent. */
export function hearServerTime(sent: string | null): void {
  const ahead = Date.parse(sent ?? '') - Date.now();
  if (!Number.isNaN(ahead)) setSkew(ahead);
}

/** The phone's clock turned out to be wrong, or right again. Returns the release. */
export const onSkew = (listener: (skew: number) => void): (() => void) => changes.subscribe(listener);

/** The time by which posts are dated and polls close. The phone's own clock may be a day off. */
export const serverNow = (): number => Date.now() + skew;

/** What this phone's own clock shows at a time of the server's. */
export const phoneTime = (at: number): number => at - skew;
