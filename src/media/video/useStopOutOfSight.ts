/*
 * Two effects pause the player and give up its place on the bus. One reacts at once when the
 * screen or app leaves the front, the other measures the frame at intervals while the video is
 * active.
 */
import { type ComponentRef, type RefObject, useEffect } from 'react';
import { type View, useWindowDimensions } from 'react-native';
import type { Video } from '@/platform/video';
import { useActive } from '@/ui/activity';
import { useAppActive } from '@/ui/screenHooks';
import { visibleRatio } from './autoplayRules';
import { videoBus } from './videoBus';

const LEAST_VISIBLE = 0.3;
const CHECK_MS = 250;

/** Stops an inline video that was scrolled away, or whose screen or app is no longer in front. */
export function useStopOutOfSight(
  id: string,
  video: Video,
  active: boolean,
  frame: RefObject<ComponentRef<typeof View> | null>,
): void {
  const window = useWindowDimensions();
  const screenActive = useActive();
  const appActive = useAppActive();
  // A screen that is not in front stops the video even when it is only warm; an app in the
  // background stops just the active one.
  const away = !screenActive || (active && !appActive);

  useEffect(() => {
    if (!away) return;
    video.pause();
    videoBus.stop(id);
  }, [video, away, id]);

  useEffect(() => {
    if (!active) return;
    let misses = 0;
    const check = () =>
      frame.current?.measureInWindow((x, y, w, h) => {
        // A frame without a size neither counts as a miss nor clears earlier ones.
        if (!w || !h) return;
        misses = visibleRatio({ x, y, w, h }, window.width, window.height) < LEAST_VISIBLE ? misses + 1 : 0;
        // It takes two misses in a row, about half a second apart from the first check, so one
        // brief dip below 30 percent stops nothing.
        if (misses < 2) return;
        video.pause();
        videoBus.stop(id);
      });
    const timer = setInterval(check, CHECK_MS);
    return () => clearInterval(timer);
  }, [id, video, active, frame, window.width, window.height]);
}
