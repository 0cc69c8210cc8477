/*
 * Lays a white ring over a button and lets it glow and fade while loops are allowed. The loop
 * starts and stops with the gate, the calm setting and the mounting of the component.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { cancelAnimation, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useLoopGate } from '@/motion/useLoopGate';
import { useCalm } from '@/ui/calm';

/** Calls for a tap on what it lies over. */
export function ClaimPulse() {
  const loops = useLoopGate();
  const calm = useCalm();
  const opacity = useSharedValue(0.6);
  useEffect(() => {
    // Set ahead of the gate, so that a stopped ring rests at 0.6 and not wherever the loop was cut
    // off.
    if (calm) opacity.set(0.6);
    if (!loops) return;
    opacity.set(0.25);
    // Repeats without end and in reverse, swinging between 0.25 and 1.
    opacity.set(withRepeat(withTiming(1, { duration: 650 }), -1, true));
    return () => cancelAnimation(opacity);
  }, [loops, calm, opacity]);
  const pulsing = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View aria-hidden style={[styles.pulse, pulsing]} />;
}

const styles = StyleSheet.create({
  pulse: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, borderRadius: 13, borderWidth: 3, borderColor: '#FFFFFF', pointerEvents: 'none' },
});
