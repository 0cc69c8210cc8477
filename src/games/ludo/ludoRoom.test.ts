/*
 * Drives the ludo room through its public calls, with a clock and dice that the test sets by hand.
 * Each call returns the next state, which the tests feed into the following one, while `at`
 * carries the time and the players between them. Expected times are exact, so a change in the
 * pacing constants shows up here.
 */
import { createChance } from '@/core/chance';
import { firstOf } from '../rooms/fields';
import type { RoomEvent } from '../rooms/frames';
import { ludoRoom, ludoSettings, type LudoMatch } from './ludoRoom';

/** A table whose clock and dice the test holds. */
function sit(settings: Partial<ReturnType<typeof firstOf<typeof ludoSettings>>> = {}, bots: readonly string[] = []) {
  const events: RoomEvent[] = [];
  const at = {
    players: ['ana', 'bir'].map((id) => ({ id, name: id, bot: bots.includes(id), away: false })),
    settings: { ...firstOf(ludoSettings), ...settings },
    hostId: 'ana',
    bank: undefined,
    chance: createChance(3),
    now: 1000,
    seen: new Set<string>(),
    event: (event: RoomEvent) => events.push(event),
    tell() {},
    // Throwing lets a refused join be caught with `toThrow`.
    refuse(reason: string): never {
      throw new Error(reason);
    },
  };
  // A constant `below` fixes the die, and `next` at 0 gives bots their shortest thinking time.
  const rolls = (dice: number) => (at.chance = { ...at.chance, below: () => dice - 1, next: () => 0 });
  // Must come before `start`, which draws the first turn from `below`: 0 means red, and so ana.
  rolls(1);
  const state = ludoRoom.start(at, null);
  /** Lets the clock strike. */
  const strike = (now: LudoMatch) => {
    at.now = now.due!;
    return ludoRoom.tick!(now, at);
  };
  return { at, events, rolls, strike, state };
}

test('one roll at a time, by whoever is on turn, once the last move has been seen', () => {
  const { at, rolls, state } = sit();
  expect(state).toMatchObject({ owners: ['ana', null, 'bir', null], timed: true, due: 16_000 });
  rolls(6);
  // An act that isn't allowed gives back the very same object, hence `toBe`.
  expect(ludoRoom.act.roll(state, { who: 'bir' }, at)).toBe(state);
  const rolled = ludoRoom.act.roll(state, { who: 'ana' }, at);
  expect(rolled).toMatchObject({ table: { dice: 6 }, last: { kind: 'roll', until: 1800 }, turn: 2, timed: false, due: 2100 });
  // The roll's beat ended at 1800, so only the six that still waits for its move stops this second
  // roll.
  at.now = 1900;
  expect(ludoRoom.act.roll(rolled, { who: 'ana' }, at)).toBe(rolled);
  // All tokens stand in the yard: there is nothing to choose, and the token walks by itself.
  at.now = 2100;
  const moved = ludoRoom.tick!(rolled, at);
  // The walk starts 200 ms after the tick, at 2300. The next turn's 15 s count from `until`: 3120
  // + 15,000 = 18,120.
  expect(moved).toMatchObject({ last: { kind: 'move', at: 2300, path: [0], until: 3120, again: true }, timed: true, due: 18_120 });
  at.now = 2700;
  expect(ludoRoom.act.roll(moved, { who: 'ana' }, at)).toBe(moved);
});

test('whoever sleeps is played for, after two turns by a bot, and gets the seat back', () => {
  const { at, events, strike, state } = sit();
  // The die still shows 1, which opens no yard, so each roll here passes the turn on.
  let now = strike(state);
  expect(events).toContainEqual({ type: 'DICE_ROLLED', id: 'ana', auto: true });
  at.now = now.last!.until;
  now = ludoRoom.act.roll(now, { who: 'bir' }, at);
  now = strike(now);
  expect(now.quit).toEqual(['ana']);
  expect(events).toContainEqual({ type: 'BOT_TOOK_OVER', id: 'ana' });
  expect(ludoRoom.act.sync(now, { who: 'ana' }, at).quit).toEqual([]);

  // `now` still lists ana in `quit`, because the sync above returned a new state. It is bir's
  // turn, so leaving winds the clock anew for a bot.
  const left = ludoRoom.leave!(now, 'bir', at);
  expect(left).toMatchObject({ quit: ['ana', 'bir'], timed: false });
  expect(left.due! - at.now).toBeLessThan(2500);
  expect(ludoRoom.join!(left, 'bir', at)).toMatchObject({ quit: ['ana'], timed: true });
  expect(() => ludoRoom.join!(left, 'new', at)).toThrow('next one');
});

test('time up ends a quick game, and rolls for nobody, also when the timer strikes a moment early', () => {
  const { at, events, state } = sit({ mode: 'quick' });
  const late: LudoMatch = { ...state, clock: { left: 100, at: 1000 }, due: 1100 };
  // One millisecond before `due`. Counting from 1099 would leave 1 ms on the clock and roll the
  // dice; `last` staying null proves that nothing was rolled.
  at.now = 1099;
  expect(ludoRoom.tick!(late, at)).toMatchObject({ phase: 'final', last: null });
  expect(events.at(-1)).toMatchObject({ type: 'GAME_FINISHED' });
});

test.each(['classic', 'quick'] as const)('bots bring a %s game to its end without anybody', (mode) => {
  const { at, events, state } = sit({ mode }, ['ana', 'bir']);
  // Real chance replaces the constant 1, with which no token would ever leave the yard in classic.
  at.chance = createChance(11);
  let now: LudoMatch = state;
  for (let step = 0; now.phase !== 'final'; step += 1) {
    expect(step).toBeLessThan(3000);
    at.now = now.due!;
    const next = ludoRoom.tick!(now, at);
    // Every tick has to change something and must not set `due` in the past, or the room would
    // stall or spin.
    expect(next).not.toBe(now);
    expect(next.due ?? Infinity).toBeGreaterThan(at.now - 1);
    now = next;
  }
  const [first, second] = ludoRoom.scores(now);
  expect(first!.score).toBeGreaterThan(second!.score);
  // Only one winner is expected: a tie would list both.
  expect(events.at(-1)).toEqual({ type: 'GAME_FINISHED', winners: [first!.id] });
  if (mode === 'quick') expect(at.now - 1000).toBeLessThan(601_000);
  else expect(now.table.done).toHaveLength(1);
});
