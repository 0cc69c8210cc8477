/*
 * Holds the rules of the month without any UI: makeMonth deals ten cards, startMonth gives the
 * first state, and applyChoice turns a state and a side into the next one. scoreMonth and
 * monthShare then read the final state. States are replaced, not changed in place.
 */
import { rng, shuffleWith } from '@/core/chance';
import { gameTitle } from '../../catalogue/gameTitle';
import { partOfDay } from '../../puzzles/dailyChance';
import { starRow, starsFor } from '../lifeStars';
import bank from './content/days.json';

export type Side = 'cook' | 'order';

export interface SwiggyOption {
  label: string;
  /** Rupees of play money. */
  spend: number;
  /**
   * Change in mood points, negative for a loss; the daily drain comes on top.
   */
  mood: number;
  /** Said once it is chosen. */
  line: string;
}

export type SwiggyCard = Record<Side, SwiggyOption> & { text: string };

export interface SwiggyMonth {
  /** In hand, borrowed money too. */
  wallet: number;
  /** 0 to 100. */
  mood: number;
  borrowed: number;
  picks: Side[];
}

export const CARDS: readonly SwiggyCard[] = bank.cards;
export const MONTH_DAYS = 10;
export const START_WALLET = 3000;
const BORROW_STEP = 500;
const LOAN_MOOD = 5;
/** A month of this score has all five stars. */
const FULL = 850;

/**
 * A dated month shuffles just that day's part of the bank; without a day the whole bank is
 * shuffled.
 */
export const makeMonth = (seed: number, day: number | null = null): SwiggyCard[] =>
  shuffleWith(day === null ? CARDS : partOfDay(CARDS, day, CARDS.length / MONTH_DAYS), rng(seed)).slice(0, MONTH_DAYS);

export const startMonth = (): SwiggyMonth => ({ wallet: START_WALLET, mood: bank.startMood, borrowed: 0, picks: [] });

export const netOf = ({ wallet, borrowed }: SwiggyMonth): number => wallet - borrowed;

const percent = (mood: number): number => Math.min(100, Math.max(0, mood));

/**
 * Loans come in steps of 500 until the wallet is at least 0, and each costs up to 5 mood: 200 in
 * hand and 900 spent goes -700, -200, 300, with 1000 borrowed.
 */
export function applyChoice(month: SwiggyMonth, card: SwiggyCard, side: Side) {
  const { spend, mood: change } = card[side];
  let wallet = month.wallet - spend;
  let mood = percent(month.mood + change - bank.dailyMoodDrain);
  let { borrowed } = month;
  while (wallet < 0) {
    wallet += BORROW_STEP;
    borrowed += BORROW_STEP;
    mood = percent(mood - LOAN_MOOD);
  }
  return { state: { wallet, mood, borrowed, picks: [...month.picks, side] }, borrowedNow: borrowed > month.borrowed };
}

/**
 * The first match wins, so a loan hides the other titles.
 */
export function monthTitle(month: SwiggyMonth): string {
  const net = netOf(month);
  const orders = month.picks.filter((side) => side === 'order').length;
  if (month.borrowed > 0) return 'Borrowing Pro 🤝';
  if (orders >= 8) return 'Swiggy Sultan 🛵👑';
  if (month.picks.length - orders >= 8) return 'Maggi Monk 🧘';
  if (net >= bank.walletPar && month.mood >= 65) return 'Budget Boss 😎';
  if (month.mood >= 80) return 'Vibe Maximiser ✨';
  return net >= 2000 ? 'Penny Pincher 🪙' : 'Perfectly Balanced ⚖️';
}

/** One full meter doesn't make up for an empty one. */
export function scoreMonth(month: SwiggyMonth) {
  const net = netOf(month);
  // Debt counts as 0 here, which also keeps the square root below valid.
  const wallet = Math.min(1, Math.max(0, net / bank.walletPar));
  const mood = percent(month.mood) / 100;
  // A full wallet and no mood gives 150 of 1000; both at half give 500.
  const total = Math.round(1000 * (0.15 * (wallet + mood) + 0.7 * Math.sqrt(wallet * mood)));
  return { total, stars: starsFor(total / FULL), title: monthTitle(month), net };
}

const indian = new Intl.NumberFormat('en-IN', { maximumFractionDigits: 0 });

export const rupees = (amount: number): string => `₹${indian.format(Math.round(amount))}`;

export const signed = (change: number): string => (change < 0 ? `${change}` : `+${change}`);

/**
 * One emoji per day played, in order; without a day the number is left out.
 */
export function monthShare(day: number | null, month: SwiggyMonth): string {
  const { stars, title, net } = scoreMonth(month);
  return [
    `🛵 ${gameTitle('swiggy-or-cook')}${day ? ` #${day}` : ''}`,
    month.picks.map((side) => (side === 'cook' ? '🍳' : '🛵')).join(''),
    `💰 ${rupees(net)} left · 😋 Mood ${month.mood}%`,
    `${starRow(stars)} ${title}`,
  ].join('\n');
}
