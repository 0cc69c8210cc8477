/*
 * Checks small rules that several modules give to players and posters: looping, retries, spinners,
 * stills, the pages around the current one and remembered positions. Apart from the position
 * memory, each result follows from the arguments alone.
 */
import { playerPool, prefetchWindow } from '../pagerRules';
import { createPositionMemory } from '../reels/positionMemory';
import { retryDelay, shouldLoop, shouldLoopInline, spinnerVisible } from './playbackRules';
import { coverTimes, pickThumbSource, posterFor, posterTime } from './posterRules';

// The limits themselves no longer loop.
test('only short videos start over, and in a list also those of unknown length', () => {
  expect([29_999, 30_000, undefined].map(shouldLoop)).toEqual([true, false, false]);
  expect([59_999, 60_000, undefined].map(shouldLoopInline)).toEqual([true, false, true]);
});

test('a failing player waits longer each time, and a short wait shows no spinner', () => {
  // Attempts 0 and 1 both wait 600 ms, then the wait doubles; attempt 4 would reach 4800 and is
  // held at 4000.
  expect([0, 1, 2, 3, 4, 5].map(retryDelay)).toEqual([600, 600, 1200, 2400, 4000, 4000]);
  expect([spinnerVisible(null, 900), spinnerVisible(0, 299), spinnerVisible(0, 300)]).toEqual([false, false, true]);
});

// The hue follows the url: 'abc' gives 268 with or without the unused file thumb.
test.each([
  [{ url: 'abc' }, { kind: 'fallback', hue: 268 }],
  [{}, { kind: 'fallback', hue: 18 }],
  [{ url: 'abc', thumb: 'file:///cover.webp' }, { kind: 'fallback', hue: 268 }],
  [{ url: 'abc', thumb: 'https://quipzy.test/cover' }, { kind: 'image', uri: 'https://quipzy.test/cover' }],
])('the poster of %j', (video, poster) => {
  expect(posterFor(video)).toEqual(poster);
});

// Frames are spread evenly between two margins: for 10 s, from 0.5 to 9.5 in steps of 2.25. A
// video of 600 ms gives one frame at its middle, though five were asked for.
test.each([
  [10_000, 5, [0.5, 2.75, 5, 7.25, 9.5]],
  [4000, 5, [0.2, 1.1, 2, 2.9, 3.8]],
  [10_000, 1, [0.5]],
  [600, 5, [0.3]],
  [0, 5, [0.5]],
])('cover frames of a video of %d ms, %d of them', (durationMs, count, seconds) => {
  expect(coverTimes(durationMs, count)).toEqual(seconds);
});

test('a cover is the chosen frame, else any frame, else the mascot', () => {
  expect(pickThumbSource({ picked: true, frame: true, mascot: true })).toBe('picked');
  expect(pickThumbSource({ frame: true, mascot: true })).toBe('frame');
  expect(pickThumbSource({})).toBeUndefined();
  expect([posterTime(600), posterTime(5000)]).toEqual([0.3, 0.5]);
});

test('players and pictures of the pages around one', () => {
  // An index past the end counts as the last page, so 12 of 10 gives the last two.
  expect([playerPool(0, 10), playerPool(12, 10), playerPool(0, 0)]).toEqual([[0, 1], [8, 9], []]);
  expect([prefetchWindow(5, 10), prefetchWindow(8, 10)]).toEqual([[7, 8], []]);
});

test('positions: the latest few, without those that had hardly begun or were over', () => {
  const memory = createPositionMemory(2);
  // Saving 'a' again makes it newer than 'b', so 'c' pushes out 'b'. A forgotten id reads as 0.
  for (const id of ['a', 'b', 'a', 'c']) memory.save(id, 10);
  expect([memory.get('a'), memory.get('b'), memory.get('c'), memory.size]).toEqual([10, 0, 10, 2]);
  // Saving a position near the start or the end removes the entry that was there.
  memory.save('a', 0.9);
  memory.save('c', 58.6, 60);
  expect(memory.size).toBe(0);
});
