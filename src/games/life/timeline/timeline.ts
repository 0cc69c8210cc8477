/*
 * Holds the rules of the timeline game as plain functions without any screen. A seed deals five
 * trends, an order of ids is checked against their years, and the resulting flags say which spots
 * are locked for later moves. Points, titles and the share text all follow from the list of checks
 * and the number of hints.
 */
import { shuffleWith } from '@/core/chance';
import { gameTitle } from '../../catalogue/gameTitle';
import { seededRng } from '../../puzzles/seeded';
import { dealtFrom } from '../lifeSeeds';
import trends from './content/trends.json';

export interface TrendItem {
  id: string;
  emoji: string;
  label: string;
  year: number;
}

/** The right spots of an order, from the top. */
export type CheckRow = readonly boolean[];

/**
 * The id comes from the position in the list, and saved orders hold these ids, so inserting or
 * reordering trends makes old ids mean others.
 */
export const TL_ITEMS: readonly TrendItem[] = trends.map((trend, i) => ({ id: `tl${i}`, ...trend }));
export const TL_SIZE = 5;
export const TL_LOCKS = 3;
export const TL_HINTS = 2;
/** In years, between any two of a day. */
export const TL_GAP = 2;
const ATTEMPTS = 40;

/**
 * Equal years fall back to comparing ids as text, which only serves to make the result the same
 * whatever order came in.
 */
export const tlSorted = (items: readonly TrendItem[]): TrendItem[] => items.toSorted((a, b) => a.year - b.year || (a.id < b.id ? -1 : 1));

const BY_YEAR = tlSorted(TL_ITEMS);
/** Until a trend comes back. */
const FRESH_DAYS = 10;

/** Five trends in the order that the player finds them in, which is never the right one. */
export function tlRound(seed: number, items = dealtFrom(BY_YEAR, seed, FRESH_DAYS)): TrendItem[] {
  // The same seed and items give the same draws, and so the same round.
  const next = seededRng(seed, 'trend-timeline');
  let pool = items;
  for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
    pool = shuffleWith(pool, next);
    const taken: TrendItem[] = [];
    for (const item of pool) {
      // Takes a trend only if it is two years or more from those already taken: after 2010, 2011
      // is passed over and 2012 fits.
      if (taken.length < TL_SIZE && taken.every(({ year }) => Math.abs(year - item.year) >= TL_GAP)) taken.push(item);
    }
    // Needs a step back in time somewhere, or the round would be dealt solved. The gap rules out
    // equal years, so there is just one right order.
    if (taken.length === TL_SIZE && taken.some(({ year }, i) => i > 0 && year < taken[i - 1]!.year)) return taken;
  }
  const spaced: TrendItem[] = [];
  // When no attempt worked, picking from the oldest upwards fits in as many spaced trends as
  // possible. If even this finds fewer than five, no choice would do.
  for (const item of tlSorted(items)) {
    if (spaced.length < TL_SIZE && (!spaced.length || item.year >= spaced.at(-1)!.year + TL_GAP)) spaced.push(item);
  }
  if (spaced.length < TL_SIZE) throw new RangeError(`${gameTitle('trend-timeline')} needs ${TL_SIZE} items at least ${TL_GAP} years apart`);
  return spaced.toReversed();
}

export function tlCheck(order: readonly string[], items: readonly TrendItem[]): boolean[] {
  const right = tlSorted(items);
  return order.map((id, i) => id === right[i]?.id);
}

/** How many pairs stand in the right order, whatever is between them. */
export function tlPairs(order: readonly string[], items: readonly TrendItem[]): number {
  // Repeated ids count once and unknown ones are dropped. Five trends in the right order give 4 +
  // 3 + 2 + 1 = 10 pairs.
  const years = [...new Set(order)].flatMap((id) => items.find((item) => item.id === id)?.year ?? []);
  return years.reduce((sum, year, i) => sum + years.slice(i + 1).filter((later) => later > year).length, 0);
}

/** Locked spots keep what they hold; the others shift around them. */
export function tlMove(order: readonly string[], from: number, to: number, locked: CheckRow = []): string[] {
  const free = order.flatMap((_, i) => (locked[i] ? [] : i));
  // A locked spot, one outside the list or the −1 of an unknown id changes nothing, yet the caller
  // still gets a copy.
  if (from === to || !free.includes(from) || !free.includes(to)) return [...order];
  // Moves within the free spots alone. With B locked in A B C D E, taking spot 0 to 2 turns A C D
  // E into C A D E, and B put back gives C B A D E.
  const moving = free.map((i) => order[i]!);
  const [taken] = moving.splice(free.indexOf(from), 1);
  moving.splice(free.indexOf(to), 0, taken!);
  return order.map((id, i) => (locked[i] ? id : moving[free.indexOf(i)]!));
}

/** The next free spot above or below one; −1 when there is none. */
export function tlNextSpot(slot: number, way: 'earlier' | 'later', locked: CheckRow = []): number {
  // With spot 1 locked, the next one above 2 is 0.
  const free = Array.from({ length: TL_SIZE }, (_, i) => i).filter((i) => !locked[i]);
  return (way === 'earlier' ? free.findLast((i) => i < slot) : free.find((i) => i > slot)) ?? -1;
}

/**
 * Before the first lock there is no row, which counts as 0.
 */
export const rightSpots = (row: CheckRow | undefined): number => row?.filter(Boolean).length ?? 0;

/** The lock that got everything right, from 1. */
export function tlSolvedOn(rows: readonly CheckRow[]): number | null {
  const solved = rows.findIndex((row) => row.every(Boolean));
  return solved < 0 ? null : solved + 1;
}

/**
 * Solving gives 300, 200 or 100 points by lock; otherwise a right spot is worth 20. Hints take off
 * 25 each, but never below 10: 3 right with 2 hints gives 60 − 50 = 10.
 */
export const tlPoints = (locksUsed: number | null, right: number, hints: number): number =>
  Math.max(10, (locksUsed === null ? 20 * right : (4 - locksUsed) * 100) - 25 * hints);

/**
 * The number of right spots matters only for a round that was not solved.
 */
export function tlTitle(locksUsed: number | null, right: number) {
  if (locksUsed === 1) return { title: 'Internet Historian', emoji: '📜', line: 'First try. You were there for all of it.' };
  if (locksUsed !== null) return { title: 'Chronically Online', emoji: '📱', line: 'Locked it in. The lore lives in you.' };
  if (right >= 3) return { title: 'Vibes-Based Historian', emoji: '🔮', line: 'Close! Timelines are just suggestions anyway.' };
  return { title: 'Time Traveller', emoji: '🌀', line: 'You live outside of time. Respectfully.' };
}

export const tlSquares = (row: CheckRow): string => row.map((right) => (right ? '🟩' : '⬜')).join('');

export function tlShareText(day: number, rows: readonly CheckRow[], locksUsed: number | null): string {
  // With no rows at all, the title is that of 0 right spots.
  const { title, emoji } = tlTitle(locksUsed, rightSpots(rows.at(-1)));
  const sorted = locksUsed === null ? `X/${TL_LOCKS}` : `Sorted in ${locksUsed}/${TL_LOCKS}`;
  return [`${gameTitle('trend-timeline')} #${day} ${emoji}`, ...rows.map(tlSquares), `${sorted} · ${title}`].join('\n');
}
