import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { minutesAndSeconds } from '@/core/time';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

interface TimerChipProps {
  running: boolean;
  elapsed: () => number;
}

/** Only the chip is drawn again as the time goes by. */
export function TimerChip({ running, elapsed }: TimerChipProps) {
  const [seconds, setSeconds] = useState(elapsed);
  useEffect(() => {
    if (!running) return;
    const timer = setInterval(() => setSeconds(elapsed()), 1000);
    return () => clearInterval(timer);
  }, [running, elapsed]);
  return (
    <Text {...dense} accessibilityLabel={`${seconds} seconds`} style={styles.chip}>
      ⏱️ {minutesAndSeconds(seconds)}
    </Text>
  );
}

const styles = StyleSheet.create({
  chip: {
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 999,
    fontFamily: F.heavy,
    fontSize: 13.5,
    lineHeight: 18,
    fontVariant: ['tabular-nums'],
    color: C.ink,
    backgroundColor: C.white,
  },
});
