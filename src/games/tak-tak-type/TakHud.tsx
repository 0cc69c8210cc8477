/*
 * Draws the status row of a game: speed, accuracy, combo and score, with a line counter when `zen`
 * is set. It keeps no state, so what it shows follows straight from its props.
 */
import { StyleSheet, Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { fmtScore } from '../results/fmtScore';
import { TAK_PAL } from './takLook';
import { TAK_ZEN_LINES } from './takRules';

interface HudProps {
  score: number;
  wpm: number;
  acc: number;
  mult: number;
  lines: number;
  zen: boolean;
}

const Pill = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.pill}>
    <Text {...fitOne()} style={styles.label}>
      {label}
    </Text>
    <Text {...fitOne()} style={styles.value}>
      {value}
    </Text>
  </View>
);

export function Hud({ score, wpm, acc, mult, lines, zen }: HudProps) {
  // The row is one accessible element, so a screen reader speaks one sentence instead of stopping
  // at each pill.
  return (
    <View accessible accessibilityLabel={`${score} points, ${wpm} words per minute, ${acc} percent accuracy, combo times ${mult}`} style={styles.row}>
      <Pill label="WPM" value={String(wpm)} />
      <Pill label="ACC" value={`${acc}%`} />
      {zen && <Pill label="LINE" value={`${Math.min(lines + 1, TAK_ZEN_LINES)}/${TAK_ZEN_LINES}`} />}
      <View style={[styles.pill, mult > 1 && styles.combo, mult > 3 && styles.top]}>
        <Text {...fitOne()} style={styles.value}>{`x${mult}`}</Text>
      </View>
      <Text {...fitOne()} style={[styles.score, zen && styles.narrow]}>
        {fmtScore(score)}
      </Text>
    </View>
  );
}

/**
 * `score` takes the width that the pills leave; `narrow` makes its type smaller when the line
 * counter needs room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5, paddingHorizontal: 10, height: 40 },
  pill: { flexDirection: 'row', alignItems: 'center', gap: 5, height: 28, paddingHorizontal: 9, borderRadius: radius.pill, backgroundColor: 'rgba(255,255,255,0.08)' },
  combo: { backgroundColor: '#897C62' },
  top: { backgroundColor: '#BDA170' },
  label: { fontFamily: F.black, fontSize: 10.5, color: TAK_PAL.muted },
  value: { fontFamily: F.display, fontSize: 15, color: TAK_PAL.cream },
  score: { flex: 1, fontFamily: F.display, fontSize: 24, textAlign: 'right', color: TAK_PAL.cream },
  narrow: { fontSize: 19, letterSpacing: -0.4 },
});
