/*
 * Draws a verdict as a one-line, upper-case pill whose fill colour and wording are both looked up
 * by the same verdict key.
 */
import { StyleSheet, Text } from 'react-native';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { VERDICT_COLOR } from '../maArt';
import { MA_VERDICT_LABEL, type MaVerdict } from '../maScore';

/**
 * Verdicts written in `C.ink`; one that isn't listed gets white text, so a new verdict with a pale
 * fill has to be added here.
 */
const ON_DARK_INK: readonly MaVerdict[] = ['ALL_TIME_BLOCKBUSTER', 'AVERAGE'];

export function VerdictChip({ v, small = false }: { v: MaVerdict; small?: boolean }) {
  const color = ON_DARK_INK.includes(v) ? C.ink : '#FFFFFF';
  return (
    <Text numberOfLines={1} {...dense} style={[styles.chip, small && styles.small, { backgroundColor: VERDICT_COLOR[v], color }]}>
      {MA_VERDICT_LABEL[v].toUpperCase()}
    </Text>
  );
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', paddingHorizontal: 12, paddingVertical: 5, borderRadius: 14, overflow: 'hidden', fontFamily: F.black, fontSize: 13, lineHeight: 17, letterSpacing: 0.5 },
  small: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, fontSize: 10.5, lineHeight: 14 },
});
