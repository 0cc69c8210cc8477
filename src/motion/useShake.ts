/*
 * Shakes a view sideways: `shake` runs one shared value through shrinking swings, and the style
 * turns that number into both a shift and a slight tilt.
 */
import { useCallback } from 'react';
import { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { jEase } from './juice';

const SWINGS = [1, -0.8, 0.55, -0.35, 0.15];
const swinging = { duration: 40, easing: jEase.decay };
const settling = { duration: 60, easing: jEase.out };

/** Shakes the view that wears `style`; `value` is its offset in pixels. */
export function useShake() {
  const calm = useCalm();
  const value = useSharedValue(0);
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: value.get() }, { rotate: `${0.15 * value.get()}deg` }],
  }));
  const shake = useCallback(
    (amplitude = 6) => {
      if (calm) return;
      // Amplitude 6 swings to 6, -4.8, 3.3, -2.1 and 0.9, then rests at 0 after 260 ms.
      value.set(withSequence(...SWINGS.map((part) => withTiming(part * amplitude, swinging)), withTiming(0, settling)));
    },
    [calm, value],
  );
  return { style, shake, value };
}
