/*
 * Lays a coloured wash over its parent and blinks it when the trigger changes. One shared opacity
 * carries the blink: the trigger writes a sequence into it and the animated style reads it back,
 * so React need not render each step.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { knowsCalm } from '@/ui/ease';
import { C } from '@/ui/tokens';
import { useTrigger } from '../useTrigger';

interface FlashProps {
  /** Each change flashes once. */
  trigger: unknown;
  color?: string;
  peak?: number;
  style?: StyleProp<ViewStyle>;
}

const rising = { duration: 60, ...knowsCalm };
const fading = { duration: 260, ...knowsCalm };

/** A wash of colour over its parent. It tells right from wrong, so calm mode keeps it. */
export function Flash({ trigger, color = C.green, peak = 0.22, style }: FlashProps) {
  const opacity = useSharedValue(0);
  // Up to peak in 60 ms, back to 0 in 260. The sequence takes reduceMotion as well as its two
  // timings, so that no part falls back to the system's setting.
  useTrigger(trigger, () =>
    opacity.set(withSequence(knowsCalm.reduceMotion, withTiming(peak, rising), withTiming(0, fading))),
  );
  const flashing = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // The animated style comes last, so an opacity in style can't hold the wash visible.
  return <Animated.View aria-hidden style={[styles.wash, { backgroundColor: color }, style, flashing]} />;
}

const styles = StyleSheet.create({ wash: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
