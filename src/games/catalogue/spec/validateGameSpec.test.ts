/*
 * Tests the deck validators by the exact errors they give, so the wording and order of messages
 * count as much as the verdict. Whole decks go through validateGameSpec, made from a sound base in
 * which only the part under test is replaced. Single rich cards and deck extras go straight to
 * their own validators, with an array for them to fill. An empty list means that nothing was found
 * wrong.
 */
import partyDecks from '@/games/cinema-party/content/partyDecks.json';
import { LAUNCH_GAMES } from '../launchGames';
import { validateGameSpec } from './validateGameSpec';
import { validateDeckExtras, validateRichCard } from './validateRichCard';

const card = (answer: string, more = {}) => ({ prompt: 'Clue', answer, difficulty: 1, ...more });
/**
 * Takes all but the cards from the first launch game, whose spec must itself be sound, or its
 * errors would turn up in the cases built on it. Three cards are the fewest a deck may have.
 */
const base = { ...LAUNCH_GAMES[0]!.spec, cards: ['a', 'b', 'c'].map((answer) => card(answer)) };
/**
 * A key given in more replaces that whole field of the base, cards included.
 */
const problems = (more: object) => {
  const checked = validateGameSpec({ ...base, ...more });
  return checked.ok ? [] : checked.errors;
};
/** What is wrong with one card among sound ones. */
const cardProblems = (answer: string, more = {}) => problems({ cards: [card(answer, more), card('y'), card('z')] });

test('every party deck is sound', () => {
  const decks = partyDecks as Record<string, unknown[]>;
  const ours = LAUNCH_GAMES.filter(({ id }) => decks[id]);
  // Guards the next check: if the ids stopped matching the JSON, it would run over an empty list
  // and pass.
  expect(ours).toHaveLength(4);
  expect(ours.flatMap(({ id, spec }) => problems({ ...spec, cards: decks[id] }))).toEqual([]);
});

// Each row holds a function, so the validator runs inside its own test. Of the two bad pairs, the
// first still registers raja although its names are equal, and so the second is refused for using
// it again.
test.each([
  ['a couples card without an answer', () => cardProblems('', { format: 'truth' }), []],
  ['a plain one without', () => cardProblems(''), ['cards[0].answer must be a non-empty string']],
  ['an answer that comes twice', () => problems({ cards: [card('Pune'), card(' pune '), card('c')] }), ['cards[1].answer duplicates an earlier card']],
  ['an index beyond the options', () => cardProblems('A', { options: ['A', 'B'], correct: 2 }), ['cards[0].correct must index one of its options']],
  ['an index of another option', () => cardProblems('A', { options: ['A', 'B'], correct: 1 }), ['cards[0].correct must point at the answer']],
  ['a hint on a plain card', () => cardProblems('A', { hint: 'h' }), ['cards[0].hint needs a format']],
  ['something like an event attribute', () => cardProblems('A', { prompt: 'which one = right' }), ['cards[0].prompt contains code, markup or a link']],
  ['a line break', () => cardProblems('A', { prompt: 'two\nlines' }), []],
  ['no card at all', () => problems({ cards: [null, card('b'), card('c')] }), ['cards[0] must be an object']],
  ['two cards', () => problems({ cards: [card('a'), card('b')] }), ['cards must be an array of 3–60']],
  [
    'pairs that repeat',
    () => problems({ pairDefs: [{ left: 'Raja', right: 'raja' }, { left: 'Raja', right: 'Rani' }] }),
    ['pairDefs[0] left and right must differ', 'pairDefs[1] reuses a name from an earlier pair'],
  ],
  [
    'a court with too much to say',
    () => problems({ roastCourt: { cases: ['x', 'X '], punishments: Array.from('123456789') } }),
    ['roastCourt.cases[1] duplicates an earlier line', 'roastCourt.punishments must be an array of 1–8'],
  ],
])('%s', (_, found, expected) => expect(found()).toEqual(expected));

// A quiz card without a format is judged as mcq, so two options are too few in the first row,
// while this_or_that takes the same two.
test.each([
  ['quiz', { options: ['a', 'b'], answer: 'a' }, ['c needs 3–4 options for mcq']],
  ['quiz', { format: 'this_or_that', options: ['a', 'b'], answer: 'a' }, []],
  ['quiz', { format: 'order', items: ['a', 'b', 'c'], answer: 'a -> b -> c' }, ['c.answer must be the items joined with " → "']],
  ['quiz', { format: 'order', items: ['a', ' ', 'c'], answer: 'x' }, ['c.items[1] must be a non-empty string']],
  ['quiz', { format: 'fill_blank', prompt: 'x ___', answer: 'Delhi', aliases: ['Delhi', ' delhi '] }, ['c.aliases[1] repeats an earlier entry']],
  ['couples', {}, ['c.format is required for couples cards']],
  ['couples', { format: 'know_me', options: ['a'] }, ['c know_me needs 2–4 options or none']],
  ['couples', { format: 'dare', options: ['a', 'b'] }, ['c dare cards have no options']],
  ['charades', { format: 'mcq' }, ['c.format is only allowed for quiz, trivia and couples decks']],
])('a card of a %s deck: %j', (kind, rich, expected) => {
  const errors: string[] = [];
  validateRichCard(errors, 'c', rich, kind);
  expect(errors).toEqual(expected);
});

// The theme gets two errors, one for the stray font and one for the palette it lacks. The latter
// is matched by its start, so the test does not depend on which palettes there are.
test('a deck’s look and powers', () => {
  const errors: string[] = [];
  validateDeckExtras(errors, { theme: { font: 'x' }, scoring: { streakMultiplier: true, timeBonus: false, lifelines: ['skip', 'skip'] } });
  expect(errors).toEqual(['theme.font is not allowed', expect.stringMatching(/^theme.palette must be one of/), 'scoring.lifelines must be a subset of skip, fifty_fifty']);
});
