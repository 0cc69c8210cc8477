/*
 * Shows a round's time in a small chip. The first render takes the seconds from elapsed, and an
 * interval asks again once a second while running is true, so a late tick does not add up to a
 * wrong time.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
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
  // When running turns false the interval is cleared and the last reading stays on show. A new
  // elapsed function restarts the interval, so callers should keep its identity stable.
  useEffect(() => {
    if (!running) return;
    const timer = setInterval(() => setSeconds(elapsed()), 1000);
    return () => clearInterval(timer);
  }, [running, elapsed]);
  return (
    <View accessible accessibilityLabel={`${seconds} seconds`} style={styles.chip}>
      <Icon name="timer" size={16} color={C.muted} weight="bold" />
      <Text {...dense} style={styles.time}>
        {minutesAndSeconds(seconds)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 999,
    backgroundColor: C.white,
  },
  time: { fontFamily: F.heavy, fontSize: 13.5, lineHeight: 18, fontVariant: ['tabular-nums'], color: C.ink },
});
