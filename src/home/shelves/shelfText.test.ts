/*
 * Checks the words on Home's shelves at the points where they change: which match the hero card
 * talks about, which count a Buzz card shows, and when a plan is nearly or wholly booked.
 * Suggestions are built through `toMatchSuggestion`, so the tests use records of the shape that
 * the converter gives.
 */
import { type MatchSuggestion, toMatchSuggestion } from '@/core/records/matchSuggestion';
import { buzzCountLine, matchHeroOf, spotsLine } from './shelfText';

const someone = (raw: object): MatchSuggestion => toMatchSuggestion({ id: '1', status: 'new', label: 'on_fire', ...raw });
const hidden = someone({ revealed: false, top_reason: 'Same cricket memes.' });
const kabir = { revealed: true, username: 'kabir', overlap_count: 5 };

// `toMatchObject` compares just the fields listed. The tier `toString` is there because every
// plain object inherits that name, so a lookup that isn't limited to own keys would find it. Where
// a hidden match comes before a named one, the named one must still win.
test.each<[string, MatchSuggestion[], object]>([
  ['nobody', [], { title: 'Find your roast vibe' }],
  ['nobody new', [someone({ ...kabir, status: 'snoozed' })], { title: 'Find your roast vibe' }],
  ['one whose name is hidden', [hidden], { line: '1 match today. Same cricket memes.' }],
  ['several', [someone({}), hidden], { line: '2 matches today. Same topics, same memes.', call: "SEE TODAY'S 10  →" }],
  ['a match of an unknown tier', [hidden, someone({ ...kabir, label: 'toString' })], { kicker: 'ROAST MATCH' }],
  [
    'somebody by name',
    [hidden, someone(kabir)],
    { kicker: 'ON FIRE ROAST MATCH', title: 'You & @kabir', line: 'reacted to 5 of the same posts · 63%', call: 'SEE THE PROOF  →' },
  ],
  ['somebody who asked already', [someone({ ...kabir, incoming: true })], { kicker: 'WANTS TO BE FRIENDS', call: 'ADD BACK  →' }],
])('the match card with %s', (_, suggestions, words) => {
  expect(matchHeroOf(suggestions)).toMatchObject(words);
});

test('only a trending page counts who is talking', () => {
  const page = { conversations: 1500, followers: 20 };
  expect([buzzCountLine(page, true), buzzCountLine(page, false)]).toEqual(['1.5k talking', '20 following']);
  expect(buzzCountLine({ conversations: 3, followers: 0 }, false)).toBeNull();
});

// Both sides of the limit of ten: 20 - 11 leaves 9 and gets the flame, 20 - 5 leaves 15 and names
// the city.
test.each([
  [20, 'Sold out'],
  [19, '🔥 1 spot left'],
  [11, '🔥 9 spots left'],
  [5, '15 spots · Pune'],
])('with %d of 20 booked a plan says "%s"', (booked, line) => {
  expect(spotsLine({ capacity: 20, booked, city: 'Pune' })).toBe(line);
});

test('a plan without a cap never sells out', () => {
  expect(spotsLine({ capacity: 0, booked: 40, city: 'Pune' })).toBe('Open entry · Pune');
});
