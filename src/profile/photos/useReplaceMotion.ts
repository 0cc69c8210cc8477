/*
 * Turns two timestamps into a picture's motion. A new time other than 0 starts its animation, so a
 * second failure shakes again, and calm mode plays neither.
 */
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';

const POP = 1.03;
const popping = { duration: 280, easing: Easing.out(Easing.cubic) };
const SHAKE = [
  [-8, 50],
  [8, 70],
  [-5, 60],
  [3, 50],
  [0, 40],
] as const;

/** Lets a picture pop when its upload has succeeded, and shake when it has failed; both times are in ms. */
export function useReplaceMotion(doneAt = 0, failedAt = 0) {
  const calm = useCalm();
  const scale = useSharedValue(1);
  const shift = useSharedValue(0);

  useEffect(() => {
    // Jumps to 1.03 at once, then eases back within 280 ms.
    if (doneAt && !calm) scale.set(withSequence(withTiming(POP, { duration: 0 }), withTiming(1, popping)));
    return () => cancelAnimation(scale);
  }, [scale, doneAt, calm]);

  useEffect(() => {
    // Five moves, 270 ms in all, ending at 0 where the picture began.
    if (failedAt && !calm) shift.set(withSequence(...SHAKE.map(([to, duration]) => withTiming(to, { duration }))));
    return () => cancelAnimation(shift);
  }, [shift, failedAt, calm]);

  return useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }, { scale: scale.get() }] }));
}
