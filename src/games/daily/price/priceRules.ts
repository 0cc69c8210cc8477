/*
 * Holds the rules of the price game: the products of a date, the range of each slider, the scale
 * between thumb and price, the score and the day's result. priceSet draws products and gives them
 * ranges from chance seeded by the date. The slider then uses priceAt and posOf, which undo each
 * other up to rounding. priceScore judges one guess by its ratio to the price, and priceResult
 * adds the rounds up. niceRound supplies the round numbers for both ranges and steps.
 */
import { isRecord } from '@/core/records/readers';
import { dailyItems, dpRng } from '../../puzzles/dailyChance';
import { dayNumberFromKey } from '../../puzzles/dayKeys';
import type { DailyResult } from '../frame/dailyResult';
import { type GameContents, ITEMS_A_DAY, type PinnedPrice } from '../pins/gameContent';
import PRICES from './content/prices.json';

export interface PriceItem extends PinnedPrice {
  id: string;
}

export interface PriceRound extends PriceItem {
  lo: number;
  hi: number;
}

export interface PriceSet {
  date: string;
  number: number;
  rounds: PriceRound[];
}

export const PRICE_ROUNDS = ITEMS_A_DAY;
export const PRICE_ITEMS: readonly PriceItem[] = PRICES.map(({ id, emoji, name, detail, price }) => ({ id, emoji, name, detail, price }));

/** The next number of 1, 2, 5, 10, 20 … */
export function niceRound(x: number, up: boolean): number {
  if (x <= 1) return 1;
  // The small rest keeps 1000 from being read as 999.99.
  const power = 10 ** Math.floor(Math.log10(x) + 1e-12);
  // For 63 the power is 10 and the steps are 10, 20, 50 and 100: 50 on the way down, 100 on the
  // way up.
  const steps = [1, 2, 5, 10].map((step) => step * power);
  return (up ? steps.find((step) => step >= x) : steps.findLast((step) => step <= x)) ?? power;
}

function rangesFor(items: readonly PriceItem[], date: string): PriceRound[] {
  const next = dpRng('price', date);
  return items.map((item) => {
    // Both factors are drawn for each item in turn, so another order of items gives other ranges.
    // A price of 63 with both factors at 3 gives 21 and 189, rounded outwards to 20 and 200.
    const [below, above] = [3 + next() * 5, 3 + next() * 5];
    const lo = Math.max(1, niceRound(item.price / below, false));
    // At least four times lo, so hi / lo never gets to 1, where posOf would divide by zero.
    return { ...item, lo, hi: Math.max(4 * lo, niceRound(item.price * above, true)) };
  });
}

export const priceSet = (date: string, items = PRICE_ITEMS): PriceSet => ({
  date,
  number: dayNumberFromKey(date),
  rounds: rangesFor(dailyItems(items, 'price', date, PRICE_ROUNDS), date),
});

export function gcPriceSet(date: string, content: GameContents['price-guess']): PriceSet {
  const items = content.items.map((item, i) => ({ ...item, id: `pin${i}` }));
  const set = priceSet(date, items);
  // Puts the rounds back into the order of the given items, matched by the ids made above; an item
  // that priceSet left out is dropped.
  return { ...set, rounds: items.flatMap(({ id }) => set.rounds.find((round) => round.id === id) ?? []) };
}

export type PriceGrade = 'bullseye' | 'close' | 'warm' | 'far';
export const PRICE_GRADE_EMOJI: Record<PriceGrade, string> = { bullseye: '🟩', close: '🟨', warm: '🟧', far: '🟥' };
export const PRICE_GRADE_LINE: Record<PriceGrade, string> = {
  bullseye: 'Bullseye! Do you run a shop?',
  close: 'So close. The shopkeeper nods.',
  warm: 'Warm. Mum would still bargain.',
  far: 'Not even in the same market!',
};

