import { createChance } from '@/core/chance';
import { firstOf } from '../rooms/fields';
import type { RoomEvent } from '../rooms/frames';
import { tambolaRoom, tambolaSettings } from './tambolaRoom';
import { numbersOn } from './tambolaRules';

function roomOf(now = 1000) {
  const told: [RoomEvent, object | undefined][] = [];
  const at = {
    players: ['a', 'b'].map((id) => ({ id, name: id, bot: false, away: false })),
    settings: firstOf(tambolaSettings),
    hostId: 'a',
    bank: { 5: ['High five', 'Paanch'] },
    chance: createChance(3),
    now,
    seen: new Set<string>(),
    event() {},
    tell: (frame: RoomEvent, whom?: object) => void told.push([frame, whom]),
    refuse(reason: string): never {
      throw new Error(reason);
    },
  };
  return { at, told, state: tambolaRoom.start(at, null) };
}
type State = ReturnType<typeof roomOf>['state'];
const { claim, free, pause } = tambolaRoom.act;

/** Both hold the same ticket, with its top row called. */
function afterTopRow() {
  const room = roomOf();
  const { ticket } = room.state.cards.a!;
  const called = ticket[0]!.filter(Boolean);
  const cards = { a: room.state.cards.a!, b: { ...room.state.cards.b!, ticket } };
  return { ...room, ticket, state: { ...room.state, cards, called, bag: room.state.bag.filter((n) => !called.includes(n)) } satisfies State };
}

test('a prize can be shared until the next number, and a later claim costs nothing', () => {
  const { at, told, state } = afterTopRow();
  const won = claim(state, { who: 'a', prize: 'top' }, at);
  expect(claim(won, { who: 'a', prize: 'top' }, at)).toBe(won);
  const tied = claim(won, { who: 'b', prize: 'top' }, at);
  expect(tied.won.top?.winners.map(({ id }) => id)).toEqual(['a', 'b']);
  expect(told.map(([frame]) => frame.shared)).toEqual([false, true]);
  const next = tambolaRoom.tick!(won, at);
  expect(() => claim(next, { who: 'b', prize: 'top' }, at)).toThrow('@a');
});

test('wrong claims are told to the claimer alone, a double tap counts once, and the third is the last', () => {
  const { at, told, state } = afterTopRow();
  let now: State = claim(state, { who: 'b', prize: 'full' }, at);
  expect(claim(now, { who: 'b', prize: 'full' }, at)).toBe(now);
  for (const prize of ['middle', 'bottom'] as const) now = claim(now, { who: 'b', prize }, at);
  expect(told.at(-1)).toEqual([{ type: 'bogey', bogeys: 3 }, { to: 'b' }]);
  expect(tambolaRoom.view(now, 'a', at)).toMatchObject({ feed: [], bogeys: 0, players: [{ bogeys: 0 }, { bogeys: 0 }] });
  expect(() => claim(now, { who: 'b', prize: 'top' }, at)).toThrow('No more claims');
});

test('the bonus mark is one number of the own ticket that has not been called, and completes a pattern', () => {
  const { at, state, ticket } = afterTopRow();
  const [first, ...rest] = state.called as [number, ...number[]];
  const before = { ...state, called: rest };
  const strange = Array.from({ length: 90 }, (_, i) => i + 1).find((n) => !numbersOn(ticket).includes(n))!;
  expect(free(before, { who: 'a', n: rest[0]! }, at)).toBe(before);
  expect(free(before, { who: 'a', n: strange }, at)).toBe(before);
  const picked = free(before, { who: 'a', n: first }, at);
  expect(free(picked, { who: 'a', n: numbersOn(ticket).at(-1)! }, at)).toBe(picked);
  expect(claim(picked, { who: 'a', prize: 'top' }, at).won.top).toBeDefined();
  expect(claim(picked, { who: 'b', prize: 'top' }, at).won.top).toBeUndefined();
});

test('numbers wait while the host pauses, and come when the host calls', () => {
  const { at, state } = roomOf();
  const paused = pause(state, { who: 'a', on: true }, at);
  const later = tambolaRoom.tick!(paused, { ...at, now: paused.due! });
  expect([later.called, later.due! > paused.due!]).toEqual([[], true]);
  expect(tambolaRoom.tick!(later, at).called).toHaveLength(1);
});

test('a full house ends the game after a moment for ties, all ninety numbers after a longer one', () => {
  const { at, state, ticket } = afterTopRow();
  const won = claim({ ...state, called: numbersOn(ticket) }, { who: 'a', prize: 'full' }, at);
  expect(won).toMatchObject({ phase: 'playing', due: at.now + 5000 });
  // The host's finger was on its way to the next number.
  expect(tambolaRoom.tick!(won, at)).toBe(won);
  expect(tambolaRoom.tick!(won, { ...at, now: won.due! }).phase).toBe('final');

  let all: State = roomOf().state;
  for (let i = 0; i < 90; i += 1) all = tambolaRoom.tick!(all, at);
  expect([all.phase, new Set(all.called).size]).toEqual(['playing', 90]);
  expect(tambolaRoom.tick!(all, { ...at, now: all.due! }).phase).toBe('final');
});
