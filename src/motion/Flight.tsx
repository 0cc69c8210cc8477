import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type CSSAnimationKeyframes } from 'react-native-reanimated';

/** Pixels and degrees. */
interface FlightPoint {
  x: number;
  y: number;
  rotate: number;
  scaleX: number;
  scaleY: number;
  opacity: number;
}

/** A point that says only what is out of the ordinary. */
export const flightPoint = ({ x = 0, y = 0, rotate = 0, scale = 1, opacity = 1 }): FlightPoint => ({
  x,
  y,
  rotate,
  scaleX: scale,
  scaleY: scale,
  opacity,
});

/** Where it is at this part of its time, from 0 to 1. */
export type FlightPath = (t: number) => FlightPoint;

interface FlightProps {
  path: FlightPath;
  duration: number;
  delay?: number;
  /** How finely the path is sampled. */
  steps?: number;
  /** Measures its path from the middle of its parent, not from the top left. */
  centred?: boolean;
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
export function Flight({ path, duration, delay = 0, steps = 24, centred = false, style, children }: FlightProps) {
  const [flying] = useState(() => ({
    animationName: keyframes(path, steps),
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: 'linear' as const,
    animationFillMode: 'both' as const,
  }));
  return <Animated.View style={[styles.flight, !centred && styles.corner, style, flying]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ flight: { position: 'absolute' }, corner: { top: 0, left: 0 } });
