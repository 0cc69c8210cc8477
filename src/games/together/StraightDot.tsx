/*
 * Draws a small bar whose dot sits in the middle when the phone is straight, and moves aside and
 * turns yellow when it is not.
 */
import { StyleSheet, View } from 'react-native';
import { C } from '@/ui/tokens';

/** A spirit level: whether the phone is held straight. */
export const StraightDot = ({ ok }: { ok: boolean }) => (
  <View accessible accessibilityLabel={ok ? 'Phone is straight' : 'Hold the phone straight'} style={[styles.bar, !ok && styles.off]}>
    <View style={[styles.dot, !ok && styles.away]} />
  </View>
);

/**
 * Inside the borders 60 points remain, so the centred dot has 24 free on each side; a shift of 18
 * keeps it within the bar.
 */
const styles = StyleSheet.create({
  bar: { width: 64, height: 22, alignItems: 'center', justifyContent: 'center', borderRadius: 11, borderWidth: 2, borderColor: 'rgba(255,255,255,0.7)' },
  off: { borderColor: C.yellow },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: C.white },
  away: { backgroundColor: C.yellow, transform: [{ translateX: 18 }] },
});
