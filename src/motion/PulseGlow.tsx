/*
 * Draws a halo and a ring beneath its children and drives both from two shared values, one for
 * strength and one for the beat. One effect fades the strength with active; the other loops the
 * beat while the gate and active both allow it, and otherwise lets it settle halfway. Both shapes
 * read the same values, so they keep in step.
 */
import { type ReactNode, memo, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { knowsCalm } from '@/ui/ease';
import { gpuForm } from './gpuForm';
import { useLoopGate } from './useLoopGate';

export interface HaloProps {
  /** Strength, and part of the pulse: both from 0 to 1. */
  on: SharedValue<number>;
  pulse: SharedValue<number>;
  color: string;
  radius: number;
  spread: number;
}

/**
 * The import sits in a function, so the module loads when gpuForm calls it. Both forms have to
 * accept HaloProps.
 */
const Halo = gpuForm(() => import('./GlowSkia'), PlainHalo);

interface PulseGlowProps {
  children?: ReactNode;
  color?: string;
  active?: boolean;
  /** Of the corners of what glows. */
  radius?: number;
  spread?: number;
  /** Half a pulse, in milliseconds. */
  period?: number;
  style?: StyleProp<ViewStyle>;
}

const fading = { duration: 220, ...knowsCalm };
const settling = { duration: 200, ...knowsCalm };

/** A glow that pulses around its children while they matter. */
export const PulseGlow = memo(function PulseGlow({
  children,
  color = '#FFC800',
  active = true,
  radius = 18,
  spread = 10,
  period = 1200,
  style,
}: PulseGlowProps) {
  // The hook comes first in the condition so that it runs on every render, whatever active is.
  const pulses = useLoopGate() && active;
  const on = useSharedValue(active ? 1 : 0);
  const pulse = useSharedValue(0);

  useEffect(() => on.set(withTiming(active ? 1 : 0, fading)), [active, on]);

  useEffect(() => {
    if (!pulses) {
      // Rests in the middle of the beat: with a spread of 10 the ring stays at 1.1 times its size
      // and 0.35 opacity.
      pulse.set(withTiming(0.5, settling));
      return;
    }
    pulse.set(0);
    // Repeats without end and turns back each time, so a full beat takes two periods, 2.4 seconds
    // by default.
    pulse.set(withRepeat(withTiming(1, { duration: period, easing: Easing.inOut(Easing.sin) }), -1, true));
    return () => cancelAnimation(pulse);
  }, [pulses, period, pulse]);

  // Fades as it grows: from 0.5 down to 0.2 opacity while the scale goes from 1 to 1.2 at a spread
  // of 10.
  const ring = useAnimatedStyle(() => ({
    opacity: on.get() * (0.5 - 0.3 * pulse.get()),
    transform: [{ scale: 1 + (pulse.get() * spread * 2) / 100 }],
  }));
  return (
    <View style={style}>
      <Halo on={on} pulse={pulse} color={color} radius={radius} spread={spread} />
      <Animated.View style={[styles.ring, { borderColor: color, borderRadius: radius + 2 }, ring]} />
      {children}
    </View>
  );
});

function PlainHalo({ on, pulse, color, radius, spread }: HaloProps) {
  // Negative, so the insets push the halo outwards: a spread of 10 gives 5 on each side, and a
  // radius of 18 grows to 23 to keep the corners parallel.
  const beyond = -spread / 2;
  const glowing = useAnimatedStyle(() => ({
    opacity: on.get() * (0.25 + 0.35 * (1 - pulse.get())),
    transform: [{ scale: 1 + (pulse.get() * spread) / 100 }],
  }));
  const place = { top: beyond, right: beyond, bottom: beyond, left: beyond, borderRadius: radius - beyond };
  return <Animated.View style={[styles.halo, place, { backgroundColor: color }, glowing]} />;
}

const styles = StyleSheet.create({
  halo: { position: 'absolute', pointerEvents: 'none' },
  ring: { position: 'absolute', top: -2, right: -2, bottom: -2, left: -2, borderWidth: 2, pointerEvents: 'none' },
});
