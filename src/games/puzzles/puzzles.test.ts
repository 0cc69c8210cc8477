/*
 * Checks the rules that puzzles share: when a day turns, what a seed draws, how letters are
 * marked, how streaks run and which saved keys are dropped. The clock skew and the fake timers
 * outlive a single test, so whichever test sets them puts them back. Expected values are mostly
 * written out, so a changed rule shows up as a different number.
 */
import { setSkew } from '@/core/serverClock';
import { DAY_MS } from '@/core/time';
import { storage } from '@/platform/storage';
import { arcadeDay } from '../arcade/dayRecords';
import { readSnapshot, writeSnapshot } from '../saves/saveStore';
import { dailyKeySeed, dpCycleAt, dpCycleOrder, dpNorm } from './dailyChance';
import { addDaysKey, dayNumberFromKey, endOfIstDay, isDateKey, istDateKey, msUntilIstMidnight, resolveDailyDate } from './dayKeys';
import { forgetOldDays } from './forgetOldDays';
import { hintPlace, keyStates, scoreGuess } from './letterMarks';
import { emptyStats, puzzleLiveStreak, recordResult } from './puzzleStats';
import { puzzleDay, seededRng } from './seeded';

test('a day turns at midnight in India', () => {
  // Months count from 0, so this is 1 March, 18:30 UTC; India is 5:30 ahead and has just reached 2
  // March.
  const midnight = Date.UTC(2026, 2, 1, 18, 30);
  expect([istDateKey(midnight - 1), istDateKey(midnight)]).toEqual(['2026-03-01', '2026-03-02']);
  expect([msUntilIstMidnight(midnight - 1), msUntilIstMidnight(midnight)]).toEqual([1, 86_400_000]);
  // Day 1 is 1 January 2026, the day before it is 0, and the count runs on through the years.
  expect(['2025-12-31', '2026-01-01', '2026-02-01', '2027-01-01'].map(dayNumberFromKey)).toEqual([0, 1, 32, 366]);
  expect([addDaysKey('2026-03-01', -1), addDaysKey('2024-12-31', 1)]).toEqual(['2026-02-28', '2025-01-01']);
});

test.each([0, -DAY_MS, DAY_MS])('half a puzzle of the day is kept on a phone whose clock is %i ms off', (ahead) => {
  // Written under the skew and read after it is gone: the save must outlast the change in either
  // direction.
  setSkew(ahead);
  writeSnapshot('daily:dot-path', { route: '/puzzles/dot-path', title: 'Dot Path', until: endOfIstDay(dayNumberFromKey(istDateKey())) }, { path: [1] });
  setSkew(0);
  expect(readSnapshot('daily:dot-path')?.state).toEqual({ path: [1] });
});

test('a phone whose clock is a day ahead plays the day of everybody else', () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 10, 12) });
  const days = () => [puzzleDay(), arcadeDay()];
  const today = days();
  jest.setSystemTime(Date.now() + DAY_MS);
  // Undoes the day just added to the phone's clock, so server time, and with it both day numbers,
  // stays where it was.
  setSkew(-DAY_MS);
  expect(days()).toEqual(today);
  setSkew(0);
  jest.useRealTimers();
});

// A date must be text, zero-padded and on the calendar: 29 February exists in 2024 but not in
// 2025. The accepted years end with 2100, and 1999 is too early.
test.each([
  [20260105, false],
  ['2026-1-05', false],
  ['1999-12-31', false],
  ['2101-01-01', false],
  ['2026-02-30', false],
  ['2025-02-29', false],
  ['2024-02-29', true],
  ['2100-12-31', true],
])('%s names a day: %s', (value, expected) => expect(isDateKey(value)).toBe(expected));

test('a request gets today and the past week, never tomorrow', () => {
  // 17:30 in India, so still 10 June there. 3 June is seven days back and allowed, 2 June is eight
  // and refused.
  const now = Date.UTC(2026, 5, 10, 12);
  const date = (text: string | null) => resolveDailyDate(text, now);
  expect(date('')).toEqual({ ok: true, date: '2026-06-10' });
  expect(date('2026-06-03')).toEqual({ ok: true, date: '2026-06-03' });
  expect(date('2026-06-02')).toEqual({ ok: false, error: 'Only the last 7 days are available.' });
  expect(date('2026-06-11')).toEqual({ ok: false, error: 'That daily is not out yet.' });
  expect(date('2026-02-30')).toEqual({ ok: false, error: 'date must be YYYY-MM-DD' });
});

