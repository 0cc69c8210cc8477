import { createAudioPlayer } from 'expo-audio';
import { setAppMode } from './audioMode';

/** A bundled sound (`require`) or an address. */
export type SoundSource = number | string | { uri: string };

export type SoundStatus = {
  playing: boolean;
  loaded: boolean;
  buffering: boolean;
  /** Seconds. */
  currentTime: number;
  duration: number;
  /** True in the one report that follows the end. */
  finished: boolean;
  error: string | null;
};

export type Sound = {
  readonly playing: boolean;
  readonly volume: number;
  readonly currentTime: number;
  readonly duration: number;
  /** A refusal (no tap yet, call in progress) comes as a status, never as an error. */
  play(): void;
  pause(): void;
  seekTo(seconds: number): Promise<void>;
  setVolume(volume: number): void;
  setLoop(loop: boolean): void;
  /** Voices keep their pitch. */
  setRate(rate: number): void;
  onStatus(listener: (status: SoundStatus) => void): () => void;
  release(): void;
};

export type AudioMode = {
  playsInSilentMode: boolean;
  interruptionMode: 'mixWithOthers' | 'doNotMix' | 'duckOthers';
  shouldPlayInBackground: boolean;
  allowsRecording: boolean;
  shouldRouteThroughEarpiece: boolean;
};

/** `statusEveryMs`: how often its status comes while it plays. */
export function createSound(source: SoundSource, statusEveryMs = 500): Sound {
  const player = createAudioPlayer(source, { updateInterval: statusEveryMs });
  return {
    get playing() {
      return player.playing;
    },
    get volume() {
      return player.volume;
    },
    get currentTime() {
      return player.currentTime;
    },
    get duration() {
      return player.duration;
    },
    play: () => player.play(),
    pause: () => player.pause(),
    seekTo: (seconds) => player.seekTo(seconds),
    setVolume: (volume) => void (player.volume = volume),
    setLoop: (loop) => void (player.loop = loop),
    setRate(rate) {
      player.shouldCorrectPitch = true;
      player.setPlaybackRate(rate, 'high');
    },
    onStatus(listener) {
      const subscription = player.addListener('playbackStatusUpdate', (status) =>
        listener({
          playing: status.playing,
          loaded: status.isLoaded,
          buffering: status.isBuffering,
          currentTime: status.currentTime,
          duration: status.duration,
          finished: status.didJustFinish,
          error: status.error,
        }),
      );
      return () => subscription.remove();
    },
    // `remove` alone leaves an Android player in memory, and sounding.
    release: () => player.release(),
  };
}

/** During a call it waits for the end. */
export const setAudioMode = (mode: Partial<AudioMode>): Promise<void> => setAppMode(mode);
