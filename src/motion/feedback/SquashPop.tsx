/*
 * Wraps children in a view that pops when the trigger changes, passing label and children straight
 * through.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSquashPop } from './useSquashPop';

interface SquashPopProps extends Pick<ViewProps, 'accessibilityLabel' | 'accessibilityLiveRegion'> {
  /** Each change pops it. */
  trigger: unknown;
  peak?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function SquashPop({ trigger, peak, style, accessibilityLiveRegion, ...rest }: SquashPopProps) {
  // React Native calls a silent live region none, while aria-live calls it off.
  const live = accessibilityLiveRegion === 'none' ? 'off' : accessibilityLiveRegion;
  // The pop comes last, so its transform replaces one given in style.
  return <Animated.View {...rest} aria-live={live} style={[style, useSquashPop(trigger, peak)]} />;
}
