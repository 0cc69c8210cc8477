import { useEffect, useRef } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { knowsCalm } from '../ease';
import { useSheetDrag } from './useSheetDrag';

const arriving = { duration: 240, easing: Easing.out(Easing.cubic), ...knowsCalm };
const leaving = { duration: 180, easing: Easing.in(Easing.quad), ...knowsCalm };

/** A sheet on its own: slides up by `travel`, can be dragged away, and tells once when it has gone. */
export function useDraggedSheet(travel: number, onGone: () => void) {
  const progress = useSharedValue(0);
  const height = useSharedValue(travel);
  const closing = useRef(false);
  useEffect(() => progress.set(withTiming(1, arriving)), [progress]);
  useEffect(() => height.set(travel), [height, travel]);

  const close = () => {
    if (closing.current) return;
    closing.current = true;
    progress.set(
      withTiming(0, leaving, () => {
        'worklet';
        scheduleOnRN(onGone);
      }),
    );
  };
  const dimming = useAnimatedStyle(() => ({ opacity: progress.get() }));
  return { close, dimming, ...useSheetDrag(progress, height, close) };
}
