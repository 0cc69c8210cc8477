/*
 * Plays a video inside a trim window and seeks back to the window's start whenever a reported time
 * falls outside it. The player and the stop handler last as long as the video; moved handles take
 * effect at the next time event.
 */
import { useEffect, useEffectEvent } from 'react';
import type { TrimWindow } from '@/media/video/clipRules';
import { usePlaying } from '@/media/video/usePlaying';
import { useVideo } from '@/platform/video';
import { audioOwners, registerAudioStop } from '@/ui/sound/audioFocus';
import { usePrefs } from '@/ui/prefs';

/** Plays the part that stays, over and over. */
export function useTrimPreview(uri: string, { startMs, endMs }: TrimWindow) {
  const muted = usePrefs((prefs) => prefs.videoMuted);
  const video = useVideo(uri, { muted, loop: true, startAt: startMs / 1000, autoplay: true });
  const playing = usePlaying(video);

  const keepInside = useEffectEvent((seconds: number) => {
    // With 10000 to 40000 ms, times from 9.7 s to just under 39.95 s are inside. The slack in
    // front tolerates a seek that lands slightly early; an endMs of 0 means no end.
    const inside = seconds >= startMs / 1000 - 0.3 && (endMs === 0 || seconds < endMs / 1000 - 0.05);
    if (!inside) video.seekTo(startMs / 1000);
  });
  useEffect(() => {
    const stops = [video.on('time', (at) => keepInside(at)), registerAudioStop(() => video.pause())];
    return () => stops.forEach((stop) => stop());
  }, [video]);
  useEffect(() => {
    if (!muted) return audioOwners.acquire('video');
  }, [muted]);

  return { video, playing, toggle: () => (video.playing ? video.pause() : video.play()) };
}
