/** Who gets a drag where lists, pagers and boards meet. */

export const SCROLL_LOCK_WATCHDOG_MS = 600;

const RAIL_TRAVEL = 10;
const RAIL_RATIO = 1.5;

/** Whether a drag belongs to the list ("v") or to the pager inside it ("h"); null while it is too short to tell. */
export function railLock(dx: number, dy: number): 'v' | 'h' | null {
  'worklet';
  const ax = Math.abs(dx);
  const ay = Math.abs(dy);
  if (!Number.isFinite(ax) || !Number.isFinite(ay)) return 'v';
  if (ay > RAIL_TRAVEL && ay * RAIL_RATIO >= ax) return 'v';
  if (ax > RAIL_TRAVEL && ax > ay * RAIL_RATIO) return 'h';
  return null;
}

/** Whether the drag that locked a screen's scrolling has gone quiet. `since` is 0 while nothing is locked. */
export const lockExpired = (since: number, ping: number, now: number, watchdogMs = SCROLL_LOCK_WATCHDOG_MS): boolean =>
  since > 0 && now - Math.max(since, ping) > watchdogMs;
