/*
 * Checks how the word at the caret is recognised, replaced and matched with people. The tokens for
 * the insertions come from activeToken itself, so those cases also prove that its start and end
 * fit what insertToken cuts out.
 */
import { activeToken, completeMention, insertToken, rankPeople } from './mentionRules';

const chai = 'च'.repeat(40);

test.each([
  ['hi @Bo', undefined, { kind: '@', query: 'bo', start: 3, end: 6 }],
  ['hi @', undefined, { kind: '@', query: '', start: 3, end: 4 }],
  ['ask @bobby now', 7, { kind: '@', query: 'bo', start: 4, end: 10 }],
  [`#${chai}`, undefined, { kind: '#', query: chai, start: 0, end: 41 }],
  ['mail me@x', undefined, null],
  ['x.in/#top', undefined, null],
  ['@@bo', undefined, null],
  [`@${'a'.repeat(21)}`, undefined, null],
  ['@chaí', undefined, null],
  ['#chai.tea', undefined, null],
  ['@chai point', undefined, null],
])('the word at the caret of "%s"', (text, caret, token) => {
  expect(activeToken(text, caret)).toEqual(token);
});

// The caret lands behind a following space, be it new or already there, but stays in front of a
// comma.
test.each([
  ['in the place of the whole word', 'ask @bobby now', 7, 'bobby_k', 'ask @bobby_k now', 13],
  ['before a comma', 'hi @as, you', 6, 'asha', 'hi @asha, you', 8],
  ['at the end', 'hi @as', 6, 'asha', 'hi @asha ', 9],
])('a mention goes %s', (_case, text, at, name, changed, caret) => {
  expect(insertToken(text, activeToken(text, at)!, name)).toEqual({ text: changed, caret });
});

test('a mention that is too long for the text stays out', () => {
  expect(insertToken('hi @as', activeToken('hi @as')!, 'asha', 8)).toBeNull();
  expect([completeMention('hi @as', 'asha'), completeMention('hi', 'asha')]).toEqual(['hi @asha ', 'hi']);
});

test('friends come first, nobody twice, and nobody who is typed in full', () => {
  const people = (...names: string[]) => names.map((username) => ({ username }));
  const ranked = (query: string) => rankPeople(query, people('rosa', 'sam', 'asam'), people('Sam', 'sana')).map(({ person, friend }) => `${person.username}${friend ? '+' : ''}`);
  // "Sam" among the others is the friend "sam" again and falls out, whatever its capitals.
  expect(ranked('sa')).toEqual(['sam+', 'rosa+', 'asam+', 'sana']);
  // The others aren't filtered by the query, so "sana" stays although it doesn't contain "sam".
  expect(ranked('sam')).toEqual(['asam+', 'sana']);
});
