import type { ReactNode } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

/** A part of the feed on show: it goes with the finger that swipes to the next one. */
export function PagerItem({ drag, children }: { drag: SharedValue<number>; children?: ReactNode }) {
  const dragged = useAnimatedStyle(() => ({ transform: [{ translateX: drag.get() }] }));
  return <Animated.View style={dragged}>{children}</Animated.View>;
}
