/** The phone's audio while somebody is on a call: who speaks, and where it comes out. */

export interface AudioOutput {
  id: string;
  label?: string;
}

/** Loaded with the first call only. */
const session = async () => (await import('@livekit/react-native')).AudioSession;

let last: Promise<unknown> = Promise.resolve();

/** Whoever hangs up at once stops what hasn't started yet: it would stay on for good. */
function inTurn(change: () => Promise<void>): Promise<void> {
  const done = last.then(change);
  last = done.catch(() => {});
  return done;
}

export const startCallAudio = (preferSpeaker: boolean): Promise<void> =>
  inTurn(async () => {
    const { AndroidAudioTypePresets, AudioSession } = await import('@livekit/react-native');
    await AudioSession.configureAudio({
      android: {
        preferredOutputList: ['bluetooth', 'headset', preferSpeaker ? 'speaker' : 'earpiece'],
        audioTypeOptions: { ...AndroidAudioTypePresets.communication, audioFocusMode: 'gainTransient' },
      },
    });
    await AudioSession.startAudioSession();
  });

export const stopCallAudio = (): Promise<void> => inTurn(async () => (await session()).stopAudioSession());

export const audioOutputs = async (): Promise<AudioOutput[]> => (await (await session()).getAudioOutputs()).map((id) => ({ id }));

export const selectAudioOutput = async (route: string): Promise<void> => (await session()).selectAudioOutput(route);
