import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { juice } from '@/motion/juice';
import { jSpring } from '@/motion/springs';
import { useTrigger } from '@/motion/useTrigger';
import { useCalm } from '@/ui/calm';
import { F } from '@/ui/tokens';

interface CountdownProps {
  /** By the server's clock. */
  startsAt: number;
  /** The server's clock less the phone's. */
  offset: number;
}

/** Just past the change of a second. */
const LATE_MS = 10;
const FRAME_MS = 16;

/** Stands where the ball will be, so that the ticket can be read meanwhile. */
export function Countdown({ startsAt, offset }: CountdownProps) {
  const calm = useCalm();
  const [now, setNow] = useState(() => Date.now());
  const left = startsAt - (now + offset);
  const seconds = Math.max(0, Math.ceil(left / 1000));
  const scale = useSharedValue(1);

  useEffect(() => {
    if (seconds === 0) return;
    const remaining = startsAt - (Date.now() + offset);
    const timer = setTimeout(() => setNow(Date.now()), Math.max(FRAME_MS, (remaining % 1000) + LATE_MS));
    return () => clearTimeout(timer);
  }, [now, seconds, startsAt, offset]);

  const swell = () => {
    if (!calm) scale.set(withSequence(withTiming(1.25, { duration: 0 }), withSpring(1, jSpring.juicy)));
    if (seconds === 0) juice.whoosh();
    else if (seconds <= 3) juice.tick();
  };
  useTrigger(seconds, swell, true);

  const swelling = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <View accessible aria-live="assertive" style={styles.row}>
      <Animated.Text allowFontScaling={false} style={[styles.number, swelling]}>
        {seconds > 0 ? seconds : 'GO'}
      </Animated.Text>
      <Text style={styles.line}>Find the called number on your ticket and tap it.</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 88, paddingHorizontal: 18 },
  number: { width: 80, fontFamily: F.display, fontSize: 54, lineHeight: 66, textAlign: 'center', color: '#FFC21A' },
  line: { flex: 1, fontFamily: F.display, fontSize: 17, lineHeight: 22, color: '#FFFFFF' },
});
