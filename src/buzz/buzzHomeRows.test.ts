/*
 * These tests pin down the order and the keys of the rows that sections are laid out in, and then
 * the wording of counts, moves, friends and shared pages. Sections and cards go through
 * `toSection` and `toCard` first, so the fixtures are read the way server records are.
 */
import { buildHomeRows } from './buzzHomeRows';
import { activityLine, cardStats, countLabel, friendsText, moveBadge, sharedBuzzChips } from './buzzLabels';
import { toCard } from './buzzRecords';
import { type BuzzSection, toSection } from './buzzSections';

const card = (id: string, type = 'food') => ({ id, slug: id, name: id, type });
/**
 * The `!` holds only while `toSection` accepts the record; a refused one would fail later, inside
 * the test.
 */
const section = (kind: string, items: object[], more = {}): BuzzSection => toSection({ kind, items, ...more })!;

test('rows of a Buzz list: nothing twice but in a rail, and only what belongs to the category', () => {
  const sections = [
    section('trending_hashtags', [{ tag: 'chai', count: 2 }]),
    section('friends_buzzing', [{ ...card('c'), friends: 1, friend_names: ['Meher'] }]),
    section('trending', [card('a'), card('b', 'movie')], { source: 'popular' }),
    section('discover', [card('a'), card('c'), card('d', 'movie')], { source: 'trending' }),
  ];
  // 'c' already stands under discover and 'e' comes twice, so of these three only one new row may
  // follow, `r:e`.
  const more = [card('c'), card('e'), card('e')].map(toCard);
  const keys = (category?: string) => buildHomeRows(sections, { category, more }).map(({ key }) => key);
  // 'c' shows twice because a rail does not claim its cards, whereas 'a' is a trending card and is
  // left out of discover.
  expect(keys()).toEqual(['h:trending_hashtags:0', 'trending_hashtags:0', 'h:friends_buzzing:1', 'friends_buzzing:1', 'h:trending:2', 'c:a', 'c:b', 'h:discover:3', 'r:c', 'r:d', 'r:e']);
  // Hashtags belong to no category, and the food cards fall away, the friends rail with them.
  expect(keys('movies')).toEqual(['h:trending:2', 'c:b', 'h:discover:3', 'r:d']);
  expect(keys('tech')).toEqual([]);
  expect(buildHomeRows(sections)).toEqual(
    expect.arrayContaining([
      expect.objectContaining({ title: 'Popular right now' }),
      expect.objectContaining({ kind: 'rail', items: [{ e: expect.anything(), note: 'Meher is on it' }] }),
    ]),
  );
  // Without a discover section the later cards get a heading of their own, with the source that
  // the list starts from.
  expect(buildHomeRows([], { more })[0]).toEqual({ kind: 'head', key: 'h:more', title: 'More to roast', source: 'popular' });
});

test('counts and moves in words', () => {
  // 99,950 is still below a lakh, so it is counted in thousands and rounds up to 100k.
  expect([0, 1, 999, 1540, 99_950, 100_000, 1_250_000].map((n) => countLabel(n, 'follower', 'followers'))).toEqual([
    null, '1 follower', '999 followers', '1.5k followers', '100k followers', '1L followers', '12.5L followers',
  ]); // prettier-ignore
  const loved = { conversations: 0, followers: 0, reactions: 4 };
  // The share is rounded before it is compared with 60, so 59.5 passes and 59.4 does not.
  expect([59.5, 59.4, null].map((positive_pct) => cardStats({ ...loved, positive_pct }))).toEqual([['🔥 60% love it'], [], []]);
  expect(cardStats({ ...loved, reactions: 0, positive_pct: 90 })).toEqual([]);
  expect([activityLine(2, 0), activityLine(1, 50), activityLine(0, 1), activityLine(0, 0)]).toEqual([
    '2 people roasting right now', 'Someone is roasting this right now', '1 roast in the last 24h', null,
  ]); // prettier-ignore
  expect(['new', 3, -2, 0, null].map((move) => moveBadge(move as 3)?.text)).toEqual(['NEW', '▲3', '▼2', '•', undefined]);
  expect([friendsText(['A'], 1), friendsText(['A', 'B', 'C'], 3), friendsText(['A', 'B', 'C'], 9), friendsText([], 2)]).toEqual(['A', 'A, B and C', 'A, B and 7 more', '2 friends']);
  expect(sharedBuzzChips([' Biryani', 'biryani', '', null, 'Chai'], 1)).toEqual({ names: ['Biryani'], more: 1 });
});
