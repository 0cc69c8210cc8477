/*
 * Moves a sheet by two values added together: how far it has arrived and how far a finger has
 * pulled it. The gesture's handlers run on the UI thread and cross over only to call onClose.
 */
import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '../calm';
import { spring } from '../tokens';

const CLOSING_DRAG = 110;
const CLOSING_SPEED = 900;

/** A sheet that comes up by its height and follows a finger down, far or fast enough to close. */
export function useSheetDrag(progress: SharedValue<number>, height: SharedValue<number>, onClose: () => void) {
  const calm = useCalm();
  const dragged = useSharedValue(0);
  const drag = usePanGesture({
    testID: 'sheet',
    activeOffsetY: 8,
    onUpdate: ({ translationY }) => {
      'worklet';
      // An upward pull of -30 counts as 0, so the sheet can't leave its resting place upwards.
      dragged.set(Math.max(0, translationY));
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      // When it closes, dragged keeps its value and the sheet leaves from where the finger let go.
      if (dragged.get() > CLOSING_DRAG || velocityY > CLOSING_SPEED) scheduleOnRN(onClose);
      else dragged.set(withSpring(0, spring.snappy));
    },
  });
  // At progress 0.75, a height of 400 and a pull of 30, the sheet sits 100 + 30 = 130 points down.
  // Calm fades instead of sliding, but still follows the finger.
  const sliding = useAnimatedStyle(() => ({
    opacity: calm ? progress.get() : 1,
    transform: [{ translateY: dragged.get() + (calm ? 0 : (1 - progress.get()) * height.get()) }],
  }));
  return { drag, sliding };
}
