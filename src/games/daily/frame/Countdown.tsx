/*
 * Shows the time left until midnight in India as a line of text that ticks while its screen has
 * focus. The state holds the last measured remainder in milliseconds, and the text is worked out
 * from it on every render. Each tick measures afresh, so the lateness of single timers never adds
 * up.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { twoDigits } from '@/core/time';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { msUntilIstMidnight } from '../../puzzles/dayKeys';

export function countdownText(ms: number): string {
  // Part seconds are dropped and a negative remainder counts as 0. With 3,725,900 ms there are
  // 3725 seconds: 1 hour, 2 minutes, 5 seconds.
  const seconds = Math.max(0, Math.floor(ms / 1000));
  return `${Math.floor(seconds / 3600)}h ${twoDigits(Math.floor(seconds / 60) % 60)}m ${twoDigits(seconds % 60)}s`;
}

/** Until there are new puzzles. It rests while nobody looks. */
export function Countdown({ style }: { style?: StyleProp<TextStyle> }) {
  const [ms, setMs] = useState(() => msUntilIstMidnight());
  useFocusEffect(
    useCallback(() => {
      let timer: ReturnType<typeof setTimeout>;
      const tick = () => {
        const left = msUntilIstMidnight();
        setMs(left);
        // Waits for the odd milliseconds first: with 5300 left the next tick comes after 300. On a
        // full second the rest is 0, which would fire at once, so it waits 1000.
        timer = setTimeout(tick, left % 1000 || 1000);
      };
      tick();
      return () => clearTimeout(timer);
    }, []),
  );
  const text = countdownText(ms);
  return (
    <Text {...dense} numberOfLines={1} accessibilityLabel={`New puzzles in ${text}`} style={[styles.large, style]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  large: { fontFamily: F.display, fontSize: 28, color: C.ink, fontVariant: ['tabular-nums'] },
});
