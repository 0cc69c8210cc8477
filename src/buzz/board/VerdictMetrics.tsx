/*
 * Shows the two metrics of a verdict side by side, primary first, in tiles of equal width. It only
 * lays out the labels and values it is given and computes nothing.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { buzzWarm } from '../buzzWarm';
import type { BuzzCategoryVerdict } from './categoryVerdict';

/** The two figures behind a verdict. */
export function VerdictMetrics({ primaryMetric, secondaryMetric }: Pick<BuzzCategoryVerdict, 'primaryMetric' | 'secondaryMetric'>) {
  // The label is also the React key, so the two metrics need different labels.
  const styles = useStyles();
  return (
    <View style={styles.metrics}>
      {[primaryMetric, secondaryMetric].map(({ label, value }) => (
        <View key={label} style={styles.metric}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The scheme is needed besides the colours because buzzWarm takes both to give the tile
 * background.
 */
const useStyles = makeStyles((c, scheme) => ({
  metrics: { flexDirection: 'row', gap: 8 },
  metric: { flex: 1, gap: 2, padding: 10, borderRadius: radius.sm, backgroundColor: buzzWarm(scheme, c).softBg },
  label: { ...typo.caption, fontSize: 12, color: c.textMuted },
  value: { fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: c.text },
}));
