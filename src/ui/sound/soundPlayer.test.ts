import { createSfxPlayback } from './soundPlayer';
import { MAX_PLAYERS, RAPID_MS, durationOf } from './soundPlayerRules';

/** Players that only remember what they were told. */
function room({ seeks = 'at once' as 'at once' | 'later', broken = new Set<string>() } = {}) {
  const state = { now: 1000, allowed: true };
  const heard: string[] = [];
  const volumes: number[] = [];
  const pool = createSfxPlayback(
    (name) => ({
      play() {
        // Deleting the name makes the fault a single one: the replacement of the same name plays.
        if (broken.delete(name)) throw new Error('died');
        heard.push(name);
      },
      pause() {
        // A halt pauses the player and arming pauses it once more, so a repeated pause is logged
        // once.
        if (heard.at(-1) !== `-${name}`) heard.push(`-${name}`);
      },
      seekTo: () => (seeks === 'later' ? Promise.resolve() : undefined),
      setVolume: (volume) => volumes.push(volume),
      release: () => {},
    }),
    () => state.allowed,
    () => state.now,
  );
  return { state, heard, volumes, pool, broken, after: (ms: number) => (state.now += ms) };
}

test('a play that may not sound changes nothing', () => {
  const { pool, state, heard } = room();
  for (const volume of [0, -1, Number.NaN]) pool.play('tap', volume);
  pool.setMaster(0);
  pool.play('tap');
  // A master that is no number counts as 1, so the last play is refused by `mayPlay` alone.
  pool.setMaster(Number.NaN);
  state.allowed = false;
  pool.play('tap');
  expect(heard).toEqual([]);
  expect(Object.values(pool.debug()).every((count) => count === 0)).toBe(true);
});

test('a shower of small sounds is heard as one, raised once; others keep their distance', () => {
  const { pool, heard, volumes, after } = room();
  pool.play('tick');
  after(RAPID_MS - 1);
  pool.play('step');
  pool.play('tick');
  expect(heard).toEqual(['tick']);
  expect(pool.debug()).toMatchObject({ played: 1, merged: 2 });
  // The jitter starts from a fixed seed, so the first factor is the same in every run.
  expect(volumes[0]).toBeCloseTo(0.65 * 0.85 * 1.0927, 4);
  expect(volumes.slice(1)).toEqual([volumes[0]! * 1.12]);

  pool.play('whoosh');
  // The gap of whoosh is 120 ms: 119 is refused, and one more millisecond is enough.
  after(119);
  pool.play('whoosh');
  after(1);
  pool.play('whoosh');
  expect(pool.debug()).toMatchObject({ played: 3, rateLimited: 1 });
});

test('the end of a game cuts through all but messages and other endings', () => {
  const { pool, heard, after } = room();
  for (const name of ['reveal', 'messageReceived', 'lose']) pool.play(name);
  after(10);
  pool.play('win');
  expect(heard).toEqual(['reveal', 'messageReceived', '-reveal', 'lose', 'win']);
});

test('a full pool lets go of what nobody needs, and never of an interface sound', () => {
  const { pool } = room();
  pool.warm(Array.from({ length: MAX_PLAYERS }, (_, i) => `ui${i}`), 'ui');
  pool.play('coin');
  expect(pool.debug()).toMatchObject({ players: MAX_PLAYERS, capped: 1, played: 0 });

  const other = room();
  other.pool.warm(['tap'], 'ui');
  // Two players of tap and 38 others fill the 40 places, so once38, once39 and last each push out
  // the oldest idle sound: once0, once1 and once2.
  for (let i = 0; i < MAX_PLAYERS; i += 1) {
    other.pool.play(`once${i}`);
    other.after(2000);
  }
  other.pool.play('last');
  expect(other.pool.debug()).toMatchObject({ players: MAX_PLAYERS, evicted: 3 });
  expect([other.pool.ready('tap'), other.pool.ready('once0'), other.pool.ready('once9')]).toEqual([2, 0, 1]);
});

test('a player that died is replaced once, and a sound waits ready for its next turn', async () => {
  const { pool, heard, broken, after } = room({ seeks: 'later' });
  broken.add('coin');
  pool.play('coin');
  expect(heard).toEqual(['coin']);
  expect(pool.debug()).toMatchObject({ played: 1, healed: 1, errors: 1, players: 1 });
  after(durationOf('coin') + 1000);
  expect(pool.ready('coin')).toBe(0);
  // No `later` was given, so the ended voice is armed only by the sweep inside `warm`, and its
  // seek answers a microtask later.
  pool.warm([]);
  await Promise.resolve();
  expect(pool.ready('coin')).toBe(1);
});

test('a stop with grace spares what has only just begun', () => {
  const { pool, heard, after } = room();
  pool.play('reveal');
  after(200);
  pool.play('streak');
  after(100);
  // Here reveal is 300 ms old and is cut, while streak is 100 ms old and stays. A spared sound
  // keeps its gap, so streak is refused next, and reveal may start at once.
  pool.stop(undefined, 200);
  expect(heard).toEqual(['reveal', 'streak', '-reveal']);
  pool.play('streak');
  pool.play('reveal');
  expect(pool.debug()).toMatchObject({ spared: 1, rateLimited: 1, played: 3 });
});

test("a new game's session lets the last game's sounds go", () => {
  const { pool } = room();
  pool.warm(['tap'], 'ui');
  pool.warm(['diceLand', 'diceRattle']);
  pool.newSession();
  expect([pool.ready('tap'), pool.ready('diceLand')]).toEqual([2, 0]);
  pool.dispose();
  expect(pool.debug()).toMatchObject({ players: 0, pinned: 1 });
  pool.reprime();
  expect(pool.ready('tap')).toBe(2);
});
