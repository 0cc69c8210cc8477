import { Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { typo } from '@/ui/tokens';

/** With so little room left the count stands out. */
const LITTLE_ROOM = 20;

/** How much of the room is written full. */
export function TextMeter({ length, max }: { length: number; max: number }) {
  const styles = useStyles();
  const c = useColors();
  const share = length / max;
  const backgroundColor = share > 0.9 ? c.red : share > 0.7 ? c.orange : c.primary;
  return (
    <View accessible accessibilityLabel={`${length} of ${max} characters`} style={styles.row}>
      <View style={styles.track}>
        <View style={[styles.fill, { backgroundColor, width: `${Math.min(100, share * 100)}%` }]} />
      </View>
      <Text {...dense} style={[styles.count, max - length <= LITTLE_ROOM && { color: c.danger }]}>
        {length} / {max}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  track: { flex: 1, height: 6, borderRadius: 3, backgroundColor: c.pressed, overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3 },
  count: { ...typo.captionStrong, fontVariant: ['tabular-nums'], color: c.textMuted },
}));
