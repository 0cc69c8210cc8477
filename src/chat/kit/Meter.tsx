/*
 * Draws a row of bars that moves one place to the left at each tick while active. When active
 * ends, the timer is cleared and the last levels stay as they are.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useColors } from '@/ui/theme';
import { STATUS_MS } from './useVoiceRecorder';

/**
 * Keeps silence visible: a bar at 0.08 is 4 + 22 × 0.08 = 5.76 high, while one at 1 is 26, within
 * the row's 28.
 */
const FLOOR = 0.08;
const START: readonly number[] = Array.from({ length: 14 }, () => FLOOR);

interface MeterProps {
  /** How loud it is now, 0 to 1. */
  level: number;
  active: boolean;
}

/** How loud the last moments were, the newest at the right. */
export function Meter({ level, active }: MeterProps) {
  const { danger } = useColors();
  const [levels, setLevels] = useState(START);
  // As an effect event it reads the latest level without being a dependency, so a new level
  // doesn't restart the timer. The first entry goes and one is added, which keeps the count at 14.
  const shift = useEffectEvent(() => setLevels(([, ...later]) => [...later, Math.max(FLOOR, level)]));
  useEffect(() => {
    if (!active) return;
    const timer = setInterval(() => shift(), STATUS_MS);
    return () => clearInterval(timer);
  }, [active]);
  return (
    <View aria-hidden style={styles.row}>
      {levels.map((v, place) => (
        <View key={place} style={[styles.bar, { height: 4 + 22 * v, opacity: 0.4 + 0.6 * v, backgroundColor: danger }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // Where it is narrow, the oldest go.
  row: { flexShrink: 1, height: 28, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 3, overflow: 'hidden' },
  bar: { flexShrink: 0, width: 3, borderRadius: 2 },
});
