/*
 * Tells three gestures on one surface apart: a hold, a double tap and a single tap. They are
 * recognised on the UI thread, and the callbacks, being plain JavaScript, are scheduled over to
 * the React Native thread.
 */
import { useCompetingGestures, useExclusiveGestures, useLongPressGesture, useTapGesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';

interface ReelGestures {
  hold: (on: boolean) => void;
  /** At a point of the page. */
  onDouble: (x: number, y: number) => void;
  tapToggle: () => void;
}

/**
 * Shared by hold and tap, so that a finger down for 220 ms stops being a tap just as it becomes a
 * hold.
 */
const TAP_MS = 220;
const MAX_DRIFT = 14;

/** What fingers do on a full-screen video, besides turning its page. */
export function useReelGestures({ hold, onDouble, tapToggle }: ReelGestures) {
  const press = useLongPressGesture({
    testID: 'reel-hold',
    minDuration: TAP_MS,
    maxDistance: MAX_DRIFT,
    onActivate: () => {
      'worklet';
      scheduleOnRN(hold, true);
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(hold, false);
    },
  });
  const twice = useTapGesture({
    testID: 'reel-twice',
    numberOfTaps: 2,
    maxDelay: TAP_MS,
    maxDistance: MAX_DRIFT,
    onActivate: ({ x, y }) => {
      'worklet';
      scheduleOnRN(onDouble, x, y);
    },
  });
  const once = useTapGesture({
    testID: 'reel-once',
    maxDuration: TAP_MS,
    maxDistance: MAX_DRIFT,
    onActivate: () => {
      'worklet';
      scheduleOnRN(tapToggle);
    },
  });
  // The single tap waits until the double one has failed; otherwise the first tap of two would
  // already toggle.
  return useCompetingGestures(press, useExclusiveGestures(twice, once));
}
