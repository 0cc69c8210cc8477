/*
 * Shows a label over a value in a card whose top edge and label share one tone, read out as a
 * single "label: value" phrase.
 */
import { Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { makeCouplesStyles } from '../kit/theme';

/** What one of the two said. */
export function Side({ label, value, tone }: { label: string; value: string; tone: string }) {
  const s = useStyles();
  return (
    <View accessible accessibilityLabel={`${label}: ${value}`} style={[s.side, { borderTopColor: tone }]}>
      <Text {...fitOne()} style={[s.label, { color: tone }]}>
        {label}
      </Text>
      <Text style={s.value}>{value}</Text>
    </View>
  );
}

/**
 * With `flex: 1` and no minimum width, two of these in a row share it equally, however long either
 * value is.
 */
const useStyles = makeCouplesStyles((c) => ({
  side: { flex: 1, minWidth: 0, gap: 4, padding: 14, borderRadius: 16, borderTopWidth: 3, backgroundColor: c.glass },
  label: { fontFamily: F.heavy, fontSize: 12, letterSpacing: 0.8, textTransform: 'uppercase' },
  value: { fontFamily: F.bold, fontSize: 17, lineHeight: 22, color: c.text },
}));
