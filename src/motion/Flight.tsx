import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';

/** Pixels and degrees. */
export interface FlightPoint {
  x: number;
  y: number;
  rotate: number;
  scaleX: number;
  scaleY: number;
  opacity: number;
}

/** Where it is at this part of its time, from 0 to 1. */
export type FlightPath = (t: number) => FlightPoint;

interface FlightProps {
  path: FlightPath;
  duration: number;
  delay?: number;
  /** How finely the path is sampled. */
  steps?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

function keyframes(path: FlightPath, steps: number): CSSAnimationKeyframes<ViewStyle> {
  return Object.fromEntries(
    Array.from({ length: steps + 1 }, (_, i) => {
      const { x, y, rotate, scaleX, scaleY, opacity } = path(i / steps);
      const transform = [{ translateX: x }, { translateY: y }, { rotate: `${rotate}deg` }, { scaleX }, { scaleY }];
      return [`${(100 * i) / steps}%`, { opacity, transform }];
    }),
  );
}

/**
 * Carries something along a path, once, from when it is mounted. The path is handed to the platform
 * whole, so that a hundred of these cost the app nothing while they fly.
 */
export function Flight({ path, duration, delay = 0, steps = 24, style, children }: FlightProps) {
  const [flying] = useState(() => ({
    animationName: keyframes(path, steps),
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: 'linear' as const,
    animationFillMode: 'both' as const,
  }));
  return <Animated.View style={[styles.start, style, flying]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0, left: 0 } });
