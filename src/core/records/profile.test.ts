/*
 * Pins down the defaults and refusals of the profile readers, mostly by feeding them partial
 * records and checking just the fields in question.
 */
import { toMe, toProfile, toTile } from './profile';

test('what a profile allows follows the friendship until the server says so itself', () => {
  expect(toProfile({ friendship: 'friends' })).toMatchObject({ canMessage: true, canSeeFriends: true });
  expect(toProfile({ friendship: 'pending_in' })).toMatchObject({ canMessage: false, canSeeFriends: false });
  // A boolean from the server wins over what the friendship would allow.
  expect(toProfile({ friendship: 'friends', canMessage: false }).canMessage).toBe(false);
  // Users see their own friends but can't message themselves.
  expect(toProfile({ me: true })).toMatchObject({ canSeeFriends: true, canMessage: false });
  // The match is case-sensitive.
  expect(toProfile({ friendship: 'FRIENDS' }).friendship).toBe('none');
});

test('counts, karma, league, badges and mutuals take their defaults', () => {
  expect(toProfile({ counts: { laughs: 7 } }).karma).toBe(7);
  // A sent zero has to survive; only a missing karma falls back to the laughs.
  expect(toProfile({ counts: { laughs: 7 }, karma: 0, level: 0 })).toMatchObject({ karma: 0, level: 0 });
  expect(toProfile({ league: { tier: 'wood' }, mutuals: 3, badges: [{ goal: 0 }] })).toMatchObject({
    league: { tier: 'bronze' },
    mutuals: null,
    badges: [{ emoji: '🏅', goal: 1 }],
  });
});

test('tiles need a picture or video on the web', () => {
  const tile = { type: 'image', url: 'https://x', count: 0, thumb: 'data:x', width: -1, height: 2 };
  expect(toTile(tile)).toMatchObject({ count: 1, height: 2 });
  // The key must be absent, not merely undefined.
  expect(Object.keys(toTile(tile)!)).not.toEqual(expect.arrayContaining(['thumb']));
  expect([toTile({ ...tile, url: 'data:x' }), toTile({ ...tile, type: 'gif' }), toTile(null)]).toEqual([null, null, null]);
});

test('the own profile reads tastes as numbers', () => {
  // The tastes come as a Postgres array literal here, and the text 'true' doesn't count as the
  // boolean.
  const me = toMe({ id: 'u', username: 'asha', meme_vibe: '{0,0.25}', show_city: 'true', birth_date: '2004-02-29' });
  expect(me).toMatchObject({ meme_vibe: [0, 0.25], show_city: false, birth_date: '2004-02-29', languages: [] });
});
