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
