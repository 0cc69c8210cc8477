/*
 * Checks that the stats written for a round read back as the same numbers, and how the challenge
 * text words them.
 */
import { challengeText, foodStats, statsFor } from './foodStats';

test('a result reads back what its round has told', () => {
  // 8 caught less 3 tickets leaves 5 snacks, and kinds without a count come back as 0. The foreign
  // distance row does no harm.
  expect(foodStats([{ label: 'Distance', value: '912 m' }, ...statsFor([3, 0, 2], 8, 3, 6, 1)])).toEqual({ counts: [3, 0, 2, 0, 0, 0, 0, 0, 0, 0], snacks: 5, tickets: 3, combo: 6 });
  // A value that isn't a number reads as 0, like a missing one.
  expect(foodStats([{ label: 'Best combo', value: 'many' }])).toMatchObject({ snacks: 0, combo: 0 });
});

// Covers one against many, and a round without tickets, which aren't mentioned then.
test.each([
  [57, 1, 0, 'I caught 1 snack for 57 points in Catch the Food on Quipzy. Rank: Snack Goblin. Bet you can\'t beat it.'],
  [10, 0, 1, 'I caught 0 snacks and 1 movie ticket for 10 points in Catch the Food on Quipzy. Rank: Window Shopper. Bet you can\'t beat it.'],
  [600, 40, 2, 'I caught 40 snacks and 2 movie tickets for 600 points in Catch the Food on Quipzy. Rank: Canteen Legend. Bet you can\'t beat it.'],
])('%i points with %i snacks and %i tickets are told in one line, the link in the next', (score, snacks, tickets, words) => {
  expect(challengeText(score, { snacks, tickets }, 'quipzy.test/c/1')).toBe(`${words}\nquipzy.test/c/1`);
});
