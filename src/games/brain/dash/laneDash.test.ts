/*
 * Checks single ticks on hand-built roads, then a long random run, then steering and speed. The
 * table names just the fields a case is about, since toMatchObject ignores the rest. Every road
 * starts at tick 0, so its one tick is odd and brings no new wave.
 */
import { rng } from '@/core/chance';
import { dashInterval, dashTick, type LaneDashState, type LaneDashThing, newDash, steer, steerTo } from './laneDash';

const quiet = () => 0.99;
/**
 * The changes are spread last, so they win over the fresh state and the things placed on it.
 */
const road = (things: [LaneDashThing['kind'], lane: number, row: number][], changes: Partial<LaneDashState> = {}): LaneDashState => ({
  ...newDash(),
  things: things.map(([kind, lane, row], i) => ({ id: i + 1, kind, lane, row })),
  ...changes,
});

test.each<[string, LaneDashState, Partial<LaneDashState>]>([
  ['a rider', road([['rider', 1, 5]], { combo: 4 }), { riders: 1, combo: 5, score: 4, event: 'rider', things: [] }],
  ['a coin', road([['coin', 1, 5]], { combo: 9 }), { combo: 10, score: 3, event: 'coin' }],
  ['a cow, head on', road([['cow', 1, 5]], { combo: 12, maxCombo: 12, score: 1 }), { hits: 1, combo: 0, maxCombo: 12, score: 0, event: 'hit' }],
  ['two hazards that got past', road([['cow', 0, 6], ['pothole', 2, 6]], { combo: 4 }), { combo: 6, maxCombo: 6, score: 4, event: 'dodge', things: [] }],
  ['a coin missed', road([['coin', 0, 6]], { combo: 3 }), { combo: 3, score: 0, event: 'none', things: [] }],
  ['a cow that stands beside the player already', road([['cow', 0, 6]], { lane: 0 }), { hits: 0, event: 'dodge' }],
])('%s', (_, before, after) => expect(dashTick(before, quiet, 'normal')).toMatchObject(after)); // prettier-ignore

test('there is always a way through', () => {
  const draw = rng(3);
  let state = newDash();
  for (let tick = 0; tick < 600; tick += 1) {
    state = dashTick(state, draw, 'hard');
    // Earlier things have moved on by now, so row 0 holds just what this tick brought.
    const wave = state.things.filter(({ row }) => row === 0);
    expect(new Set(wave.map(({ lane }) => lane)).size).toBe(wave.length);
    expect(wave.filter(({ kind }) => kind === 'cow' || kind === 'pothole').length).toBeLessThan(3);
  }
  expect(state.nextId).toBeGreaterThan(300);
});

test('the wheel stops at the kerb, and the traffic gets faster up to a point', () => {
  expect([steer(steerTo(newDash(), 0), -1).lane, steerTo(newDash(), 5).lane]).toEqual([0, 2]);
  // On easy, 520 - 2.2 × 200 is 80, so the floor of 300 holds; on normal, 420 - 2.2 × 50 gives
  // 310.
  expect([dashInterval(0, 'easy'), dashInterval(200, 'easy'), dashInterval(50, 'normal')]).toEqual([520, 300, 310]);
});
