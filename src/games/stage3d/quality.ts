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
  /** So many seconds of hopeless frames are enough; the first few of a scene are never smooth. */
  LOST_S: 2,
  LOST: 0.03,
  FIRST: 6,
} as const;

/** The most seconds that one frame counts for. */
const HITCH = 0.25;

/** Seconds; a slow phone whose frames take longer is better off without 3D. */
const HOPELESS = 0.1;
/** So many frames tell how long one takes, whatever a single hitch says. */
const LATELY = 8;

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
  /** Seconds of hopeless frames; smooth ones make up for them twice as fast. */
  lost: number;
  /** Seconds that a frame took lately. */
  typical: number;
}

export const makePerfWatch = (): PerfWatch => ({ acc: 0, n: 0, bad: 0, skip: PERF3D.WARMUP, lost: 0, typical: 0 });

export const isHopeless = ({ typical }: PerfWatch): boolean => typical > HOPELESS;

export function perfReset(watch: PerfWatch): void {
  Object.assign(watch, makePerfWatch());
}

/** A moment of loading is forgiven, and no player has to wait for two whole windows of a picture that stands still. */
function isLost(watch: PerfWatch, dt: number): boolean {
  if (watch.skip > PERF3D.WARMUP - PERF3D.FIRST) return false;
  watch.lost = dt > PERF3D.LOST ? watch.lost + Math.min(dt, HITCH) : Math.max(0, watch.lost - 2 * dt);
  if (watch.lost < PERF3D.LOST_S) return false;
  watch.lost = 0;
  return true;
}

/** Takes a frame's seconds; true when the phone can't keep up. */
export function perfStep(watch: PerfWatch, dt: number): boolean {
  watch.typical += (Math.min(dt, HITCH) - watch.typical) / LATELY;
  if (isLost(watch, dt)) return true;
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