test('every phone draws the same', () => {
  // A fixed number, because a changed hash would have phones with different versions of the app
  // draw different puzzles.
  expect(dailyKeySeed('dp:dc', '2026-01-01')).toBe(1_089_609_598);
  // Seven items come round after a week, and the day before the start wraps to 6 instead of going
  // negative.
  expect(['2026-01-01', '2026-01-08', '2025-12-31'].map((key) => dpCycleAt(7, key))).toEqual([0, 0, 6]);
  // Two days after the start, at 5 items a day: 2 × 5 = 10.
  expect(dpCycleAt(12, '2026-01-03', 5)).toBe(10);
  // Sorted, the order must hold every index once, so nothing is skipped or repeated within a
  // cycle.
  expect(dpCycleOrder(9, 'dc0').toSorted((a, b) => a - b)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8]);
  // The hash works on 32 bits, so a seed 2 ** 32 higher is the same seed.
  expect(seededRng(2 ** 32 + 5, 'shabd')()).toBe(seededRng(5, 'shabd')());
  expect(['Pav Bhaji!', 'Chai-Time 2', null].map(dpNorm)).toEqual(['pavbhaji', 'chaitime2', '']);
});

// Hits use up their letters first. CRANE has one E, taken by the last of EERIE, so the two in
// front miss; in BABES the second B is a hit and the first still finds the other B of ABBEY.
test.each([
  ['EERIE', 'CRANE', 'miss miss near miss hit'],
  ['BABES', 'ABBEY', 'near near hit hit miss'],
])('%s for %s', (guess, answer, marks) => expect(scoreGuess(guess, answer).join(' ')).toBe(marks));

test('a key keeps the best that its letter did, and a hint skips what is found', () => {
  // TONIC makes C and N only near, which must not lower the hits they had from CORNS.
  expect(keyStates(['CORNS', 'TONIC'], 'CRONY')).toEqual({ C: 'hit', O: 'near', R: 'near', N: 'hit', S: 'miss', T: 'miss', I: 'miss' });
  // M is found and place 1 already shown, so the next hint is place 2.
  expect(hintPlace('MANGO', ['MXXXX'], [1])).toBe(2);
  expect(hintPlace('MANGO', ['MANXX'], [3, 4])).toBe(-1);
});

test('a day counts once, and a missed one ends the run', () => {
  const first = recordResult(emptyStats(6), 10, true, 0);
  // The very same object comes back, so a second result for day 10, even a loss, changes nothing.
  expect(recordResult(first, 10, false, 5)).toBe(first);
  // Bucket 9 lies outside the six: the day counts as played and won, but `dist` stays as it was.
  expect(recordResult(first, 11, true, 9)).toMatchObject({ played: 2, streak: 2, best: 2, dist: [1, 0, 0, 0, 0, 0] });
  expect(recordResult(first, 12, true, 1).streak).toBe(1);
  expect(recordResult(first, 11, false, 5)).toMatchObject({ streak: 0, best: 1 });
  // On day 11 yesterday's run can still be continued; by day 12 a day was missed and it shows as
  // 0.
  expect([11, 12].map((today) => puzzleLiveStreak(first, today))).toEqual([1, 0]);
});

test('boards and results of last month go, streaks and bests stay', () => {
  const old = ['qz.daily.done.68', 'qz.daily.result.dot-path.68', 'qz.life.chai-rush.day.68', 'qz.puzzle.shabd.day.68.hints', 'gc.pins.2026-03-09', 'gc.used.word-groups.2026-03-09'];
  const kept = ['qz.daily.days', 'qz.daily.done.69', 'qz.puzzle.shabd.stats', 'qz.life.chai-rush.seenHow', 'gc.pins.2026-03-10', 'pref.68'];
  for (const key of [...old, ...kept]) storage.setItem(key, '1');
  // 100 − 31 = 69, and only days below that go: 68 is dropped, 69 stays. By date, 9 March 2026 is
  // day 68 and 10 March day 69. `pref.68` ends in an old number but isn't a puzzle's key, so it
  // stays too.
  forgetOldDays(100);
  expect([...old, ...kept].filter((key) => storage.getItem(key) !== null)).toEqual(kept);
});
