/*
 * Draws a line between two points in an absolutely placed Svg that lets touches through. An ink
 * line and a narrower coloured one share one dash offset, so they grow together from the first
 * point to the last.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import Svg, { Line } from 'react-native-svg';
import { jEase } from '@/motion/juice';
import { useCalm } from '@/ui/calm';
import { C } from '@/ui/tokens';

const AnimatedLine = Animated.createAnimatedComponent(Line);

interface WinSweepProps {
  size: number;
  from: readonly [number, number];
  to: readonly [number, number];
  color: string;
  width: number;
}

/** The stroke through the winning marks. */
export function WinSweep({ size, from, to, color, width }: WinSweepProps) {
  const calm = useCalm();
  // Adding the width makes dash and gap longer than the line itself. From (50, 150) to (250, 150)
  // at width 12 the length is 212.
  const length = Math.hypot(to[0] - from[0], to[1] - from[1]) + width;
  // The starting value counts only at mount. For another line to sweep in from hidden, the caller
  // has to mount a new WinSweep, as XoxBoard does through its key.
  const hidden = useSharedValue(calm ? 0 : length);
  useEffect(() => {
    if (!calm) hidden.set(withDelay(90, withTiming(0, { duration: 300, easing: jEase.out })));
  }, [calm, hidden]);
  const drawing = useAnimatedProps(() => ({ strokeDashoffset: hidden.get() }));
  const line = { x1: from[0], y1: from[1], x2: to[0], y2: to[1], strokeLinecap: 'round', strokeDasharray: [length, length] } as const;
  return (
    <Svg width={size} height={size} style={styles.over}>
      <AnimatedLine {...line} stroke={C.ink} strokeWidth={width + 5} animatedProps={drawing} />
      <AnimatedLine {...line} stroke={color} strokeWidth={width} animatedProps={drawing} />
    </Svg>
  );
}

const styles = StyleSheet.create({ over: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' } });
