/*
 * Draws a gavel inside a tilted ring from plain views, scaled by size and in a single colour.
 */
import { StyleSheet, View } from 'react-native';

/** The court's seal. */
export function GavelStamp({ color, size = 54 }: { color: string; size?: number }) {
  const paint = { backgroundColor: color };
  // Absolute children are placed from inside the ring's border, so the left offsets take off its 3
  // points. At size 54 the bar is 27 wide with left 10.5, which is 13.5 from the outer edge and so
  // centred.
  return (
    <View style={[styles.ring, { width: size, height: size, borderRadius: size / 2, borderColor: color }]}>
      <View style={[styles.bar, paint, { width: size * 0.5, height: size * 0.12, left: size * 0.25 - 3, top: size * 0.44 - 5, transform: [{ rotate: '35deg' }] }]} />
      <View style={[styles.head, paint, { width: size * 0.22, height: size * 0.34, left: size * 0.22 - 3, top: size * 0.2 - 3, transform: [{ rotate: '35deg' }] }]} />
      <View style={[styles.base, paint, { width: size * 0.5, left: size * 0.25 - 3, bottom: size * 0.16 - 3 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { borderWidth: 3, transform: [{ rotate: '-14deg' }], pointerEvents: 'none' },
  bar: { position: 'absolute', borderRadius: 3 },
  head: { position: 'absolute', borderRadius: 4 },
  base: { position: 'absolute', height: 3, borderRadius: 2 },
});
