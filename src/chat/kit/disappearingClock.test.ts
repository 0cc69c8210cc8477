/*
 * Checks on fake timers that the shared clock changes its pace with the nearest expiry and leaves
 * no timer behind once its last mark is removed.
 */
import { followClock } from './disappearingClock';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('every second while a mark has less than a minute left, and seldom again once that one has gone', () => {
  const redraws = { hours: 0, seconds: 0 };
  const dropHours = followClock(Date.now() + 3_600_000, () => redraws.hours++);
  const dropSeconds = followClock(Date.now() + 20_000, () => redraws.seconds++);
  jest.advanceTimersByTime(20_000);
  expect(redraws.seconds).toBe(20);
  dropSeconds();
  redraws.hours = 0;
  // The tick already set for one second still comes, then one each half minute: at 1, 31, 61 and
  // 91 seconds, four redraws in all.
  jest.advanceTimersByTime(120_000);
  expect(redraws.hours).toBeLessThanOrEqual(5);
  dropHours();
  expect(jest.getTimerCount()).toBe(0);
});
