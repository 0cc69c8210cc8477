import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { AudioMode, Sound, SoundSource } from './sound.types';

export type { AudioMode, Sound, SoundSource, SoundStatus } from './sound.types';

export function createSound(source: SoundSource): Sound {
  const player = createAudioPlayer(source);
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
    setRate: (rate) => player.setPlaybackRate(rate),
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
    release: () => player.remove(),
  };
}

export const setAudioMode = (mode: Partial<AudioMode>): Promise<void> => setAudioModeAsync(mode);
