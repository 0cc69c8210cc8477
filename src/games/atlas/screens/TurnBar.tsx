/*
 * Shows the time left in a turn as a draining bar with a number under it. The two run separately:
 * the number comes from useSecondsLeft, while the bar is one linear animation started from the
 * time remaining. Both rest on endsAt and offset, which keeps them in step.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, Easing, interpolateColor, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { P } from '@/games/rooms/stage/stageLook';
import { useSecondsLeft } from '@/games/rooms/stage/useSecondsLeft';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { knowsCalm } from '@/ui/ease';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

interface TurnBarProps {
  /** By the server's clock. */
  endsAt: number;
  /**
   * The full length of the turn in milliseconds, the same unit as endsAt.
   */
  total: number;
  offset: number;
}

/**
 * Paired stops keep each colour flat and squeeze the change into a thousandth of the bar: red
 * below a quarter, the warning colour up to a half, green above.
 */
const STEPS = [0, 0.249, 0.25, 0.499, 0.5, 1];
const COLOURS = [P.bad, P.bad, P.warn, P.warn, '#58CC02', '#58CC02'];

export const TurnBar = memo(function TurnBar({ endsAt, total, offset }: TurnBarProps) {
  const left = useSharedValue(1);
  const seconds = useSecondsLeft(endsAt, offset);
  const active = useActive();
  useTrigger(seconds, () => {
    // Ticks at 3, 2 and 1, not at 0, and stays quiet while the screen is inactive.
    if (!active || seconds === 0 || seconds > 3) return;
    haptic.tick();
    sfx.play('tick', 0.5);
  });
  useEffect(() => {
    // Adding offset turns the phone's time into the server's. With 5000 ms left of 20000 the bar
    // starts at 0.25 and reaches 0 at endsAt; a turn already over gives 0.
    const remaining = Math.max(0, endsAt - (Date.now() + offset));
    left.set(Math.min(1, remaining / total));
    left.set(withTiming(0, { duration: remaining, easing: Easing.linear, ...knowsCalm }));
    // Stops the old run before new props start another, and on unmount.
    return () => cancelAnimation(left);
  }, [endsAt, total, offset, left]);
  const draining = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(left.get(), STEPS, COLOURS),
    transform: [{ scaleX: Math.max(0.001, left.get()) }],
  }));
  return (
    <View accessible role="timer" accessibilityLabel={`${seconds} seconds left`} style={styles.bar}>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, draining]} />
      </View>
      <Text maxFontSizeMultiplier={1.3} style={styles.seconds}>
        {seconds}s
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { gap: 2 },
  track: { height: 9, overflow: 'hidden', borderRadius: 5, backgroundColor: 'rgba(255,255,255,0.14)' },
  fill: { height: 9, borderRadius: 5, transformOrigin: 'left' },
  seconds: { fontFamily: F.black, fontSize: 13, lineHeight: 17, textAlign: 'right', fontVariant: ['tabular-nums'], color: P.dim },
});
