/*
 * These tests drive the live deck code from raw card to score. Raw records go through `toLiveCard`
 * and `toLiveCards`, answers go through `liveTextMatches`, `judgeLive` and `livePoints`, and loose
 * room data goes through `toDeckRoom`. The last test plays a round at a table from `dealTable` and
 * reads the standing as one player sees it. The tests share no state, so they can run in any
 * order.
 */
import { dealTable } from '../../rooms/dealTable';
import { deckRoom } from './deckRoom';
import { judgeLive, liveAnswerValid, livePoints, liveTextMatches, liveVoteWinners } from './judgeLive';
import { toDeckRoom } from './deckRoomView';
import { type LiveCard, liveOptionIndex, toLiveCard, toLiveCards } from './liveCard';

// An expected null means that the card is refused. In the Devanagari row `letters` keeps a to z
// and nothing else, so the answer matches neither word list, no option is found and the card is
// dropped. In the row with a double, "a" and "A" count as the same item.
test.each<[string, object, string, Partial<LiveCard> | null]>([
  ['a number as answer', { question: 'Q', choices: [3, 4, 5], correct: 1 }, 'quiz', { t: 'mcq', options: ['3', '4', '5'], answer: 1 }],
  ['a letter', { prompt: 'Q', options: ['x1', 'x2'], answer: 'B)' }, 'quiz', { answer: 1 }],
  ['yes and no', { prompt: 'Q', options: ['Yes', 'No'], answer: 'haan' }, '', { t: 'tf', answer: 0 }],
  ['true and false in Devanagari', { prompt: 'Q', format: 'true_false', options: ['सच', 'झूठ'], answer: 'सच' }, 'quiz', null],
  ['a choice in words', { prompt: 'Would you rather fly or swim?' }, 'would-you-rather', { t: 'vote', options: ['fly', 'swim'] }],
  ['no choice', { prompt: 'Pick one' }, 'would-you-rather', null],
  ['several spellings', { prompt: 'Q', answer: 'New Delhi|Delhi', aliases: ['ND'] }, 'guess', { t: 'text', accept: ['New Delhi', 'Delhi', 'ND'] }],
  ['no answer at all', { prompt: 'Q', answer: '—' }, 'guess', null],
  ['a dare', { prompt: 'Sing', answer: 'sing' }, 'guess', null],
  ['a long dare', { prompt: `${'la '.repeat(30)}!`, answer: 'la '.repeat(27).slice(0, 80) }, 'guess', null],
  ['the fifth option', { prompt: 'Q', options: Array.from('vwxyz'), answer: 'z' }, 'quiz', { options: Array.from('vwxyz'), answer: 4 }],
  ['an order', { prompt: 'Q', format: 'order', items: ['a', 'b', 'c'] }, 'quiz', { t: 'order', options: ['a', 'b', 'c'] }],
  ['an order with a double', { prompt: 'Q', format: 'order', items: ['a', 'b', 'c', 'A'] }, 'quiz', null],
  ['a link', { prompt: 'see www.x', answer: 'a' }, 'guess', null],
])('%s', (_, raw, kind, expected) => {
  const card = toLiveCard(raw, kind);
  // `toMatchObject` compares just the fields that a row names, so a row can leave out the prompt
  // or the type.
  if (expected) expect(card).toMatchObject(expected);
  else expect(card).toBeNull();
});

test('an option’s words come before its letter', () => {
  // "a giraffe" contains "giraffe", which is found before the leading "a" could be read as option
  // 0.
  expect(liveOptionIndex('A giraffe', ['An elephant', 'Giraffe'])).toBe(1);
  // No option shares words with "a cat", so here the leading "a" does count as a letter and gives
  // 0.
  expect(liveOptionIndex('a cat', ['Elephant', 'Giraffe'])).toBe(0);
});

test('each question once, forty at most', () => {
  // Both prompts become "a b" once case and spaces are evened out, so the second is dropped.
  expect(toLiveCards([{ prompt: 'A  b', answer: 'x' }, { prompt: 'a B', answer: 'y' }])).toHaveLength(1);
  expect(toLiveCards(Array.from({ length: 45 }, (_, i) => ({ prompt: `Q${i}`, answer: 'x' })))).toHaveLength(40);
});

