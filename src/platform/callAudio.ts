/** The phone's audio while somebody is on a call: who speaks, and where it comes out. */

export interface AudioOutput {
  id: string;
  label?: string;
}

/** Loaded with the first call only. */
const session = async () => (await import('@livekit/react-native')).AudioSession;

export async function startCallAudio(preferSpeaker: boolean): Promise<void> {
  const { AndroidAudioTypePresets, AudioSession } = await import('@livekit/react-native');
  await AudioSession.configureAudio({
    android: {
      preferredOutputList: ['bluetooth', 'headset', preferSpeaker ? 'speaker' : 'earpiece'],
      audioTypeOptions: { ...AndroidAudioTypePresets.communication, audioFocusMode: 'gainTransient' },
    },
  });
  await AudioSession.startAudioSession();
}

export const stopCallAudio = async (): Promise<void> => (await session()).stopAudioSession();

export const audioOutputs = async (): Promise<AudioOutput[]> => (await (await session()).getAudioOutputs()).map((id) => ({ id }));

export const selectAudioOutput = async (route: string): Promise<void> => (await session()).selectAudioOutput(route);
