/*
 * Plays matches through the room without a server: a fake table records what the room says, and
 * the tests turn its clock by hand. The same table object goes to start, tick and the acts, so
 * changing its players or its time is how a test makes somebody leave or the clock run late. The
 * checks then compare the recorded frames, or a mirror fed with them, with the arena's own state.
 */
import { createChance } from '@/core/chance';
import type { Player, Table } from '../rooms/LiveGame';
import { SS_HZ } from './arena';
import { emptyMirror, type ShowdownFrame, ssApply } from './showdownFrames';
import { type ShowdownMatch, showdownRoom } from './showdownRoom';

const person = (id: string): Player => ({ id, name: id, bot: false, away: false });
/**
 * The room steers a seat with played set at the chosen level; a person lacks it and stays at level
 * 0.
 */
const bot = (id: string): Player => ({ id, name: id, bot: true, played: true, away: false });

/** A room whose clock the test turns, and what it says to everybody. */
function open(players: Player[]) {
  const said: { frame: ShowdownFrame; events?: object[]; to?: string }[] = [];
  const at = {
    players,
    settings: { fill: 3, level: 'normal' as const },
    hostId: players[0]!.id,
    bank: undefined,
    chance: createChance(4),
    now: 0,
    seen: new Set<string>(),
    event() {},
    // The addressee is spread into the same record, so to is missing on whatever went to
    // everybody.
    tell: (frame, whom) => said.push({ ...(frame as unknown as { frame: ShowdownFrame }), ...whom }),
    refuse: () => undefined as never,
  } satisfies Table<{ fill: number; level: 'normal' }>;
  let state: ShowdownMatch = showdownRoom.start(at, null);
  return {
    at,
    said,
    state: () => state,
    run(seconds: number) {
      for (let tick = 0; tick < seconds * SS_HZ && state.phase === 'play'; tick++) {
        // One tick's time for each call: the next tick is then not yet due, and the room's
        // catch-up loop runs just once.
        at.now += 50;
        state = showdownRoom.tick!(state, at);
      }
    },
    do: (verb: 'steer' | 'boost' | 'sync', move: object) => void showdownRoom.act[verb](state, { who: 'zoya', ...move } as never, at),
  };
}

test('a phone that hears every frame knows the match as the server does, to the last orb', () => {
  const room = open([bot('a'), person('zoya'), bot('b'), bot('c')]);
  const mirror = emptyMirror();
  // A delta means nothing to a mirror that has had no full frame, and a full frame without its
  // fields is refused too.
  expect(ssApply(mirror, { k: 0, t: 9, h: [], fr: [], fa: [], ev: [] })).toBe(false);
  expect(ssApply(mirror, { k: 1, t: 9 } as unknown as ShowdownFrame)).toBe(false);
  for (let second = 0; second < 40 && room.state().phase === 'play'; second++) {
    room.run(1);
    // Splicing empties the log, so each frame reaches the mirror once and in the order it was
    // said.
    for (const { frame } of room.said.splice(0)) ssApply(mirror, frame);
    const { world } = room.state().arena;
    // The two can only be compared at the same tick.
    if (world.tick !== mirror.tick) continue;
    expect([...mirror.food.keys()].toSorted((a, b) => a - b)).toEqual(world.food.map(({ id }) => id).toSorted((a, b) => a - b));
    for (const [i, snake] of world.snakes.entries()) {
      const seen = mirror.snakes[i]!;
      expect([seen.alive, seen.kills]).toEqual([snake.alive, snake.kills]);
      expect(Math.hypot(seen.x - snake.x, seen.y - snake.y)).toBeLessThan(0.2);
    }
  }
  expect(mirror.tick).toBeGreaterThan(100);
});

test('wishes steer the own snake; a late clock catches up a little and forgets the rest', () => {
  const room = open([person('zoya'), bot('a'), bot('b')]);
  const [mine] = room.state().arena.world.snakes;
  room.do('steer', { a: 1 });
  room.do('boost', { on: true });
  // Each wish must keep the other: boost passes on the angle that steer has just set.
  expect(mine).toMatchObject({ ta: 1, boost: true });
  room.at.now += 60_000;
  showdownRoom.tick!(room.state(), room.at);
  // Of 60 seconds only 5 ticks are made up. They bring due to 300, which is then lifted to the
  // current time, so the next call doesn't catch up again.
  expect([room.state().arena.world.tick, room.state().due]).toEqual([5, room.at.now]);
});

test('no event is told twice, also not to whoever asks for the whole match', () => {
  const room = open([person('zoya'), bot('a'), bot('b'), bot('c'), bot('d'), bot('e')]);
  while (room.state().phase === 'play') {
    // Asking before every tick covers both ways to answer: at once on a frame tick, or together
    // with the next frame.
    room.do('sync', {});
    room.run(1 / SS_HZ);
  }
  // A full frame carries its events beside it, a delta inside it as ev; private answers are left
  // out of the count.
  const told = room.said.filter(({ to }) => !to).flatMap(({ frame, events }) => events ?? (frame.k === 0 ? frame.ev : []));
  const { kills, outs } = room.state().arena.world.snakes.reduce((sum, { cause }) => ({ kills: sum.kills + (cause === 'snake' ? 1 : 0), outs: sum.outs + (cause && cause !== 'snake' ? 1 : 0) }), { kills: 0, outs: 0 });
  expect(told.filter((event) => 'k' in event && event.k !== 'end')).toHaveLength(kills + outs);
  expect(room.said.filter(({ to }) => to).every(({ events }) => events!.length === 0)).toBe(true);
});

test('whoever leaves or stays away is out, and a match without people ends', () => {
  const room = open([person('zoya'), person('kabir'), person('meher'), bot('a'), bot('b')]);
  room.at.players = room.at.players.filter(({ id }) => id !== 'kabir');
  // An away player stays at the table, so this snake goes out by the count of ticks and not at
  // once like the one whose seat is gone.
  room.at.players.find(({ id }) => id === 'meher')!.away = true;
  room.run(1);
  const { snakes } = room.state().arena.world;
  expect(snakes.map(({ cause }) => cause)).toEqual(['', 'left', '', '', '']);
  // One second and six more make 140 ticks, past the 120 that an absent player is allowed.
  room.run(6);
  expect(snakes[2]!.cause).toBe('left');
  room.at.players.find(({ id }) => id === 'zoya')!.away = true;
  // Zoya's snake lasts about six seconds more, and the match of bots ends about two seconds after
  // it, well within ten.
  room.run(10);
  expect(room.state().phase).toBe('final');
  expect(showdownRoom.scores(room.state()).map(({ score }) => score)).toEqual([4, 3, 2, 1, 0]);
});
