import type { NetHealth } from '@/core/rest/netHealth';
import type { NetworkKind } from '@/platform/network';

/** Which video may play by itself, and which one is made ready. */

const AUTOPLAY_SHOW = 0.6;
export const AUTOPLAY_KEEP = 0.35;
/** In window heights, above and below the screen. */
export const WARM_MARGIN = 0.6;
export const INLINE_POOL_CAP = 2;

/** In window coordinates. */
export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

interface AutoplayCandidate {
  id: string;
  /** Visible share. */
  ratio: number;
  top: number;
}

interface WarmCandidate {
  id: string;
  near: number;
  top: number;
}

export function visibleRatio({ x, y, w, h }: Box, width: number, height: number): number {
  if (!(w > 0 && h > 0)) return 0;
  const down = Math.max(0, Math.min(y + h, height) - Math.max(y, 0)) / h;
  const across = Math.max(0, Math.min(x + w, width) - Math.max(x, 0)) / w;
  return Math.min(1, down * across);
}

export function nearRatio(box: Box, width: number, height: number, margin = WARM_MARGIN): number {
  const band = height * margin;
  return visibleRatio({ ...box, y: box.y + band }, width, height + 2 * band);
}

/** The playing video stays until it is mostly gone, so that two neighbours don't take turns. */
export function pickAutoplay(
  candidates: readonly AutoplayCandidate[],
  active: string | null,
  show = AUTOPLAY_SHOW,
  keep = AUTOPLAY_KEEP,
): string | null {
  if (active !== null && candidates.some(({ id, ratio }) => id === active && ratio >= keep)) return active;
  let best: AutoplayCandidate | null = null;
  for (const candidate of candidates) {
    if (candidate.ratio < show) continue;
    const ahead = best ? candidate.ratio - best.ratio : 1;
    if (!best || ahead > 0.01 || (ahead >= -0.01 && candidate.top < best.top)) best = candidate;
  }
  return best?.id ?? null;
}

/** The one nearest the middle of the screen; what lies above the playing video comes last. */
export function pickWarm(candidates: readonly WarmCandidate[], active: string | null, height: number): string | null {
  const playing = active === null ? undefined : candidates.find(({ id }) => id === active);
  let best: string | null = null;
  let lowest = Infinity;
  for (const { id, near, top } of candidates) {
    if (id === active || !(near > 0)) continue;
    const ahead = !playing || top > playing.top;
    const score = Math.abs(top - height / 2) + (ahead ? 0 : height);
    if (score >= lowest) continue;
    best = id;
    lowest = score;
  }
  return best;
}

/** Passes a pick on once it has held for a while, so that a quick scroll starts nothing. */
export function makeSettle(settleMs = 150) {
  let pending: string | null = null;
  let since = 0;
  return (candidate: string | null, now: number, active: string | null): string | null => {
    if (!candidate || candidate === active) {
      pending = null;
      return null;
    }
    if (candidate !== pending) {
      pending = candidate;
      since = now;
    }
    return now - since >= settleMs ? candidate : null;
  };
}

/** The videos that hold a live player. */
export const livePool = (active: string | null, warm: string | null, cap = INLINE_POOL_CAP): string[] =>
  [...new Set([active, warm])].filter((id): id is string => !!id).slice(0, Math.max(0, cap));

export function autoplayAllowed(preference: string, connection: NetworkKind, health: NetHealth): boolean {
  if (preference === 'never' || health !== 'ok' || connection === 'none') return false;
  return preference !== 'wifi' || connection === 'wifi';
}

export const playbackAllowed = ({ inCall, suspended }: { inCall: boolean; suspended: boolean }): boolean =>
  !inCall && !suspended;
