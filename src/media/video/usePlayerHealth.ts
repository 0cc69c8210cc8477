/*
 * Follows one player's status and derives from it what the viewer sees over the picture: poster,
 * spinner or failure. Status events drive a bounded number of automatic reloads, while times
 * handed to `onTime`, or else a fallback timer, take the poster away. Refs carry the retry count,
 * and whether the hook is mounted and the video wanted, into callbacks that run after later
 * renders.
 */
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { type SharedValue, withTiming } from 'react-native-reanimated';
import type { Video, VideoStatus } from '@/platform/video';
import { AUTO_RETRIES, POSTER_FALLBACK_MS, SPINNER_DELAY_MS, retryDelay } from './playbackRules';
import { usePlaying } from './usePlaying';

interface PlayerHealth {
  status: VideoStatus;
  /** The poster has gone. */
  shown: boolean;
  failed: boolean;
  /** It has kept the viewer waiting for a while. */
  buffering: boolean;
  reveal: () => void;
  onTime: (seconds: number) => void;
  retry: () => void;
}

const POSTER_FADE = { duration: 180 };

/** Takes the poster away once there is a picture, and loads again what failed. */
export function usePlayerHealth(video: Video, active: boolean, posterOpacity: SharedValue<number>): PlayerHealth {
  const status = useSyncExternalStore(
    (listener) => video.on('status', listener),
    () => video.status,
  );
  const playing = usePlaying(video);
  const [shown, setShown] = useState(false);
  const [failed, setFailed] = useState(false);
  const retries = useRef(0);
  const mounted = useRef(false);
  const wanted = useRef(active);
  useEffect(() => {
    wanted.current = active;
  }, [active]);

  const reveal = () => {
    if (shown) return;
    setShown(true);
    posterOpacity.set(withTiming(0, POSTER_FADE));
  };
  const revealLate = useEffectEvent(reveal);
  // Covers a player that plays without reporting a time. The wait starts over when the status or
  // the playing flag changes, so only an unbroken stretch of playing counts.
  useEffect(() => {
    if (shown || status !== 'readyToPlay' || !playing) return;
    const timer = setTimeout(revealLate, POSTER_FALLBACK_MS);
    return () => clearTimeout(timer);
  }, [shown, status, playing]);

  // The promise may settle after an unmount or after the video has become inactive, so both are
  // looked up in refs at that moment and not taken from the render that started the load.
  const reload = () => {
    video.reload().then(
      () => mounted.current && wanted.current && video.play(),
      () => mounted.current && setFailed(true),
    );
  };
  const reloadLate = useEffectEvent(reload);
  useEffect(() => {
    mounted.current = true;
    let timer: ReturnType<typeof setTimeout>;
    const heard = (now: VideoStatus) => {
      if (now === 'readyToPlay') {
        retries.current = 0;
        setFailed(false);
      } else if (now === 'error') {
        // If AUTO_RETRIES were 2, the first two errors would each schedule a reload and the third
        // would set `failed`. Reaching 'readyToPlay' in between starts the count again.
        if (retries.current >= AUTO_RETRIES) {
          setFailed(true);
          return;
        }
        retries.current += 1;
        clearTimeout(timer);
        timer = setTimeout(reloadLate, retryDelay(retries.current));
      }
    };
    // It may have failed before anybody listened.
    heard(video.status);
    const stop = video.on('status', heard);
    return () => {
      mounted.current = false;
      clearTimeout(timer);
      stop();
    };
  }, [video]);

  const waiting = !failed && (status === 'loading' || (active && !shown));
  const [late, setLate] = useState(false);
  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => setLate(true), SPINNER_DELAY_MS);
    // Clearing `late` here makes the next wait begin without a spinner, however long the last one
    // took.
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [waiting]);

  return {
    status,
    shown,
    failed,
    buffering: waiting && late,
    reveal,
    onTime: (seconds) => {
      if (seconds > 0.05) reveal();
    },
    // Starts the count at zero, so a retry by hand gets the full set of automatic ones after it.
    retry: () => {
      retries.current = 0;
      setFailed(false);
      reload();
    },
  };
}
