/*
 * Shows one line of game status: a label and a hint on the left, a large value on the right. The
 * accent colours the left edge and the value together, so the two always match.
 */
import { StyleSheet, Text, View } from 'react-native';
import { dense, fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { NEON, trendStyles } from './trendLook';

interface TrendStatusProps {
  label: string;
  value: string;
  detail: string;
  accent?: string;
}

/**
 * Later styles win, so the order matters: the shared card comes first, then the local changes,
 * then the accent. Polite live region means Android reads a changed value without interrupting
 * speech.
 */
export const TrendStatus = ({ label, value, detail, accent = NEON.cyan }: TrendStatusProps) => (
  <View style={[trendStyles.card, styles.card, { borderLeftColor: accent }]}>
    <View style={styles.words}>
      <Text {...dense} style={trendStyles.label}>
        {label}
      </Text>
      <Text {...fitLines(2, 0.75)} style={trendStyles.hint}>
        {detail}
      </Text>
    </View>
    <Text {...dense} accessibilityLiveRegion="polite" style={[styles.value, { color: accent }]}>
      {value}
    </Text>
  </View>
);

/**
 * Overrides the shared card's radius of 20 with 16 and widens only its left border.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12, paddingVertical: 7, borderRadius: 16, borderLeftWidth: 4 },
  words: { flex: 1, minWidth: 0 },
  value: { fontFamily: F.display, fontSize: 24, lineHeight: 30 },
});