export function priceScore(guess: number, price: number) {
  const [g, p] = [Math.max(1, guess), Math.max(1, price)];
  // Distance is a ratio: half the price is as far off as double.
  const away = Math.abs(Math.log(g / p));
  const within = (ratio: number) => away <= Math.log(ratio) + 1e-12;
  const grade: PriceGrade = within(1.1) ? 'bullseye' : within(1.3) ? 'close' : within(1.7) ? 'warm' : 'far';
  // Points fall with the logarithm to 0 at a factor of 2.5: 110 for 100 gives 100 * (1 - 0.0953 /
  // 0.9163), so 90.
  return {
    points: within(1.05) ? 100 : Math.max(0, Math.round(100 * (1 - away / Math.log(2.5)))),
    grade,
    pctOff: Math.round((Math.abs(g - p) / p) * 100),
    dir: g === p ? 'exact' : g > p ? 'high' : 'low',
  } as const;
}

/** ₹1,00,000 */
export function formatRupees(amount: number): string {
  const digits = String(Math.round(Math.abs(amount)));
  // Above the last three digits the commas go by pairs: 10000000 has the head 10000, which becomes
  // 1,00,00.
  const head = digits.slice(0, -3).replace(/\B(?=(\d{2})+$)/g, ',');
  return `₹${head ? `${head},` : ''}${digits.slice(-3)}`;
}

export const priceStep = (value: number): number => niceRound(value / 50, false);

/**
 * The slider's scale. Equal ways are nearly equal ratios, but the middle lies well below the price: whoever leaves the
 * thumb where it starts earns next to nothing.
 */
export function priceAt(t: number, lo: number, hi: number): number {
  // The square holds the middle down: at 0.5 a range from 10 to 1000 has covered a quarter of its
  // ratio and gives 31.6, rounded to 32.
  const exact = lo * (hi / lo) ** (t * t);
  const step = priceStep(exact);
  return Math.min(hi, Math.max(lo, Math.round(exact / step) * step));
}

export const posOf = (value: number, lo: number, hi: number): number => Math.sqrt(Math.min(1, Math.max(0, Math.log(value / lo) / Math.log(hi / lo))));

export interface PriceState {
  idx: number;
  guesses: readonly number[];
  /** The price of this round is on show. */
  revealing: boolean;
}

export const priceFresh: PriceState = { idx: 0, guesses: [], revealing: false };

export function priceSavedFits(saved: unknown): saved is PriceState {
  if (!isRecord(saved) || !Array.isArray(saved.guesses) || typeof saved.revealing !== 'boolean') return false;
  const { idx, guesses, revealing } = saved;
  // While the price is on show, the current round's guess is already in the list: idx 2 goes with
  // three guesses then, with two before.
  return Number.isSafeInteger(idx) && (idx as number) < PRICE_ROUNDS && guesses.every(Number.isFinite) && guesses.length === (idx as number) + (revealing ? 1 : 0);
}

/** The five rounds make a thousand points, as every daily puzzle does. */
export const PRICE_WEIGHT = 2;

export function priceResult({ number, rounds }: PriceSet, guesses: readonly number[]): DailyResult {
  const scores = rounds.map(({ price }, i) => priceScore(guesses[i] ?? 0, price));
  const total = scores.reduce((sum, { points }) => sum + points, 0);
  const bullseyes = scores.filter(({ grade }) => grade === 'bullseye').length;
  const line =
    bullseyes >= 3
      ? 'Price expert! 🎯'
      : total >= 350
        ? 'You really know your prices 👏'
        : total >= 200
          ? 'Not bad! Keep shopping 🛒'
          : 'Prices have gone up a lot, right? 😅';
  // The limits above count unweighted points, so 200 there is 400 of the thousand shown.
  const score = total * PRICE_WEIGHT;
  return {
    headline: `${score}/1000 points`,
    line,
    grid: scores.map(({ grade }) => PRICE_GRADE_EMOJI[grade]).join(''),
    score,
    perfect: bullseyes === rounds.length,
    lost: total < 200,
    shareTitle: `Price Guess #${number}`,
    stats: [
      { label: 'Points', value: score },
      { label: 'Bullseyes', value: `🎯 ${bullseyes}` },
    ],
  };
}
