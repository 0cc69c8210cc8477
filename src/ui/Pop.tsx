/*
 * Scales its children up by 8 % and back again when a value changes. What the value means doesn't
 * matter here, only that it differs from the last one seen.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { useCalm } from './calm';
import { EASE } from './ease';

interface PopProps {
  trigger: unknown;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const out = { duration: 100, easing: EASE };
const back = { duration: 160, easing: EASE };

/** Pops its children each time `trigger` changes. */
export function Pop({ trigger, children, style }: PopProps) {
  const calm = useCalm();
  const scale = useSharedValue(1);
  // Holds the first trigger from the start, so nothing pops on mount.
  const seen = useRef(trigger);

  useEffect(() => {
    // The effect also runs when calm mode is switched, which is no reason to pop.
    if (Object.is(seen.current, trigger)) return;
    // Noted even in calm mode, or leaving that mode would play a change long past.
    seen.current = trigger;
    if (!calm) scale.set(withSequence(withTiming(1.08, out), withTiming(1, back)));
  }, [trigger, calm, scale]);

  const popped = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return <Animated.View style={[style, popped]}>{children}</Animated.View>;
}
