import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { useTrigger } from '../useTrigger';
import { steps } from './steps';

const SWING = [-1, 0.9, -0.7, 0.5, -0.25, 0];

/** A style that shakes sideways, as something that was hit, each time `trigger` changes. */
export function useHitShake(trigger: unknown, amplitude = 10) {
  const calm = useCalm();
  const x = useSharedValue(0);
  useTrigger(trigger, () => {
    if (!calm) x.set(steps(SWING, amplitude, 42));
  });
  return useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
}
