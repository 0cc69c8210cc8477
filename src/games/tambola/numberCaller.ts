import { speakText, useSpeakerStore } from '@/games/shell/voice/readAloud';
import { releaseAudioPlayer } from '@/games/shell/voice/releaseAudioPlayer';
import { createSound, setAudioMode, type Sound, type SoundSource } from '@/platform/sound';
import { audioIsForeground, callAudioActive, holdAudioMode, markAudioModeChanged, registerAudioStop } from '@/ui/sound/audioFocus';

/** None has been recorded yet: the caller reads each number's line aloud. */
export const TAMBOLA_NUMBER_CLIPS: Partial<Record<number, SoundSource>> = {};
export const TAMBOLA_EXTRA_CLIPS: Partial<Record<string, SoundSource>> = {};

let player: Sound | null = null;
let holders = 0;
/** Where reading aloud has just failed, it isn't tried, and complained about, with every number. */
let hoarseUntil = 0;
const HOARSE_MS = 60_000;

function load(source: SoundSource): boolean {
  releaseAudioPlayer(player, { pause: true });
  player = null;
  try {
    player = createSound(source);
    player.setVolume(1);
    return true;
  } catch {
    return false;
  }
}

function playSource(source: SoundSource | undefined): boolean {
  if (source === undefined || !load(source)) return false;
  try {
    player!.play();
    return true;
  } catch {
    return false;
  }
}

const mayCall = () => audioIsForeground() && !callAudioActive() && holders > 0;
const setMode = (mode: Parameters<typeof setAudioMode>[0]) => {
  if (!callAudioActive()) void setAudioMode({ playsInSilentMode: true, shouldPlayInBackground: false, ...mode }).catch(() => {});
};

/** While somebody holds the caller open, other apps are quieter than it. */
export function openCaller(): void {
  holders += 1;
  holdAudioMode(true);
  setMode({ interruptionMode: 'duckOthers', shouldRouteThroughEarpiece: false });
  const first = TAMBOLA_NUMBER_CLIPS[1];
  if (!player && first !== undefined) load(first);
}

export function closeCaller(): void {
  if (holders === 0) return;
  holdAudioMode(false);
  holders -= 1;
  if (holders > 0) return;
  releaseAudioPlayer(player, { pause: true });
  player = null;
  setMode({ interruptionMode: 'mixWithOthers' });
  // On a silent phone the sound effects are silent again.
  markAudioModeChanged();
}

export function stopCaller(): void {
  try {
    player?.pause();
  } catch {
    // It was silent already.
  }
}

registerAudioStop(stopCaller);

export function callNumber(n: number, line: string | null): void {
  if (!mayCall() || playSource(TAMBOLA_NUMBER_CLIPS[n]) || !line) return;
  stopCaller();
  if (Date.now() >= hoarseUntil) void readLine(line);
}

async function readLine(line: string): Promise<void> {
  await speakText(line, 'en', { unasked: true });
  if (useSpeakerStore.getState().state === 'error') hoarseUntil = Date.now() + HOARSE_MS;
}

export function callExtra(name: string): void {
  if (mayCall()) playSource(TAMBOLA_EXTRA_CLIPS[name]);
}