test.each([
  ['The Lion King', 'lion king', true],
  ['mangos', 'mango', true],
  ['colour', 'color', true],
  ['cat', 'bat', false],
  ['1988', '1998', false],
  ['1000 metres', '10000 metres', false],
  ['బిర్యానీ ', 'బిర్యానీ', true],
])('%s for %s', (typed, answer, counts) => {
  expect(liveTextMatches(typed, [answer])).toBe(counts);
  // `judgeLive` also accepts what `matchTypedAnswer` accepts, so the rows with false prove that
  // neither matcher lets the answer through.
  expect(judgeLive({ t: 'text', prompt: '', accept: [answer] }, typed).correct).toBe(counts);
});

test('what is put in order is judged by what was shown', () => {
  const card: LiveCard = { t: 'order', prompt: '', options: ['a', 'b', 'c', 'd'] };
  // The answer lists places on the screen, and `shown` turns them into items: places 2, 0, 1, 3
  // held items 0, 1, 2, 3, which is the right order.
  expect(judgeLive(card, [2, 0, 1, 3], [1, 2, 0, 3])).toEqual({ correct: true, partial: 1 });
  const half = judgeLive(card, [0, 1, 3, 2]);
  // Two of four items are in place, so the points are 100 × 0.6 × 0.5 = 30. The streak of 9 adds
  // nothing to a wrong answer.
  expect([half.partial, livePoints(half, 0, 20, 9)]).toEqual([0.5, 30]);
  // Refused in turn for a repeated place, for a missing place and for place 4, which is past the
  // last index of 3.
  expect([[0, 0, 1, 2], [0, 1, 2], [0, 1, 2, 4]].map((answer) => liveAnswerValid(card, answer))).toEqual([false, false, false]);
});

test('points for being right, quick and on a roll', () => {
  const right = { correct: true, partial: 1 };
  // 100 + 25 for half the time left + 20 for the streak is 145. The streak of 5 is capped at 30,
  // giving 180. A window of 0 gives no speed points.
  expect([livePoints(right, 10, 20, 2), livePoints(right, 0, 20, 5), livePoints(right, 0, 0, 0)]).toEqual([145, 180, 100]);
  // Options 0 and 1 tie with two votes. The vote for 7 belongs to no option, so nobody wins.
  expect([liveVoteWinners([0, 1, 1, 0], 3), liveVoteWinners([7], 3)]).toEqual([[0, 1], []]);
});

test('a room is read whatever it says', () => {
  expect(toDeckRoom({ phase: 'x', mine: true })).toMatchObject({ phase: 'lobby', card: null, mine: null, maxPlayers: 16, settings: { rounds: 10, secs: 0 }, deck: { title: 'Deck' } });
  const room = toDeckRoom({
    mine: [2, 'x', 1],
    card: { t: 'poker', options: ['a', 1, null, 'b'], answer: '2', order: [2, 0.5, '1', 1] },
    last: { gained: { a: '12', b: null }, right: { a: 1, b: true } },
    players: [null, 4, { id: 'a' }],
  });
  // List entries of the wrong type are dropped, an unknown card type becomes `mcq`, and in `right`
  // just a real `true` counts, so 1 reads as false.
  expect(room).toMatchObject({
    mine: [2, 1],
    card: { t: 'mcq', tag: 'QUESTION', options: ['a', 'b'], answer: null, order: [2, 1] },
    last: { gained: { a: 12, b: 0 }, right: { a: false, b: true }, votes: null },
  });
  expect(room.players).toEqual([expect.objectContaining({ name: 'roaster', emoji: '🔥' })]);
});

test('whoever leaves a battle and comes back has their points still', () => {
  const cards: LiveCard[] = ['One?', 'Two?'].map((prompt) => ({ t: 'mcq', prompt, options: ['x', 'y'], answer: 0 }));
  const game = dealTable(deckRoom, null, { deck: { cards }, rounds: 5, secs: 10 });
  for (const who of ['a', 'b', 'c']) game.play('answer', who, { v: who === 'a' ? 0 : 1 });
  const standing = () => game.see('b').players.map(({ id, score, rank }: { id: string; score: number; rank: number }) => [id, score, rank]);
  const before = standing();
  // 150 is the base of 100 plus the full 50 for speed, with no streak yet.
  expect(before[0]).toEqual(['a', 150, 1]);
  game.goes('a');
  expect(standing()).toEqual([['b', 0, 1], ['c', 0, 1]]);
  game.comes('a');
  expect(standing()).toEqual(before);
});
