/*
 * Checks which rows the tabs list in each state, and which facts the band picks for each kind of
 * page. Rows are flattened to one line of text, so an expected value shows order and content at a
 * glance. Pages and posts are built with the real converters, so a change in those can fail these
 * tests too.
 */
import { toPost } from '@/core/records/post';
import type { TakeRow } from '../adda/takeVotes';
import { toEntityPage } from '../buzzEntityPage';
import { type BuzzPageRow, fanRows, feedRows, pollRows, roastRows } from './pageRows';
import { bandFacts } from './sections/bandFacts';

/**
 * The id doubles as the content, and zero love stands for a post without reactions.
 */
const post = (id: string, love = 0) => toPost({ id, content: id, reactions: { love } });
/**
 * A head becomes its title, with › when it has a see-all; other rows give their id.
 */
const outline = (rows: readonly BuzzPageRow[]) => rows.map((row) => (row.k === 'head' ? `${row.title}${row.seeAll ? ' ›' : ''}` : row.id)).join(' | ');
/**
 * Four posts, of which the expected list shows three: the feed stops there. Once one post has
 * reactions, the four without any are left out altogether.
 */
const latest = ['a', 'b', 'c', 'd'].map((id) => post(id));
const take: TakeRow = { k: 'take', id: 't:x', p: post('x'), vote: { up: 0, down: 0, my_vote: 0 } };

test.each([
  ['hot takes alone', feedRows([take], latest), 'Hot takes | t:x'],
  ['the latest roasts, while nobody has reacted', feedRows([], latest), 'Latest roasts › | p:a | p:b | p:c'],
  ['the roasts that people liked', feedRows([], [...latest, post('e', 2)]), 'Top roasts › | p:e'],
  ['silence', feedRows([], []), 'n:none'],
  ['polls on their way', pollRows(undefined, false), 's:1'],
  ['polls that never came', pollRows(undefined, true), 'n:err'],
  ['roasts on their way', roastRows({ posts: null, next: null, loading: true, failed: false }, 'Chai'), 's:1 | s:2'],
  ['people who never came', fanRows(undefined, true), 'n:err'],
  ['friends only', fanRows({ roasters: [], friends: [{ username: 'kabir', avatar_url: null }] }, false), 'Friends following | f:kabir'],
])('a tab lists %s', (_, rows, expected) => expect(outline(rows)).toBe(expected));

const page = (entity: object, meta: object = {}, more: object = {}) => toEntityPage({ entity: { id: '1', name: 'X', ...entity }, meta, ...more });

test('the band of a page tells what suits its kind', () => {
  // A topic has no band until it has something to show; one tag is enough.
  expect(bandFacts(page({ type: 'topic', slug: 'x' }))).toBeNull();
  expect(bandFacts(page({ type: 'topic', slug: 'x' }, { tags: ['rain'] }))?.chips).toHaveLength(1);

  // No rivals are passed in, so the four come from the code under test. A trending rank of 0
  // yields no stat, while 1200 followers read 1.2K.
  const club = bandFacts(page({ type: 'sport', slug: 'ipl-mumbai' }, { league: 'ipl', short_code: 'MUM', city: 'Mumbai' }, { pulse: { trending_rank: 0, followers: 1200 } }))!;
  expect([club.clubLine, club.chips.map(({ label }) => label), club.rivals.length]).toEqual(['MUM · IPL', ['Mumbai'], 4]);
  expect(club.stats).toEqual([{ key: 'followers', value: '1.2K' }]);
  // Without a short code the line falls back to initials. The name here is X, so GG can only come
  // from the slug.
  expect(bandFacts(page({ type: 'sport', slug: 'gully-gladiators' }))!.clubLine).toBe('GG');

  // Zero is a real spice level and must not be taken for a missing one. A movie ignores the level
  // it is given but keeps its cast.
  expect(bandFacts(page({ type: 'food', slug: 'x' }, { spice_level: 0 }))!.spice).toBe(0);
  expect(bandFacts(page({ type: 'movie', slug: 'x' }, { spice_level: 3, cast: ['A'] }))).toMatchObject({ spice: null, cast: ['A'] });
  // The crest leaves out the word College: RD, not RDC.
  expect(bandFacts(page({ type: 'college', slug: 'x', name: 'Rainy Day College' }))!.crest).toBe('RD');
});
