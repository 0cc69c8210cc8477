import { createChance, rng, shuffle, shuffleByText, textSeed } from './chance';

const first = (seed: number, count = 3) => Array.from({ length: count }, rng(seed));

test('every phone draws the same numbers for a seed', () => {
  expect(first(0).map((n) => n * 2 ** 32)).toEqual([1144304738, 1416247, 958946056]);
  expect(first(-1)).toEqual(first(4294967295));
  expect(first(7.9)).toEqual(first(7));
  expect([first(NaN), first(Infinity)]).toEqual([first(0), first(0)]);
});

test('every phone deals the same order', () => {
  expect([shuffle(5, 42), shuffle(2, 0), shuffle(2, 1), shuffle(0, 9)]).toEqual([[0, 4, 2, 1, 3], [1, 0], [0, 1], []]);
  const cards = ['a', 'b', 'c', 'd', 'e'];
  expect(textSeed('')).toBe(2166136261);
  expect(shuffleByText(cards, 'chai ☕️🔥')).toEqual(shuffle(5, textSeed('chai ☕️🔥')).map((i) => cards[i]));
  expect(createChance(42).shuffled(cards)).toEqual(['a', 'e', 'c', 'b', 'd']);
  expect(cards).toEqual(['a', 'b', 'c', 'd', 'e']);
});
