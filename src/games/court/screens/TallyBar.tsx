/*
 * Turns two vote counts into one bar, a red fill for guilty over a green track that shows through
 * as the rest. The share is worked out on each render, and the fill glides to its new width.
 */
import { StyleSheet, Text, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { F } from '@/ui/tokens';

/** How the votes stand. */
export function TallyBar({ guilty, notGuilty }: { guilty: number; notGuilty: number }) {
  const total = guilty + notGuilty;
  // Before the first vote the bar stands in the middle, which also avoids dividing 0 by 0. With 3
  // guilty and 1 not guilty the fill takes 75%.
  const share = total ? guilty / total : 0.5;
  const filled = useAnimatedStyle(() => ({ width: withTiming(`${share * 100}%`, { duration: 320 }) }));
  return (
    <View accessible aria-label={`${guilty} guilty, ${notGuilty} not guilty`} style={styles.box}>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, filled]} />
      </View>
      <View style={styles.row}>
        <Text style={[styles.text, styles.guilty]}>GUILTY {guilty}</Text>
        <Text style={[styles.text, styles.free]}>{notGuilty} NOT GUILTY</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 5 },
  track: { height: 16, borderRadius: 8, overflow: 'hidden', backgroundColor: '#46A302' },
  fill: { height: 16, backgroundColor: '#FF4B4B' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontFamily: F.black, fontSize: 12.5 },
  guilty: { color: '#FF7A7A' },
  free: { color: '#7BE32B' },
});
