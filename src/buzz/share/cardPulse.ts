/*
 * Turns raw votes and ratings into the finished words and figures of a card. cardPulse ranks the
 * opinions and leaves the wording of the heat to heatOf once there are enough votes; cardRating
 * does the stars. Both take null, but cardPulse answers with null and cardRating with an empty
 * rating.
 */
import { clamp } from '@/core/clamp';
import { clipLine } from '@/core/clipLine';
import type { BuzzVerdict } from '../buzzEntityPage';
import { avgLabel, ratingCountLabel, roundHalf, STAR_COUNT, starFills } from '../page/reviews/starMaths';

export interface CardBar {
  label: string;
  emoji: string;
  pct: number;
  count: number;
  /** What stands at the bar's end. */
  show: string;
  /** The viewer's own choice. */
  mine: boolean;
}

export interface CardPulse {
  headline: string;
  /** The heat in percent, where enough people agree on one. */
  value: number | null;
  word: 'Hot' | 'Warm' | 'Mixed' | null;
  chip: string;
  /** Too few verdicts for shares: counts stand in their place. */
  early: boolean;
  bars: CardBar[];
  lead: string | null;
  mine: string | null;
}

export interface CardRating {
  avg: number | null;
  label: string | null;
  stars: number[];
  sub: string;
}

export type SharedPulse = BuzzVerdict & { mine: string | null };

export const VERDICT_MAX = 6;
const EARLY_UNDER = 10;
const percent = (value: number) => clamp(Math.round(value), 0, 100);

/**
 * Rounds before comparing, so 69.5 becomes 70 and reads 70% Hot. Under 25 the number is held back
 * though the word is still Mixed; from 25 to 44 it is Mixed with its number.
 */
function heatOf(hot: number): Pick<CardPulse, 'headline' | 'value' | 'word'> {
  const heat = percent(hot);
  if (heat < 25) return { headline: 'Mixed reviews', value: null, word: 'Mixed' };
  const word = heat >= 70 ? 'Hot' : heat >= 45 ? 'Warm' : 'Mixed';
  return { headline: `${heat}% ${word}`, value: heat, word };
}

/** What the crowd says of a page, as its card tells it. */
export function cardPulse(pulse: SharedPulse | null): CardPulse | null {
  if (!pulse) return null;
  const { hot_pct, opinions } = pulse;
  const total = Math.max(0, Math.floor(pulse.total));
  const early = hot_pct === null || total < EARLY_UNDER;
  // Unchosen opinions go before the cut, so they can't use up places. Equal counts are ordered by
  // share, and toSorted leaves the caller's array as it was.
  const bars = opinions
    .filter(({ count }) => count > 0)
    .toSorted((a, b) => b.count - a.count || b.pct - a.pct)
    .slice(0, VERDICT_MAX)
    .map(({ reaction, label, emoji, count, pct }) => ({
      label: clipLine(label, 18),
      emoji,
      pct: percent(pct),
      count,
      show: early ? String(count) : `${percent(pct)}%`,
      mine: reaction === pulse.mine,
    }));
  const [first] = bars;
  // Looked up among all opinions and not in bars, so the viewer's choice is named even without
  // votes or outside the top six.
  const own = opinions.find(({ reaction }) => reaction === pulse.mine);
  return {
    ...(early ? { headline: 'Early buzz', value: null, word: null } : heatOf(hot_pct)),
    chip: total === 0 ? 'No verdicts yet' : `${total} verdict${total === 1 ? '' : 's'}`,
    early,
    bars,
    lead: first ? [first.label, first.emoji, early ? `· ${first.count}` : first.show].filter(Boolean).join(' ') : null,
    mine: own ? ['My verdict:', own.label, own.emoji].filter(Boolean).join(' ') : null,
  };
}

/**
 * A count of 0 gives empty stars whatever the average says. Otherwise avg is read back from the
 * label so that the two agree, while the stars round the raw average to halves.
 */
export function cardRating(rating: { avg: number | null; count: number } | null): CardRating {
  const count = Math.max(0, Math.floor(rating?.count ?? 0));
  const label = count > 0 ? avgLabel(rating?.avg) : null;
  if (label === null) return { avg: null, label: null, stars: Array<number>(STAR_COUNT).fill(0), sub: 'Be the first to rate' };
  return { avg: Number(label), label, stars: starFills(roundHalf(rating?.avg)), sub: ratingCountLabel(count)! };
}
