/*
 * Mirrors the player's `playing` flag into React through its 'playing' event.
 */
import { useSyncExternalStore } from 'react';
import type { Video } from '@/platform/video';

export const usePlaying = (video: Video): boolean =>
  useSyncExternalStore(
    (listener) => video.on('playing', listener),
    () => video.playing,
  );
