/*
 * Fixes the wording and rounding of the short media texts, mostly at their edges: negative,
 * missing or very large numbers.
 */
import { a11yMediaLabel, compactCount, fmtTime, remainingLabel, stampLine } from './mediaLabels';

test.each([
  [0, '0:00'],
  [65.9, '1:05'],
  [3665, '61:05'],
  [-3, '0:00'],
])('%d seconds read %s', (seconds, text) => {
  expect(fmtTime(seconds)).toBe(text);
});

test('what is left of a video is rounded up', () => {
  // 90.5 - 10.2 leaves 80.3 seconds, shown as 81. A position past the end leaves 0, a negative one
  // counts as 0, and a video without a length gets no label.
  expect([remainingLabel(90_500, 10.2), remainingLabel(5000, 9), remainingLabel(5000, -2), remainingLabel(0, 3)]).toEqual([
    '1:21',
    '0:00',
    '0:05',
    '',
  ]);
});

test.each([
  [Number.NaN, '0'],
  [-5, '0'],
  [999.7, '999'],
  [1000, '1K'],
  [1999, '1.9K'],
  [99_999, '99.9K'],
  [999_999, '999K'],
  [12_345_678, '12.3M'],
  [2_000_000_000, '2000M'],
])('%d views read %s', (n, text) => {
  expect(compactCount(n)).toBe(text);
});

test('when a post was written, in the asked zone', () => {
  // 330 minutes turn 03:35 UTC into 09:05; in the next case they also carry the date into the new
  // year.
  expect(stampLine('2025-02-03T03:35:00Z', 1250, 330)).toBe('09:05 · 3 Feb 25 · 1.2K Views');
  expect(stampLine('2025-12-31T20:00:00Z', 1, 330)).toBe('01:30 · 1 Jan 26 · 1 View');
  expect(stampLine('2025-02-03T03:35:00Z', -1, 0)).toBe('03:35 · 3 Feb 25');
  expect(stampLine('yesterday', 5)).toBe('');
});

test('a photo says its place among several', () => {
  expect([a11yMediaLabel('image', 1, 5), a11yMediaLabel('video', 0, 1)]).toEqual(['Image 2 of 5', 'Video']);
});
