import { isInCall } from '@/calls/callStore';
import { type AudioMode, setAudioMode } from '@/platform/sound';
import { audioOwners } from '@/ui/sound/audioFocus';

/** Voice notes, played or recorded, take the app's sound and set the phone up for it. */

type VoiceUse = 'play' | 'record';

/** After this a hold that nobody released ends by itself. */
const VOICE_HOLD_TTL_MS = 360_000;

/** Newest last. */
const releases: (() => void)[] = [];
let recording = false;

/** Null during a call, which has set the phone up for itself. */
export function voiceSessionMode(use: VoiceUse, inCall: boolean): AudioMode | null {
  if (inCall) return null;
  return {
    allowsRecording: use === 'record',
    playsInSilentMode: true,
    shouldRouteThroughEarpiece: false,
    shouldPlayInBackground: false,
    interruptionMode: use === 'record' ? 'doNotMix' : 'duckOthers',
  };
}

async function applyMode(use: VoiceUse): Promise<void> {
  const mode = voiceSessionMode(use, isInCall());
  if (mode) await setAudioMode(mode);
}

/** Rejects when the phone refuses; either way one `leaveVoiceMode` of the same kind must follow. */
export async function enterVoiceMode(use: VoiceUse): Promise<void> {
  releases.push(audioOwners.acquire('voiceNote', VOICE_HOLD_TTL_MS));
  if (use === 'record') recording = true;
  await applyMode(recording ? 'record' : 'play');
}

export async function leaveVoiceMode(use: VoiceUse): Promise<void> {
  const release = releases.pop();
  if (!release) return;
  if (use === 'record' && recording) {
    recording = false;
    // The next sound asks for its own mode.
    await applyMode('play').catch(() => {});
  }
  release();
  if (!audioOwners.holds('voiceNote')) recording = false;
}
