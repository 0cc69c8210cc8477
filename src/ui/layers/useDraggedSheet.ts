/*
 * Gives a standalone sheet its arrival, its departure and its drag, all based on one progress
 * value from 0 to 1. Every way of closing goes through closeThen, including a drag, which receives
 * close as its callback.
 */
import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '../calm';
import { knowsCalm } from '../ease';
import { useSheetDrag } from './useSheetDrag';

const sliding = (duration: number, easing: (t: number) => number) => ({ duration, easing, ...knowsCalm });
const arriving = sliding(260, Easing.out(Easing.cubic));
const leaving = sliding(200, Easing.in(Easing.cubic));
/**
 * Calm still uses a timing, of no length, so that the callback at its end fires as usual.
 */
const atOnce = sliding(0, Easing.linear);

/** A sheet on its own: slides up by `travel`, else by the window's height, can be dragged away, and tells once when it has gone. */
export function useDraggedSheet(onGone: () => void, travel?: number) {
  const calm = useCalm();
  const window = useWindowDimensions();
  const way = travel ?? window.height;
  const progress = useSharedValue(0);
  const height = useSharedValue(way);
  // The ref stops a second close at once; the state beside it tells the component by a render.
  const closing = useRef(false);
  const [isClosing, setClosing] = useState(false);
  useEffect(() => progress.set(withTiming(1, calm ? atOnce : arriving)), [progress, calm]);
  // Follows a turned or resized window when no travel was given.
  useEffect(() => height.set(way), [height, way]);

  // Only the first call counts, and its callback replaces onGone rather than joining it.
  const closeThen = (then: () => void) => {
    if (closing.current) return;
    closing.current = true;
    setClosing(true);
    progress.set(
      withTiming(0, calm ? atOnce : leaving, () => {
        'worklet';
        scheduleOnRN(then);
      }),
    );
  };
  const close = () => closeThen(onGone);
  const dimming = useAnimatedStyle(() => ({ opacity: progress.get() }));
  return { close, closeThen, isClosing, dimming, ...useSheetDrag(progress, height, close) };
}
