/*
 * Checks the stored days and the streak read from them against a fixed clock.
 */
import { writeJson } from '@/core/storedJson';
import { markPlayedToday, streakToday } from './playedDays';

test('a streak that holds today is told again, also after a round without an answer', () => {
  jest.useFakeTimers({ now: Date.parse('2026-03-12T08:00:00Z') });
  writeJson('couples.together.days', ['2026-03-10', '2026-03-11']);
  // Two days are stored, but not the 12th, so the streak reads 0 until today is marked.
  expect(streakToday()).toBe(0);
  expect(markPlayedToday()).toEqual({ streak: 3, newStreak: true });
  expect([streakToday(), markPlayedToday()]).toEqual([3, { streak: 3, newStreak: false }]);
});
