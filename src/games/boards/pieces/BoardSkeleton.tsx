/*
 * Holds the place of a board while it loads, with three faces above a number of plain rows. The
 * whole is announced as a single 'Loading leaderboard', so the grey shapes aren't read out one by
 * one.
 */
import { StyleSheet, View } from 'react-native';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { Skeleton } from '@/ui/Skeleton';
import { radius } from '@/ui/tokens';

/**
 * The larger one in the middle stands for the winner.
 */
const FACES = [54, 68, 54];

export function BoardSkeleton({ rows = 6 }: { rows?: number }) {
  return (
    <View {...spokenAsOne('Loading leaderboard')}>
      <View style={styles.podium}>
        {FACES.map((size, i) => (
          <View key={i} style={styles.place}>
            <Skeleton w={size} h={size} r={size / 2} />
            <Skeleton w={56} h={10} />
          </View>
        ))}
      </View>
      {Array.from({ length: rows }, (_, i) => (
        <Skeleton key={i} h={52} r={radius.md} style={styles.row} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  podium: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-evenly', paddingVertical: 20 },
  place: { alignItems: 'center', gap: 8 },
  row: { marginBottom: 8 },
});
