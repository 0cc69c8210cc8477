/*
 * Turns a password's score into four segments, filled from the left, and a spoken label.
 */
import { StyleSheet, View } from 'react-native';
import { passwordStrength, STRENGTH_LABELS } from '../passwordRules';
import { useAuthTheme } from './authTheme';

/**
 * Indexed by the score, so a score of 2 fills two segments in yellow. Zero has no colour; 3 and 4
 * share green and differ by the number filled.
 */
const BLOCKS = [undefined, 'pink', 'yellow', 'green', 'green'] as const;

export function StrengthMeter({ password }: { password: string }) {
  const { block, outline } = useAuthTheme();
  const score = passwordStrength(password);
  const name = BLOCKS[score];
  return (
    <View style={styles.row} accessible role="img" aria-label={`Password strength: ${STRENGTH_LABELS[score]}`}>
      {[1, 2, 3, 4].map((n) => {
        const fill = n <= score && name ? block[name] : undefined;
        return <View key={n} style={[styles.segment, { backgroundColor: fill, borderColor: fill ?? outline }]} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  segment: { flex: 1, height: 8, borderWidth: 1, borderRadius: 4 },
});
