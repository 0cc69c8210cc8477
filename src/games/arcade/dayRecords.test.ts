import { ARCADE_EMPTY_STATS, arcadeDay, arcadeLiveStreak, arcadeParseStats, arcadeRecord } from './dayRecords';

const won = (...days: string[]) => days.reduce((stats, day) => arcadeRecord(stats, day, true), { ...ARCADE_EMPTY_STATS });

test.each([
  ['the next day', ['2026-03-30', '2026-03-31'], 2],
  ['the next month', ['2026-03-31', '2026-04-01'], 2],
  ['the same day', ['2026-03-31', '2026-03-31'], 1],
  ['after a gap', ['2026-03-29', '2026-03-31'], 1],
])('a win on %s', (_, days, streak) => {
  expect(won(...days).streak).toBe(streak);
});

test('a loss ends the streak, and a day without a result too', () => {
  const stats = won('2026-12-30', '2026-12-31');
  expect(arcadeRecord(stats, '2027-01-01', false)).toEqual({ played: 3, won: 2, streak: 0, best: 2, lastDay: '2027-01-01' });
  expect(['2026-12-31', '2027-01-01', '2027-01-02'].map((today) => arcadeLiveStreak(stats, today))).toEqual([2, 2, 0]);
});

test('what was stored is taken field by field', () => {
  expect(arcadeParseStats('{"played":3.7,"won":-1,"streak":"2","best":4,"lastDay":"2026-1-5"}')).toEqual({ ...ARCADE_EMPTY_STATS, played: 3, best: 4 });
  expect(['null', '5', '{', null].map(arcadeParseStats)).toEqual(Array.from({ length: 4 }, () => ARCADE_EMPTY_STATS));
  expect(arcadeDay(new Date(2026, 0, 5, 23, 59))).toBe('2026-01-05');
});
