/** Whether half-hidden chrome ends shown or hidden, and which scroll offsets can be true. */

const SETTLE_REARM_MS = 120;

/**
 * A `v` of exactly 0.5 ends at 1; at the top or above it, or with a non-finite `v`, the answer is
 * 0.
 */
export function settleHide(v: number, y: number): 0 | 1 {
  'worklet';
  return !Number.isFinite(v) || y <= 0 || v < 0.5 ? 0 : 1;
}

export function isMidway(v: number): boolean {
  'worklet';
  return v > 0.001 && v < 0.999;
}

export function clamp01(v: number): number {
  'worklet';
  return Number.isFinite(v) ? Math.min(1, Math.max(0, v)) : 0;
}

export function clampOffset(y: number, contentH: number, viewH: number): number {
  'worklet';
  if (!Number.isFinite(y) || y <= 0) return 0;
  // Without both sizes there is no lower limit to apply, so `y` passes as it is. With them,
  // content 500 in a view of 800 leaves only 0.
  if (!(contentH > 0) || !(viewH > 0)) return y;
  return Math.min(y, Math.max(0, contentH - viewH));
}

export function reconcileOffset(y: number, contentH: number, viewH: number, reset: boolean): number {
  'worklet';
  return reset ? 0 : clampOffset(y, contentH, viewH);
}

export function shouldArmSettle(v: number, prev: number | null, lastAt: number, now: number): boolean {
  'worklet';
  const mid = isMidway(v);
  const wasMid = prev !== null && isMidway(prev);
  // Entering or leaving the midway band arms at once; staying in it arms again only 120 ms after
  // `lastAt`. A null `prev` counts as not midway.
  return mid !== wasMid || (mid && now - lastAt >= SETTLE_REARM_MS);
}
