/*
 * Keeps at most one looping player and sets its volume from two things: the level asked for and
 * whether it is ducked. Starting another name stops and releases the old player first, while the
 * same name keeps its player. Player failures are swallowed, so callers get silence instead of an
 * exception.
 */
import type { Sound } from '@/platform/sound';

type LoopPlayer = Pick<Sound, 'play' | 'pause' | 'release' | 'setLoop' | 'setVolume' | 'playing' | 'volume'>;

interface Timers {
  set: (run: () => void, ms: number) => unknown;
  clear: (timer: never) => void;
}

const realTimers: Timers = { set: (run, ms) => setTimeout(run, ms), clear: (timer) => clearTimeout(timer) };

const DUCK_LEVEL = 0.35;
const DUCK_HOLD_MS = 700;

function quietly(act: () => void): void {
  try {
    act();
  } catch {
    // An ambience that fails is only silence.
  }
}

/** One looping ambience, which steps back while something louder speaks. */
export function createAmbient(makePlayer: (name: string) => LoopPlayer, enabled: () => boolean, timers = realTimers) {
  // `volume` is the level asked for, before ducking, so that the full level can be restored
  // afterwards.
  let loop: { name: string; player: LoopPlayer; volume: number } | null = null;
  let ducked = false;
  let unduck: unknown = null;

  const applyVolume = () => {
    const playing = loop;
    if (playing) quietly(() => playing.player.setVolume(Math.min(1, playing.volume * (ducked ? DUCK_LEVEL : 1))));
  };

  const cancelUnduck = () => {
    if (unduck !== null) timers.clear(unduck as never);
    unduck = null;
  };

  function stop(): void {
    cancelUnduck();
    ducked = false;
    const ended = loop;
    loop = null;
    if (!ended) return;
    // Two separate attempts, so that a failing pause does not prevent the release.
    quietly(() => ended.player.pause());
    quietly(() => ended.player.release());
  }

  return {
    start(name: string | null | undefined, volume = 0.15): void {
      if (!name || !enabled() || !(Number.isFinite(volume) && volume > 0)) {
        stop();
        return;
      }
      if (loop?.name === name) {
        const { player } = loop;
        loop.volume = volume;
        applyVolume();
        if (player.playing === false) quietly(() => player.play());
        return;
      }
      stop();
      quietly(() => {
        const player = makePlayer(name);
        // Stored before the calls that may fail: `applyVolume` reads it, and a later stop can
        // still release a player whose `play` threw.
        loop = { name, player, volume };
        player.setLoop(true);
        applyVolume();
        player.play();
      });
    },
    stop,
    duck(): void {
      if (!loop) return;
      ducked = true;
      applyVolume();
      // Without this, the timer of an earlier duck would raise the volume in the middle of the
      // newer one.
      cancelUnduck();
      unduck = timers.set(() => {
        unduck = null;
        ducked = false;
        applyVolume();
      }, DUCK_HOLD_MS);
    },
    isPlaying: () => loop !== null,
    level: () => loop?.player.volume ?? 0,
  };
}
