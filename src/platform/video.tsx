import { ImageManipulator, type SaveFormat } from 'expo-image-manipulator';
import { createVideoPlayer, useVideoPlayer, VideoView as NativeVideoView, type VideoPlayer } from 'expo-video';
import { useMemo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { PictureFormat, SavedPicture } from './imageTools';

export type VideoStatus = 'idle' | 'loading' | 'readyToPlay' | 'error';

export type VideoEvents = {
  status: (status: VideoStatus) => void;
  playing: (playing: boolean) => void;
  /** Every quarter of a second, in seconds. */
  time: (seconds: number) => void;
  end: () => void;
};

/** No call throws; what a player refuses shows in its events. */
export type Video = {
  readonly status: VideoStatus;
  readonly playing: boolean;
  /** Seconds; the duration is 0 until it is known. */
  readonly currentTime: number;
  readonly duration: number;
  readonly buffered: number;
  play(): void;
  pause(): void;
  seekTo(seconds: number): void;
  /** A muted video lets other apps play on. */
  setMuted(muted: boolean): void;
  setLoop(loop: boolean): void;
  setRate(rate: number): void;
  /** Starts the same source anew after a failure; rejects when that fails too. */
  reload(): Promise<void>;
  on<Event extends keyof VideoEvents>(event: Event, listener: VideoEvents[Event]): () => void;
};

export type VideoSetup = { muted?: boolean; loop?: boolean; startAt?: number; autoplay?: boolean };

const TIME_INTERVAL = 0.25;
const BUFFERING = { preferredForwardBufferDuration: 8, minBufferForPlayback: 1, waitsToMinimizeStalling: true };

/** The platform's own player, for the view alone. */
const players = new WeakMap<Video, VideoPlayer>();

function quietly<Answer>(ask: () => Answer): Answer | undefined {
  try {
    return ask();
  } catch {
    return undefined; // The player is already released.
  }
}

function wrap(player: VideoPlayer, uri: string): Video {
  const events: { [Event in keyof VideoEvents]: (listener: VideoEvents[Event]) => { remove(): void } } = {
    status: (listener) => player.addListener('statusChange', ({ status }) => listener(status)),
    playing: (listener) => player.addListener('playingChange', ({ isPlaying }) => listener(isPlaying)),
    time: (listener) => player.addListener('timeUpdate', ({ currentTime }) => listener(currentTime)),
    end: (listener) => player.addListener('playToEnd', listener),
  };
  const video: Video = {
    get status() {
      return quietly(() => player.status) ?? 'idle';
    },
    get playing() {
      return quietly(() => player.playing) ?? false;
    },
    get currentTime() {
      return quietly(() => player.currentTime) ?? 0;
    },
    get duration() {
      return quietly(() => player.duration) ?? 0;
    },
    get buffered() {
      return Math.max(0, quietly(() => player.bufferedPosition) ?? 0);
    },
    play: () => quietly(() => player.play()),
    pause: () => quietly(() => player.pause()),
    seekTo: (seconds) => quietly(() => void (player.currentTime = seconds)),
    setMuted: (muted) =>
      quietly(() => {
        player.muted = muted;
        player.audioMixingMode = muted ? 'mixWithOthers' : 'auto';
      }),
    setLoop: (loop) => quietly(() => void (player.loop = loop)),
    setRate: (rate) => quietly(() => void (player.playbackRate = rate)),
    reload: () => player.replaceAsync(uri),
    on(event, listener) {
      const subscription = events[event](listener);
      return () => quietly(() => subscription.remove());
    },
  };
  players.set(video, player);
  return video;
}

/** A player that lives as long as the component; `setup` counts when it is made. */
export function useVideo(uri: string, { muted = false, loop = false, startAt = 0, autoplay = false }: VideoSetup = {}): Video {
  const player = useVideoPlayer(uri, (made) => {
    made.muted = muted;
    made.audioMixingMode = muted ? 'mixWithOthers' : 'auto';
    made.loop = loop;
    // Whoever watches keeps the screen on; a feed that lies open lets the phone sleep.
    made.keepScreenOnWhilePlaying = false;
    made.timeUpdateEventInterval = TIME_INTERVAL;
    made.bufferOptions = BUFFERING;
    if (startAt > 0) made.currentTime = startAt;
    if (autoplay) made.play();
  });
  return useMemo(() => wrap(player, uri), [player, uri]);
}

export type VideoViewProps = {
  video: Video;
  fit?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
  onFirstFrame?: () => void;
};

/** The picture alone, without controls, in a surface that rounded corners can clip. */
export const VideoView = ({ video, fit = 'cover', style, onFirstFrame }: VideoViewProps) => (
  <NativeVideoView
    player={players.get(video)}
    contentFit={fit}
    style={style}
    nativeControls={false}
    surfaceType="textureView"
    onFirstFrameRender={onFirstFrame}
  />
);

export type ThumbnailLook = { maxWidth: number; format: PictureFormat; quality: number };
export type Thumbnail = SavedPicture & { base64: string };

/** Frames of a video as pictures, in the order of the times (in seconds); one that can't be had is left out. */
export async function videoThumbnails(
  uri: string,
  seconds: number[],
  { maxWidth, format, quality }: ThumbnailLook,
): Promise<Thumbnail[]> {
  const player = createVideoPlayer(uri);
  try {
    const frames = await player.generateThumbnailsAsync(seconds, { maxWidth });
    const pictures: Thumbnail[] = [];
    for (const frame of frames) {
      const picture = await ImageManipulator.manipulate(frame).renderAsync();
      const saved = await picture.saveAsync({ format: format as SaveFormat, compress: quality, base64: true });
      pictures.push({ ...saved, base64: saved.base64 ?? '' });
    }
    return pictures;
  } finally {
    player.release();
  }
}

export const videoThumbnail = async (uri: string, second: number, look: ThumbnailLook): Promise<Thumbnail | null> =>
  (await videoThumbnails(uri, [second], look))[0] ?? null;
