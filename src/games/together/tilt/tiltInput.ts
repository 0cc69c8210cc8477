import type { TiltAnswer } from './tiltTracker';

/** Between two answers. */
export const SCORE_LOCK_MS = 450;

export function swipeEvent(distance: number, speed: number, dist = 60, vel = 600): TiltAnswer | null {
  if (distance >= dist || speed >= vel) return 'correct';
  return distance <= -dist || speed <= -vel ? 'pass' : null;
}

/** Right or down is right; left or up passes. */
export function swipeAction(tx: number, ty: number, vx: number, vy: number, dist = 60, vel = 600): TiltAnswer | null {
  const sideways = Math.abs(tx) + Math.abs(vx) / 10 >= Math.abs(ty) + Math.abs(vy) / 10;
  return sideways ? swipeEvent(tx, vx, dist, vel) : swipeEvent(ty, vy, dist, vel);
}

/** Lets one answer through at a time. */
export function createScorer(lockMs = SCORE_LOCK_MS): (ok: boolean, t: number) => boolean {
  let last = -Infinity;
  return (ok, t) => {
    if (!ok || t - last < lockMs) return false;
    last = t;
    return true;
  };
}

/** Whether tilting works, from when the phone last spoke. */
export function inputMode(available: boolean | null, lastSampleAt: number, startedAt: number, now: number, staleMs = 1500): 'pending' | 'fallback' | 'tilt' {
  if (available === null) return 'pending';
  return available && now - (lastSampleAt || startedAt) <= staleMs ? 'tilt' : 'fallback';
}
