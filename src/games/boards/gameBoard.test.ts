/*
 * Pins down how a leaderboard answer is read and turned into the short texts, trends and podium
 * places shown to players. The board and me helpers build a small answer that each case changes in
 * one respect. The last test works with stored ranks under a faked clock, since a weekly rank is
 * valid only for the week in which it was written.
 */
import type { Raw } from '@/core/records/readers';
import { storage } from '@/platform/storage';
import {
  fewPlayersText,
  fmtValue,
  type GameBoardMe,
  lastSeenRank,
  miniBoardSummary,
  nextRankProgress,
  pinnedRow,
  podiumLayout,
  rememberRank,
  splitPodium,
  toGameBoard,
  weekTrend,
  youLine,
} from './gameBoard';

const board = (sent: Raw, period: 'week' | 'alltime' = 'week') => toGameBoard(sent, 'chai-rush', period, 'everyone');
/**
 * With 870 points against 900 the gap reads 31 rather than 30: equalling the player above is a
 * tie, so passing takes one more.
 */
const me = (change: object) => ({ rank: 4, value: 870, prevRank: null, above: { value: 900, username: 'ace' }, ...change });

test('a board reads what it can', () => {
  expect(board({})).toMatchObject({ entries: [], total: 0, me: null, resetsAt: null, metric: { kind: 'high', unit: 'pts' } });
  // Broken on purpose: an unknown kind, entries that aren't objects, a rank sent as text, a blank
  // place and a truthy 'yes' where only true counts.
  const sent = { metric: { kind: 'best', unit: '' }, entries: [null, 4, { rank: '2', value: 5, place: '  ', me: 'yes' }, { rank: 4, place: ' Pune' }], me: { above: 3 } };
  const read = board(sent);
  expect(read.metric).toEqual({ kind: 'high', unit: '' });
  // The null and the 4 are dropped, while the object with a bad rank stays with rank 0. A place
  // that isn't blank keeps its leading space.
  expect(read.entries).toMatchObject([{ rank: 0, username: 'player', value: 5, place: null, me: false }, { rank: 4, place: ' Pune' }]);
  expect(read.me).toEqual({ rank: 0, value: 0, prevRank: null, above: null });
  expect(splitPodium(read.entries)).toMatchObject({ podium: [{ rank: 0 }], rest: [{ rank: 4 }] });
  expect(pinnedRow(read, null)).toMatchObject({ userId: 'me', username: 'you', me: true });
  expect(pinnedRow(board({ entries: [{ rank: 1, me: true }], me: {} }), null)).toBeNull();
});

test('the line about oneself', () => {
  expect(youLine(board({ me: me({}) }), 9, false)).toBe('You moved up 5 · 31 pts to pass @ace');
  expect(youLine(board({ me: me({ rank: 1 }) }), null, true)).toBe("New personal best · You're #1 this week");
  expect(youLine(board({ me: me({ rank: 1 }) }, 'alltime'), 1, false)).toBe("You're #1");
  expect(youLine(board({ me: me({ rank: 0 }) }), 3, false)).toBeNull();
  expect(youLine(board({}), 3, true)).toBeNull();
});

test('the small board under a result', () => {
  const summary = (total: number, own: GameBoardMe | null) => miniBoardSummary({ total, me: own, kind: 'high', unit: 'pts' });
  expect(summary(1234, me({}))).toEqual({ rank: '#4 of 1,234', line: '31 pts to pass @ace', compact: '#4 this week · 1,234 players' });
  // A total of 0 is lower than the player's own rank of 4, so the larger of the two is shown.
  expect(summary(0, me({ value: 900 }))).toMatchObject({ rank: '#4 of 4', line: 'Tied with @ace' });
  expect(summary(1, null)).toEqual({ rank: null, line: "Play to get on this week's board", compact: 'This week · 1 player' });
});

test('places, trends and values', () => {
  expect(podiumLayout([1, 3])).toEqual([{ place: 1, height: 64 }, { place: 3, height: 40 }]);
  // Against rank 4: no earlier rank is new, 9 is five up, 4 is no change and 2 is two down.
  const trends = [null, 9, 4, 2].map((prevRank) => weekTrend({ rank: 4, prevRank }, 'week'));
  expect(trends).toEqual([{ dir: 'new', n: 0 }, { dir: 'up', n: 5 }, null, { dir: 'down', n: 2 }]);
  expect(weekTrend({ rank: 4, prevRank: 9 }, 'alltime')).toBeNull();
  expect([fmtValue(123456.4, 'pts'), fmtValue(12, ''), fmtValue(1, 'pts'), fmtValue(1, 's')]).toEqual(['1,23,456 pts', '12', '1 pt', '1 s']);
  // 50 of 200 gives 0.25. Where low wins the fraction turns round, 45 of 60 giving 0.75.
  const progress = [nextRankProgress('high', 50, 200), nextRankProgress('low', 60, 45), nextRankProgress('low', 0, 45), nextRankProgress('wins', 3, null)];
  expect(progress).toEqual([0.25, 0.75, 0, 1]);
  expect(fewPlayersText(1, 'alltime')).toBe('Only 1 player so far. Challenge friends to climb the board');
});

test('a remembered place counts within its week alone', () => {
  jest.useFakeTimers({ now: Date.parse('2026-12-18T12:00:00Z') });
  rememberRank('ludo', 'week', 9);
  rememberRank('ludo', 'alltime', 30);
  expect([lastSeenRank('ludo', 'week'), lastSeenRank('ludo', 'alltime'), lastSeenRank('xox', 'week')]).toEqual([9, 30, null]);
  // From Friday to the following Monday: the weekly rank lapses, the all-time one stays.
  jest.setSystemTime(Date.parse('2026-12-21T12:00:00Z'));
  expect([lastSeenRank('ludo', 'week'), lastSeenRank('ludo', 'alltime')]).toEqual([null, 30]);
  // Written past rememberRank, under the key it would use, to show that a stored rank below 1 is
  // refused.
  storage.setItem('gb.seen.ludo.alltime', '-2');
  expect(lastSeenRank('ludo', 'alltime')).toBeNull();
  jest.useRealTimers();
});
