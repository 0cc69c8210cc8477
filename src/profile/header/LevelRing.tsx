/*
 * Draws two circles on the same path, a full track and an arc over it, and centres the children
 * inside. Progress goes into a shared value that is animated off the React render, and the arc's
 * dash offset is worked out from that value on each frame.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedProps, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { knowsCalm } from '@/ui/ease';
import { RM } from '../profilePalette';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const filling = { duration: 900, easing: Easing.out(Easing.cubic), ...knowsCalm };

interface LevelRingProps {
  /** Towards the next level, 0 to 1. */
  progress: number;
  size?: number;
  stroke?: number;
  color?: string;
  track?: string;
  children?: ReactNode;
}

/** A ring that fills up from the top, with somebody inside. */
export function LevelRing({
  progress,
  size = 112,
  stroke = 5,
  color = RM.accent,
  track = 'rgba(255,255,255,0.14)',
  children,
}: LevelRingProps) {
  // Half the stroke lies outside the radius, so it is taken off to keep the line within the
  // drawing. With size 112 and stroke 5, r is 53.5 and the outer edge falls at 56, exactly half
  // the size.
  const r = (size - stroke) / 2;
  const around = 2 * Math.PI * r;
  const filled = useSharedValue(0);
  useEffect(() => {
    // Clamped so that odd input can neither overfill nor reverse the arc. The first fill starts
    // from 0; a later change of progress runs on from where the arc stands.
    filled.set(withDelay(200, withTiming(Math.min(1, Math.max(0, progress)), filling)));
  }, [filled, progress]);
  // The dash is as long as the whole circle, and the offset hides the unfilled part. At 0.25 with
  // a circumference of about 336, the offset is 252 and a quarter remains visible.
  const arc = useAnimatedProps(() => ({ strokeDashoffset: around * (1 - filled.get()) }));

  const circle = { cx: size / 2, cy: size / 2, r, strokeWidth: stroke, fill: 'none' };
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <Svg width={size} height={size} {...HIDDEN_ART} style={styles.drawing}>
        <Circle {...circle} stroke={track} />
        <AnimatedCircle {...circle} stroke={color} strokeLinecap="round" strokeDasharray={[around, around]} animatedProps={arc} />
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  // The arc begins at the top.
  drawing: { ...StyleSheet.absoluteFill, transform: [{ rotate: '-90deg' }], pointerEvents: 'none' },
});
