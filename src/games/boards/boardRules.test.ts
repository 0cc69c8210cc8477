/*
 * Checks the board rules as plain functions: which metric a game gets, how plays become a ranking,
 * how a gap is worded and where a week begins and ends. Moments are passed in wherever a result
 * depends on them, so the outcome is the same on whatever day the tests run.
 */
import {
  boardMetric,
  boardWeekStart,
  gapText,
  isBetter,
  parseBoardPeriod,
  periodKey,
  prevWeekStart,
  rankBoard,
  resetsInText,
  weekEndsAt,
} from './boardRules';

// `draw` has no board under its own id, because `boardMetric` does not apply the renaming of
// `boardIdOf`; callers map a room's id first. No id at all falls through to points.
test.each([
  ['ludo.x', 'wins', 'wins'],
  ['draw-guess', 'wins', 'wins'],
  ['draw', 'none', ''],
  ['xox-blitz', 'none', ''],
  ['party-imposter', 'none', ''],
  ['movie-te', 'none', ''],
  ['chai-rush', 'high', 'pts'],
  [undefined, 'high', 'pts'],
])('%s is ranked by %s', (gameId, kind, unit) => expect(boardMetric(gameId)).toEqual({ kind, unit }));

test('everybody stands on a board once, with their best; ties go to whoever was there first', () => {
  const play = (userId: string, rankValue: number, minute: number) => ({ userId, rankValue, at: `2026-12-21T10:0${minute}:00.000Z` });
  // Player c's 9 from minute 2 replaces the one from minute 4 and so comes before d's from minute
  // 3. Players a and b tie on value and time, so the user id decides.
  const board = rankBoard([play('b', 5, 1), play('c', 9, 4), play('a', 5, 1), play('c', 9, 2), play('d', 9, 3), play('d', 2, 0)]);
  expect(board.map(({ userId, rank, at }) => [userId, rank, at.slice(14, 16)])).toEqual([
    ['c', 1, '02'],
    ['d', 2, '03'],
    ['a', 3, '01'],
    ['b', 4, '01'],
  ]);
  expect([isBetter('low', 10, 9), isBetter('low', 10, 10), isBetter('high', 10, 9), isBetter('wins', null, 0)]).toEqual([true, false, false, true]);
});

test('passing somebody takes one more than they have', () => {
  const ace = (value: number) => ({ value, name: '@ace' });
  // 1450 - 1200 + 1 = 251.
  expect(gapText('high', 'pts', 1200, ace(1450))).toBe('251 pts to pass @ace');
  expect(gapText('high', 'pts', 0, ace(123456))).toBe('1,23,457 pts to pass @ace');
  // Where less is better, both values are negated: -45 + 60 + 1 = 16.
  expect(gapText('low', 's', 60, ace(45))).toBe('16 s to pass @ace');
  // Already ahead: 80 - 90 + 1 = -9, which is raised to the least gap of 1.
  expect(gapText('high', 'XP', 90, ace(80))).toBe('1 XP to pass @ace');
  expect(gapText('wins', 'wins', 2, ace(2))).toBe('1 win to pass @ace');
  expect(gapText('high', 'XP', 90, null)).toBeNull();
});

test('a week turns on Monday at midnight in India', () => {
  // India is five and a half hours ahead of UTC, so this is 23:59:59 on Sunday there, and one
  // second later it is Monday.
  const sunday = Date.parse('2026-12-20T18:29:59Z');
  expect([boardWeekStart(sunday), boardWeekStart(sunday + 1000)]).toEqual(['2026-12-14', '2026-12-21']);
  expect(weekEndsAt('2026-12-14')).toBe('2026-12-20T18:30:00.000Z');
  expect([prevWeekStart('2026-12-14'), periodKey('week', sunday), periodKey('alltime')]).toEqual(['2026-12-07', '2026-12-14', 'all']);
  expect(['alltime', 'all', 'weekly', undefined].map(parseBoardPeriod)).toEqual(['alltime', 'alltime', 'week', 'week']);
});

test.each([
  [-5, '0m left'],
  [59.9, '59m left'],
  [187, '3h 7m left'],
  [1440, '1d 0h left'],
])('%s minutes before the reset: %s', (minutes, text) => expect(resetsInText(new Date(minutes * 60_000).toISOString(), 0)).toBe(text));
