import { StyleSheet, Text } from 'react-native';
import { C, radius, typo } from '@/ui/tokens';

/** Two days in a row are the first worth naming. */
export function StreakChip({ days = 0 }: { days?: number }) {
  return days >= 2 && <Text style={styles.chip}>{days}-day roast streak</Text>;
}

const styles = StyleSheet.create({
  chip: { ...typo.captionStrong, marginTop: 2, paddingHorizontal: 8, paddingVertical: 2, borderRadius: radius.xs, overflow: 'hidden', color: C.ink, backgroundColor: '#FF9600' },
});
