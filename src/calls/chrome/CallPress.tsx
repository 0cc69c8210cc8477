/*
 * Wraps React Native's Pressable for the call controls, adding a haptic and a slight shrinking.
 * Both begin when the finger lands, while onPress keeps to the usual end of the touch. The
 * caller's style goes on the inner animated view, so the look shrinks and the touch area doesn't.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { haptic } from '@/ui/touch/haptic';

const FEELS = { light: haptic.tap, medium: haptic.thud, heavy: haptic.boom };
const HOLD_MS = 450;
const quick = { duration: 90 };

interface CallPressProps {
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
  /**
   * Picks the strength of the haptic by its key in FEELS.
   */
  feelOn?: keyof typeof FEELS;
  label: string;
  /**
   * Left out, it sets neither aria-selected nor aria-pressed, so a plain button isn't announced as
   * a switch.
   */
  selected?: boolean;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A button of a call: it is felt as soon as it is touched. */
export function CallPress({ onPress, onLongPress, disabled = false, feelOn = 'light', label, selected, hitSlop = 6, style, children }: CallPressProps) {
  const scale = useSharedValue(1);
  const shrinking = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-selected={selected}
      aria-pressed={selected}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={hitSlop}
      delayLongPress={HOLD_MS}
      onPress={onPress}
      onLongPress={onLongPress}
      onPressIn={() => {
        // Felt even if the finger then slides off and no press follows.
        FEELS[feelOn]();
        scale.set(withTiming(0.94, quick));
      }}
      onPressOut={() => scale.set(withTiming(1, quick))}
    >
      <Animated.View style={[style, disabled && { opacity: 0.4 }, shrinking]}>{children}</Animated.View>
    </Pressable>
  );
}
