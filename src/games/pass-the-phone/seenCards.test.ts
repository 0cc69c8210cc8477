/*
 * Checks that new cards are dealt before seen ones and that seen ones return oldest first.
 */
import type { GameSpec } from '../catalogue/spec/GameSpec';
import { dealFresh, freshCards, freshDealer, markSeen, seenCards } from './seenCards';

const cards = Array.from({ length: 10 }, (_, i) => ({ prompt: '', answer: `a${i}`, difficulty: 1 }));

test('new cards come first, then those that were seen longest ago', () => {
  // Marking a2 again moves it to the end instead of listing it twice.
  for (const answer of ['a2', 'a0', 'a5', 'a2']) markSeen('films', answer);
  const seen = seenCards('films');
  expect(seen).toEqual(['a0', 'a5', 'a2']);
  expect(freshCards(cards, seen, 8).map(({ answer }) => answer)).toEqual(['a1', 'a3', 'a4', 'a6', 'a7', 'a8', 'a9', 'a0']);
  const deal = dealFresh(cards, seen, 7);
  expect(deal.slice(7)).toEqual([0, 5, 2]);
  expect(new Set(deal).size).toBe(10);
  expect(dealFresh(cards, seen, 8)).not.toEqual(deal);
});

test('a game that deals in its own order uses the new cards first', () => {
  const spec = { cards, rounds: 4 } as unknown as GameSpec;
  const lastFirst = (of: GameSpec) => of.cards.map((_, i) => of.cards.length - 1 - i);
  const seen = ['a3', 'a0', 'a5', 'a2'];
  const deal = freshDealer(lastFirst, seen)(spec, 7);
  expect(deal.slice(6)).toEqual([3, 0, 5, 2]);
  // Just a9 is new, so four rounds use 9, 3, 0, 5; dealt last first, that gives 5, 0, 3, 9.
  expect(freshDealer(lastFirst, [...seen, 'a1', 'a4', 'a6', 'a7', 'a8'])(spec, 7).slice(0, 4)).toEqual([5, 0, 3, 9]);
});
