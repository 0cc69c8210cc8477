/*
 * Pins down the steering sums and the step that joins them: angles across the half turn, the dead
 * zone and dragged stick, when a heading is sent, and how far the drawn head may lead.
 */
import { makeCamera } from './arenaCamera';
import { makeInput, steerStep } from './arenaInput';
import { predictStep, shouldSend, smoothAngle, steerAngle, stickMove, turnToward, wrap } from './steering';

test('angles go the short way round', () => {
  expect([wrap(Math.PI), wrap(-Math.PI), wrap(1.5 * Math.PI)]).toEqual([Math.PI, Math.PI, -0.5 * Math.PI]);
  // From 3 to −3 the short way is 0.28 rad across π, so half of it lands on π, and a limit of 1
  // lets the turn arrive.
  expect([smoothAngle(9, 1, 0), smoothAngle(3, -3, 0.5), turnToward(0, 3, 0.5), turnToward(3, -3, 1)]).toEqual([9, Math.PI, 0.5, -3]);
});

test('a finger says nothing in the dead zone, and drags the stick along when it goes far', () => {
  expect([steerAngle(6, 7.9, 10), Number.isFinite(steerAngle(6, 8, 10))]).toEqual([Number.NaN, true]);
  const joy = { on: 1, scheme: 1, x: 0, y: 0, dx: 0, dy: 0 };
  // The finger is 72 too far out, so the middle moves by those 72.
  stickMove(joy, 144, 0);
  expect(joy).toMatchObject({ x: 72, y: 0, dx: 72, dy: 0 });
});

test.each([
  [Number.NaN, 1000, false],
  [1, 49, false],
  [1, 50, true],
  [0.03, 1000, false],
])('heading %d, %d ms after the last one: sent %s', (a, ms, sent) => {
  expect(shouldSend(a, 0, ms, 0)).toBe(sent);
});

test('the drawn head leads by no more than a wish takes, and gives up a guess that is far off', () => {
  const pred = { has: 1, a: 0, ta: 3, lat: 0.08 };
  for (let i = 0; i < 60; i++) predictStep(pred, 0, 0, 1 / 60);
  expect(pred.a).toBeGreaterThan(0.3);
  // Without mass a snake turns 4.2 rad a second, so 0.08 s allow 0.336.
  expect(pred.a).toBeLessThanOrEqual(4.2 * 0.08);
  // A lead of 1.7 is over the 1.6 allowed.
  expect(predictStep({ ...pred, a: 2 }, 0.3, 0, 1 / 60)).toBe(0.3);
});

test('a heading goes out once; while steering is off, none does', () => {
  const joy = { on: 1, scheme: 1, x: 0, y: 0, dx: 0, dy: 40 };
  const pred = { has: 0, a: 0, ta: 0, lat: 0.08 };
  const io = { ...makeInput(), ctl: 1 };
  const step = (now: number) => steerStep(joy, pred, io, makeCamera(), 1, now, 1 / 60);
  expect([step(1000), step(1100)]).toEqual([Math.PI / 2, Number.NaN]);
  io.ctl = 0;
  joy.dx = -40;
  expect(step(1200)).toBe(Number.NaN);
});
