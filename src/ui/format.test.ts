/*
 * Pins the rounding edges of short counts and the unit boundaries of ages, the latter for number
 * and text input alike.
 */
import { compact, timeAgo } from './format';

// 99_949 / 100 rounds to 999 and gives 99.9k; 99_950 / 100 rounds up to 1000 and gives 100.0k,
// still under the lakh.
test.each([
  [-5, '-5'],
  [999, '999'],
  [1000, '1.0k'],
  [1250, '1.3k'],
  [99_949, '99.9k'],
  [99_950, '100.0k'],
  [100_000, '1.0L'],
  [12_345_678, '123.5L'],
  [1e300, '100000.0L'],
])('%d is written %s', (n, text) => expect(compact(n)).toBe(text));

test.each([
  [-60, 'now'],
  [59, 'now'],
  [60, '1m'],
  [3599, '59m'],
  [3600, '1h'],
  [86_399, '23h'],
  [86_400, '1d'],
  [400 * 86_400, '400d'],
])('%d seconds ago is %s, from a number and from a text', (seconds, text) => {
  jest.useFakeTimers({ now: Date.parse('2026-03-01T12:00:00Z') });
  const then = Date.now() - seconds * 1000;
  expect(timeAgo(then)).toBe(text);
  expect(timeAgo(new Date(then).toISOString())).toBe(text);
  jest.useRealTimers();
});

test('a text that is no time has no age', () => expect(timeAgo('soon')).toBe(''));
