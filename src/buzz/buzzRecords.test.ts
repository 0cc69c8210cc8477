/*
 * Checks how careless server records become cards: defaults, limits, dropped links and unusable
 * entries. It also covers which picture is chosen once another has failed.
 */
import { LOGO_BASE_URL, pickBuzzArt } from './pickBuzzArt';
import { shapeCardStats, toCard, toCards } from './buzzRecords';

test('a card from whatever the server sent', () => {
  const logo_url = `${LOGO_BASE_URL}/chai.svg`;
  expect(toCard({ id: 7, name: '', type: 'planet', followers: -3, image_url: 'http://a.in/p', move: '3', logo_url })).toMatchObject({
    id: '7',
    name: '',
    type: 'other',
    followers: 0,
    image_url: null,
    move: 3,
    logo_url,
  });
  const plain = toCard({ name: null, logo_url: 'https://a.in/chai.svg', cover_url: `https://${'a'.repeat(493)}`, move: '', latest: {} });
  expect(plain).toMatchObject({ name: 'Buzz', cover_url: null, move: null, latest: null });
  expect(Object.keys(plain)).not.toEqual(expect.arrayContaining(['logo_url']));
  // The first entry has no slug and the second is no record, so only the third can be opened.
  expect(toCards([{ id: 'a' }, null, { id: 'a', slug: 'a' }])).toHaveLength(1);
});

test('movement and friends', () => {
  const friends = ['a', '', 'b', 'c', 'd'].map((username) => ({ username, avatar_url: 1 }));
  // 1234.6 is rounded and then held at 999; the nameless friend goes before the first three are
  // taken.
  expect(toCard({ stats: { move_pct: 1234.6, friend_avatars: friends } }).stats).toEqual({
    roasts: 0,
    move_pct: 999,
    friends_following: 0,
    friend_avatars: ['a', 'b', 'c'].map((username) => ({ username, avatar_url: null })),
  });
  // Two roasts the day before are too few to compare. From 8 to 1 is -87.5, which `Math.round`
  // takes up to -87.
  expect([shapeCardStats({ r24: 3, r48: 2 }), shapeCardStats({ r24: 1, r48: 8 })].map(({ move_pct }) => move_pct)).toEqual([null, -87]);
});

test('the next picture takes over from one that failed', () => {
  const page = { logo_url: `${LOGO_BASE_URL}/a.svg` };
  // The arguments after the page are pictures that failed and an older picture to fall back on.
  expect([
    pickBuzzArt('dp', page).kind,
    pickBuzzArt('dp', page, 'dp').kind,
    pickBuzzArt(null, page, page.logo_url, 'old').kind,
    pickBuzzArt(null, { logo_url: null }).kind,
  ]).toEqual(['dp', 'logo', 'legacy', 'fallback']);
});
