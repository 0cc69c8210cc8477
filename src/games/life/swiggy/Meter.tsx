/*
 * Draws a labelled bar that glides to its new level, or jumps there when calm. The text comes from
 * the caller and is not derived from the level, so it can show a value that the bar can't.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { dense, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';

interface MeterProps {
  label: string;
  text: string;
  /** How full it is, from 0 to 1. */
  frac: number;
  color: string;
  calm: boolean;
}

const LOW = 0.2;

export function Meter({ label, text, frac, color, calm }: MeterProps) {
  // Keeps the bar inside its track: a level of -0.3 is drawn empty, 1.2 full.
  const part = Math.min(1, Math.max(0, frac));
  // Strictly below the limit, so exactly 0.2 keeps its normal colour.
  const low = frac < LOW;
  // Starts at the current level, so nothing moves on the first render.
  const filled = useSharedValue(part);
  useEffect(() => {
    filled.set(calm ? part : withTiming(part, { duration: 420 }));
  }, [part, calm, filled]);
  // Read from the shared value, so the width animates without rendering the component again.
  const fill = useAnimatedStyle(() => ({ width: `${100 * filled.get()}%` }));
  return (
    <View accessible accessibilityLabel={`${label}: ${text}`} style={styles.meter}>
      <View style={styles.words}>
        <Text {...dense} style={styles.label}>
          {label}
        </Text>
        <Text {...fitOne(0.8)} style={[styles.text, low && styles.low]}>
          {text}
        </Text>
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, { backgroundColor: low ? C.red : color }, fill]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  meter: { flex: 1, minWidth: 0, gap: 3 },
  words: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 6 },
  label: { fontFamily: F.bold, fontSize: 12.5, lineHeight: 18, color: 'rgba(255,255,255,0.8)' },
  text: { flexShrink: 1, fontFamily: F.display, fontSize: 17, lineHeight: 21, color: C.white },
  low: { color: '#FF9C92' },
  track: { height: 10, overflow: 'hidden', borderRadius: 5, backgroundColor: 'rgba(255,255,255,0.16)' },
  fill: { height: 10, borderRadius: 5 },
});
