import { holdMode, setAppMode } from './audioMode';

/** The phone's audio while somebody is on a call: who speaks, and where it comes out. */

export interface AudioOutput {
  id: string;
  label?: string;
}

/** Loaded with the first call only. */
const session = async () => (await import('@livekit/react-native')).AudioSession;

let last: Promise<unknown> = Promise.resolve();
/** A call may go on beside a voice room. */
let users = 0;

/** Whoever hangs up at once stops what hasn't started yet: it would stay on for good. */
function inTurn(change: () => Promise<void>): Promise<void> {
  const done = last.then(change);
  last = done.catch(() => {});
  return done;
}

/** `rings`: a silent phone doesn't keep the ringing from its caller. */
export function startCallAudio(preferSpeaker: boolean, rings = false): Promise<void> {
  users += 1;
  return inTurn(async () => {
    const { AndroidAudioTypePresets, AudioSession } = await import('@livekit/react-native');
    if (rings) await setAppMode({ playsInSilentMode: true, interruptionMode: 'mixWithOthers' }).catch(() => {});
    holdMode(true);
    await AudioSession.configureAudio({
      android: {
        preferredOutputList: ['bluetooth', 'headset', preferSpeaker ? 'speaker' : 'earpiece'],
        audioTypeOptions: { ...AndroidAudioTypePresets.communication, audioFocusMode: 'gainTransient' },
      },
    });
    await AudioSession.startAudioSession();
  });
}

export function stopCallAudio(): Promise<void> {
  users -= 1;
  return inTurn(async () => {
    if (users > 0) return;
    await (await session()).stopAudioSession();
    holdMode(false);
  });
}

export const audioOutputs = async (): Promise<AudioOutput[]> => (await (await session()).getAudioOutputs()).map((id) => ({ id }));

export const selectAudioOutput = async (route: string): Promise<void> => (await session()).selectAudioOutput(route);
