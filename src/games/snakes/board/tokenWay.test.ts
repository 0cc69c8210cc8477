/*
 * Checks the geometry and timing of a replay without drawing anything: curves, hops, rests and
 * rides are sampled at chosen milliseconds.
 */
import { cellCenter, rideTimes, snakeCurveCore, type SnakesMove } from './snakePlace';
import { tokenPose, walking, wayMs } from './tokenWay';

const round = ({ x, y }: { x: number; y: number }) => [Math.round(x), Math.round(y)];
const NOWHERE = { x: 0, y: 0 };

test('a long snake bends by a little more than two cells at most', () => {
  const bend = (length: number) => [snakeCurveCore(NOWHERE, { x: length, y: 0 }, 30)].map(({ c1, c2 }) => [round(c1), round(c2)])[0];
  // A length of 100 bends by 0.35 of itself, 35; at 300 that would be 105, so the limit of 2.2
  // cells, 66, holds.
  expect(bend(100)).toEqual([[30, 35], [70, -35]]);
  expect(bend(300)).toEqual([[90, 66], [210, -66]]);
});

test('a token hops along its cells, rests, and takes the ride; a late phone joins in where it is', () => {
  const bitten: SnakesMove = { key: 1, seat: 0, path: [15, 16, 17], jump: { kind: 'snake', from: 17, to: 7 }, at: 10_000 };
  const times = rideTimes(bitten, 500, false, 10_800);
  // 1300 ms after the roll by the server's clock, the first hop is just starting.
  expect(times).toEqual({ hop: 220, walkEnd: 660, ride: 900, now: 0 });
  const way = walking(bitten, times, 30, cellCenter(14, 30), NOWHERE);
  const cell = (n: number) => round(cellCenter(n, 30));
  // The walk ends at 660 and the snake waits 400 more, so at 1000 the token is still on 17; the
  // ride ends at 1560.
  expect([0, 220, 440, 1000, 1560].map((t) => round(tokenPose(way, t)))).toEqual([14, 15, 16, 17, 7].map(cell));
  expect(tokenPose(way, 110).lift).toBeGreaterThan(0.5);
  expect(tokenPose(way, 1300)).toMatchObject({ sad: 1, shake: 0 });
  expect(tokenPose(way, wayMs(way))).toMatchObject({ sad: 0, spin: 0, lift: 0 });

  // Only hop and ride are taken from the borrowed times. Four hops end at 880, the ladder rests
  // until 1040, and the climb ends at 1780.
  const climb = walking({ ...bitten, path: [1, 2, 3, 4], jump: { kind: 'ladder', from: 4, to: 14 } }, times, 30, cellCenter(0, 30), NOWHERE);
  expect([880, 1040, 1780].map((t) => round(tokenPose(climb, t)))).toEqual([4, 4, 14].map(cell));
});
