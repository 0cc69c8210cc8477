import { type BuzzOpinion, chipOpinions, isPositiveReaction } from '../buzzReactions';

/** What people's reactions say of a page, in a word and a few tiles. */

/** With fewer verdicts nothing is said about a page yet. */
export const PULSE_MIN_VERDICTS = 10;

const HOT_FROM = 70;
const WARM_FROM = 45;
const MIXED_BELOW = 25;

export interface PulseTile extends BuzzOpinion {
  /** Not a compliment: drawn in the softer style. */
  soft: boolean;
}

export const pulseTiles = (opinions: readonly BuzzOpinion[], n = 4): PulseTile[] =>
  chipOpinions(opinions.filter(({ count }) => count > 0))
    .slice(0, n)
    .map((opinion) => ({ ...opinion, soft: !isPositiveReaction(opinion.reaction) }));

export function pulseHeadline(pct: number | null | undefined, total: number): 'early' | 'mixed' | 'pct' {
  if (pct === null || pct === undefined || total < PULSE_MIN_VERDICTS) return 'early';
  return pct < MIXED_BELOW ? 'mixed' : 'pct';
}

export function heatWord(pct: number | null | undefined): 'Hot' | 'Warm' | 'Mixed' | null {
  if (pct === null || pct === undefined) return null;
  if (pct >= HOT_FROM) return 'Hot';
  return pct >= WARM_FROM ? 'Warm' : 'Mixed';
}
