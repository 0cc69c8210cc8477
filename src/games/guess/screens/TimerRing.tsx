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
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { useKeyedState } from '@/ui/useKeyedState';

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
const STEP_MS = 200;
const URGENT = 5;

const colorAt = (left: number) => (left > 0.5 ? '#7CF0B4' : left > 0.25 ? C.yellow : '#FF5C5A');

/** How long a question still runs. It ticks when time gets short. */
export function TimerRing({ endsAt, roundMs, offset, active, size = 48 }: TimerRingProps) {
  const calm = useCalm();
  const latest = useLatest({ calm, front: useNavFocused() });
  const [seconds, setSeconds] = useKeyedState(endsAt, Math.ceil(roundMs / 1000));
  const left = useSharedValue(1);
  const beat = useSharedValue(1);

  useEffect(() => {
    if (!active) {
      left.set(withTiming(0, { duration: STEP_MS, ...knowsCalm }));
      return;
    }
    const remaining = () => endsAt - (Date.now() + offset);
    left.set(Math.min(1, Math.max(0, remaining() / roundMs)));
    left.set(withTiming(0, { duration: Math.max(0, remaining()), easing: Easing.linear, ...knowsCalm }));
    let shown = Math.ceil(roundMs / 1000);
    const look = () => {
      const now = Math.max(0, Math.ceil(remaining() / 1000));
      if (now === shown) return;
      const before = shown;
      shown = now;
      setSeconds(now);
      if (!latest.current.front) return;
      if (now === 0 && before > 0) sfx.play('timeUp');
      if (now === 0 || now > URGENT) return;
      haptic.tick();
      sfx.play('tick', 0.6);
      if (!latest.current.calm) beat.set(withSequence(withTiming(1.12, { duration: 90 }), withSpring(1, { damping: 12, stiffness: 300, mass: 1 })));
    };
    const timer = setInterval(look, STEP_MS);
    return () => {
      clearInterval(timer);
      cancelAnimation(left);
    };
  }, [endsAt, roundMs, offset, active, latest, left, beat, setSeconds]);

  const shown = active ? seconds : 0;
  const r = (size - STROKE) / 2;
  const length = 2 * Math.PI * r;
  const draining = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - left.get()) }));
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: beat.get() }] }));
  const circle = { cx: size / 2, cy: size / 2, r, strokeWidth: STROKE, fill: 'none' };
  return (
    <Animated.View accessible role="timer" accessibilityLabel={`${shown} seconds left`} style={[styles.box, { width: size, height: size }, beating]}>
      <Svg aria-hidden width={size} height={size} style={styles.ring}>
        <Circle {...circle} stroke="rgba(255,255,255,0.15)" />
        <AnimatedCircle
          {...circle}
          stroke={colorAt((1000 * shown) / roundMs)}
          strokeLinecap="round"
          strokeDasharray={[length, length]}
          animatedProps={draining}
        />
      </Svg>
      <Text aria-hidden allowFontScaling={false} style={[styles.number, { fontSize: 0.38 * size }, active && shown <= URGENT && styles.urgent]}>
        {shown}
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
