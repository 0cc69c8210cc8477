/*
 * Plays each video in an HTML video element, kept in a weak map so that the view can find it while
 * callers see the common interface alone. Element events become calls to the listeners; the hook
 * makes the video and releases it, and the view moves the element into its box and out again.
 * Thumbnails use an element of their own, which seeks to one time after another while a canvas
 * takes the picture.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { blobBase64 } from './blobBase64';
import type { Thumbnail, ThumbnailLook, Video, VideoEvents, VideoSetup, VideoStatus, VideoViewProps } from './video';

type Listeners = { [Event in keyof VideoEvents]: Set<VideoEvents[Event]> };

const TIME_INTERVAL_MS = 250;

/** The element plays on its own and is hung into whichever view shows it. */
const elements = new WeakMap<Video, HTMLVideoElement>();

function createVideo(uri: string, { muted = false, loop = false, startAt = 0, autoplay = false }: VideoSetup): Video {
  const element = document.createElement('video');
  Object.assign(element, { muted, loop, playsInline: true, preload: 'auto', disablePictureInPicture: true });
  element.style.cssText = 'width:100%;height:100%;display:block';
  element.src = uri;
  // Set before the metadata is there, this becomes the position where playback begins.
  if (startAt > 0) element.currentTime = startAt;

  const listeners: Listeners = { status: new Set(), playing: new Set(), time: new Set(), end: new Set() };
  let status: VideoStatus = 'loading';
  let clock: ReturnType<typeof setInterval> | undefined;

  const tellTime = () => listeners.time.forEach((listener) => listener(element.currentTime));
  // Returns the handler for an event. A repeated status is dropped, so canplay followed by playing
  // tells of readyToPlay once.
  const become = (next: VideoStatus) => () => {
    if (next === status) return;
    status = next;
    listeners.status.forEach((listener) => listener(next));
  };
  const tellPlaying = (playing: boolean) => () => {
    // Clearing first keeps it to one clock; a second play event would otherwise leave a timer that
    // nothing can stop.
    clearInterval(clock);
    if (playing) clock = setInterval(tellTime, TIME_INTERVAL_MS);
    listeners.playing.forEach((listener) => listener(playing));
  };
  element.onloadstart = element.onwaiting = become('loading');
  element.oncanplay = element.onplaying = become('readyToPlay');
  element.onerror = become('error');
  element.onplay = tellPlaying(true);
  element.onpause = tellPlaying(false);
  // The clock rests while paused, so without this a seek would go untold until playback.
  element.onseeked = tellTime;
  element.onended = () => listeners.end.forEach((listener) => listener());

  const video: Video = {
    get status() {
      return status;
    },
    get playing() {
      return !element.paused;
    },
    get currentTime() {
      return element.currentTime;
    },
    get duration() {
      return Number.isFinite(element.duration) ? element.duration : 0;
    },
    get buffered() {
      // The end of the last loaded stretch, in seconds; after a seek there can be several with
      // gaps between. end() throws when there is none.
      return element.buffered.length ? element.buffered.end(element.buffered.length - 1) : 0;
    },
    // With sound it is refused before the first tap; the player then stays paused.
    play: () => void element.play().catch(() => {}),
    pause: () => element.pause(),
    seekTo: (seconds) => void (element.currentTime = seconds),
    setMuted: (silent) => void (element.muted = silent),
    setLoop: (again) => void (element.loop = again),
    setRate: (rate) => void (element.playbackRate = rate),
    async reload() {
      element.load();
    },
    on(event, listener) {
      listeners[event].add(listener);
      return () => void listeners[event].delete(listener);
    },
  };
  // Showing and releasing both look the element up here.
  elements.set(video, element);
  if (autoplay) video.play();
  return video;
}

function release(video: Video) {
  const element = elements.get(video);
  if (!element) return;
  element.pause();
  // Makes the browser let go of the media. The element stays in the map, so the hook can give it
  // its source back.
  element.removeAttribute('src');
  element.load();
}

