/*
 * Wraps content in an entrance animation and can have it announced by a screen reader. The
 * entrance plays on mount, so a caller that wants it again has to give a new key.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';

interface RiseProps {
  /**
   * Milliseconds before the slide; the calm fade ignores it and starts at once.
   */
  delay?: number;
  style?: StyleProp<ViewStyle>;
  /** Read out when it arrives. */
  live?: boolean;
  children: ReactNode;
}

/** How cards arrive in the couples' corner. */
export function Rise({ delay = 0, style, live = false, children }: RiseProps) {
  // Calm swaps the 260 ms slide for a 160 ms fade without movement.
  const entering = useCalm() ? FadeIn.duration(160).reduceMotion(knowsCalm.reduceMotion) : FadeInDown.duration(260).delay(delay);
  return (
    <Animated.View entering={entering} accessibilityLiveRegion={live ? 'polite' : 'none'} style={style}>
      {children}
    </Animated.View>
  );
}
