/*
 * Checks the price rules over a whole year of sets and on worked numbers: ranges, scores, order of
 * products, money format and the final result.
 */
import { addDaysKey } from '../../puzzles/dayKeys';
import { formatRupees, gcPriceSet, niceRound, posOf, PRICE_ITEMS, priceAt, priceResult, priceScore, priceSet } from './priceRules';

const year = Array.from({ length: 365 }, (_, i) => priceSet(addDaysKey('2026-01-01', i)).rounds).flat();

test('the price lies on its slider, and nobody earns much by leaving the thumb alone', () => {
  expect(year.filter(({ price, lo, hi }) => price < lo || price > hi)).toEqual([]);
  // A thumb left at 0.5 may earn under 20 of 100 points on average, which rests on the squared
  // scale of priceAt.
  const untouched = year.reduce((sum, { price, lo, hi }) => sum + priceScore(priceAt(0.5, lo, hi), price).points, 0) / year.length;
  expect(untouched).toBeLessThan(20);
  // Goes from price to position and back, so a range or rounding step too coarse for a bullseye
  // shows up here.
  const reachable = year.filter(({ price, lo, hi }) => priceScore(priceAt(posOf(price, lo, hi), lo, hi), price).grade !== 'bullseye');
  expect(reachable).toEqual([]);
});

test('nothing comes back before every product was there', () => {
  expect(new Set(year.slice(0, PRICE_ITEMS.length).map(({ id }) => id)).size).toBe(PRICE_ITEMS.length);
  const items = [40, 30, 20, 10, 50].map((price) => ({ emoji: '🧂', name: `${price}`, detail: '1 kg', price }));
  expect(gcPriceSet('2026-04-09', { items }).rounds.map(({ price }) => price)).toEqual([40, 30, 20, 10, 50]);
});

// Edges of the grades: 105 for 100 is exactly the factor 1.05 and still full points, 110 is the
// last bullseye, and 0 for 0 counts as 1 for 1.
test.each([
  [105, 100, 100, 'bullseye', 'high'],
  [95, 100, 94, 'bullseye', 'low'],
  [110, 100, 90, 'bullseye', 'high'],
  [90, 100, 89, 'close', 'low'],
  [250, 100, 0, 'far', 'high'],
  [0, 0, 100, 'bullseye', 'exact'],
])('%i for %i: %i points, %s, %s', (guess, price, points, grade, dir) => expect(priceScore(guess, price)).toMatchObject({ points, grade, dir }));

test('money reads as in India, ranges as round numbers', () => {
  expect([999, 1000, 1159, 100_000, 10_000_000, -4500].map(formatRupees)).toEqual(['₹999', '₹1,000', '₹1,159', '₹1,00,000', '₹1,00,00,000', '₹4,500']);
  expect([21, 63, 7.875, 1000].map((x) => niceRound(x, false))).toEqual([20, 50, 5, 1000]);
  expect([189, 504, 2500, 1000].map((x) => niceRound(x, true))).toEqual([200, 1000, 5000, 1000]);
});

test('three bullseyes make an expert', () => {
  // Three exact guesses make 300 points, 1 for 40 or 50 is more than a factor of 2.5 away and adds
  // none, and 300 doubled is 600.
  const set = { date: '', number: 4, rounds: [10, 20, 30, 40, 50].map((price) => ({ id: '', emoji: '', name: '', detail: '', price, lo: 1, hi: 90 })) };
  expect(priceResult(set, [10, 20, 30, 1, 1])).toMatchObject({ line: 'Price expert! 🎯', score: 600, grid: '🟩🟩🟩🟥🟥', lost: false });
  expect(priceResult(set, [1, 1, 1, 1, 1]).lost).toBe(true);
});
