/*
 * Shows progress as a label, a count and a bar that glides to its new width. The value is first
 * brought into range, and that one number feeds the text, the accessibility value and the bar, so
 * they agree. The bar's share lives in a shared value, so its animation runs without rendering the
 * component again.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { dense, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

interface LifeProgressProps {
  value: number;
  total: number;
  label: string;
  accent?: string;
  calm?: boolean;
}

export function LifeProgress({ value, total, label, accent = '#8BE35A', calm = false }: LifeProgressProps) {
  // With a total of 10, a value of 12 shows as 10/10 and −1 as 0/10.
  const shown = Math.min(total, Math.max(0, value));
  // A total of 0 would give 0/0, which is NaN and no valid width, so the bar stays empty.
  const part = total > 0 ? shown / total : 0;
  // Starts at the current share, so a restored round opens with its bar already filled.
  const filled = useSharedValue(part);
  // Runs when the share changes: calm jumps to it, otherwise it takes 220 ms.
  useEffect(() => {
    filled.set(calm ? part : withTiming(part, { duration: 220 }));
  }, [part, calm, filled]);
  // A share of 0.25 becomes a width of 25% of the track.
  const fill = useAnimatedStyle(() => ({ width: `${100 * filled.get()}%` }));
  return (
    <View accessible role="progressbar" aria-label={label} aria-valuemin={0} aria-valuemax={total} aria-valuenow={shown} style={styles.progress}>
      <View style={styles.words}>
        <Text {...fitOne(0.8)} style={styles.label}>
          {label}
        </Text>
        <Text {...dense} style={[styles.count, { color: accent }]}>
          {shown}/{total}
        </Text>
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, { backgroundColor: accent }, fill]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  progress: { gap: 4 },
  words: { flexDirection: 'row', gap: 8 },
  label: { flex: 1, minWidth: 0, fontFamily: F.bold, fontSize: 12, lineHeight: 16, color: C.white },
  count: { fontFamily: F.black, fontSize: 12, lineHeight: 16, fontVariant: ['tabular-nums'] },
  track: { height: 8, overflow: 'hidden', borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.12)' },
  fill: { height: 8, borderRadius: 4 },
});
