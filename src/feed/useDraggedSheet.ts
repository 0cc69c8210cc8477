/*
 * Moves a sheet with two shared values: `progress` runs from 0 to 1 on arrival and back on
 * closing, while `dragged` holds how far a finger has pulled it down. The styles add the two up on
 * the UI thread. A button and a long or fast drag can end in the same `close`.
 */
import { useEffect, useRef } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { spring } from '@/ui/tokens';

const CLOSING_DRAG = 110;
const CLOSING_SPEED = 900;
const arriving = { duration: 240, easing: Easing.out(Easing.cubic), ...knowsCalm };
const leaving = { duration: 180, easing: Easing.in(Easing.quad), ...knowsCalm };

/** A sheet that slides up by `travel`, follows a finger down, and tells once when it has gone. */
export function useDraggedSheet(travel: number, onGone: () => void) {
  const calm = useCalm();
  const progress = useSharedValue(0);
  const dragged = useSharedValue(0);
  // Set once and not reset, so a second call to `close` cannot report `onGone` again.
  const closing = useRef(false);
  useEffect(() => progress.set(withTiming(1, arriving)), [progress]);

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
  const drag = usePanGesture({
    activeOffsetY: 8,
    onUpdate: ({ translationY }) => {
      'worklet';
      dragged.set(Math.max(0, translationY));
    },
    // Either limit is enough: 60 points at a speed of 950 closes, 110 points at rest springs back.
    // `close` reads a ref, so it is sent to the React Native thread.
    onDeactivate: ({ velocityY }) => {
      'worklet';
      if (dragged.get() > CLOSING_DRAG || velocityY > CLOSING_SPEED) scheduleOnRN(close);
      else dragged.set(withSpring(0, spring.snappy));
    },
  });
  const dimming = useAnimatedStyle(() => ({ opacity: progress.get() }));
  // `dragged` stays as it was during closing, so the sheet leaves from where it was let go: with a
  // travel of 600, a drag of 120 and half the progress it stands at 120 + 300 = 420. In calm mode
  // it fades instead of sliding but still follows the finger.
  const sliding = useAnimatedStyle(() => ({
    opacity: calm ? progress.get() : 1,
    transform: [{ translateY: dragged.get() + (calm ? 0 : (1 - progress.get()) * travel) }],
  }));
  return { close, drag, dimming, sliding };
}
