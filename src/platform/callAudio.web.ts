import type { AudioOutput } from './callAudio';

/** A browser sends a call's sound where the system sends all others. */
export const startCallAudio = async (_preferSpeaker: boolean): Promise<void> => {};
export const stopCallAudio = async (): Promise<void> => {};
export const audioOutputs = async (): Promise<AudioOutput[]> => [];
export const selectAudioOutput = async (_route: string): Promise<void> => {};
