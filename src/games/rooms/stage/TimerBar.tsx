import { memo, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { cancelAnimation, Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { knowsCalm } from '@/ui/ease';
import { sfx } from '@/ui/sound/sfx';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { P } from './stageLook';
import { useSecondsLeft } from './useSecondsLeft';

interface TimerBarProps {
  /** By the server's clock. */
  endsAt: number;
  totalMs: number;
  /** The server's clock less the phone's. */
  offset: number;
  label?: string;
}

const URGENT = 5;

/** How long a phase still runs. Its last seconds tick. */
export const TimerBar = memo(function TimerBar({ endsAt, totalMs, offset, label }: TimerBarProps) {
  const left = useSharedValue(1);
  const seconds = useSecondsLeft(endsAt, offset);
  const active = useActive();
  useTrigger(seconds, () => {
    if (!active || seconds > URGENT) return;
    if (seconds === 0) return sfx.play('timeUp');
    haptic.tick();
    sfx.play('tick', 0.5);
  });
  useEffect(() => {
    const remaining = Math.max(0, endsAt - (Date.now() + offset));
    left.set(Math.min(1, remaining / Math.max(1, totalMs)));
    left.set(withTiming(0, { duration: remaining, easing: Easing.linear, ...knowsCalm }));
    return () => cancelAnimation(left);
  }, [endsAt, totalMs, offset, left]);

  const draining = useAnimatedStyle(() => ({ transform: [{ scaleX: Math.max(0.001, left.get()) }] }));
  const urgent = seconds <= URGENT;
  return (
    <View accessible role="timer" accessibilityLabel={`${seconds} seconds left`} style={styles.row}>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, urgent && { backgroundColor: P.bad }, draining]} />
      </View>
      <Text style={[styles.text, urgent && { color: P.softBad }]}>{label ? `${label} · ${seconds}s` : `${seconds}s`}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  track: { flex: 1, height: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.1)', overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3, backgroundColor: P.accent, transformOrigin: 'left' },
  text: { minWidth: 28, fontFamily: F.heavy, fontSize: 13, textAlign: 'right', fontVariant: ['tabular-nums'], color: P.dim },
});
