/*
 * Counts down to the start of the game in the place of the ball. The seconds come from the
 * server's start time corrected by the offset, and each change of them sets off one swell of the
 * number and perhaps a sound. At zero the number turns into GO.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { useSecondsLeft } from '@/games/rooms/stage/useSecondsLeft';
import { juice } from '@/motion/juice';
import { jSpring } from '@/motion/springs';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { useCalm } from '@/ui/calm';
import { F } from '@/ui/tokens';

interface CountdownProps {
  /** By the server's clock. */
  startsAt: number;
  /** The server's clock less the phone's. */
  offset: number;
}

/** Stands where the ball will be, so that the ticket can be read meanwhile. */
export function Countdown({ startsAt, offset }: CountdownProps) {
  const calm = useCalm();
  const active = useActive();
  const seconds = useSecondsLeft(startsAt, offset);
  const scale = useSharedValue(1);

  const swell = () => {
    // The timing of zero length makes the number jump to 1.25 before the spring brings it back to
    // 1.
    if (!calm) scale.set(withSequence(withTiming(1.25, { duration: 0 }), withSpring(1, jSpring.juicy)));
    // Comes after the swell, so a screen that isn't active stays silent but still moves.
    if (!active) return;
    // 3, 2 and 1 tick, 0 whooshes, and 4 or more make no sound.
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

/**
 * Height and number width match the row and ball in Ball, so the ticket doesn't jump when one
 * replaces the other.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 88, paddingHorizontal: 18 },
  number: { width: 80, fontFamily: F.display, fontSize: 54, lineHeight: 66, textAlign: 'center', color: '#FFC21A' },
  line: { flex: 1, fontFamily: F.display, fontSize: 17, lineHeight: 22, color: '#FFFFFF' },
});
