import { createChance } from '@/core/chance';
import { firstOf } from '../rooms/fields';
import type { RoomEvent } from '../rooms/frames';
import { type SnakesMatch, snakesRoom, snakesSettings, type SnakesSettings } from './snakesRoom';

/** A table whose clock and dice the test holds. */
function sit(settings: Partial<SnakesSettings> = {}, bots: readonly string[] = []) {
  const events: RoomEvent[] = [];
  const at = {
    players: ['ana', 'bir'].map((id) => ({ id, name: id, bot: bots.includes(id), away: false })),
    settings: { ...firstOf(snakesSettings), ...settings },
    hostId: 'ana',
    bank: undefined,
    chance: createChance(3),
    now: 1000,
    seen: new Set<string>(),
    event: (event: RoomEvent) => events.push(event),
    tell() {},
    refuse(reason: string): never {
      throw new Error(reason);
    },
  };
  // With 4, `below(6)` gives 3, which makes a four, and `below(2)` gives 1. `next` at 0 makes a
  // bot think for the shortest time.
  const rolls = (dice: number) => (at.chance = { ...at.chance, below: (limit) => Math.min(limit, dice) - 1, next: () => 0 });
  rolls(1);
  return { at, events, rolls, state: snakesRoom.start(at, null) };
}

test('whoever is on turn rolls once, and everybody sees the climb before the next roll', () => {
  const { at, events, rolls, state } = sit();
  rolls(4);
  expect(snakesRoom.act.roll(state, { who: 'bir' }, at)).toBe(state);
  const rolled = snakesRoom.act.roll(state, { who: 'ana' }, at);
  // The four hops take 880 ms, the climb 900 and the pause 800; the 15 seconds for bir begin at
  // 4880, not at the roll.
  expect(rolled).toMatchObject({ pos: [14, 0], seat: 1, turn: 2, last: { moveAt: 2300, walkEnd: 3180, landAt: 4080, until: 4880 }, due: 19_880 });
  expect(events.at(-1)).toMatchObject({ type: 'LADDER_TRIGGERED', id: 'ana', from: 4, to: 14, tile: { t: expect.any(String) } });
  // The climb is still on show, so bir's roll has to return the very same state.
  at.now = 4000;
  expect(snakesRoom.act.roll(rolled, { who: 'bir' }, at)).toBe(rolled);
});

test('whoever sleeps is rolled for, after two turns by a bot, and gets the seat back', () => {
  const { at, events, state } = sit();
  let now: SnakesMatch = state;
  // Ana, bir and ana again miss their time. That is ana's second miss, and bir is on turn when the
  // loop ends.
  for (let turn = 0; turn < 3; turn += 1) {
    at.now = now.due!;
    now = snakesRoom.tick!(now, at);
  }
  expect(now.quit).toEqual(['ana']);
  expect(events).toContainEqual({ type: 'BOT_TOOK_OVER', id: 'ana' });
  expect(snakesRoom.act.sync(now, { who: 'ana' }, at).quit).toEqual([]);
  const left = snakesRoom.leave!(now, 'bir', at);
  expect(left).toMatchObject({ quit: ['ana', 'bir'], timed: false });
  expect(snakesRoom.join!(left, 'bir', at)).toMatchObject({ quit: ['ana'], timed: true });
  expect(() => snakesRoom.join!(left, 'new', at)).toThrow('next one');
});

test.each([
  [['bir', 'cem'], 'cem'],
  [['bir'], 'ana'],
])('when a bot comes in first for ana, who has left, and %j are here, %s has won', (here, winner) => {
  const { at, events, rolls, state } = sit();
  at.players = here.map((id) => ({ id, name: id, bot: false, away: false }));
  rolls(1);
  // Ana's one from 99 ends the match at 100. With two people here the better placed of them wins;
  // with bir alone, ana keeps the win.
  snakesRoom.tick!({ ...state, seats: ['ana', 'bir', 'cem'], pos: [99, 20, 50], seat: 0, timed: false }, at);
  expect(events.at(-1)).toEqual({ type: 'GAME_FINISHED', winner });
});

test.each(['classic', 'bounce', 'quick'] as const)('bots bring a game by %s rules to its end', (rules) => {
  const { at, events, state } = sit({ rules, board: 'party' }, ['ana', 'bir']);
  at.chance = createChance(11);
  let now: SnakesMatch = state;
  for (let step = 0; now.phase !== 'final'; step += 1) {
    // The cap makes a game that doesn't end fail instead of hanging.
    expect(step).toBeLessThan(1000);
    at.now = now.due!;
    now = snakesRoom.tick!(now, at);
  }
  const [first, second] = snakesRoom.scores(now);
  expect(first!.score).toBe(100);
  expect(second!.score).toBeLessThan(100);
  expect(events.at(-1)).toEqual({ type: 'GAME_FINISHED', winner: first!.id });
});
