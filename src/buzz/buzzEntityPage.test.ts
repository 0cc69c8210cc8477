/*
 * Feeds the converters empty, partial and wrong answers and checks what survives. The cases cover
 * a whole page, the sections of each kind, and the right to open a page.
 */
import { toEntityPage } from './buzzEntityPage';
import { toSection } from './buzzSections';
import { toEligibility } from './ownPages';

test('a whole page out of nothing, and out of a full answer', () => {
  expect(toEntityPage({})).toMatchObject({ entity: { id: '', name: 'Buzz', type: 'other', linked_channel: null }, reviews: null, style: 'generic' });
  // Nearly each field here carries a value to be refused or repaired, such as an unknown reaction,
  // a game route outside the app and a heat without any votes.
  const page = toEntityPage({
    entity: { id: 'a', slug: 'biryani', name: 'Biryani', type: 'food', followers: 9, linked_channel: { id: 'c', name: 'Foodies' } },
    opinions: [{ reaction: 'nope', count: 3, pct: 30 }, { reaction: 'nope', count: 9 }, { reaction: 'proud', count: 5 }],
    verdict: { hot_pct: 80, opinions: [{ reaction: 'love', count: 0 }] },
    themes: [{ tag: '2024', count: 9 }, { tag: 'late_night_food', count: 4 }, { tag: 'once', count: 1 }],
    me: { reaction: 'angry', images: { dp: 'direct', cover: 'maybe' } },
    suggested_game: { id: 'g', name: null, route: 'https://a.in' },
    reviews: { dist: [1, 0, 0, 0, 2] },
    meta: { city: 'Pune', college_code: 'SCP', year: '2001', price_level: 0, spice_level: 0, tags: ['Drama', 'drama', '<b>'] },
  });
  // The heat of 80 is dropped because its only opinion counts 0. The ratings are one 1 and two 5s,
  // so the average is 11 / 3, or 3.7.
  expect(page).toMatchObject({
    entity: { linked_channel: { type: 'chat' }, share_url: expect.stringMatching(/\/buzz\/biryani$/) },
    pulse: { followers: 9, source: 'curated' },
    verdict: { hot_pct: null, total: 0 },
    themes: [{ tag: 'late_night_food', label: 'Late Night Food', icon: '🍛' }],
    me: { reaction: null, images: { dp: 'direct', cover: 'denied' } },
    suggested_game: null,
    reviews: { count: 3, avg: 3.7 },
    style: 'dish',
  });
  expect(page.opinions[0]).toMatchObject({ reaction: 'nope', count: 3, label: 'Never again' });
  // The year becomes a number. A spice level of 0 is kept while a price level of 0 is dropped, and
  // tags are lower-cased without removing duplicates.
  expect(page.meta).toEqual({ city: 'Pune', college_code: 'SCP', year: 2001, spice_level: 0, tags: ['drama', 'drama'] });
});

test('sections by kind', () => {
  const item = { id: 'a', slug: 'a', friend_names: ['x', 'y', 'z', 'q'] };
  // An unknown source and window fall back to defaults, and the item without a slug is dropped.
  expect(toSection({ kind: 'trending', source: 'paid', window: '1h', items: [item, { id: 'b' }] })).toMatchObject({ title: 'Trending now', source: 'curated', window: '24h', items: [{ id: 'a' }] });
  // The fallback for a source depends on the kind: 'popular' here, 'curated' for trending.
  expect(toSection({ kind: 'discover', source: 'paid' })).toMatchObject({ source: 'popular' });
  expect(toSection({ kind: 'curated', source: 'trending' })).toMatchObject({ source: 'curated' });
  expect(toSection({ kind: 'trending_hashtags', items: [{ tag: '##a', count: 2 }, { tag: '#' }] })).toMatchObject({ items: [{ tag: '#a', count: 2 }] });
  // A missing friend count stays 0; it isn't worked out from the names, which are cut to three.
  expect(toSection({ kind: 'friends_buzzing', items: [item] })).toMatchObject({ items: [{ friends: 0, friend_names: ['x', 'y', 'z'] }] });
  expect(toSection({ kind: 'adverts' })).toBeNull();
});

test('nobody may open a page of no type', () => {
  // 'person' is no type that can be opened, and once the list is empty the `allowed: true` that
  // was sent no longer counts.
  expect(toEligibility({ allowed: true, allowedTypes: ['person'] })).toMatchObject({ allowed: false, allowedTypes: [], needsApproval: true });
});
