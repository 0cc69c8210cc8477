/*
 * Lays out the numbers 1 to 90 row by row and colours those called, with the latest in a colour of
 * its own. The grid is one image to screen readers, which hear only how many were called.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { F } from '@/ui/tokens';

interface BoardProps {
  called: ReadonlySet<number>;
  last?: number | null;
  /**
   * Must divide 90: 18 gives five rows and 15 gives six, while a fractional row count would be cut
   * down and lose the last numbers.
   */
  columns?: number;
  cellHeight?: number;
}

/** All ninety numbers, with those that were called. */
export const Board = memo(function Board({ called, last, columns = 18, cellHeight = 15.5 }: BoardProps) {
  return (
    <View accessible role="img" aria-label={`${called.size} numbers called`} style={styles.board}>
      {Array.from({ length: 90 / columns }, (_, row) => (
        <View key={row} style={styles.row}>
          {Array.from({ length: columns }, (__, column) => {
            // With 18 columns, row 2 and column 3 hold 2 * 18 + 3 + 1 = 40.
            const n = row * columns + column + 1;
            // Each spot gets plain values instead of the set, so a new set redraws only the spots
            // that changed.
            return <Spot key={n} n={n} on={called.has(n)} isLast={n === last} height={cellHeight} />;
          })}
        </View>
      ))}
    </View>
  );
});

const Spot = memo(function Spot({ n, on, isLast, height }: { n: number; on: boolean; isLast: boolean; height: number }) {
  return (
    <View style={[styles.spot, { height }, on && styles.on, isLast && styles.last]}>
      <Text allowFontScaling={false} style={[styles.text, { lineHeight: height }, on && styles.onText, isLast && styles.lastText]}>
        {n}
      </Text>
    </View>
  );
});

const styles = StyleSheet.create({
  board: { gap: 2, marginHorizontal: 8 },
  row: { flexDirection: 'row', gap: 2 },
  spot: { flex: 1, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.07)' },
  on: { backgroundColor: '#A97AF5' },
  last: { backgroundColor: '#FFC21A' },
  text: { fontFamily: F.heavy, fontSize: 10.5, textAlign: 'center', color: 'rgba(255,255,255,0.62)' },
  onText: { color: '#081216' },
  lastText: { color: '#081216' },
});
