import { useEffect, useRef } from 'react';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';

const sliding = (duration: number, easing: (t: number) => number) => ({ duration, easing, ...knowsCalm });
const arriving = sliding(260, Easing.out(Easing.cubic));
const leaving = sliding(200, Easing.in(Easing.cubic));
const atOnce = sliding(0, Easing.linear);

/** Slides in on its own and leaves once, whatever closes it. */
export function useSlidingSheet(onClose: () => void) {
  const calm = useCalm();
  const shown = useSharedValue(0);
  const closing = useRef(false);
  useEffect(() => shown.set(withTiming(1, calm ? atOnce : arriving)), [shown, calm]);
  const close = (onGone: () => void = onClose) => {
    if (closing.current) return;
    closing.current = true;
    shown.set(
      withTiming(0, calm ? atOnce : leaving, () => {
        'worklet';
        scheduleOnRN(onGone);
      }),
    );
  };
  return { shown, close, calm };
}
