/*
 * Checks how raw leaderboard entries and boards are read and marked, then how points and the time
 * left are worded.
 */
import { markRequested, toBoard, toEntry } from './pointsBoard';
import { fmtPoints, fmtShort, resetsIn } from './pointsText';

test('entries that name nobody are dropped, and strangers stay strangers', () => {
  // In order: a rank below 1, no user id, a stranger without a handle, the user, a friend. The
  // fourth shows that an unknown `kind` is ignored and `me` decides.
  const kinds = [
    { rank: 0, userId: 'a' },
    { rank: 1 },
    { rank: 1, kind: 'stranger', userId: 'a' },
    { rank: 1, kind: 'everyone', userId: 'a', me: true },
    { rank: 2, userId: 'a' },
  ].map((raw) => toEntry(raw)?.kind);
  expect(kinds).toEqual([undefined, undefined, undefined, 'me', 'friend']);
  // The seed wraps, 725 - 2 × 360 = 5, and a stranger is never `me`, whatever was sent.
  const stranger = { rank: 3, kind: 'stranger', handle: 'h', seed: 725, status: 'accepted', me: true, level: -2 };
  expect(toEntry(stranger)).toMatchObject({ key: 'h', alias: 'Mystery Player', seed: 5, status: 'none', me: false, level: 1 });
});

test('a board reads what it can, and marks whom the user asked', () => {
  const board = toBoard({ scope: 'global', entries: [null, { rank: 1, kind: 'stranger', handle: 'h' }, { rank: 2, userId: 'a' }], me: { rank: '3' } });
  expect(board).toMatchObject({ scope: 'friends', period: 'week', next: null, total: 0, me: { rank: 0, level: 1, onPage: false } });
  const marked = markRequested(board, 'h');
  expect(marked.entries[0]).toMatchObject({ status: 'requested' });
  // `toBe` checks identity: entries that aren't marked must remain the same objects.
  expect(marked.entries[1]).toBe(board.entries[1]);
});

test('points and the time to the reset', () => {
  expect([999, 1234567.4, -5].map(fmtPoints)).toEqual(['999', '12,34,567', '0']);
  // Cutting shows at 999,999: rounding would give 1000k, but the tenths are floored to 999.9k.
  expect([9999, 10_000, 12_399, 999_999, 1_000_000, 1_250_000].map(fmtShort)).toEqual(['9,999', '10k', '12.3k', '999.9k', '1M', '1.2M']);
  // With now at 0, the minutes since the epoch are the time left; half a minute still reads `1m`.
  const inMinutes = (minutes: number) => resetsIn(new Date(minutes * 60_000).toISOString(), 0);
  expect([26.5 * 60, 5 * 60 + 59, 0.5, -1].map(inMinutes)).toEqual(['1d 2h', '5h', '1m', null]);
  expect(resetsIn('soon', 0)).toBeNull();
});
