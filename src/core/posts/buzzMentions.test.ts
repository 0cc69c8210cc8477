/*
 * Checks where Buzz pages are found in a text and how the text is cut around them. The pages
 * remembered by one call live in module state, so the calls of the second test depend on their
 * order.
 */
import { findEntityRanges, splitWithEntities, type MentionedEntity } from './buzzMentions';

const page = (name: string, slug = name.toLowerCase().replaceAll(' ', '-')): MentionedEntity => ({ id: slug, slug, name, type: 'movie', emoji: null });

test.each([
  ['loved @Big   Boss, hated @bigboss!', ['@Big   Boss', '@bigboss']],
  ['mail@bigboss @bigbossfan @big-boss-2 #@bigboss', []],
  ['@Star Wars and @star', ['@Star Wars', '@star']],
  ['@A (B)* rocks', ['@A (B)*']],
])('Buzz pages in "%s"', (text, expected) => {
  // The page with a blank name yields no pattern and so matches nothing.
  const ranges = findEntityRanges(text, [page('Big Boss'), page('Star'), page('Star Wars'), page('A (B)*', 'ab'), page(' ')]);
  expect(ranges.map(({ start, end }) => text.slice(start, end))).toEqual(expected);
});

test('a page seen in one text is linked in the next, unless its name could be a handle', () => {
  const [boss, dune] = [page('Big Boss'), page('Dune')];
  const first = splitWithEntities('@Big Boss beats @dune #tv', [boss, dune]);
  expect(first).toEqual([{ t: '@Big Boss', entity: boss }, { t: ' beats ' }, { t: '@dune', entity: dune }, { t: ' ' }, { t: '#tv', kind: '#', v: 'tv' }]);
  // No list is passed, so only remembered pages can match, and "Dune" was never kept.
  expect(splitWithEntities('@BIGBOSS and @dune')).toEqual([{ t: '@BIGBOSS', entity: boss }, { t: ' and ' }, { t: '@dune', kind: '@', v: 'dune' }]);
  expect(splitWithEntities('@Big Boss', [boss], false)).toEqual([{ t: '@Big Boss' }]);
});
