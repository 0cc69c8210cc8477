import { num, numeric } from '@/core/records/readers';
import { wholeCount } from './buzzReaders';

/** The stars of a page's reviews. */
export interface RatingSummary {
  count: number;
  /** With one decimal; null without ratings. */
  avg: number | null;
  /** How many gave one star, two stars … */
  dist: [number, number, number, number, number];
}

export function summariseRatings(rows: readonly { rating: unknown; n: unknown }[]): RatingSummary {
  const dist: RatingSummary['dist'] = [0, 0, 0, 0, 0];
  for (const { rating, n } of rows) {
    const star = numeric(rating);
    if (Number.isInteger(star) && star >= 1 && star <= 5) dist[(star - 1) as 0] += wholeCount(num(n));
  }
  const count = dist.reduce((sum, n) => sum + n, 0);
  const stars = dist.reduce((sum, n, i) => sum + n * (i + 1), 0);
  return { count, avg: count ? Math.round((10 * stars) / count) / 10 : null, dist };
}
