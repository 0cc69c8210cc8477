import type { Sound } from '@/platform/sound';
import { MAX_PLAYERS } from './soundPlayerRules';

/** The players that the pool holds: how they are made, stood at their start again, and let go. */

type Player = Pick<Sound, 'play' | 'pause' | 'setVolume' | 'release'> & { seekTo(seconds: number): Promise<void> | void };
export type MakePlayer = (name: string) => Player;

export type SfxFault = 'create' | 'play' | 'seek' | 'replay' | 'arm' | 'pause' | 'volume';

export interface SfxVoice {
  readonly name: string;
  readonly player: Player;
  readonly born: number;
  /** Goes up at every start, halt and release: a late answer to an older one is void. */
  token: number;
  at: number;
  endsAt: number;
  vol: number;
  dead: boolean;
  /** Stands at its start, ready to sound at once. */
  armed: boolean;
  arming: boolean;
  removed: boolean;
}

/** Sounds that should stay loaded: the interface's own, and those of the game being played. */
interface SfxPins {
  readonly ui: ReadonlySet<string>;
  readonly game: ReadonlySet<string>;
}

/** Seeks to the start; `done` comes at once or later, `failed` only later. */
export function rewind(player: Player, done: (later: boolean) => void, failed: (error: unknown) => void): void {
  const seek = player.seekTo(0);
  if (seek) seek.then(() => done(true), failed);
  else done(false);
}

export function createSfxVoices(
  makePlayer: MakePlayer,
  clock: () => number,
  pins: SfxPins,
  fail: (kind: SfxFault, name: string, error: unknown) => void,
) {
  /** The sound that was played longest ago stands first. */
  const sounds = new Map<string, SfxVoice[]>();
  const counts = { created: 0, evicted: 0, capped: 0, released: 0 };

  const sounding = (voice: SfxVoice) => clock() < voice.endsAt;
  const all = () => [...sounds.values()].flat();

  function add(voice: SfxVoice): void {
    const voices = sounds.get(voice.name);
    if (voices) voices.push(voice);
    else sounds.set(voice.name, [voice]);
  }

  function release(voice: SfxVoice): void {
    voice.token += 1;
    voice.dead = true;
    if (voice.removed) return;
    voice.removed = true;
    counts.released += 1;
    try {
      voice.player.release();
    } catch {
      // It is gone either way.
    }
  }

  /** Releases a sound's voices that must go, and forgets a sound without any. */
  function drop(name: string, mustGo: (voice: SfxVoice) => boolean): void {
    const voices = sounds.get(name);
    if (!voices?.some(mustGo)) return;
    voices.filter(mustGo).forEach(release);
    const kept = voices.filter((voice) => !voice.removed);
    if (kept.length > 0) sounds.set(name, kept);
    else sounds.delete(name);
  }

  function live(name: string): readonly SfxVoice[] {
    drop(name, ({ dead }) => dead);
    return sounds.get(name) ?? [];
  }

  /** Which idle voice may go for another sound's sake, the least missed first. */
  function mayGo(tier: number, name: string, index: number, wanted: string): boolean {
    const ui = pins.ui.has(name);
    const game = !ui && pins.game.has(name);
    if (tier === 1) return !ui && !game;
    if (name === wanted) return false;
    return tier === 2 ? ui && index > 0 : game && (tier === 3 ? index > 0 : index === 0);
  }

  function victim(wanted: string, tiers: number): SfxVoice | null {
    for (let tier = 1; tier <= tiers; tier += 1) {
      for (const [name, voices] of sounds) {
        const index = voices.findLastIndex((voice, i) => !sounding(voice) && mayGo(tier, name, i, wanted));
        if (index >= 0) return voices[index]!;
      }
    }
    return null;
  }

  function ensureRoom(wanted: string, tiers: number): boolean {
    while (all().length >= MAX_PLAYERS) {
      const gone = victim(wanted, tiers);
      if (!gone) return false;
      drop(gone.name, (voice) => voice === gone);
      counts.evicted += 1;
    }
    return true;
  }

  function make(name: string, tiers = 4): SfxVoice | null {
    if (!ensureRoom(name, tiers)) {
      counts.capped += 1;
      return null;
    }
    try {
      const player = makePlayer(name);
      counts.created += 1;
      const voice: SfxVoice = {
        name, player, born: clock(), token: 0, at: -Infinity, endsAt: 0, vol: 0, dead: false, armed: true, arming: false, removed: false,
      }; // prettier-ignore
      add(voice);
      return voice;
    } catch (error) {
      fail('create', name, error);
      return null;
    }
  }

  function arm(voice: SfxVoice): void {
    if (voice.dead || voice.armed || voice.arming) return;
    const { token } = voice;
    voice.arming = true;
    try {
      voice.player.pause();
      rewind(
        voice.player,
        () => {
          voice.arming = false;
          if (voice.token === token && !voice.dead) voice.armed = true;
        },
        (error) => {
          voice.arming = false;
          fail('arm', voice.name, error);
        },
      );
    } catch (error) {
      voice.arming = false;
      voice.dead = true;
      fail('arm', voice.name, error);
    }
  }

  function halt(voice: SfxVoice): void {
    voice.token += 1;
    if (voice.endsAt === 0) return;
    voice.endsAt = 0;
    voice.armed = false;
    try {
      voice.player.pause();
    } catch (error) {
      voice.dead = true;
      fail('pause', voice.name, error);
    }
    arm(voice);
  }

  function sweep(): void {
    for (const voices of sounds.values()) for (const voice of voices) if (!voice.armed && !sounding(voice)) arm(voice);
  }

  return {
    counts,
    sounding,
    all,
    names: () => [...sounds.keys()],
    /** All voices of a sound, dead ones included. */
    held: (name: string): readonly SfxVoice[] => sounds.get(name) ?? [],
    live,
    make,
    drop,
    arm,
    halt,
    sweep,

    /** Played just now, so it is the last to go. */
    touch(name: string): void {
      const voices = sounds.get(name);
      if (!voices) return;
      sounds.delete(name);
      sounds.set(name, voices);
    },

    releaseAll(): void {
      all().forEach(release);
      sounds.clear();
    },
  };
}
