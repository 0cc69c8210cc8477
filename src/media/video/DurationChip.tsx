/*
 * Shows a length of time as a small chip in the lower left corner of a video.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { fmtTime } from '../mediaLabels';
import { vc } from '../videoStyles';

export function DurationChip({ seconds, style }: { seconds: number; style?: StyleProp<ViewStyle> }) {
  // Written as a negation so that NaN is hidden along with 0 and anything below it.
  if (!(seconds > 0)) return null;
  return (
    <View style={[styles.chip, vc.glass, vc.untouched, style]}>
      <Text style={[vc.text, vc.digits]}>{fmtTime(seconds)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { position: 'absolute', left: 10, bottom: 10, paddingHorizontal: 8, paddingVertical: 2, borderRadius: 999 },
});
