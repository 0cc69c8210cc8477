/*
 * Covers the evening streak, the tribe breakdown, the top fans and the college battle. Fixed times
 * are passed in wherever a result depends on the clock, so the day of the test run doesn't matter.
 */
import { applyEveningVisit, type EveningStreak } from './eveningStreak';
import { shapeBattle, shapeTopFans } from './topFans';
import { batchYears, shapeTribeBreakdown } from './tribes';

test('tribes: the biggest three, and everybody counted', () => {
  const rows = [
    { department: 'Law', n: 2.7 },
    { department: '', n: 40 },
    { department: 'Arts', n: 'many' },
    { department: 'CSE', n: 9, batch_year: 2005 },
    { department: 'MBA', n: 2, batch_year: 0 },
    { department: 'Mech', n: 1 },
    { department: 'IT', n: -3 },
  ];
  // 2.7 counts as 2, and the rows with no department, an unreadable count or a negative one drop
  // out, leaving 9 + 2 + 2 + 1 = 14. Mech is in the total though only three tribes are shown. Law
  // stays ahead of MBA at 2 each because the sort is stable.
  expect(shapeTribeBreakdown(rows)).toMatchObject({ total: 14, text: "9 CSE '05 · 2 Law · 2 MBA" });
  expect(shapeTribeBreakdown([])).toEqual({ buckets: [], total: 0, text: null });
  // Even on the last day of 2025 the newest year is 2025 + 5, and twelve years reach down to 2019.
  expect(batchYears(new Date(2025, 11, 31))).toEqual([2030, 2029, 2028, 2027, 2026, 2025, 2024, 2023, 2022, 2021, 2020, 2019]);
});

/**
 * The best is fixed at 6, so a streak of 5 must leave it alone and a streak of 7 must raise it.
 */
const seen = (last_day: string | null, streak = 4, top_fan = false): EveningStreak => ({ streak, best: 6, last_day, top_fan });

// Seven in the evening in India is half past one in the afternoon of UTC.
test.each([
  ['before seven', '2026-03-05T13:29:59Z', seen('2026-03-04'), null],
  ['at seven, the next evening', '2026-03-05T13:30:00Z', seen('2026-03-04'), { streak: 5, best: 6, top_fan: true }],
  ['at 22:59', '2026-03-05T17:29:59Z', seen('2026-03-04', 1), { streak: 2, best: 6 }],
  ['at eleven', '2026-03-05T17:30:00Z', seen('2026-03-04'), null],
  ['twice in one evening', '2026-03-05T16:00:00Z', seen('2026-03-05'), null],
  ['after a missed day', '2026-03-05T16:00:00Z', seen('2026-03-03', 6, true), { streak: 1, best: 6, top_fan: true }],
  ['across a month', '2028-03-01T16:00:00Z', seen('2028-02-29', 6), { streak: 7, best: 7, top_fan: true }],
  ['with a day to come', '2026-03-05T16:00:00Z', seen('2026-03-06'), { streak: 1 }],
  ['with no day at all', '2026-03-05T16:00:00Z', seen('yesterday'), { streak: 1 }],
  ['for the first time', '2026-03-05T16:00:00Z', null, { streak: 1, best: 1, last_day: '2026-03-05', top_fan: false }],
])('a visit %s', (_, at, before, after) => {
  const { state, changed } = applyEveningVisit(before, Date.parse(at));
  // A null in the table's last column means that the visit doesn't count, and the state must then
  // come back as it went in.
  expect(changed).toBe(after !== null);
  if (after) expect(state).toMatchObject(after);
  else expect(state).toEqual(before);
});

test('top fans have ranks without gaps', () => {
  const rows = [{ username: 'meher', karma: 2.5, department: 'CSE', batch_year: 2025, top_fan: true }, { karma: 9 }, { username: 'arjun', karma: -1, avatar_url: 4, top_fan: 1 }];
  // The row without a username goes before ranks are given, so arjun is second, not third. Karma
  // 2.5 rounds to 3, -1 is raised to 0, and a top_fan of 1 isn't taken for true.
  expect(shapeTopFans(rows)).toEqual([
    { rank: 1, username: 'meher', avatar_url: null, karma: 3, tribe: "CSE '25", top_fan: true },
    { rank: 2, username: 'arjun', avatar_url: null, karma: 0, tribe: null, top_fan: false },
  ]);
  expect(shapeTopFans(Array.from({ length: 60 }, (_, i) => ({ username: `u${i}` })))).toHaveLength(50);
});

test.each([
  [0, 0, 50, 50, 'tie'],
  [3, 1, 75, 25, 'a'],
  [1, 2, 33, 67, 'b'],
  [-4, 4, 50, 50, 'b'],
])('a battle of %p and %p', (a, b, aPct, bPct, leader) => {
  // In the last row -4 and 4 add up to 0, so the shares are even, yet b still leads on raw karma.
  const battle = shapeBattle('2026-03-02', { name: 'A', karma: a }, { name: 'B', karma: b });
  expect([battle.a.pct, battle.b.pct, battle.leader]).toEqual([aPct, bPct, leader]);
});
