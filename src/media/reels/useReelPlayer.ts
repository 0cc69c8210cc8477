import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { useVideo } from '@/platform/video';
import { audioOwners, registerAudioStop } from '@/ui/sound/audioFocus';
import { usePrefs } from '@/ui/prefs';
import { useKeyedState } from '@/ui/useKeyedState';
import { windowStep } from '../video/clipRules';
import { shouldLoop } from '../video/playbackRules';
import { usePlayerHealth } from '../video/usePlayerHealth';
import { videoBus } from '../video/videoBus';
import { createPositionMemory } from './positionMemory';

interface ReelPlayerSetup {
  uri: string;
  active: boolean;
  startAt: number;
  clipStart: number;
  clipEnd: number;
  rate: number;
  onEnded?: () => void;
}

const positions = createPositionMemory();
const BAR_STEP = { duration: 250, easing: Easing.linear };
const AT_END = 0.1;

/** The player of one page of the viewer. Times are counted from the start of the part that is played. */
export function useReelPlayer({ uri, active, startAt, clipStart, clipEnd, rate, onEnded }: ReelPlayerSetup) {
  const muted = usePrefs((prefs) => prefs.videoMuted);
  const [from] = useState(() => Math.max(clipStart, startAt || positions.get(uri)));
  const video = useVideo(uri, { muted, startAt: from, autoplay: active });
  const fade = useSharedValue(1);

  const [paused, setPaused] = useState(false);
  /** Coming back to a video that was over starts it anew. */
  const [ended, setEnded] = useKeyedState(active, false);
  const playing = active && !paused && !ended;
  const health = usePlayerHealth(video, playing, fade);

  const [length, setLength] = useState(clipEnd > 0 ? clipEnd - clipStart : 0);
  const loops = !onEnded && shouldLoop(length * 1000);
  const prog = useSharedValue(0);
  const last = useRef({ time: 0, share: 0 });
  const scrubbing = useRef(false);

  const seekTo = (seconds: number) => video.seekTo(clipStart + Math.max(0, Math.min(length, seconds)));
  const play = useEffectEvent(() => {
    if (length > 0 && last.current.time >= length - AT_END) seekTo(0);
    video.play();
  });
  useEffect(() => {
    if (playing) play();
    else video.pause();
  }, [video, playing]);
  useEffect(() => video.setRate(rate), [video, rate]);
  useEffect(() => video.setLoop(loops && !clipEnd), [video, loops, clipEnd]);
  useEffect(() => {
    video.setMuted(muted);
    if (active && !muted) return audioOwners.acquire('video');
  }, [video, muted, active]);
  // The viewer is a screen of its own: arriving at it must not silence it.
  useEffect(() => registerAudioStop(() => video.pause(), { keepOnRouteChange: true }), [video]);

  const showTime = (time: number) => {
    if (!(length > 0) || scrubbing.current) return;
    const share = Math.min(1, time / length);
    // Back at the start it jumps instead of sliding back.
    prog.set(share < last.current.share - 0.05 ? share : withTiming(share, BAR_STEP));
    last.current.share = share;
  };
  const finish = () => {
    setEnded(true);
    onEnded?.();
  };
  const onTime = useEffectEvent((seconds: number) => {
    health.onTime(seconds);
    if (clipEnd === 0 && video.duration > 0) setLength(video.duration);
    const time = Math.max(0, seconds - clipStart);
    last.current.time = time;
    const step = clipEnd > 0 ? windowStep(seconds, { start: clipStart, end: clipEnd }, loops) : 'play';
    if (step === 'loop') seekTo(0);
    else if (step === 'stop' && !ended) finish();
    else showTime(time);
  });
  const onEnd = useEffectEvent(() => {
    if (!playing) return;
    // The last report came up to a quarter of a second before.
    last.current.time = length;
    if (!loops) finish();
    else if (clipEnd > 0) play();
  });
  useEffect(() => {
    const stops = [video.on('time', (seconds) => onTime(seconds)), video.on('end', () => onEnd())];
    return () => stops.forEach((stop) => stop());
  }, [video]);

  // Whoever comes back to it, here or in the feed, goes on where they were.
  const remember = useEffectEvent(() => {
    if (last.current.time === 0) return;
    positions.save(uri, clipStart + last.current.time, clipStart + length);
    videoBus.saveTime(uri, positions.get(uri));
  });
  useEffect(() => () => remember(), []);

  return {
    video,
    health,
    /** Of the poster. */
    fade,
    /** 0 to 1. */
    prog,
    /** Seconds; 0 until it is known. */
    length,
    stopped: active && (paused || ended),
    toggle: () => {
      if (ended) setEnded(false);
      // A browser may have refused to start it by itself; one that still loads is about to play.
      else if (!paused && !video.playing && video.status !== 'loading') video.play();
      else setPaused(!paused);
    },
    skip: (by: number) => seekTo(last.current.time + by),
    /** A finger on the track; only its last place counts. */
    scrub: (share: number, final: boolean) => {
      scrubbing.current = !final;
      last.current.share = share;
      prog.set(share);
      if (!final) return;
      setEnded(false);
      seekTo(share * length);
    },
    endScrub: () => {
      scrubbing.current = false;
      last.current.share = 1;
      showTime(last.current.time);
    },
  };
}
