import { AudioModule, AudioQuality, getRecordingPermissionsAsync, IOSOutputFormat, requestRecordingPermissionsAsync, type RecorderState, type RecordingOptions } from 'expo-audio';
import type { Permission } from './permission';

export type RecorderStatus = {
  durationMs: number;
  /** Loudness in decibels, 0 the loudest; null when it isn't known. */
  decibels: number | null;
};

export type Recording = {
  status(): RecorderStatus;
  /** The recorded file. */
  stop(): Promise<{ uri: string; mime: string; durationMs: number }>;
};

export type Recorder = {
  available: boolean;
  permission(): Promise<Permission>;
  askPermission(): Promise<Permission>;
  /** Rejects when the microphone can't be opened. */
  start(longestMs: number): Promise<Recording>;
};

/** Speech, small enough to travel inside a message. */
const VOICE: RecordingOptions = {
  extension: '.m4a',
  sampleRate: 22_050,
  numberOfChannels: 1,
  bitRate: 32_000,
  isMeteringEnabled: true,
  android: { outputFormat: 'mpeg4', audioEncoder: 'aac' },
  ios: { outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.HIGH },
  web: {},
};

export const recorder: Recorder = {
  available: true,
  permission: getRecordingPermissionsAsync,
  askPermission: requestRecordingPermissionsAsync,
  async start(longestMs) {
    // What it is made with decides about its loudness, whatever it is prepared with.
    const audio = new AudioModule.AudioRecorder(VOICE);
    await audio.prepareToRecordAsync(VOICE);
    audio.record({ forDuration: longestMs / 1000 });
    /** Once it has stopped by itself it says that nothing was recorded. */
    const elapsed = ({ isRecording, durationMillis }: RecorderState) => (isRecording || durationMillis > 0 ? durationMillis : longestMs);
    return {
      status: () => {
        const state = audio.getStatus();
        return { durationMs: elapsed(state), decibels: state.metering ?? null };
      },
      async stop() {
        const durationMs = elapsed(audio.getStatus());
        try {
          await audio.stop();
          if (!audio.uri) throw new Error('Nothing was recorded.');
          return { uri: audio.uri, mime: 'audio/mp4', durationMs };
        } finally {
          audio.release();
        }
      },
    };
  },
};
