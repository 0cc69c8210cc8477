/*
 * Draws a row of dots, one per round, that a screen reader takes as one element.
 */
import { StyleSheet, View } from 'react-native';

interface ProgressDotsProps {
  n: number;
  /**
   * Counts from 0 and may reach `n` once all is over: 5 of 5 still reads "Round 5 of 5", and no
   * dot is enlarged.
   */
  idx: number;
  /** Colours of the rounds that are over. */
  marks: readonly (string | null | undefined)[];
  accent: string;
}

/**
 * A mark wins over the accent, so a current round that has one shows its colour, still enlarged.
 */
export const ProgressDots = ({ n, idx, marks, accent }: ProgressDotsProps) => (
  <View accessible accessibilityLabel={`Round ${Math.min(idx + 1, n)} of ${n}`} style={styles.row}>
    {Array.from({ length: n }, (_, i) => (
      <View key={i} style={[styles.dot, { backgroundColor: marks[i] ?? (i === idx ? accent : '#DCE2E5') }, i === idx && styles.now]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 9, minHeight: 18 },
  dot: { width: 11, height: 11, borderRadius: 6 },
  now: { transform: [{ scale: 1.3 }] },
});
