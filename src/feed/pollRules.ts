import { serverNow } from '@/core/serverClock';

const MINUTE_MS = 60_000;
export const ENDED = 'Final results';

/** How long a poll still runs; nothing for one without an end. */
export function timeLeft(endsAt: string, closed: boolean, now = serverNow()): string {
  const left = Date.parse(endsAt) - now;
  if (closed || !(left > 0)) return endsAt ? ENDED : '';
  const minutes = Math.ceil(left / MINUTE_MS);
  if (minutes < 60) return `${minutes}m left`;
  const hours = Math.floor(minutes / 60);
  return hours < 24 ? `${hours}h left` : `${Math.floor(hours / 24)}d left`;
}

/** Whole percents that add up to 100: the points lost in rounding go to the largest fractions. */
export function percents(counts: readonly number[]): number[] {
  const total = counts.reduce((sum, count) => sum + count, 0);
  if (total === 0) return counts.map(() => 0);
  const shares = counts.map((count) => (count / total) * 100);
  const points = shares.map(Math.floor);
  const missing = 100 - points.reduce((sum, point) => sum + point, 0);
  const byFraction = shares.map((share, i) => ({ i, lost: share % 1 })).sort((a, b) => b.lost - a.lost);
  for (const { i } of byFraction.slice(0, missing)) points[i]! += 1;
  return points;
}
