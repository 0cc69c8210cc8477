/*
 * Checks the rules of the card game on small boards with a known order, where a list of taps is
 * played through flipCard.
 */
import { makeRand } from '../../minigames/miniChance';
import { flipCard, hideMismatch, isFaceUp, MASALA_FOODS, type MemoryBoard, memoryDone, memoryScore, newMemory } from './memoryRules';

/**
 * The letter a becomes the first food and any other letter the second, so 'abab' has its pairs at
 * 0 and 2 and at 1 and 3.
 */
const dealt = (faces: string): MemoryBoard => ({
  cards: Array.from(faces, (letter) => ({ face: MASALA_FOODS[letter === 'a' ? 0 : 1]!, matched: false })),
  open: [],
  moves: 0,
  pairsFound: 0,
});
/**
 * reduce also passes an index and the array, which flipCard ignores.
 */
const play = (board: MemoryBoard, ...taps: number[]) => taps.reduce(flipCard, board);

test.each([
  [8, 8],
  [1, 2],
  [40, 12],
])('asked for %i pairs, it deals %i, each food twice', (asked, pairs) => {
  const counts = new Map<string, number>();
  for (const { face } of newMemory(makeRand(asked), asked).cards) counts.set(face, (counts.get(face) ?? 0) + 1);
  expect([...counts.values()]).toEqual(Array.from({ length: pairs }, () => 2));
});

test('a mismatch shows until it is hidden or the next card is tapped', () => {
  const mismatch = play(dealt('abab'), 0, 1);
  expect(mismatch).toMatchObject({ open: [0, 1], moves: 1, pairsFound: 0 });
  expect(hideMismatch(mismatch).open).toEqual([]);
  expect(play(mismatch, 2).open).toEqual([2]);
  // Tapping one of the two open cards again starts a new turn with that card.
  expect(play(mismatch, 1).open).toEqual([1]);
});

test('a tap on an open, a matched or no card changes nothing', () => {
  const one = play(dealt('abab'), 0);
  // Compared by identity, since callers take the same object to mean that nothing happened.
  expect([flipCard(one, 0), flipCard(one, 4), flipCard(one, -1)].every((board) => board === one)).toBe(true);
  const pair = play(one, 2);
  expect(flipCard(pair, 2)).toBe(pair);
  expect([0, 1, 2, 3].map((i) => isFaceUp(pair, i))).toEqual([true, false, true, false]);
});

test('only a cleared board is paid for its seconds', () => {
  const half = play(dealt('abab'), 0, 2);
  const whole = play(half, 3, 1);
  // Half the board earns 10 and its 23 seconds don't count. The whole earns 20 + 23 = 43, and a
  // clock below zero takes nothing away.
  expect([memoryScore(half, 23), memoryDone(half), memoryScore(whole, 23), memoryScore(whole, -1), memoryDone(whole)]).toEqual([10, false, 43, 20, true]);
});
