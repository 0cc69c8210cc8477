/*
 * Draws the countdown of a round as a ring that empties round a figure. It runs no clock of its
 * own: the parent passes the seconds left, and a change of that prop starts the animations. Three
 * shared values carry the motion: part for the length of the arc, beat for the size of the whole
 * ring and glow for the red halo. Beat and glow run only in the last ten seconds and stay off in
 * calm mode.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Easing, useAnimatedProps, useAnimatedStyle, useSharedValue, withRepeat, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { useCalm } from '@/ui/calm';
import { knowsCalm } from '@/ui/ease';
import { C, F } from '@/ui/tokens';
import { formatClock } from './matchRules';

interface TimerRingProps {
  left: number;
  total: number;
  accent: string;
}

const AnimatedCircle = Animated.createAnimatedComponent(Circle);
const SIZE = 84;
const STROKE = 8;
/**
 * The stroke straddles the circle's line, so half of it on either side must fit: (84 − 8) / 2 =
 * 38.
 */
const RADIUS = (SIZE - STROKE) / 2;
/**
 * The circumference, about 238.8. It is also the dash length, so one dash covers the full circle.
 */
const LENGTH = 2 * Math.PI * RADIUS;
/**
 * Slightly under a second, so that with a tick each second the arc has arrived before the next one
 * starts. Linear easing keeps the ring from visibly speeding up and slowing down within a second.
 */
const draining = { duration: 950, easing: Easing.linear, ...knowsCalm };

/** The seconds of a round. The last ten are red and beat. */
export function TimerRing({ left, total, accent }: TimerRingProps) {
  const calm = useCalm();
  // Zero is left out: when time is up the beat and the glow stop, while the colour, which tests
  // only left <= 10, stays red.
  const urgent = left >= 1 && left <= 10;
  const color = left <= 10 ? C.red : accent;
  // A total of 0 gives an empty ring instead of a division by zero.
  const part = useSharedValue(total > 0 ? left / total : 0);
  const beat = useSharedValue(1);
  const glow = useSharedValue(0);

  useEffect(() => part.set(withTiming(total > 0 ? left / total : 0, draining)), [left, total, part]);
  useEffect(() => {
    // left is a dependency, so the beat repeats with each new second, and grows from 1.14 to 1.22
    // for the last three.
    if (urgent && !calm) beat.set(withSequence(withTiming(left <= 3 ? 1.22 : 1.14, { duration: 120 }), withSpring(1, { damping: 9, stiffness: 240, mass: 1 })));
  }, [urgent, calm, left, beat]);
  // Kept as a boolean so that the glow effect runs when the state flips and not at each second,
  // which would restart the pulse.
  const glows = urgent && !calm;
  useEffect(() => {
    const pulse = withSequence(withTiming(1, { duration: 450 }), withTiming(0.3, { duration: 450 }));
    // −1 repeats without end, so the other branch is needed to stop it: a new animation on the
    // same value replaces the running one.
    glow.set(glows ? withRepeat(pulse, -1) : withTiming(0, { duration: 200 }));
  }, [glows, glow]);

  // The offset hides the spent part. With 15 of 60 seconds left, part is 0.25 and the offset 0.75
  // × 238.8, about 179, which leaves a quarter of the circle drawn.
  const arc = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - part.get()) }));
  const beating = useAnimatedStyle(() => ({ transform: [{ scale: beat.get() }] }));
  const glowing = useAnimatedStyle(() => ({ opacity: 0.55 * glow.get(), transform: [{ scale: 1 + 0.12 * glow.get() }] }));

  return (
    <Animated.View accessible accessibilityLabel={`${left} seconds left`} aria-live={urgent ? 'polite' : 'off'} style={[styles.ring, beating]}>
      <Animated.View style={[styles.glow, glowing]} />
      <Svg width={SIZE} height={SIZE} style={styles.turned}>
        <Circle cx={SIZE / 2} cy={SIZE / 2} r={RADIUS} stroke="rgba(255,255,255,0.16)" strokeWidth={STROKE} fill={urgent ? 'rgba(8,12,20,0.7)' : 'none'} />
        <AnimatedCircle
          animatedProps={arc}
          cx={SIZE / 2}
          cy={SIZE / 2}
          r={RADIUS}
          stroke={color}
          strokeWidth={STROKE}
          strokeLinecap="round"
          strokeDasharray={LENGTH}
          fill="none"
        />
      </Svg>
      <View style={styles.middle}>
        <Text allowFontScaling={false} style={[styles.figure, left <= 10 && styles.late]}>
          {formatClock(left).slice(1)}
        </Text>
      </View>
    </Animated.View>
  );
}

/**
 * An SVG circle starts at three o'clock; the turned style brings that start to the top.
 */
const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE },
  glow: { ...StyleSheet.absoluteFill, borderRadius: SIZE / 2, backgroundColor: C.red },
  turned: { transform: [{ rotate: '-90deg' }] },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  figure: { fontFamily: F.display, fontSize: 24, letterSpacing: -0.6, fontVariant: ['tabular-nums'], color: C.white },
  late: { color: '#FF8A86' },
});
