/*
 * Checks the timing and rules of a turn with tables of fixed inputs: the phase shown at a given
 * moment, the path along a numbered track, dice, sixes, turn order and move lengths. All of it is
 * pure, so times and rolls are passed in as plain numbers.
 */
import { linearPath, moveMs, nextActive, pacePhase, type Phase, rollDie, sixRule } from './pacing';

/**
 * Three hops and a jump: 1300 + 3 × 220 = 1960, + 900 = 2860, + 800 to settle = 3660.
 */
const marks = { rollAt: 0, moveAt: 1300, walkEnd: 1960, landAt: 2860, until: 3660, again: false, noMove: false };

test.each<[number, Partial<typeof marks>, Phase]>([
  [0, {}, 'ROLLING'],
  [800, {}, 'RESULT'],
  [800, { noMove: true }, 'NO_MOVES'],
  [1300, {}, 'MOVING'],
  [2000, {}, 'JUMP'],
  [2000, { landAt: 1960 }, 'SETTLE'],
  [3000, { again: true }, 'ROLL_AGAIN'],
  [3660, {}, 'IDLE'],
  [500, { until: 400 }, 'IDLE'],
])('at %i ms %j shows %s', (now, other, phase) => expect(pacePhase({ ...marks, ...other }, now)).toBe(phase));

// Bouncing from 97 by 5 overshoots 100 by two, so the walk turns back to 99 and 98.
test.each([
  [98, 2, 'exact', [99, 100]],
  [98, 3, 'exact', []],
  [98, 3, 'free', [99, 100]],
  [97, 5, 'bounce', [98, 99, 100, 99, 98]],
  [100, 1, 'free', []],
] as const)('from %i by %i, %s', (from, steps, finish, path) =>
  expect(linearPath(from, steps, 100, finish)).toEqual({ ok: path.length > 0, path, final: path.at(-1) ?? from }),
);

test('dice, sixes and turns', () => {
  expect([5.999, 0, 6, -0.5, Number.NaN].map((value) => rollDie(() => value))).toEqual([6, 1, 1, 1, 1]);
  expect([sixRule(6, 2, true, 3), sixRule(6, 2, true, 0), sixRule(5, 2, true, 3), sixRule(6, 0, false, 3)]).toEqual([
    { streak: 0, burnt: true, again: false }, { streak: 3, burnt: false, again: true },
    { streak: 0, burnt: false, again: false }, { streak: 0, burnt: false, again: false },
  ]); // prettier-ignore
  expect([nextActive(4, 3, (i) => i > 1), nextActive(2, 0, (i) => i === 0), nextActive(3, 0, () => false)]).toEqual([2, 0, -1]);
  // Fast mode scales the whole sum: (1300 + 5 × 220 + 900) × 0.6 = 1980.
  expect([moveMs(0, 0), moveMs(5, 1), moveMs(5, 1, true), moveMs(3, 0, true)]).toEqual([1300, 3300, 1980, 1176]);
});
