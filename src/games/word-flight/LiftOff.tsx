/*
 * Shows the countdown number over the whole area and lets each new n spring in; at 0 it shows
 * words in a smaller size. The caller does the counting, and taps go through to what lies below.
 */
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { C, F } from '@/ui/tokens';

/** 3, 2, 1, and up. */
export function LiftOff({ n }: { n: number }) {
  const p = useSharedValue(0);
  useEffect(() => {
    // Back to 0 first, or p would rest at 1 and the next number would appear without a jump.
    p.set(0);
    p.set(withSpring(1, { damping: 8, stiffness: 240, mass: 1 }));
  }, [n, p]);
  // Opaque from p = 0.67 on. The spring shoots past 1, so the number is larger than full size for
  // a moment.
  const arriving = useAnimatedStyle(() => ({ opacity: Math.min(1, 1.5 * p.get()), transform: [{ scale: 0.4 + 0.6 * p.get() }] }));
  return (
    <Animated.View style={[styles.over, arriving]}>
      <Text allowFontScaling={false} aria-live="assertive" style={[styles.number, n === 0 && styles.word]}>
        {n === 0 ? 'LIFT OFF!' : n}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  number: { fontFamily: F.display, fontSize: 120, color: C.white, textShadowColor: 'rgba(8,16,33,0.7)', textShadowRadius: 12 },
  word: { fontSize: 56 },
});
