/*
 * Checks the order and the keys of the rows that the boards and the roast lists are laid out in.
 * Small fixtures go through the real converters, so the tests also depend on how those turn raw
 * records into cards, sections and roasts. Rows are compared by key, with the rank added where
 * there is one, which keeps each expected list readable as the screen from top to bottom.
 */
import type { BuzzSection } from '../buzzSections';
import { toSection } from '../buzzSections';
import { toRoastItems } from '../buzzEntityPage';
import { toCard } from '../buzzRecords';
import { type BoardChoices, buildBoardRows, buildRoastRows } from './boardRows';

/**
 * One word serves as id, slug and name, so matching by words can be steered by the id alone.
 */
const page = (id: string, type: string, more: object = {}) => ({ id, slug: id, name: id, type, ...more });
const card = (id: string, type: string, more: object = {}) => toCard(page(id, type, more));
const section = (kind: string, items: object[], more: object = {}): BuzzSection => toSection({ kind, items, ...more })!;
/**
 * Has a rank from the server and few roasts, while chai has many roasts and no rank; the tests of
 * ranking and of sorting rely on that contrast.
 */
const film = page('gravity', 'movie', { rank: 7, stats: { roasts: 2 } });
const chai = page('chai', 'food', { stats: { roasts: 9 } });
const team = page('steady-team', 'sport');
const hot = section('trending', [film, chai], { source: 'trending' });
const keys = (tab: 'for_you' | 'trending' | 'topics', sections: BuzzSection[], choices?: BoardChoices) =>
  buildBoardRows(tab, sections, choices).map((row) => ('rank' in row ? `${row.key} #${row.rank}` : row.key));

// Gravity keeps its 7, while chai and song carry no rank and take their places 2 and 3. The extra
// chai is dropped as a repeat. Under a filter the server's ranks no longer count, so chai becomes
// 1.
test.each([
  ['keeps the places of the server', {}, ['k:gravity #7', 'k:chai #2', 'k:song #3']],
  ['counts anew under a filter', { trend: 'food' }, ['k:chai #1']],
  ['says that a filter leaves nothing', { trend: 'people' }, ['none']],
])('the trending board %s', (_, choices, rows) => {
  expect(keys('trending', [hot], { ...choices, more: [card('chai', 'food'), card('song', 'song')] })).toEqual(['intro', 'tf', ...rows]);
});

// The team is found under food because 'steady-team' contains 'tea', which pins down that words
// match as substrings. Under trending, chai with 9 roasts goes before gravity with 2, and the team
// without any is left out.
test.each([
  ['food', ['h:all', 't:chai', 't:steady-team']],
  ['trending', ['h:all', 't:chai', 't:gravity']],
  ['college', ['none']],
])('the topic %s finds pages by kind and by words', (topic, rows) => {
  expect(keys('topics', [hot, section('discover', [film, team])], { topic })).toEqual(['intro', 'tc', ...rows]);
});

// Chai is taken out of the friends since it already trends. The curated pair stays in rows, being
// below three. Of the new pages, film, a and b are spent, which leaves c, d and e for a rail, and
// then only f is left over.
test('the first board shows each page once, in a rail only from three on', () => {
  const two = [page('a', 'song'), page('b', 'song')];
  const sections = [hot, section('friends_buzzing', [chai, team]), section('curated', two), section('new_on_buzz', [film, ...two, page('c', 'song'), page('d', 'book'), page('e', 'book')])];
  expect(keys('for_you', sections, { more: [card('c', 'song'), card('f', 'food')] })).toEqual([
    'h:trending:0',
    'tr:gravity #7',
    'tr:chai #2',
    'cor',
    'h:friends_buzzing:1',
    'friends_buzzing:1',
    'h:curated:2',
    'r:a',
    'r:b',
    'h:new_on_buzz:3',
    'new_on_buzz:3',
    'h:more',
    'r:f',
  ]);
  // The spotlight does not use up its page, so chai comes again under trending, now as 1 because
  // the film has been filtered out.
  expect(keys('for_you', sections, { category: 'food' })).toEqual(['ch:food', 'cspot:chai', 'h:trending:0', 'tr:chai #1']);
});

// The source of the trending section also decides the title of the other one, so both headings
// change together.
test('nothing is called trending that is only popular', () => {
  const titles = (source: string) =>
    buildBoardRows('for_you', [section('trending', [film], { source }), section('discover', [chai], { title: '🔥 Trending food' })]).flatMap((row) =>
      row.kind === 'head' ? row.title : [],
    );
  expect(titles('trending')).toEqual(['🔥 Trending now', '🔥 Trending food']);
  expect(titles('popular')).toEqual(['🔥 Popular right now', '🔥 Popular food']);
});

test('a roast stands in one place only', () => {
  // A roast whose page is null is allowed; it passes without a category and drops out under one.
  const roast = (id: string, buzz: object | null = chai) => toRoastItems([{ id, username: 'zoya', content: 'x', buzz }])[0]!;
  const lists = { rotd: roast('1'), friends: [roast('1'), roast('2')], feed: [roast('2'), roast('3'), roast('3'), roast('4', null)] };
  const rows = (category?: string) => {
    const { top, bottom } = buildRoastRows({ ...lists, category });
    return [...top, ...bottom].map(({ key }) => key);
  };
  // Roast 1 is spent as the roast of the day, 2 among the friends, and the second 3 is a repeat
  // within the feed.
  expect(rows()).toEqual(['rotd', 'friendsRoasted', 'h:roasts', 'rs:3', 'rs:4']);
  expect(rows('food')).toEqual(['rotd', 'friendsRoasted', 'h:roasts', 'rs:3']);
  expect(rows('movies')).toEqual([]);
});
