/*
 * Covers a card with a plain coloured button that opens after being held for 600 ms; a short tap
 * does nothing. Screen readers get an activate action that calls the same onReveal, so they need
 * no long press.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { F } from '@/ui/tokens';
import type { FoilProps } from './FoilProps';

/** For phones and browsers that can't draw the foil. */
export const HoldFoil = ({ width, height, color, onReveal }: FoilProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="Press and hold to open the card"
    accessibilityActions={[{ name: 'activate', label: 'Open' }]}
    onAccessibilityAction={onReveal}
    delayLongPress={600}
    onLongPress={onReveal}
    style={[styles.foil, { width, height, backgroundColor: color }]}
  >
    <Text style={styles.text}>Press and hold to open</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  foil: { alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: F.bold, fontSize: 16, color: '#0E1A1F' },
});
