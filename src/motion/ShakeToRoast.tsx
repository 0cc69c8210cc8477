/*
 * Shakes its children sideways when the trigger changes, along with an optional buzz, announcement
 * and colour flash. The callback starts these and hands the shake to the UI thread, where progress
 * runs from 0 to 1. The offset adds the new swing to what was left of an interrupted one. Calm
 * replaces the shake with a short dimming.
 */
import type { ReactNode } from 'react';
import { AccessibilityInfo, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { buzz, fxFade, fxTime } from './fx';
import { useTrigger } from './useTrigger';

interface ShakeToRoastProps {
  children?: ReactNode;
  /** Each change shakes once. */
  trigger?: unknown;
  intensity?: number;
  duration?: number;
  haptics?: boolean;
  /** Said to people who use a screen reader. */
  announce?: string;
  flashColor?: string;
  flashRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/** Two and a half swings that die away, to the left first. */
export function swing(t: number): number {
  'worklet';
  // At t = 0.1 the sine is 1 and the result about -0.72, or some 10 points at an intensity of 14.
  // The last factor brings the swing down to nothing at the end.
  return t <= 0 || t >= 1 ? 0 : -Math.sin(5 * Math.PI * t) * Math.exp(-2.2 * t) * (1 - t);
}

const during = (duration: number) => ({ duration, ...knowsCalm });

/** Shakes its children, as a head that says no. */
export function ShakeToRoast({
  children,
  trigger,
  intensity = 14,
  duration = fxTime.shake,
  haptics = true,
  announce,
  flashColor,
  flashRadius = 0,
  style,
}: ShakeToRoastProps) {
  const calm = useCalm();
  // Starts out as finished, so the offset is 0 before the first trigger.
  const progress = useSharedValue(1);
  /** What was left of the last shake when this one began. */
  const carry = useSharedValue(0);
  const flash = useSharedValue(0);
  const dim = useSharedValue(1);

  // At progress 0 the swing is 0 and the offset equals carry, so a new shake starts where the old
  // one was. The cube lets that remainder die out early.
  const offset = () => {
    'worklet';
    const t = Math.min(1, progress.get());
    return carry.get() * (1 - t) ** 3 + intensity * swing(t);
  };

  useTrigger(trigger, () => {
    if (haptics) buzz('error');
    if (announce) AccessibilityInfo.announceForAccessibility(announce);
    if (flashColor) {
      flash.set(withSequence(knowsCalm.reduceMotion, withTiming(1, during(70)), withTiming(0, during(260))));
    }
    if (calm) {
      dim.set(withSequence(knowsCalm.reduceMotion, withTiming(0.45, during(90)), withTiming(1, fxFade)));
      return;
    }
    scheduleOnUI(() => {
      'worklet';
      // Must come before the reset of progress, as offset reads it. Doing both in one worklet also
      // means no frame is drawn between them.
      carry.set(offset());
      progress.set(0);
      progress.set(withTiming(1, { duration, easing: Easing.linear }));
    });
  });

  // The tilt follows the offset, at 1.4 degrees for a full intensity. The floor of 1 avoids a
  // division by zero.
  const shaking = useAnimatedStyle(() => {
    const x = offset();
    return {
      opacity: dim.get(),
      transform: [{ translateX: x }, { rotate: `${(1.4 * x) / Math.max(1, intensity)}deg` }],
    };
  });
  const flashing = useAnimatedStyle(() => ({ opacity: 0.22 * flash.get() }));
  return (
    <Animated.View style={[style, shaking]}>
      {children}
      {flashColor !== undefined && (
        <Animated.View style={[styles.flash, { backgroundColor: flashColor, borderRadius: flashRadius }, flashing]} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ flash: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
