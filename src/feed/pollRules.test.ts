/*
 * Pins down how a poll's remaining time and its percentages are worded and rounded.
 */
import { percents, timeLeft } from './pollRules';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
/**
 * A fixed moment, so the results don't depend on when the tests run.
 */
const now = Date.parse('2026-12-22T12:00:00Z');
const inMs = (ms: number) => new Date(now + ms).toISOString();

test.each([
  [inMs(30 * SECOND), false, '1m left'],
  [inMs(HOUR - 30 * SECOND), false, '1h left'],
  [inMs(12 * HOUR - 30 * SECOND), false, '12h left'],
  [inMs(47 * HOUR), false, '1d left'],
  [inMs(-1), false, 'Final results'],
  [inMs(HOUR), true, 'Final results'],
  ['one day', false, 'Final results'],
  ['', false, ''],
  ['', true, ''],
])('a poll until %p, closed %p: %p', (endsAt, closed, text) => expect(timeLeft(endsAt, closed, now)).toBe(text));

// Shares add up to 100 once there are votes. Three equal ones round down to 33 each, and the point
// left over goes to the first.
test.each([
  [[1, 1, 1], [34, 33, 33]],
  [[2, 1], [67, 33]],
  [[5, 5, 0], [50, 50, 0]],
  [[1, 1, 1, 1, 1, 1], [17, 17, 17, 17, 16, 16]],
  [[0, 0], [0, 0]],
])('%p votes are %p percent', (counts, shown) => expect(percents(counts)).toEqual(shown));
