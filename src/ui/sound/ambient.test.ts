/*
 * Runs the ambience against fake players kept by name, so that a test can look at a player even
 * after it was released. Fake timers stand in for the wait after a duck.
 */
import { createAmbient } from './ambient';

function table() {
  jest.useFakeTimers();
  const players: Record<string, { volume: number; playing: boolean; released: boolean }> = {};
  const ambient = createAmbient(
    (name) => {
      // Lets one name fail while its player is being made.
      if (name === 'broken') throw new Error('no file');
      const player = {
        volume: 1,
        playing: false,
        released: false,
        play: () => void (player.playing = true),
        pause: () => void (player.playing = false),
        release: () => void (player.released = true),
        setLoop: () => {},
        setVolume: (volume: number) => void (player.volume = volume),
      };
      players[name] = player;
      return player;
    },
    () => true,
  );
  return { ambient, players };
}
afterEach(() => jest.useRealTimers());

test('one loop at a time; the same one only changes its volume', () => {
  const { ambient, players } = table();
  ambient.start('table', 0.15);
  const first = players.table;
  ambient.start('table', 0.3);
  expect(players.table).toBe(first);
  expect(ambient.level()).toBe(0.3);
  ambient.start('rain');
  expect(first).toMatchObject({ playing: false, released: true });
  expect(ambient.level()).toBe(0.15);
  // A volume of 0 or NaN, an empty name and a player that cannot be made each end the rain that
  // was started just before, leaving no loop.
  for (const [name, volume] of [['rain', 0], ['rain', NaN], ['', 0.2], ['broken', 0.2]] as const) {
    ambient.start('rain');
    ambient.start(name, volume);
    expect(ambient.isPlaying()).toBe(false);
  }
});

test('it stays low until 700 ms after the last duck', () => {
  const { ambient } = table();
  ambient.start('table', 0.2);
  ambient.duck();
  jest.advanceTimersByTime(500);
  ambient.duck();
  // The second duck came at 500 ms, so the volume returns at 1200 ms, not at 700. Until then it is
  // 0.2 × 0.35 = 0.07.
  jest.advanceTimersByTime(699);
  expect(ambient.level()).toBeCloseTo(0.07);
  jest.advanceTimersByTime(1);
  expect(ambient.level()).toBe(0.2);

  ambient.duck();
  ambient.stop();
  // Stopping also cancels the pending return, and the next start is at full volume.
  expect(jest.getTimerCount()).toBe(0);
  ambient.start('table', 0.2);
  expect(ambient.level()).toBe(0.2);
});
