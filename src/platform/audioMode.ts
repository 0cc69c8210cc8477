import { type AudioMode, setAudioModeAsync } from 'expo-audio';

/** What the app asked for while a call held the mode. */
let waiting: Partial<AudioMode> | null = null;
let held = false;

/**
 * On Android each new mode also turns the loudspeaker on and ends what the phone does for calls. So a call, or a voice
 * room, keeps the mode that it began with.
 */
export async function setAppMode(mode: Partial<AudioMode>): Promise<void> {
  if (held) waiting = mode;
  else await setAudioModeAsync(mode);
}

/** From before a call sets up the phone's sound until it has let go of it. */
export function holdMode(on: boolean): void {
  held = on;
  if (on || !waiting) return;
  setAudioModeAsync(waiting).catch(() => {});
  waiting = null;
}
