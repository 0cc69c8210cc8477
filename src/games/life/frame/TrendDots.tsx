/*
 * Draws one dash for each step of a round: coloured when done, white for the current one, faint
 * for those ahead. Screen readers get the whole row as a single progress bar.
 */
import { StyleSheet, View } from 'react-native';
import { C } from '@/ui/tokens';
import { NEON } from './trendLook';

interface TrendDotsProps {
  total: number;
  done: number;
  /** Colours of what is done. */
  marks?: readonly string[];
}

/**
 * With a total of 5, 2 done and one mark, the dashes are that mark, lime, white, faint, faint.
 * When all are done, none is white.
 */
export const TrendDots = ({ total, done, marks = [] }: TrendDotsProps) => (
  <View
    accessible
    accessibilityRole="progressbar"
    accessibilityLabel={`${done} of ${total} completed`}
    accessibilityValue={{ min: 0, max: total, now: done }}
    style={styles.row}
  >
    {Array.from({ length: total }, (_, i) => (
      <View
        key={i}
        style={[styles.dash, { backgroundColor: i < done ? (marks[i] ?? NEON.lime) : i === done ? C.white : 'rgba(255,255,255,0.15)' }]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  dash: { width: 22, height: 6, borderRadius: 3 },
});
