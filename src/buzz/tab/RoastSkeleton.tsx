/*
 * Stacks two blocks of fixed height as one accessible element, so a screen reader says "Loading
 * roasts" once and not block by block.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/ui/Skeleton';
import { radius } from '@/ui/tokens';

/** Keeps the place of roasts while they load. */
export function RoastSkeleton() {
  return (
    <View accessible aria-label="Loading roasts" style={styles.list}>
      <Skeleton h={132} r={radius.lg} />
      <Skeleton h={132} r={radius.lg} />
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 12, paddingTop: 16 } });
