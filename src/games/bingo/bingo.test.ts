/*
 * Tests bingo at two levels: first the plain rules for cards, lines and decks, then whole games
 * played through dealTable, where players a, b and c send marks and the tests read what each sees,
 * what was told and the phase.
 */
import { findBannedTerms } from '@/core/bannedTerms';
import { dealTable } from '../rooms/dealTable';
import { bingoRoom } from './bingoRoom';
import { BINGO_DECKS, cardFor, completedLines, FREE_SQUARE, squaresAway } from './bingoRules';

const source = BINGO_DECKS[0]!;

test('a card has the free square in its middle, and is the same for the same seed', () => {
  for (const size of [3, 5] as const) {
    const card = cardFor(source, 'zoya', size);
    // The set's size shows that no square repeats. The free square sits at index 4 of 9, or 12 of
    // 25.
    expect([card.length, new Set(card).size, card.indexOf(FREE_SQUARE)]).toEqual([size * size, size * size, (size * size - 1) / 2]);
    expect(cardFor(source, 'zoya', size)).toEqual(card);
    expect(cardFor(source, 'kabir', size)).not.toEqual(card);
  }
});

test('lines and what is missing', () => {
  const card = cardFor(source, 1, 5);
  const middle = card.slice(10, 15);
  // With nothing marked, a line through the free middle lacks 4 squares and the full card 24. An
  // empty card lacks none.
  expect([squaresAway(card, []), squaresAway(card, [], true), squaresAway([], [])]).toEqual([4, 24, 0]);
  expect([completedLines(card, middle), squaresAway(card, middle)]).toEqual([[[10, 11, 12, 13, 14]], 0]);
  // Five rows, five columns and two diagonals make 12.
  expect(completedLines(card, card)).toHaveLength(12);
  expect(squaresAway(cardFor(source, 1, 3), [99])).toBe(2);
});

test('every deck fills both cards, with moments that fit a square', () => {
  // A card of 25 needs 24 moments beside its free square, so a deck that fills it fills the small
  // card too.
  const faulty = BINGO_DECKS.filter(({ squares }) => squares.length < 24 || new Set(squares).size !== squares.length || squares.some((moment) => moment.length > 60 || findBannedTerms(moment).length));
  expect(faulty).toEqual([]);
  expect(BINGO_DECKS[0]!.id).toBe('family');
});

test('a line wins once, a mark said twice counts once, and a new round deals anew', () => {
  const game = dealTable(bingoRoom, undefined, { deckId: 'family', size: 3, fullHouse: false, custom: ['Rohit is late'] }, 'ab');
  // Takes the middle row without its free square, which leaves two squares to mark.
  const line = (who: string) => game.see(who).card.slice(3, 6).filter((sq: number) => sq >= 0);
  const [first, second] = line('a');
  game.play('mark', 'a', { sq: first, on: true });
  game.play('mark', 'a', { sq: first, on: true });
  expect(game.see('b').players).toMatchObject([{ id: 'a', marked: 1, bingo: false }, { marked: 0 }]);
  game.play('mark', 'a', { sq: second, on: true });
  // Taking the mark back and setting it again completes the line twice, yet the bingo must be told
  // only once.
  game.play('mark', 'a', { sq: second, on: false });
  game.play('mark', 'a', { sq: second, on: true });
  expect(game.told).toEqual([{ type: 'bingo', winner: { id: 'a', name: 'A' }, rank: 1, xp: 40 }]);
  for (const sq of game.see('b').card) if (sq >= 0) game.play('mark', 'b', { sq, on: true });
  expect(bingoRoom.scores(game.state()).map(({ id }) => id)).toEqual(['a', 'b']);
  const before = game.see('a').card;
  game.play('fresh', 'a', { size: 5, fullHouse: null });
  expect(game.see('a')).toMatchObject({ round: 2, size: 5, myMarks: [], winners: [] });
  expect(game.see('a').card).not.toEqual(before);
  // A middle row each is enough to end this round, so passing null did not turn the full house on.
  for (const who of ['a', 'b']) for (const sq of game.see(who).card.slice(10, 15)) game.play('mark', who, { sq, on: true });
  expect(game.state().phase).toBe('final');
});

test('the game ends when the last one without a bingo goes home', () => {
  const game = dealTable(bingoRoom, undefined, { deckId: 'family', size: 3, fullHouse: false, custom: [] }, 'abc');
  for (const who of ['a', 'b']) for (const sq of game.see(who).card.slice(3, 6)) game.play('mark', who, { sq, on: true });
  expect(game.state().phase).toBe('playing');
  // Once c is gone, all who remain have a bingo, and the game need not wait for another mark.
  game.goes('c');
  expect(game.state().phase).toBe('final');
});
