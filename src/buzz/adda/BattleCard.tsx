/*
 * Draws two colleges side by side, each with its name, its karma and its part of a two-coloured
 * bar. The battle arrives fully worked out, so the card holds no state and does no ranking of its
 * own: it trusts `leader` for the coloured name and `pct` for the bar. The names and the karma
 * figures sit in separate rows of the same style, with the bar between them.
 */
import { Text, View } from 'react-native';
import { dense, fitLines } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius, typo } from '@/ui/tokens';
import { ORANGE } from '../board/boardColors';
import { kCount } from '../board/kCount';
import { useBoardInk } from '../board/useBoardInk';
import { buzzWarm } from '../buzzWarm';
import type { CollegeBattle } from './topFans';

/** This week's karma of a college against another's. */
export function BattleCard({ b: { a, b, leader } }: { b: CollegeBattle }) {
  const styles = useStyles();
  const { ink } = useBoardInk();
  // The card is one accessible element, so its label carries the full karma numbers while the eye
  // gets them through `kCount`. A leader that is neither 'a' nor 'b' leaves both names in the
  // plain text colour. Each part of the bar has a flex of at least 1, so a side at 0 percent stays
  // visible: 0 against 100 is drawn as 1 to 100.
  return (
    <View
      accessible
      aria-label={`College battle this week: ${a.name} ${a.karma} karma versus ${b.name} ${b.karma} karma`}
      style={styles.card}
    >
      <Text {...dense} style={styles.kicker}>
        COLLEGE VS COLLEGE · THIS WEEK
      </Text>
      <View style={styles.row}>
        <Text {...fitLines(2, 0.8)} style={[styles.name, leader === 'a' && { color: ink }]}>
          {a.name}
        </Text>
        <Text {...dense} style={styles.versus}>
          VS
        </Text>
        <Text {...fitLines(2, 0.8)} style={[styles.name, styles.right, leader === 'b' && styles.blue]}>
          {b.name}
        </Text>
      </View>
      <View style={styles.bar}>
        <View style={{ flex: Math.max(1, a.pct), backgroundColor: ORANGE }} />
        <View style={[styles.blueBar, { flex: Math.max(1, b.pct) }]} />
      </View>
      <View style={styles.row}>
        <Text {...dense} style={styles.karma}>
          {kCount(a.karma)} karma
        </Text>
        <Text {...dense} style={[styles.karma, styles.right]}>
          {kCount(b.karma)} karma
        </Text>
      </View>
    </View>
  );
}

/**
 * `overflow: 'hidden'` on the bar cuts the square ends of its two parts to the rounded shape.
 * `minWidth: 0` lets a long name shrink within its half rather than push the other one aside.
 */
const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    card: { gap: 10, padding: 16, borderRadius: radius.lg, backgroundColor: scheme === 'light' ? warm.creamBg : c.surface },
    kicker: { ...typo.overline, color: warm.hotInk },
    row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
    name: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
    right: { textAlign: 'right' },
    blue: { color: c.link },
    versus: { fontFamily: F.display, fontSize: 18, color: c.textMuted },
    bar: { height: 12, flexDirection: 'row', gap: 2, overflow: 'hidden', borderRadius: 6 },
    blueBar: { backgroundColor: c.blue },
    karma: { ...typo.captionStrong, flex: 1, color: c.textMuted },
  };
});
