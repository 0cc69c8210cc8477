import { type Sound, type SoundSource, createSound, setAudioMode } from '@/platform/sound';
import { audioIsForeground, callAudioActive, onAudioReturn, registerAudioStop, takeAudioModeChanged } from './audioFocus';
import { usePrefs } from '../prefs';
import { setSfxImpl } from './sfx';
import { createAmbient } from './ambient';
import { sfxFileOf } from './sfxFileOf';

/** What the installer asks of a pool of ready players. */
export interface SfxPool {
  play(name: string, volume?: number): void;
  stop(): void;
  dispose(): void;
  warm(names: readonly string[], kind?: 'ui' | 'game'): void;
  reprime(): void;
  setMaster(volume: number): void;
}

type CreateSfxPool = (
  makePlayer: (name: string) => Sound,
  mayPlay: () => boolean,
  clock: () => number,
  onPlay: (name: string) => void,
  options: { later: (run: () => void, ms: number) => void },
) => SfxPool;

/** The first sound of a run doesn't wait for the others to load. */
const PRIME_SOON_MS = 300;

/** Nobody asks an effect how far it is, and a phone's player wakes up for its status even while it is silent. */
const NO_STATUS_MS = 3_600_000;

/** A phone switched to silent stays silent. */
const EFFECTS_IN_SILENT_MODE = false;

/** Kept ready for the life of the app; they don't push the ambience back. */
const INTERFACE = ['tap', 'pop', 'ui_click', 'ui_back', 'ui_toggle', 'likePop', 'unlike', 'reactPick', 'whoosh', 'swipe'];
const isInterface: ReadonlySet<string> = new Set(INTERFACE);

const mayPlay = () => usePrefs.getState().soundEffects && audioIsForeground() && !callAudioActive();

let pool: SfxPool | null = null;
let primed = false;
let modeApplied = false;

function applyAudioMode(): void {
  if (callAudioActive() || (modeApplied && !takeAudioModeChanged())) return;
  modeApplied = true;
  setAudioMode({
    playsInSilentMode: EFFECTS_IN_SILENT_MODE,
    interruptionMode: 'mixWithOthers',
    shouldPlayInBackground: false,
  }).catch(() => {
    modeApplied = false;
  });
}

/** Makes the sounds ready again after the platform's audio went to someone else. */
export function reprime(): void {
  if (!pool || !mayPlay()) return;
  primed = true;
  modeApplied = false;
  applyAudioMode();
  pool.warm(INTERFACE, 'ui');
  pool.reprime();
}

/** Puts a pool and the app's sound files behind `sfx`. */
export function installSfx(createPool: CreateSfxPool, sounds: Readonly<Record<string, SoundSource>>): void {
  const makePlayer = (name: string): Sound => {
    const source = sounds[sfxFileOf(name)];
    if (source === undefined) throw new Error(`no sound "${name}"`);
    return createSound(source, NO_STATUS_MS);
  };
  const ambient = createAmbient(makePlayer, mayPlay);
  const players = createPool(
    makePlayer,
    mayPlay,
    Date.now,
    (name) => {
      applyAudioMode();
      if (!isInterface.has(name)) ambient.duck();
    },
    { later: setTimeout },
  );
  pool = players;

  const prime = () => {
    if (!primed) reprime();
  };
  let priming: ReturnType<typeof setTimeout> | undefined;
  const primeSoon = () => {
    priming ??= setTimeout(() => {
      priming = undefined;
      prime();
    }, PRIME_SOON_MS);
  };

  const silence = () => {
    players.stop();
    ambient.stop();
  };

  setSfxImpl({
    play: (name, volume) => {
      players.play(name, volume);
      if (!primed) primeSoon();
    },
    preload: prime,
    warm: (names) => players.warm(names, 'game'),
    stop: silence,
    dispose: () => {
      primed = false;
      players.dispose();
      ambient.stop();
    },
    ambient: (name, volume) => ambient.start(name, volume),
    setVolume: (volume) => players.setMaster(volume),
  });

  // Ahead of the first sound: as the platform has it, a mere tap would stop other apps' music.
  applyAudioMode();
  registerAudioStop(silence, { keepOnRouteChange: true });
  onAudioReturn(reprime);
  usePrefs.subscribe((now, before) => {
    if (now.soundEffects === before.soundEffects) return;
    if (now.soundEffects) reprime();
    else silence();
  });
}
