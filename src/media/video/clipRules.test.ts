/*
 * Checks how far trim handles can be dragged and how a trimmed part steers playback.
 */
import { clipDurationMs, clipWindow, moveTrim, windowStep } from './clipRules';

// The end stops at 100,000 because 90,000 is the longest part, although the video lasts 120,000.
test.each([
  ['start', -5000, { startMs: 0, endMs: 40_000 }],
  ['start', 39_500, { startMs: 39_000, endMs: 40_000 }],
  ['end', 200_000, { startMs: 10_000, endMs: 100_000 }],
  ['end', 0, { startMs: 10_000, endMs: 11_000 }],
] as const)('the %s handle dragged to %d ms', (handle, to, window) => {
  expect(moveTrim({ startMs: 10_000, endMs: 40_000 }, handle, to, 120_000, 90_000, 1000)).toEqual(window);
});

// Playback turns 0.05 s early, at 12.45, so 12 still plays. Without a trim the end is 0, which
// stands for the whole video.
test('a trimmed video plays its part alone', () => {
  const trimmed = { durationMs: 60_000, trimStartMs: 5000, trimEndMs: 12_500 };
  expect(clipWindow(trimmed)).toEqual({ start: 5, end: 12.5 });
  expect(clipDurationMs(trimmed)).toBe(7500);
  expect(clipWindow({ durationMs: 60_000 }).end).toBe(0);
  expect(clipDurationMs({ durationMs: 60_000 })).toBe(60_000);
  const step = (seconds: number, loops: boolean) => windowStep(seconds, clipWindow(trimmed), loops);
  expect([step(12, true), step(12.5, true), step(12.6, false)]).toEqual(['play', 'loop', 'stop']);
});
