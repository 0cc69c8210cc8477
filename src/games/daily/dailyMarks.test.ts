/*
 * Checks what counts as done, how long a streak runs and how much is kept, with storage cleared
 * before each test.
 */
import { storage } from '@/platform/storage';
import { dailyBestStreak, dailyCount, dailyDoneToday, dailyStreak, dailyStreakNow, markDailyDone } from './dailyMarks';

beforeEach(() => storage.clear());

test('a quiz is remembered, but only one of the five keeps the streak', () => {
  markDailyDone('todays-gk', 9);
  expect([dailyDoneToday(9), dailyCount(9), dailyStreakNow(9)]).toEqual([{ 'todays-gk': true }, 0, 0]);
  // dot-path comes twice but counts once, so the count is 2. The streak of day 9 still stands on
  // day 10 and is gone on day 11.
  for (const id of ['dot-path', 'shabd-daily', 'dot-path']) markDailyDone(id, 9);
  expect([dailyCount(9), dailyStreakNow(9), dailyStreakNow(10), dailyStreakNow(11)]).toEqual([2, 1, 1, 0]);
});

test.each([
  [[10, 11, 12], 12, 3],
  [[12, 10], 12, 1],
  [[10, 11], 12, 2],
  [[10], 12, 0],
])('days %j on day %i: %i', (days, day, streak) => expect(dailyStreak(days, day)).toBe(streak));

test('the best streak outlives a broken one, and 400 days are kept', () => {
  // One day more than the list keeps: day 1 drops out, so days 2 to 401 make a streak of 400.
  for (let day = 1; day <= 401; day += 1) markDailyDone('dot-path', day);
  expect(JSON.parse(storage.getItem('qz.daily.days')!)).toHaveLength(400);
  expect([dailyBestStreak(401), dailyBestStreak(500)]).toEqual([400, 400]);
});
