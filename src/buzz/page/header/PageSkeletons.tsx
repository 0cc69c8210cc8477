import { StyleSheet, View } from 'react-native';
import { Skeleton, SkeletonTone } from '@/ui/Skeleton';
import { radius } from '@/ui/tokens';

/** A Buzz page that is still loading. */
export function HeroSkeleton({ top }: { top: number }) {
  // The button's placeholder is 46 high like the hero's real buttons, and a radius of 23, half of
  // that, makes it a pill.
  return (
    <View>
      <View style={[styles.hero, { paddingTop: top + 66 }]}>
        <SkeletonTone tone="dark">
          <View style={styles.row}>
            <Skeleton w={84} h={84} r={26} />
            <View style={styles.words}>
              <Skeleton w="40%" h={14} r={7} />
              <Skeleton w="80%" h={28} r={10} />
            </View>
          </View>
          <Skeleton h={46} r={23} />
        </SkeletonTone>
      </View>
      <View style={styles.sections}>
        <Skeleton h={44} r={radius.md} />
        <HeavySections />
      </View>
    </View>
  );
}

/** Holds the place of sections that wait until the page has arrived. */
export const HeavySections = () => (
  <View style={styles.heavy}>
    <Skeleton h={150} r={radius.lg} />
    <Skeleton h={90} r={radius.lg} />
  </View>
);

/** A tab that is still loading. */
export const TabSkeleton = ({ grid = false }: { grid?: boolean }) =>
  grid ? (
    <View style={styles.grid}>
      {[0, 1, 2, 3].map((tile) => (
        <Skeleton key={tile} w="48%" h={150} r={radius.lg} />
      ))}
    </View>
  ) : (
    <View style={styles.sections}>
      <Skeleton h={44} r={radius.md} />
      <Skeleton w="70%" h={40} r={20} />
      <Skeleton w="55%" h={40} r={20} />
    </View>
  );

/**
 * Two tiles of 48% and a gap of 12 share a line only from an inner width of 300, where the spare
 * 4% is exactly 12. With 16 of padding on both sides that means a grid at least 332 wide.
 */
const styles = StyleSheet.create({
  hero: { gap: 16, paddingHorizontal: 16, paddingBottom: 18, borderBottomLeftRadius: 30, borderBottomRightRadius: 30, backgroundColor: '#2B1408' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  words: { flex: 1, gap: 10 },
  sections: { gap: 14, padding: 16 },
  heavy: { gap: 14 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12, padding: 16 },
});
