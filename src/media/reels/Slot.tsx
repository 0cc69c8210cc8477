import type { ReactNode } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { outOfReach } from '@/ui/layers/outOfReach';
import { vc } from '../videoStyles';

interface SlotProps {
  /** The page's place. */
  k: number;
  /** Of a page. */
  H: number;
  /** The page on show, with nothing over it: a screen reader finds no other. */
  here: boolean;
  offset: SharedValue<number>;
  drag: SharedValue<number>;
  children?: ReactNode;
}

/** Holds one page of the viewer at its place in the stack. */
export function Slot({ k, H, here, offset, drag, children }: SlotProps) {
  const placed = useAnimatedStyle(() => ({ transform: [{ translateY: k * H + offset.get() + drag.get() }] }));
  return (
    <Animated.View {...outOfReach(!here)} style={[vc.cover, placed]}>
      {children}
    </Animated.View>
  );
}
