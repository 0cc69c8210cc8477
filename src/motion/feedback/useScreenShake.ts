/*
 * Shakes a board in both directions at once when the trigger changes. Two shared values run
 * through their own tables and meet in one transform; calm mode starts neither.
 */
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { useTrigger } from '../useTrigger';
import { steps } from './steps';

/**
 * Both tables have six parts of 38 ms, so the directions end together after 228 ms, and the
 * closing 0 brings the board back.
 */
const ACROSS = [1, -0.8, 0.6, -0.4, 0.2, 0];
const DOWN = [-0.6, 0.5, -0.4, 0.3, -0.1, 0];

/** A style that rattles a whole board each time `trigger` changes. */
export function useScreenShake(trigger: unknown, amplitude = 6) {
  const calm = useCalm();
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  useTrigger(trigger, () => {
    if (calm) return;
    x.set(steps(ACROSS, amplitude, 38));
    y.set(steps(DOWN, amplitude, 38));
  });
  return useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { translateY: y.get() }] }));
}
