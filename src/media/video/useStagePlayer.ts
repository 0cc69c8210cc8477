/*
 * Creates the player for one address and turns its events into whole seconds for text and shares
 * of the duration for the progress bar. Times pass through `onTime` to the health hook, and on to
 * `showTime` unless a finger is scrubbing. Skipping, replaying and the end of a scrub go through
 * `seek`, which shows the new place without waiting for the player to report it.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { keepAwake, letSleep } from '@/platform/keepAwake';
import { useVideo } from '@/platform/video';
import { audioOwners, registerAudioStop } from '@/ui/sound/audioFocus';
import { usePrefs } from '@/ui/prefs';
import { usePlayerHealth } from './usePlayerHealth';
import { usePlaying } from './usePlaying';

const AWAKE_TAG = 'fullscreen-video';

/** The player of the full-screen video, and where it stands. */
export function useStagePlayer(uri: string, startAt: number) {
  const muted = usePrefs((prefs) => prefs.videoMuted);
  const video = useVideo(uri, { muted, startAt, autoplay: true });
  const posterOpacity = useSharedValue(1);
  const health = usePlayerHealth(video, true, posterOpacity);

  const playing = usePlaying(video);
  const [seconds, setSeconds] = useState(Math.floor(startAt));
  const [duration, setDuration] = useState(0);
  const played = useSharedValue(0);
  const buffered = useSharedValue(0);
  const scrubbing = useRef(false);

  // At 30 of 120 seconds `played` becomes 0.25. While the duration is still 0 the shares keep
  // their values, which avoids a division by zero.
  const showTime = (at: number) => {
    const total = video.duration;
    setDuration(total);
    setSeconds(Math.floor(at));
    if (total > 0) {
      played.set(at / total);
      buffered.set(Math.min(1, video.buffered / total));
    }
  };
  const onTime = useEffectEvent((at: number) => {
    health.onTime(at);
    if (!scrubbing.current) showTime(at);
  });
  // The end counts as a time event at the full duration, so the bar fills even if the last
  // reported time fell short of it.
  useEffect(() => {
    const stops = [
      video.on('time', (at) => onTime(at)),
      video.on('end', () => onTime(video.duration)),
      registerAudioStop(() => video.pause()),
    ];
    return () => stops.forEach((stop) => stop());
  }, [video]);

  useEffect(() => {
    video.setMuted(muted);
    // What `acquire` returns serves as the effect's cleanup, so it runs on muting, on a change of
    // player and on unmount.
    if (!muted) return audioOwners.acquire('video');
  }, [video, muted]);

  useEffect(() => {
    void keepAwake(AWAKE_TAG);
    return () => void letSleep(AWAKE_TAG);
  }, []);

  const seek = (to: number) => {
    // As long as the duration is 0, `to` is its own upper bound and only the lower limit of 0
    // applies.
    const at = Math.max(0, Math.min(video.duration || to, to));
    video.seekTo(at);
    showTime(at);
  };
  const skip = (by: number) => seek(video.currentTime + by);
  const togglePlay = () => {
    if (video.playing) {
      video.pause();
      return;
    }
    // Within the last 0.1 seconds play starts over: 59.95 of 60 goes back to 0.
    if (video.duration > 0 && video.currentTime >= video.duration - 0.1) seek(0);
    video.play();
  };

  return {
    video,
    health,
    posterOpacity,
    playing,
    muted,
    seconds,
    duration,
    /** Shares of the duration. */
    played,
    buffered,
    skip,
    togglePlay,
    // During the drag only the seconds follow the finger; the player moves once, on the final
    // call.
    scrub: (share: number, final: boolean) => {
      scrubbing.current = !final;
      if (final) seek(share * video.duration);
      else setSeconds(Math.floor(share * video.duration));
    },
  };
}

export type StagePlayer = ReturnType<typeof useStagePlayer>;
