/*
 * Checks the rules that choose the playing and the warm video. They take places, time and network
 * state as arguments, so plain numbers stand in for views and clocks.
 */
import {
  autoplayAllowed,
  livePool,
  makeSettle,
  nearRatio,
  pickAutoplay,
  pickWarm,
  visibleRatio,
} from './autoplayRules';

// The quarter comes from half the height times half the width: 100 of 200 and 180 of 360.
test.each([
  ['whole', { x: 0, y: 100, w: 360, h: 200 }, 1],
  ['half below', { x: 0, y: 700, w: 360, h: 200 }, 0.5],
  ['a quarter, cut on two sides', { x: -180, y: -100, w: 360, h: 200 }, 0.25],
  ['gone', { x: 0, y: -300, w: 360, h: 200 }, 0],
  ['not laid out', { x: 0, y: 0, w: 360, h: 0 }, 0],
])('the visible share of a video: %s', (_, box, share) => {
  expect(visibleRatio(box, 360, 800)).toBe(share);
});

// The margin adds 480 points on either side of a screen 800 high. A video at 900 lies wholly
// before the lower limit of 1280, one at 1400 wholly beyond it.
test('a video a little below the screen is near', () => {
  expect(nearRatio({ x: 0, y: 900, w: 360, h: 200 }, 360, 800)).toBe(1);
  expect(nearRatio({ x: 0, y: 1400, w: 360, h: 200 }, 360, 800)).toBe(0);
});

// Each pair is the visible share and the top. Shares within 0.01 count as alike, so 0.805 loses to
// the higher video with 0.8, while 0.82 wins by its share.
test.each([
  ['the playing one while a good part of it shows', { a: [0.4, 0], b: [1, 500] }, 'a', 'a'],
  ['the other once it is mostly gone', { a: [0.3, 0], b: [1, 500] }, 'a', 'b'],
  ['the upper one of two alike', { a: [0.805, 500], b: [0.8, 100] }, null, 'b'],
  ['the one that shows more', { a: [0.8, 100], b: [0.82, 500] }, null, 'b'],
  ['none while none shows well', { a: [0.59, 0] }, null, null],
])('plays %s', (_, videos, active, picked) => {
  const candidates = Object.entries(videos).map(([id, [ratio, top]]) => ({ id, ratio: ratio!, top: top! }));
  expect(pickAutoplay(candidates, active)).toBe(picked);
});

// From the middle at 400, 'next' scores 300. 'passed' scores 700 plus a penalty of 800 for lying
// above the playing video.
test('readies the next video rather than one already passed', () => {
  const video = (id: string, top: number, near = 1) => ({ id, top, near });
  const around = [video('active', 100), video('passed', -300), video('next', 700)];
  expect(pickWarm(around, 'active', 800)).toBe('next');
  expect(pickWarm([video('active', 100), video('far', 3000, 0)], 'active', 800)).toBeNull();
});

test('a pick counts once it has held for a while', () => {
  const settle = makeSettle(150);
  const at = (candidate: string | null, now: number) => settle(candidate, now, 'active');
  expect([at('a', 0), at('a', 100), at('a', 150), at('a', 160)]).toEqual([null, null, 'a', 'a']);
  // 'b' would be due at 350, but the return to the active video at 250 forgets it. Its wait starts
  // again at 400 and ends at 550.
  expect([at('b', 200), at('active', 250), at('b', 400), at('b', 550)]).toEqual([null, null, null, 'b']);
});

// An unknown connection doesn't count as Wi-Fi.
test.each([
  ['always', 'cellular', 'ok', true],
  ['always', 'wifi', 'slow', false],
  ['always', 'none', 'ok', false],
  ['wifi', 'wifi', 'ok', true],
  ['wifi', 'unknown', 'ok', false],
  ['never', 'wifi', 'ok', false],
] as const)('autoplay "%s" on %s with a network that is %s: %s', (preference, connection, health, allowed) => {
  expect(autoplayAllowed(preference, connection, health)).toBe(allowed);
});

// One id in both roles takes one place, and a null takes none.
test('at most two videos hold a player', () => {
  expect([livePool('a', 'b'), livePool('a', 'a'), livePool(null, 'b'), livePool('a', 'b', 0)]).toEqual([
    ['a', 'b'],
    ['a'],
    ['b'],
    [],
  ]);
});
