/*
 * Decides for each request whether a short sound starts, merges into one just begun, or is
 * dropped, and which voice carries it. A play passes the volume, merge and gap checks, gets a
 * voice, silences what must give way, and only then starts; a voice counts as sounding until its
 * estimated end. Warming pins names and loads players ahead of need, and the pins steer which idle
 * players are evicted when the pool is full. The clock, the pins and the voices are shared by all
 * these steps.
 */
import { clamp } from '@/core/clamp';
import { STINGERS } from './sfx';
import * as rules from './soundPlayerRules';
import { type MakePlayer, type SfxFault, type SfxVoice, createSfxVoices, rewind } from './soundPlayerVoices';

export { voicesFor } from './soundPlayerRules';

/**
 * One pool of players for every short sound. Each sound keeps players that stand at their start, so that
 * it begins with a single call; the pool decides what may sound at once and which players stay loaded.
 */

type SfxKind = 'ui' | 'game';

interface Options {
  replayAfterSeek?: boolean;
  later?: (run: () => void, ms: number) => void;
  onError?: (kind: SfxFault, name: string, error: unknown) => void;
}

const byStart = (a: SfxVoice, b: SfxVoice) => a.at - b.at;

export function createSfxPlayback(
  makePlayer: MakePlayer,
  mayPlay: () => boolean,
  clock: () => number = Date.now,
  onPlay?: (name: string) => void,
  { replayAfterSeek = false, later, onError }: Options = {},
) {
  const lastPlays = new Map<string, number>();
  const uiPins = new Set<string>();
  const gamePins = new Set<string>();
  let lastGameWarm = -Infinity;
  // Once set it stays set: from then on only `newSession` clears the game pins, however long a
  // game lasts.
  let inSession = false;
  let master = 1;
  let rapid: { at: number; voice: SfxVoice; raised: boolean } | null = null;
  let jitterState = 625_341_585;
  const counts = { played: 0, merged: 0, rateLimited: 0, stolen: 0, errors: 0, healed: 0, spared: 0 };

  function fail(kind: SfxFault, name: string, error: unknown): void {
    counts.errors += 1;
    try {
      onError?.(kind, name, error);
    } catch {
      // Whoever listens to faults can't add one.
    }
  }

  // The voices read these very sets when they look for a player to evict, so the pins must be
  // changed in place and never replaced.
  const voices = createSfxVoices(makePlayer, clock, { ui: uiPins, game: gamePins }, fail);
  const { sounding, live, make, drop, arm, halt, sweep } = voices;

  // Playing.

  /** A shower of equal sounds would ring like a machine: each is up to 1 dB softer or louder. */
  function jitter(): number {
    jitterState = (Math.imul(jitterState, 1_664_525) + 1_013_904_223) >>> 0;
    // The state maps to -1 to 1 dB, a factor of about 0.89 to 1.12.
    return 10 ** (((2 * jitterState) / 2 ** 32 - 1) / 20);
  }

  /** True when a sound of the same shower, only just begun, speaks for this one too. */
  function absorbed(now: number): boolean {
    // The window counts from the sound's start and merged plays don't extend it, so a steady
    // shower still starts a new sound every 45 ms or so.
    if (!rapid || now - rapid.at >= rules.RAPID_MS || !sounding(rapid.voice)) return false;
    counts.merged += 1;
    if (rapid.raised) return true;
    rapid.raised = true;
    const { voice } = rapid;
    voice.vol = Math.min(1, voice.vol * 1.12);
    try {
      voice.player.setVolume(voice.vol);
    } catch (error) {
      fail('volume', voice.name, error);
    }
    return true;
  }

  // Prefers an idle voice that is armed, then any idle one, then a new player if the sound may
  // have more; failing those, its oldest voice is cut short and starts over. Null means that the
  // sound has no voice and none could be made.
  function choose(name: string): SfxVoice | null {
    const own = live(name);
    const idle = own.filter((voice) => !sounding(voice));
    const ready = idle.find(({ armed }) => armed) ?? idle[0];
    if (ready) return ready;
    const fresh = own.length < (rules.VOICES[name] ?? 1) ? make(name) : null;
    return fresh ?? [...own].sort(byStart)[0] ?? null;
  }

  /** Silences what must give way to a sound that is about to start. */
  function giveWay(name: string, chosen: SfxVoice, now: number): void {
    let others = voices.all().filter((voice) => voice !== chosen && sounding(voice)).sort(byStart); // prettier-ignore
    const steal = (voice: SfxVoice) => {
      halt(voice);
      counts.stolen += 1;
      others = others.filter((other) => other !== voice);
    };

    if (rules.RAPID.has(name)) {
      const crowd = others.filter((voice) => rules.RAPID.has(voice.name) && now - voice.at < rules.RAPID_CROWD_MS);
      // Leaves room for the newcomer: with four in the crowd the oldest one goes, with three none
      // does.
      crowd.slice(0, Math.max(0, crowd.length - rules.RAPID_CROWD + 1)).forEach(steal);
    }
    // An ending returns before the limit on voices, so it starts however many messages and other
    // endings still sound.
    if (STINGERS.has(name)) {
      others.filter((voice) => !STINGERS.has(voice.name) && !rules.STINGER_SAFE.has(voice.name)).forEach(steal);
      return;
    }
    // The list runs from oldest to newest, so each search finds the oldest of its kind. Eight
    // others lose one, which makes eight again with the new sound.
    while (others.length >= rules.MAX_VOICES) {
      steal(
        others.find((voice) => rules.EXPENDABLE.has(voice.name)) ??
          others.find((voice) => rules.RAPID.has(voice.name)) ??
          others.find((voice) => !STINGERS.has(voice.name)) ??
          others[0]!,
      );
    }
  }

  function begin(voice: SfxVoice, volume: number, now: number): void {
    const { name, player } = voice;
    const token = (voice.token += 1);
    player.setVolume(volume);
    if (voice.armed) {
      voice.armed = false;
      player.play();
    } else {
      // The new token voids any arming under way; left set, the flag would keep `arm` from this
      // voice until that seek answered.
      voice.arming = false;
      rewind(
        player,
        (cameLater) => {
          // Only a late seek needs a second start, and by then the voice may have been halted or
          // started anew, or sound may be forbidden.
          if (!cameLater || !replayAfterSeek || voice.token !== token || !mayPlay()) return;
          try {
            player.play();
          } catch (error) {
            fail('replay', name, error);
          }
        },
        (error) => {
          fail('seek', name, error);
          if (voice.token === token) voice.dead = true;
        },
      );
      player.play();
    }
    voice.vol = volume;
    voice.at = now;
    // A young player may still be loading, so the rest of its grace is added. For a 600 ms sound
    // whose player was made 100 ms ago this is 150 + 600 + 180 = 930 ms.
    voice.endsAt = now + Math.max(0, voice.born + rules.LOAD_GRACE_MS - now) + rules.durationOf(name) + rules.TAIL_MS;
    // A halt or a newer start changes the token, so an old timer can't rewind a voice that is in
    // use again.
    later?.(() => {
      if (voice.token === token && clock() >= voice.endsAt) arm(voice);
    }, voice.endsAt - now);
  }

  /** Starts a voice; one that fails is replaced once. */
  function start(chosen: SfxVoice, volume: number, now: number): SfxVoice | null {
    let voice: SfxVoice | null = chosen;
    for (const retry of [true, false]) {
      const current: SfxVoice = voice;
      try {
        begin(current, volume, now);
        return current;
      } catch (error) {
        fail('play', current.name, error);
        drop(current.name, (other) => other === current);
      }
      voice = retry ? make(current.name) : null;
      if (!voice) return null;
      // Counts replacements made, even one that then fails too.
      counts.healed += 1;
    }
    return null;
  }

  function play(name: string, volume = 1): void {
    if (!mayPlay() || !(Number.isFinite(volume) && volume > 0) || master <= 0) return;
    const now = clock();
    const isRapid = rules.RAPID.has(name);
    // Must come before the gap check, which would refuse a repeat of the same sound instead of
    // letting it raise the first.
    if (isRapid && absorbed(now)) return;
    if (now - (lastPlays.get(name) ?? -Infinity) < rules.gapOf(name)) {
      counts.rateLimited += 1;
      return;
    }
    sweep();
    const chosen = choose(name);
    if (!chosen) return;

    voices.touch(name);
    // Comes after the choice, so nothing is silenced for a sound that got no voice.
    giveWay(name, chosen, now);
    lastPlays.set(name, now);
    try {
      onPlay?.(name);
    } catch {
      // The sound matters more than who hears of it.
    }

    // An ordinary sound at full volume comes to 0.65 * 0.85, about 0.55, which leaves headroom for
    // jitter and the raise.
    const loudness = 0.65 * master * (rules.GAIN[name] ?? rules.DEFAULT_GAIN) * volume * (isRapid ? jitter() : 1);
    const started = start(chosen, clamp(loudness), now);
    if (!started) return;
    counts.played += 1;
    if (isRapid) rapid = { at: now, voice: started, raised: false };
  }

  /** Silences these sounds, or all; one that began less than `graceMs` ago may finish. */
  function stop(names?: readonly string[], graceMs = 0): void {
    const now = clock();
    for (const name of names ?? voices.names()) {
      const own = voices.held(name);
      const spared = own.filter((voice) => graceMs > 0 && now - voice.at < graceMs);
      counts.spared += spared.filter(sounding).length;
      for (const voice of own) {
        if (spared.includes(voice)) continue;
        halt(voice);
        if (rapid?.voice === voice) rapid = null;
      }
      // The gap is forgotten unless every voice was spared, so a sound that was cut may start
      // again at once.
      if (spared.length === 0 || spared.length < own.length) lastPlays.delete(name);
    }
    if (names || graceMs > 0) return;
    lastPlays.clear();
    rapid = null;
  }

  // Getting ready.

  function fill(name: string, target: number, tiers: number): void {
    while (live(name).length < target && make(name, tiers));
  }

  function warm(names: readonly string[], kind: SfxKind = 'game'): void {
    if (kind === 'game') {
      const now = clock();
      if (!inSession && now - lastGameWarm > rules.GAME_PIN_MS) gamePins.clear();
      lastGameWarm = now;
    }
    const pins = kind === 'ui' ? uiPins : gamePins;
    // All names are pinned before any is loaded, or loading the later ones could evict the
    // earlier.
    for (const name of names) pins.add(name);
    for (const name of names) fill(name, rules.DEEP_WARM.has(name) ? rules.DEEP_WARM_VOICES : 1, 2);
    // Second players may push out only unpinned sounds, and come after each name has had its turn
    // for a first.
    for (const name of names) if (live(name).length > 0) fill(name, rules.voicesFor(name), 1);
    sweep();
  }

  return {
    play,
    stop,
    warm,

    dispose(): void {
      stop();
      voices.releaseAll();
    },

    /** After the platform's audio went to someone else: dead players go, the same sounds are made ready. */
    reprime(): void {
      const warmedAt = lastGameWarm;
      // Copies, because `warm` may clear the game pins before it adds the names again. The time of
      // the last warm is put back afterwards, so that a reprime doesn't prolong the pins' life.
      const [ui, game] = [[...uiPins], [...gamePins]];
      for (const name of voices.names()) live(name);
      if (ui.length > 0) warm(ui, 'ui');
      if (game.length > 0) warm(game, 'game');
      lastGameWarm = warmedAt;
    },

    /** Another game begins: the last one's sounds make room. */
    newSession(): void {
      gamePins.clear();
      inSession = true;
      lastGameWarm = clock();
      // What still sounds may finish; without a pin it is among the first to be evicted later.
      for (const name of voices.names()) if (!uiPins.has(name)) drop(name, (voice) => voice.dead || !sounding(voice));
    },

    setMaster(volume: number): void {
      // Holds for sounds started from now on; those already sounding keep their volume.
      master = Number.isFinite(volume) ? clamp(volume) : 1;
    },

    debug: () => ({
      ...counts,
      ...voices.counts,
      players: voices.all().length,
      voices: voices.all().filter(sounding).length,
      pinned: uiPins.size + gamePins.size,
    }),

    ready: (name: string): number =>
      voices.held(name).filter((voice) => !voice.dead && voice.armed && !sounding(voice)).length,
  };
}
