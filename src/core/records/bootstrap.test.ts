/*
 * Checks how the start answer and a bingo room are read from raw data, with unfit parts next to
 * sound ones.
 */
import { toBingo } from './bingo';
import { toBootstrap } from './bootstrap';

// An array isn't a record here, so me, dms and streak fail although they are objects to
// JavaScript.
test('parts of the wrong shape are left to their own requests', () => {
  const wrong = toBootstrap({ me: [], channels: { channels: {} }, unread: { dms: [] }, streak: [1], quests: 'x' });
  expect(wrong).toEqual({
    serverTime: null,
    me: null,
    channels: null,
    dmUnread: null,
    streak: null,
    quests: null,
    league: null,
  });
  // A profile without an id counts as missing.
  expect(toBootstrap({ me: { id: '' } }).me).toBeNull();
});

test('sound parts are read, and raw ones passed on', () => {
  const league = { tier: 'gold' };
  const start = toBootstrap({ me: { id: 'u' }, unread: { dms: { total: '3', peers: { AbC: 3 } } }, league });
  expect(start.me?.id).toBe('u');
  expect(start.dmUnread).toEqual({ total: 3, peers: { abc: 3 } });
  // The same object comes back, not a copy.
  expect(start.league).toBe(league);
});

test('a bingo room', () => {
  const room = toBingo({ size: '3', squares: [], card: ['4', 'x'], squareMarks: { 4: '{a,b}' }, serverNow: Date.now() + 60_000 });
  expect(room).toMatchObject({ size: 5, xp: true, squares: null, card: [4], squareMarks: { 4: ['a', 'b'] } });
  // The phone's clock is read again inside toBingo, a little later, so the skew may fall just
  // short of 60,000.
  expect(room.skew).toBeGreaterThan(59_000);
  expect(toBingo({ size: 3, xp: false })).toMatchObject({ size: 3, xp: false, skew: 0 });
});
