/*
 * Lights up the way of a ride, a curve for a snake or a straight line for a ladder, with a ring
 * round the goal. Delay and length are taken once at mount, and one shared value then drives the
 * opacity of the whole drawing.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { cancelAnimation, useAnimatedStyle, useSharedValue, withDelay, withSequence, withTiming } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { SNAKES_BOARD } from '../../tabletop/boardLook';
import { cellCenter, rideTimes, snakeCurve, type SnakesMove } from './snakePlace';

interface JumpGlowProps {
  /** Of the grid. */
  size: number;
  /** One with a ride. */
  move: SnakesMove;
  offset: number;
  fast: boolean;
}

const FADE_MS = 140;
const to = (value: number, duration = FADE_MS) => withTiming(value, { duration });

/** Shows where a ride leads while it lasts. */
export function JumpGlow({ size, move, offset, fast }: JumpGlowProps) {
  const cs = size / 10;
  // Called `goal` because `to` would hide the timing helper above, which the effect needs.
  const { kind, from, to: goal } = move.jump!;
  const light = useSharedValue(0);
  // As the move arrived.
  const [{ wait, ride }] = useState(() => {
    const { walkEnd, ride: lasts, now } = rideTimes(move, offset, fast);
    return { wait: walkEnd - now, ride: lasts };
  });
  useEffect(() => {
    // Nothing lights up once the ride's whole length has passed.
    if (wait <= -ride) return;
    // Up, slowly down to about half, then out: a ride of 900 ms splits into 140, 620 and 140. One
    // under 280 ms gets no middle part, and a late one starts at once.
    light.set(withDelay(Math.max(0, wait), withSequence(to(0.85), to(0.45, Math.max(0, ride - 2 * FADE_MS)), to(0))));
    return () => cancelAnimation(light);
  }, [wait, ride, light]);
  const glowing = useAnimatedStyle(() => ({ opacity: light.get() }));
  const [a, b] = [cellCenter(from, cs), cellCenter(goal, cs)];
  const snake = kind === 'snake';
  return (
    <Animated.View style={[styles.layer, glowing]} {...HIDDEN_ART}>
      <Svg width={size} height={size}>
        <Path
          d={snake ? snakeCurve(from, goal, cs).d : `M${a.x} ${a.y}L${b.x} ${b.y}`}
          fill="none"
          stroke={snake ? SNAKES_BOARD.bitePill : SNAKES_BOARD.ladderGlow}
          strokeWidth={0.9 * cs}
          strokeOpacity={0.6}
          strokeLinecap="round"
        />
        <Circle cx={b.x} cy={b.y} r={0.38 * cs} fill="none" stroke={SNAKES_BOARD.edge} strokeWidth={2.5} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
