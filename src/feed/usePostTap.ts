import { useRef } from 'react';
import { type TapGestureConfig, useTapGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { knowsCalm } from '@/ui/ease';
import { acceptTap, TAP_MAX_MOVE, TAP_MAX_MS, type TapPoint } from '@/ui/touch/tapGuard';
import { PRESS_TOUCH_ACTION } from '@/ui/touch/usePressFeedback';
import { linkTapHandled } from './linkTap';

const PRESS_DELAY_MS = 70;
const DIM = 0.12;

/** For what lies on a card and takes its touches itself. */
export const ownTouches = { onStartShouldSetResponder: () => true };

interface PostTap {
  /** The finger came down: there is a moment to get ready. */
  onDown: () => void;
  onTap: () => void;
  dims: boolean;
}

/**
 * A tap anywhere on a card. The gesture hears every touch, those on buttons too; the touch system
 * tells which ones nothing on the card wanted.
 */
export function usePostTap({ onDown, onTap, dims }: PostTap) {
  const unclaimed = useRef(false);
  const dimmable = useSharedValue(false);
  const begin = useSharedValue<TapPoint | null>(null);
  const press = useSharedValue(0);

  const tapped = () => {
    if (unclaimed.current && !linkTapHandled()) onTap();
  };
  const config: TapGestureConfig & { touchAction: string } = {
    testID: 'post-tap',
    touchAction: PRESS_TOUCH_ACTION,
    maxDuration: TAP_MAX_MS,
    maxDistance: TAP_MAX_MOVE,
    cancelsJSResponder: false,
    onBegin: ({ x, y, absoluteX, absoluteY }) => {
      'worklet';
      begin.set({ x, y, absoluteX, absoluteY });
      press.set(withDelay(PRESS_DELAY_MS, withTiming(1, { duration: 0 }), knowsCalm.reduceMotion));
      scheduleOnRN(onDown);
    },
    onActivate: ({ x, y, absoluteX, absoluteY }) => {
      'worklet';
      const from = begin.get();
      if (from && acceptTap(from, { x, y, absoluteX, absoluteY })) scheduleOnRN(tapped);
    },
    onFinalize: () => {
      'worklet';
      press.set(0);
    },
  };
  const gesture = useTapGesture(config);
  const dimmed = useAnimatedStyle(() => ({ opacity: dims && dimmable.get() ? 1 - DIM * press.get() : 1 }));

  const claim = (free: boolean) => {
    unclaimed.current = free;
    dimmable.set(free);
    return free;
  };
  return {
    gesture,
    dimmed,
    /** Asked before anything on the card, and after everything on it has declined. */
    touches: {
      onStartShouldSetResponderCapture: () => claim(false),
      onStartShouldSetResponder: () => claim(true),
    },
  };
}
