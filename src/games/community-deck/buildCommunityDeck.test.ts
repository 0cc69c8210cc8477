/*
 * Pins down how loose room cards become a deck: what counts as a card, where texts are cut and how
 * many players it seats.
 */
import { buildCommunityDeck, type CommunityDeckInput } from './buildCommunityDeck';

const build = (input: Partial<CommunityDeckInput>) => {
  const built = buildCommunityDeck({ kind: 'chits', cards: ['one', 'two', 'three'], ...input });
  return built.ok ? built.spec : null;
};

test('a card counts once, whatever its case, and three make a deck', () => {
  // The three spellings are one card and the other two items are none, which is too few.
  expect(build({ cards: ['Chai', ' chai ', 'CHAI', 7, null] })).toBeNull();
  const cards = [{ prompt: 'Sing', answer: '  ' }, { prompt: 'a  b', answer: 'c', forbidden: ['x  y'] }, 'w'.repeat(90)];
  expect(build({ cards })!.cards).toMatchObject([{ answer: 'Sing' }, { prompt: 'a b', answer: 'c', forbidden: ['x y'] }, { answer: 'w'.repeat(80) }]);
  // The emoji takes two UTF-16 units, 80 and 81. A cut at 80 would split it, so it goes entirely.
  expect(build({ cards: [`${'w'.repeat(79)}🍵`, 'b', 'c'] })!.cards[0]!.answer).toBe('w'.repeat(79));
  expect(build({ cards: Array.from({ length: 61 }, (_, i) => `card ${i}`) })).toMatchObject({ rounds: 20, cards: { length: 60 } });
});

test.each([
  [{ players: 1 }, [4, 8]],
  [{ players: 3 }, [3, 3]],
  [{ players: 75 }, [4, 50]],
  [{ players: 5.9, kind: 'party' }, [2, 5]],
] satisfies [Partial<CommunityDeckInput>, number[]][])('%j seats %j', (input, seats) => {
  const { minPlayers, maxPlayers } = build(input)!;
  expect([minPlayers, maxPlayers]).toEqual(seats);
});