export function useVideo(uri: string, setup: VideoSetup = {}): Video {
  const [made, setMade] = useState(() => ({ uri, video: createVideo(uri, setup) }));
  // Setting state while rendering makes React start over at once with the new video; the old one
  // is released when the effect below is cleaned up.
  if (made.uri !== uri) setMade({ uri, video: createVideo(uri, setup) });
  useEffect(() => {
    const element = elements.get(made.video);
    if (element && !element.src) element.src = made.uri; // Hidden for a while, and now shown again.
    return () => release(made.video);
  }, [made]);
  return made.video;
}

export function VideoView({ video, fit = 'cover', style, onFirstFrame }: VideoViewProps) {
  const box = useRef<ComponentRef<typeof View>>(null);
  const firstFrame = useRef(onFirstFrame);
  // Runs after every render, so the newest callback is called without the element being hung in
  // anew.
  useEffect(() => void (firstFrame.current = onFirstFrame));

  useEffect(() => {
    const element = elements.get(video);
    if (!element) return;
    element.style.objectFit = fit;
    // On the web the ref of a View is its DOM node. Appending moves an element that hangs
    // elsewhere, so a video shows in one view at a time, the last to take it.
    (box.current as unknown as HTMLElement).append(element);
    const drawn = () => firstFrame.current?.();
    // A video loaded before it was shown won't send loadeddata again, so its frame is told at
    // once. A change of fit runs this again too.
    if (element.readyState >= element.HAVE_CURRENT_DATA) drawn();
    element.addEventListener('loadeddata', drawn);
    return () => {
      element.removeEventListener('loadeddata', drawn);
      element.remove();
    };
  }, [video, fit]);

  return <View ref={box} style={style} />;
}

const once = (element: HTMLVideoElement, event: string) =>
  new Promise<void>((resolve, reject) => {
    element.addEventListener(event, () => resolve(), { once: true });
    element.addEventListener('error', () => reject(new Error('This video can not be read.')), { once: true });
  });

export async function videoThumbnails(
  uri: string,
  seconds: number[],
  { maxWidth, format, quality }: ThumbnailLook,
): Promise<Thumbnail[]> {
  const element = document.createElement('video');
  // Without crossOrigin, a video from another origin would taint the canvas and toBlob would
  // throw. It stands before src because setting src starts the load.
  Object.assign(element, { muted: true, preload: 'auto', crossOrigin: 'anonymous', src: uri });
  await once(element, 'loadeddata');
  const canvas = document.createElement('canvas');
  // Shrinks but never enlarges: 1920 by 1080 with a maxWidth of 480 gives 480 by 270, while a
  // video 320 wide keeps its size.
  const scale = Math.min(1, maxWidth / element.videoWidth);
  canvas.width = Math.round(element.videoWidth * scale);
  canvas.height = Math.round(element.videoHeight * scale);
  const pictures: Thumbnail[] = [];
  for (const second of seconds) {
    // Listens before the seek begins, so its end can't be missed. The frames are taken one by one,
    // as element and canvas are shared.
    const arrived = once(element, 'seeked');
    element.currentTime = Math.min(second, element.duration);
    await arrived;
    canvas.getContext('2d')!.drawImage(element, 0, 0, canvas.width, canvas.height);
    const blob = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, `image/${format}`, quality));
    // A frame that can't be encoded is left out, so there can be fewer pictures than times.
    if (blob) {
      const { width, height } = canvas;
      pictures.push({ uri: URL.createObjectURL(blob), width, height, base64: await blobBase64(blob) });
    }
  }
  element.removeAttribute('src');
  return pictures;
}

/**
 * null when the frame gave no picture; a video that can't be read rejects instead.
 */
export const videoThumbnail = async (uri: string, second: number, look: ThumbnailLook): Promise<Thumbnail | null> =>
  (await videoThumbnails(uri, [second], look))[0] ?? null;
