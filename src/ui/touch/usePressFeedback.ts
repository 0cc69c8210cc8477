import { useMemo } from 'react';
import { GestureStateManager, type ManualGesture, type ManualGestureConfig, useManualGesture } from 'react-native-gesture-handler';
import { withTouchAction } from './touchAction';

/** A list that is touched on a pressable still scrolls. */
export const PRESS_TOUCH_ACTION = 'manipulation';

/**
 * A touch gesture that moves press visuals on the frame thread and leaves the press itself to the
 * pressable inside. `down` and `up` are worklets; `up` may come more than once a touch. The gesture
 * is made anew only when `enabled` or one of `deps` changes.
 */
export function usePressFeedback(
  down: (x: number, y: number) => void,
  up: () => void,
  enabled = true,
  deps: readonly unknown[] = [],
): ManualGesture {
  'use no memo';
  const config = useMemo(
    () =>
      withTouchAction<ManualGestureConfig>(PRESS_TOUCH_ACTION, {
        enabled,
        shouldCancelWhenOutside: true,
        onTouchesDown: (event) => {
          'worklet';
          if (event.numberOfTouches > 1) return;
          const touch = event.changedTouches[0];
          down(touch?.x ?? 0, touch?.y ?? 0);
        },
        onTouchesUp: (event) => {
          'worklet';
          if (event.numberOfTouches > 0) return;
          up();
          GestureStateManager.fail(event.handlerTag);
        },
        onTouchesCancel: (event) => {
          'worklet';
          up();
          GestureStateManager.fail(event.handlerTag);
        },
        onFinalize: () => {
          'worklet';
          up();
        },
      }),
    // oxlint-disable-next-line react/exhaustive-deps, react/use-memo
    [enabled, ...deps],
  );
  return useManualGesture(config);
}
