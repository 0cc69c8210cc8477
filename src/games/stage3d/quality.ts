/** How much a 3D view may draw; "off" leaves the game its flat one. */
export type QualityTier = 'off' | 'mid' | 'high';

const ORDER: readonly QualityTier[] = ['off', 'mid', 'high'];

export const PERF3D = {
  /** Counted frames. */
  WINDOW: 90,
  /** Seconds; a window slower than this on average is a slow one. */
  SLOW: 0.026,
  /** Slow windows in a row that decide it. */
  BAD: 2,
  /** Frames in which a phone still compiles and uploads. */
  WARMUP: 45,
  /** A phone that is lost from the beginning isn't watched for another ten seconds. */
  EARLY_S: 2,
  EARLY_SLOW: 0.033,
  EARLY_SKIP: 6,
} as const;

/** The most seconds that one frame counts for. */
const HITCH = 0.25;

/** By then a canvas has drawn something. */
export const FIRST_FRAME_MS = 6000;
/** By then a canvas that woke up again has moved on. */
export const RESUME_MS = 4000;
/** The frames between two looks at the GPU context. */
export const HEALTH_EVERY = 45;

interface TierWishes {
  enabled: boolean;
  userOn: boolean;
  calm: boolean;
  failed: boolean;
  native: boolean;
}

export function chooseTier({ enabled, userOn, calm, failed, native }: TierWishes): QualityTier {
  if (!enabled || !userOn || failed || !native) return 'off';
  return calm ? 'mid' : 'high';
}

export const rank = (tier: QualityTier): number => ORDER.indexOf(tier);
export const worse = (a: QualityTier, b: QualityTier): QualityTier => (rank(b) < rank(a) ? b : a);
export const stepDown = (tier: QualityTier): QualityTier => (tier === 'high' ? 'mid' : 'off');

/** The part of the screen's own pixels that a canvas draws, never less than half of them. */
export function renderScaleFor(maxDpr: number, ratio: number): number {
  const scale = maxDpr / (ratio > 0 ? ratio : 1);
  return scale >= 1 ? 1 : Math.max(0.5, Math.floor(scale * 100) / 100);
}

export interface PerfWatch {
  acc: number;
  n: number;
  bad: number;
  skip: number;
  /** Seconds and frames since the start, until the first verdict. */
  early: number;
  seen: number;
}

export const makePerfWatch = (): PerfWatch => ({ acc: 0, n: 0, bad: 0, skip: PERF3D.WARMUP, early: 0, seen: 0 });

export function perfReset(watch: PerfWatch): void {
  Object.assign(watch, makePerfWatch());
}

/** Once the first seconds are full, whether they were hopeless. */
function lostFromTheStart(watch: PerfWatch, dt: number): boolean {
  if (watch.early >= PERF3D.EARLY_S) return false;
  if (++watch.seen <= PERF3D.EARLY_SKIP) return false;
  watch.early += Math.min(dt, HITCH); // A single one says nothing.
  return watch.early >= PERF3D.EARLY_S && watch.early / (watch.seen - PERF3D.EARLY_SKIP) > PERF3D.EARLY_SLOW;
}

/** Takes a frame's seconds; true when the phone can't keep up. */
export function perfStep(watch: PerfWatch, dt: number): boolean {
  if (lostFromTheStart(watch, dt)) return true;
  if (watch.skip > 0) {
    watch.skip--;
    return false;
  }
  watch.acc += Math.min(dt, HITCH);
  if (++watch.n < PERF3D.WINDOW) return false;
  watch.bad = watch.acc / watch.n > PERF3D.SLOW ? watch.bad + 1 : 0;
  watch.acc = 0;
  watch.n = 0;
  return watch.bad >= PERF3D.BAD;
}
