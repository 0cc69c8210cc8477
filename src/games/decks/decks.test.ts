/*
 * Pins down how decks are read, matched, converted and explained when they fail. Most cases start
 * from loose server data passed through toDeck, so they cover the reader and deckToSpec together.
 * The tables of cases check the small helpers directly, with one row for each rule.
 */
import { ApiError } from '@/core/rest/ApiError';
import { aiErrorMessage } from './aiErrorMessage';
import { toDeck } from './AiDeck';
import { aiDealer, correctIndex, deckToSpec, partyModeFor, splitRather } from './deckToSpec';

test('whatever the server sends is a deck', () => {
  expect(toDeck(null)).toMatchObject({ id: '', title: 'Untitled game', emoji: '🎲', kind: 'quiz', rounds: 5, roundSeconds: 60, minPlayers: 2, maxPlayers: 12, cards: [], language: 'en', scoring: null });
  // Each odd value stands for one rule: rounds as text, a time below the minimum, fewer players at
  // most than at least, an address that isn't a web one, and lifelines that are unknown or given
  // twice.
  const deck = toDeck({
    rounds: '12',
    round_seconds: 5,
    minPlayers: 6,
    maxPlayers: 3,
    cover_url: 'javascript:x',
    extras: { deck: { couples: 1, scoring: { timeBonus: true, lifelines: ['fifty_fifty', 'x', 'skip', 'skip'] } } },
    cards: [{ q: 'Q', a: 'A' }, { prompt: ' ' }, 7, { prompt: 'P', options: ['Red', 'Blue'], difficulty: 9 }, { prompt: 'D', format: 'dare' }, { prompt: 'O', format: 'order', items: Array.from('ABCDEF') }],
  });
  // The time of 5 is raised to 10, and maxPlayers follows minPlayers up to 6.
  expect(deck).toMatchObject({ rounds: 12, roundSeconds: 10, maxPlayers: 6, kind: 'quiz', coverUrl: null, scoring: { streakMultiplier: false, timeBonus: true, lifelines: ['fifty_fifty', 'skip'] } });
  // The blank prompt and the bare number are dropped. The card without an answer takes its first
  // option, "Red", the dare may stay without one, and the six items to order are cut to five.
  expect(deck.cards).toEqual([
    { prompt: 'Q', answer: 'A' },
    { prompt: 'P', answer: 'Red', options: ['Red', 'Blue'] },
    { prompt: 'D', answer: '', format: 'dare' },
    { prompt: 'O', answer: 'A → B → C → D → E', format: 'order', items: Array.from('ABCDE') },
  ]);
});

// "e" is no valid letter and too short to be searched for, although "Apple" contains it. "a ripe
// mango" matches because the option lies within the answer.
test.each([['B', 1], ['Option C', 2], ['2)', 1], ['e', -1], ['kiwi', 2], ['a ripe mango', 1], ['', -1]])('the answer %j among three fruits', (answer, index) =>
  expect(correctIndex(answer, ['Apple', 'Mango', 'Kiwi'])).toBe(index),
);

// The second row has three traps: a comma before "or", words that merely contain "or", and a
// second free-standing "or".
test.each([
  ['Would you rather fly or swim?', ['Fly', 'Swim']],
  ['Tea, or coffee for orators or kings?!', ['Tea', 'Coffee for orators or kings']],
  ['Would you rather be famous', null],
])('%s', (prompt, sides) => expect(splitRather(prompt)).toEqual(sides));

test('a deck as one phone deals it', () => {
  // The answer "a" equals none of the options, so it is read as a letter and becomes the first
  // option's text, "w0".
  const deck = toDeck({ id: 'd', title: 'T', kind: 'quiz', rounds: 9, cards: Array.from({ length: 6 }, (_, i) => ({ prompt: `Q${i}`, answer: 'a', format: 'mcq', options: [`w${i}`, 'x', 'y', 'z'], hint: 'h' })) });
  const spec = deckToSpec(deck);
  expect(spec).toMatchObject({ rounds: 6, gameType: 'guess_title', safety: 'office' });
  expect(spec.cards[0]).toMatchObject({ correct: 0, answer: 'w0', hint: 'h' });
  expect(aiDealer(spec)!(spec, 1)).toHaveLength(6);

  const rather = deckToSpec(toDeck({ kind: 'would-you-rather', cards: [{ prompt: 'Would you rather fly or swim?' }] }));
  // toEqual also proves that no correct index was set. The options come from the prompt, and the
  // difficulty is the default of 2.
  expect(rather.cards).toEqual([{ prompt: 'Would you rather fly or swim?', answer: '—', difficulty: 2, options: ['Fly', 'Swim'] }]);
  const couples = deckToSpec(toDeck({ kind: 'couples', cards: [{ prompt: 'P', format: 'would_you_rather', options: ['A', 'B'] }] }));
  expect(couples).toMatchObject({ safety: 'spicy', deck: { couples: true, palette: 'rose' }, cards: [{ answer: '' }] });
  // The card has two options, yet neither may count as the right one.
  expect(couples.cards[0]).not.toHaveProperty('correct');
  // Even a deck without cards can be played: it gets one round with the stand-by card.
  expect(deckToSpec(toDeck({}))).toMatchObject({ rounds: 1, cards: [{ answer: '🤷' }] });
});

// The trivia card has neither format nor options, so the deck falls back to plain cards. The order
// card makes a quiz by its format alone.
test.each([
  ['trivia', [{}], 'cards'],
  ['guess', [{ options: ['a', 'b'] }], 'quiz'],
  ['quiz', [{ format: 'order' as const }], 'quiz'],
  ['charades', [], 'act'],
])('a deck of %s %j is played as %s', (kind, cards, mode) => expect(partyModeFor(kind, cards)).toBe(mode));

// Server errors are told apart by status, plain errors by their words. What can't be placed, even
// a thrown string, gets the general title, without its own details.
test.each([
  [new ApiError(403, 'Couples decks are 18+ only.'), 'Couples is 18+ only'],
  [new ApiError(422, 'unsafe: Keep it romantic, not explicit.'), 'Keep it romantic'],
  [new ApiError(409, 'Those stay private.'), 'Stays between you two'],
  [new ApiError(429, 'x'), 'Daily limit hit'],
  [new Error('moderation rejected'), "Can't make that one"],
  [new Error('The AI is asleep'), 'AI is taking a chai break'],
  [new Error('failed again, in detail'), 'Something went wrong'],
  [new ApiError(0, 'You look offline. Check your connection.'), 'You look offline'],
  ['nothing', 'Something went wrong'],
])('%s', (error, title) => expect(aiErrorMessage(error).title).toBe(title));
