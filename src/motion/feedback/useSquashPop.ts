/*
 * Gives a style that pops its view when the trigger changes. Two shared scales run through squash,
 * stretch and spring side by side, with the same times, so width and height stay in step.
 */
import { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { useTrigger } from '../useTrigger';
import { answerSpring } from '../springs';

const squash = { duration: 70 };
const stretch = { duration: 90 };

/** A style that squashes, stretches and wobbles back each time `trigger` changes. */
export function useSquashPop(trigger: unknown, peak = 1.14) {
  const calm = useCalm();
  const x = useSharedValue(1);
  const y = useSharedValue(1);
  useTrigger(trigger, () => {
    if (calm) return;
    // With the default peak the width goes to 1.08, then about 1.07, then 1, while the height goes
    // to 0.9, then 1.14, then 1.
    x.set(withSequence(withTiming(1.08, squash), withTiming(0.94 * peak, stretch), withSpring(1, answerSpring.jelly)));
    y.set(withSequence(withTiming(0.9, squash), withTiming(peak, stretch), withSpring(1, answerSpring.jelly)));
  });
  return useAnimatedStyle(() => ({ transform: [{ scaleX: x.get() }, { scaleY: y.get() }] }));
}
