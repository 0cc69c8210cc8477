import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, {
  Easing,
  cancelAnimation,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { useSecondsLeft } from '@/games/rooms/stage/useSecondsLeft';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

interface TimerRingProps {
  /** By the server's clock. */
  endsAt: number;
  roundMs: number;
  /** The server's clock less the phone's. */
  offset: number;
  active: boolean;
  size?: number;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const STROKE = 5;
const URGENT = 5;

const colorAt = (left: number) => (left > 0.5 ? '#7CF0B4' : left > 0.25 ? C.yellow : '#FF5C5A');

/** How long a question still runs. It ticks when time gets short. */
export function TimerRing({ endsAt, roundMs, offset, active, size = 48 }: TimerRingProps) {
  const calm = useCalm();
  const front = useActive();
  const seconds = useSecondsLeft(active ? endsAt : 0, offset);
  const left = useSharedValue(1);
  const beat = useSharedValue(1);

  useTrigger(seconds, () => {
    if (!active || !front || seconds > URGENT) return;
    if (seconds === 0) return sfx.play('timeUp');
    haptic.tick();
    sfx.play('tick', 0.6);
    if (!calm) beat.set(withSequence(withTiming(1.12, { duration: 90 }), withSpring(1, { damping: 12, stiffness: 300, mass: 1 })));
  });
  useEffect(() => {
    if (!active) {
      left.set(withTiming(0, { duration: 200, ...knowsCalm }));
      return;
    }
    const remaining = Math.max(0, endsAt - (Date.now() + offset));
    left.set(Math.min(1, remaining / roundMs));
    left.set(withTiming(0, { duration: remaining, easing: Easing.linear, ...knowsCalm }));
    return () => cancelAnimation(left);
  }, [endsAt, roundMs, offset, active, left]);

  const r = (size - STROKE) / 2;
  const length = 2 * Math.PI * r;
  const draining = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - left.get()) }));
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: beat.get() }] }));
  const circle = { cx: size / 2, cy: size / 2, r, strokeWidth: STROKE, fill: 'none' };
  return (
    <Animated.View accessible role="timer" accessibilityLabel={`${seconds} seconds left`} style={[styles.box, { width: size, height: size }, beating]}>
      <Svg aria-hidden width={size} height={size} style={styles.ring}>
        <Circle {...circle} stroke="rgba(255,255,255,0.15)" />
        <AnimatedCircle
          {...circle}
          stroke={colorAt((1000 * seconds) / roundMs)}
          strokeLinecap="round"
          strokeDasharray={[length, length]}
          animatedProps={draining}
        />
      </Svg>
      <Text aria-hidden allowFontScaling={false} style={[styles.number, { fontSize: 0.38 * size }, active && seconds <= URGENT && styles.urgent]}>
        {seconds}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  number: { fontFamily: F.display, color: '#FFFFFF', fontVariant: ['tabular-nums'] },
  urgent: { color: '#FF8A8A' },
});
