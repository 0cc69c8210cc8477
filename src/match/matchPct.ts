import type { MatchSuggestion } from '@/core/records/matchSuggestion';

const LEAST_GUESS = 52;

const within = (least: number, value: number) => Math.round(Math.min(99, Math.max(least, value)));

/** How well two people match, in percent; guessed from what both reacted to while the server has no score. */
export function matchPctOf({ score, overlap_count }: Pick<MatchSuggestion, 'score' | 'overlap_count'>): number {
  if (score > 0) return within(1, score);
  return within(LEAST_GUESS, LEAST_GUESS + (47 * Math.log1p(Math.max(0, overlap_count) / 5)) / Math.log(21));
}
