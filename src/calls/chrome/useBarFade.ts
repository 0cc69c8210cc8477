import { useEffect } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const SHOW_MS = 180;
const HIDE_MS = 260;
const easing = Easing.out(Easing.cubic);

/** Fades a bar in and out; hidden, it has moved away by `distance`. */
export function useBarFade(visible: boolean, distance: number) {
  const shown = useSharedValue(1);
  useEffect(() => {
    shown.set(withTiming(visible ? 1 : 0, { duration: visible ? SHOW_MS : HIDE_MS, easing }));
  }, [shown, visible]);
  return useAnimatedStyle(() => ({ opacity: shown.get(), transform: [{ translateY: (1 - shown.get()) * distance }] }));
}
