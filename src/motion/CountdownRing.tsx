/*
 * Counts down to a deadline in two ways that share the same end time. The ring is one linear
 * animation on the UI thread, while the number comes from a chain of timeouts on the JS thread,
 * each of which reads the clock again. The chain also gives the ticks and the beats of the last
 * seconds, and calls `onDone` at zero. A change of deadline, total, run key or `running` clears
 * both and starts them anew.
 */
import { type ReactNode, memo, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  cancelAnimation,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, type CircleProps } from 'react-native-svg';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { C, F } from '@/ui/tokens';
import { jSpring, juice } from './juice';
import { useLatest } from './useLatest';

interface CountdownRingProps {
  /** Seconds. */
  total: number;
  /** Milliseconds since 1970; without it, `total` seconds after the start. */
  endsAt?: number;
  /** A change starts the count again. */
  runKey?: unknown;
  running?: boolean;
  size?: number;
  stroke?: number;
  color?: string;
  urgentColor?: string;
  track?: string;
  /** The last seconds, which tick. */
  urgentAt?: number;
  onDone?: () => void;
  /** In place of the number. */
  children?: ReactNode;
  textColor?: string;
  style?: StyleProp<ViewStyle>;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** Just past the change of a second. */
const LATE_MS = 15;

/** A ring that drains towards a deadline, ticks at the end and says when time is up. */
export const CountdownRing = memo(function CountdownRing({
  total,
  endsAt,
  runKey,
  running = true,
  size = 56,
  stroke = 6,
  color = C.green,
  urgentColor = C.red,
  track = 'rgba(255,255,255,0.15)',
  urgentAt = 3,
  onDone,
  children,
  textColor = '#FFFFFF',
  style,
}: CountdownRingProps) {
  const calm = useCalm();
  const [seconds, setSeconds] = useState(total);
  const left = useSharedValue(1);
  const beat = useSharedValue(1);
  // `calm` and `urgentAt` are read once as a run starts, but `onDone` and `active` at the moment
  // they are needed. None of them restarts the count.
  const latest = useLatest({ calm, urgentAt, onDone, active: useActive() });

  useEffect(() => {
    // Stopping leaves the number and the ring where they are. Without `endsAt`, running again
    // starts from the full total.
    if (!running) return;
    const { calm: still, urgentAt: lastSeconds } = latest.current;
    const end = endsAt ?? Date.now() + 1000 * total;
    const remaining = () => Math.max(0, end - Date.now());
    let timer: ReturnType<typeof setTimeout>;
    let shown: number | null = null;

    const step = () => {
      const ms = remaining();
      // Rounded up, so 2100 ms shows 3, and 0 appears only when no time is left.
      const now = Math.ceil(ms / 1000);
      if (now !== shown) {
        shown = now;
        setSeconds(now);
        // Returning before the next timeout ends the chain, so a run calls `onDone` at most once.
        if (now === 0) {
          latest.current.onDone?.();
          return;
        }
        if (now <= lastSeconds) {
          if (latest.current.active) juice.tick();
          if (!still) beat.set(withSequence(withTiming(1.14, { duration: 90 }), withSpring(1, jSpring.juicy)));
        }
      }
      // Waits for the next change of second: at 2100 ms left it sleeps 115 and wakes at about
      // 1985, which shows 2. Since each step measures from the deadline, late timers don't add up.
      // One that wakes too early finds the same second and just waits again.
      timer = setTimeout(step, (ms % 1000) + LATE_MS);
    };

    // A run may join late: with a total of 20 and 5 seconds left the ring starts at a quarter. A
    // deadline further off than the total starts at a full ring, which drains more slowly.
    left.set(Math.min(1, remaining() / (1000 * total)));
    left.set(withTiming(0, { duration: remaining(), easing: Easing.linear, ...knowsCalm }));
    step();
    return () => {
      clearTimeout(timer);
      cancelAnimation(left);
    };
  }, [endsAt, runKey, running, total, left, beat, latest]);

  // A stroke lies half on each side of its circle. Size 56 with a stroke of 6 gives a radius of
  // 25, so the outer edge just touches the box at 28.
  const centre = size / 2;
  const radius = (size - stroke) / 2;
  const circle = { cx: centre, cy: centre, r: radius, strokeWidth: stroke, fill: 'none' };
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: beat.get() }] }));

  return (
    <Animated.View style={[styles.box, { width: size, height: size }, style, beating]}>
      <Svg width={size} height={size} style={styles.ring}>
        <Circle {...circle} stroke={track} />
        <Arc {...circle} left={left} stroke={color} />
        <Arc {...circle} left={left} stroke={urgentColor} urgent />
      </Svg>
      {children ?? (
        <Text
          allowFontScaling={false}
          style={{ fontFamily: F.black, fontSize: 0.36 * size, color: seconds <= urgentAt ? urgentColor : textColor }}
        >
          {seconds}
        </Text>
      )}
    </Animated.View>
  );
});

interface ArcProps extends CircleProps {
  r: number;
  left: SharedValue<number>;
  urgent?: boolean;
}

/** The arc in one of its colours. Both are drawn, one of them clear: in a browser the colour of a stroke can't move. */
function Arc({ left, urgent = false, ...circle }: ArcProps) {
  const length = 2 * Math.PI * circle.r;
  const draining = useAnimatedProps(() => {
    // The colours cross between 0.31 and 0.30 of the ring; at 0.305 each is half clear. This goes
    // by the share of time left, whereas `urgentAt` goes by seconds and colours the number.
    const late = Math.min(1, Math.max(0, (0.31 - left.get()) / 0.01));
    return { strokeDashoffset: length * (1 - left.get()), strokeOpacity: urgent ? late : 1 - late };
  });
  return <AnimatedCircle {...circle} strokeLinecap="round" strokeDasharray={[length, length]} animatedProps={draining} />;
}

/**
 * An SVG circle begins at three o'clock; the quarter turn back puts the start of the arc at the
 * top.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', top: 0, left: 0, transform: [{ rotate: '-90deg' }] },
});
