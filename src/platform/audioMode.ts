import { type AudioMode, setAudioModeAsync } from 'expo-audio';

/** What the app asked for last. */
let asked: Partial<AudioMode> = {};
let onCall = false;

/**
 * On Android each new mode also turns the loudspeaker on and ends what the phone does for calls. So a call keeps the mode
 * that it began with, and the app gets its own afterwards.
 */
export async function setAppMode(mode: Partial<AudioMode>): Promise<void> {
  asked = mode;
  if (!onCall) await setAudioModeAsync(mode);
}

/** Before a call sets up the phone's sound, and after it has let go of it. A caller hears it ring on a silent phone too. */
export async function setCallMode(on: boolean): Promise<void> {
  if (on === onCall) return;
  onCall = on;
  await setAudioModeAsync(on ? { playsInSilentMode: true, interruptionMode: 'mixWithOthers' } : asked).catch(() => {});
}
