/*
 * Checks how numbers are shortened and which words a post's reactions lead to. The numbers go
 * straight to formatCount; the sentences start from a post built by toPost and read by a viewer
 * named Zoya.
 */
import { toPost } from '@/core/records/post';
import { formatCount, socialProof } from './socialProof';

test.each([
  [Number.NaN, '0'],
  [999.9, '999'],
  [1000, '1K'],
  [1999, '1.9K'],
  [25_900, '25K'],
  [999_999, '999K'],
  [1_000_000, '1M'],
  [3_450_000_000, '3.4B'],
])('%p is written %p', (n, text) => expect(formatCount(n)).toBe(text));

const seen = (reactions: object, mine: string[] = [], names: string[] = []) =>
  socialProof(toPost({ reactions, mine, reactors_preview: names.map((username) => ({ username })) }), 'Zoya');

test('says who reacted', () => {
  expect(seen({ save: 3 })).toBeNull();
  expect(seen({ love: 1 }, ['love'])).toMatchObject({ lead: 'You', rest: '', label: 'Reacted by you' });
  // Five reactions in all: the viewer's own name is passed over whatever its case, so asha leads
  // and 5 - 1 = 4 remain.
  expect(seen({ love: 4, sad: 1 }, [], ['zoya', 'asha'])).toMatchObject({ lead: 'asha', rest: ' and 4 others', person: true });
  expect(seen({ love: 2 }, ['save'], ['a.very.long.username'])).toEqual({
    lead: 'a.very.long.usern…',
    rest: ' and 1 other',
    person: true,
    label: 'Reacted by a.very.long.username and 1 other',
  });
  expect(seen({ love: 1500 }, [], ['zoya'])).toMatchObject({ lead: '1.5K reactions', rest: '', person: false });
});
