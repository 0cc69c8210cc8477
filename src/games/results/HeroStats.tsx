/*
 * Shows the stats as equal columns, each with a small picture and a formatted value above its
 * label. The picture is the stat's own art or else its icon in the accent colour. From the fourth
 * stat on the columns turn narrow, with less padding, smaller figures and the picture above the
 * value.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { fitLines, fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { fmtScore } from './fmtScore';

export interface HeroStat {
  /**
   * Also the React key, so the labels in one strip have to differ.
   */
  label: string;
  value: number | string;
  icon: IconName;
  /** A drawing in place of the icon. */
  art?: ReactNode;
}

/** A value that brings its own picture. */
const PICTURED = /^\p{Extended_Pictographic}/u;

/** The numbers behind a result, side by side. */
export function HeroStats({ stats, accent }: { stats: readonly HeroStat[]; accent: string }) {
  const many = stats.length > 3;
  // A value that begins with an emoji gets no icon beside it, but art that is given still shows.
  // An emoji further back, as in a number followed by a flame, doesn't count. The dividing line
  // belongs to the later column, so the first has none.
  return (
    <View style={styles.strip}>
      {stats.map(({ label, value, icon, art }, i) => (
        <View key={label} accessible accessibilityLabel={`${label}: ${fmtScore(value)}`} style={[styles.stat, many && styles.narrow, i > 0 && styles.next]}>
          <View style={[styles.top, many && styles.stacked]}>
            {art ?? (PICTURED.test(String(value)) ? null : <Icon name={icon} size={14} color={accent} weight="fill" />)}
            <Text {...fitOne(0.6)} style={[styles.value, many && styles.smaller]}>
              {fmtScore(value)}
            </Text>
          </View>
          <Text {...fitLines(2, 0.75)} style={styles.label}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { alignSelf: 'stretch', flexDirection: 'row', paddingVertical: 7, borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.08)' },
  stat: { flex: 1, minWidth: 0, alignItems: 'center', paddingHorizontal: 6 },
  next: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: 'rgba(255,255,255,0.3)' },
  top: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  value: { flexShrink: 1, fontFamily: F.display, fontSize: 19, lineHeight: 24, color: C.white, fontVariant: ['tabular-nums'] },
  narrow: { paddingHorizontal: 3 },
  stacked: { flexDirection: 'column', gap: 1 },
  smaller: { fontSize: 16, lineHeight: 20 },
  label: { fontFamily: F.bold, fontSize: 11, lineHeight: 14, textAlign: 'center', color: 'rgba(255,255,255,0.68)' },
});
