/*
 * Writes a round's numbers as labelled text rows and reads them back by those labels, so the label
 * is the only link between the two. The challenge text is built from the numbers read back, the
 * score and its rank.
 */
import { gameTitle } from '../catalogue/gameTitle';
import { catchFoodTier } from '../minigames/catchFoodTier';
import type { MiniStat } from '../minigames/miniRound';
import { FOOD_NAMES } from './foodKinds';

/**
 * Changing a label makes results written under the old one read as 0.
 */
const SNACKS = 'Snacks caught';
const TICKETS = 'Tickets collected';
const COMBO = 'Best combo';
export const DISTANCE = 'Distance';

/** What a round tells of itself, in words that the result reads back. */
export const statsFor = (counts: readonly number[], caught: number, tickets: number, combo: number, near: number): MiniStat[] => [
  { label: SNACKS, value: String(caught - tickets) },
  { label: TICKETS, value: String(tickets) },
  { label: COMBO, value: String(combo) },
  { label: 'Close calls', value: String(near) },
  ...FOOD_NAMES.map((label, kind) => ({ label, value: String(counts[kind] ?? 0) })),
];

export interface FoodStats {
  /** By the kind of food. */
  counts: number[];
  /**
   * Without the tickets, which the round counts among what was caught.
   */
  snacks: number;
  tickets: number;
  combo: number;
}

export function foodStats(stats: readonly MiniStat[]): FoodStats {
  // Takes the first row with that label, so no food may share a name with another row. Missing
  // rows and text such as '912 m' give NaN, which becomes 0.
  const read = (label: string) => Number(stats.find((stat) => stat.label === label)?.value) || 0;
  return { counts: FOOD_NAMES.map(read), snacks: read(SNACKS), tickets: read(TICKETS), combo: read(COMBO) };
}

/**
 * Only 1 is singular: '0 snacks', '1 snack', '2 snacks'.
 */
const some = (count: number, what: string) => `${count} ${what}${count === 1 ? '' : 's'}`;

export function challengeText(score: number, { snacks, tickets }: Pick<FoodStats, 'snacks' | 'tickets'>, link: string): string {
  const films = tickets === 0 ? '' : ` and ${some(tickets, 'movie ticket')}`;
  return `I caught ${some(snacks, 'snack')}${films} for ${score} points in ${gameTitle('catch-the-food')} on Quipzy. Rank: ${catchFoodTier(score).title}. Bet you can't beat it.\n${link}`;
}
