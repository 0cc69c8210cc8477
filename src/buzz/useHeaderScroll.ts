import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const DRAG_FROM = 8;
/** A fling leads as far as it would get in this many seconds. */
const FLING_S = 0.3;
const FLINGS_FROM = 150;

/** A list doesn't feel a finger on a header that lies over it: a drag from there scrolls it all the same. `y` is where it stands. */
export function useHeaderScroll(y: SharedValue<number>, scroll: (to: { offset: number; animated: boolean }) => void) {
  const from = useSharedValue(0);
  return usePanGesture({
    activeOffsetY: [-DRAG_FROM, DRAG_FROM],
    failOffsetX: [-DRAG_FROM, DRAG_FROM],
    onActivate: () => {
      'worklet';
      from.set(y.get());
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      scheduleOnRN(scroll, { offset: Math.max(0, from.get() - translationY), animated: false });
    },
    onDeactivate: ({ translationY, velocityY }) => {
      'worklet';
      if (Math.abs(velocityY) < FLINGS_FROM) return;
      scheduleOnRN(scroll, { offset: Math.max(0, from.get() - translationY - velocityY * FLING_S), animated: true });
    },
  });
}
