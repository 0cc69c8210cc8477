/*
 * Draws grey blocks in the rough shape of a loading list, a heading with three cards and a heading
 * with a rail of minis, and is read out as one item.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/ui/Skeleton';

/** Keeps the place of a Buzz list while it loads. */
export function BuzzSkeleton() {
  return (
    <View accessible aria-label="Loading Buzz" style={styles.list}>
      <Skeleton h={22} w="45%" />
      {[0, 1, 2].map((card) => (
        <Skeleton key={card} h={168} r={20} />
      ))}
      <Skeleton h={22} w="55%" />
      <View style={styles.rail}>
        {[0, 1, 2].map((mini) => (
          <Skeleton key={mini} h={150} w={128} r={20} />
        ))}
      </View>
    </View>
  );
}

/**
 * Three minis of 128 with two gaps of 12 take 408, wider than many phones; overflow cuts off the
 * rest, as a rail would.
 */
const styles = StyleSheet.create({ list: { gap: 12 }, rail: { flexDirection: 'row', gap: 12, overflow: 'hidden' } });
