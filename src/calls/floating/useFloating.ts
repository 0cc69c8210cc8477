import { useState } from 'react';
import { type PanGestureConfig, usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { haptic } from '@/ui/touch/haptic';
import { pressTapGuard } from '@/ui/touch/tapGuard';
import { spring } from '@/ui/tokens';

/** What the finger does when it lets go. */
export interface Release {
  x: number;
  y: number;
  vx: number;
  vy: number;
}

export const PIP_MARGIN = 14;
const DRAG_FROM = 6;

interface FloatingOptions {
  x: number;
  y: number;
  /** Where it comes to rest. Runs on the frame thread. */
  settle: (release: Release) => { x: number; y: number };
  onTap: () => void;
}

/** A surface that follows a finger over the screen and then settles; a tap is no drag. */
export function useFloating({ x: startX, y: startY, settle, onTap }: FloatingOptions) {
  const x = useSharedValue(startX);
  const y = useSharedValue(startY);
  const fromX = useSharedValue(startX);
  const fromY = useSharedValue(startY);
  const tapped = () => {
    haptic.tap();
    onTap();
  };
  const rest = (release: Release) => {
    'worklet';
    const place = settle(release);
    x.set(withSpring(place.x, spring.snappy));
    y.set(withSpring(place.y, spring.snappy));
  };
  const drag: PanGestureConfig = {
    minDistance: DRAG_FROM,
    onActivate: () => {
      'worklet';
      fromX.set(x.get());
      fromY.set(y.get());
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      x.set(fromX.get() + translationX);
      y.set(fromY.get() + translationY);
    },
    onDeactivate: ({ velocityX, velocityY }) => {
      'worklet';
      rest({ x: x.get(), y: y.get(), vx: velocityX, vy: velocityY });
    },
  };
  const [tap] = useState(pressTapGuard);
  return {
    gesture: usePanGesture(drag),
    /** For a pressable around all of it. A tap gesture would take the taps of buttons inside. */
    press: { onPressIn: tap.onPressIn, onPress: tap.guard(tapped) },
    tapped,
    /** Settles from where it is, after the screen has changed. */
    settleNow: () => rest({ x: x.get(), y: y.get(), vx: 0, vy: 0 }),
    moving: useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { translateY: y.get() }] })),
  };
}
