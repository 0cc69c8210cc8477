/*
 * Checks the built-in items, the verdicts on typed answers, and the mask and score.
 */
import { REBUS_ITEMS, REBUS_KIND_LABEL, rebusMask, rebusMatch, rebusResult, rebusSet } from './rebus';

test('every emoji line has a kind, an answer that is accepted, and a clue that does not give it away', () => {
  // Gathers the faulty items first, so a failure lists them all at once.
  const broken = REBUS_ITEMS.filter(
    (item) => !(item.kind in REBUS_KIND_LABEL) || !item.emoji || !item.clue || rebusMatch(item.answer, item) !== 'yes' || item.clue.toLowerCase().includes(item.answer.toLowerCase()),
  );
  expect(broken).toEqual([]);
  // A Set of the items would shrink if one were drawn twice.
  expect(new Set(rebusSet('2026-06-01').items).size).toBe(5);
});

// "jews" fails because four letters leave no room for a typo, "Dhoom 2" because its digit differs,
// and "  !" because nothing is left to compare.
test.each([
  ['three idiots movie', '3 Idiots', 'yes'],
  ['pav bhaji', 'Pav Bhaji', 'yes'],
  ['pavbhaji', 'Pav Bhaji', 'yes'],
  ['iceage', 'Ice Age', 'yes'],
  ['a samosa', 'Samosa', 'yes'],
  ['matrix', 'The Matrix', 'yes'],
  ['DDLJ', 'Dilwale Dulhania Le Jayenge', 'yes'],
  ['Stree 1', 'Stree', 'yes'],
  ['bhaji pav', 'Pav Bhaji', 'close'],
  ['biriyani', 'Biryani', 'close'],
  ['shoaly', 'Sholay', 'close'],
  ['Dhoom 2', 'Dhoom 3', 'no'],
  ['jews', 'Jaws', 'no'],
  ['  !', 'Jaws', 'no'],
])('%s for %s: %s', (typed, answer, expected) => expect(rebusMatch(typed, { answer })).toBe(expected));

test('first letters, points and squares', () => {
  expect(rebusMask('Pav Bhaji')).toBe('P__  B____');
  // Three solved at 200 and one hinted at 120 make 720; the null counts as revealed and adds 20,
  // which gives 740.
  expect(rebusResult(9, ['solved', 'solved', 'solved', 'hinted', null])).toMatchObject({
    headline: '4/5 decoded', line: 'Great decoding 🔍', score: 740, grid: '🟩🟩🟩🟨⬜',
  }); // prettier-ignore
});
