/*
 * Shows a week's movement as an arrow with a number, as the word "new", or as nothing. All three
 * outcomes use the same slot, 32 wide, so the columns of a row stay aligned whichever one appears.
 * The text doesn't scale with the system font, because the slot can't grow with it.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import type { WeekTrend } from '../gameBoard';

/** How somebody has moved since last week; null keeps the place of the mark. */
export function TrendMark({ t }: { t: WeekTrend | null }) {
  const styles = useStyles();
  // Both hooks run before the early returns, so their order holds when t changes between null and
  // a value.
  const { success, danger } = useColors();
  if (!t) return <View style={styles.slot} />;
  if (t.dir === 'new') {
    return (
      <View style={styles.slot}>
        <Text allowFontScaling={false} style={styles.new}>
          new
        </Text>
      </View>
    );
  }
  // Whatever is neither 'new' nor 'up' counts as down, which turns the same upward icon by 180
  // degrees.
  const up = t.dir === 'up';
  const color = up ? success : danger;
  return (
    <View {...spokenAsOne(`${up ? 'Up' : 'Down'} ${t.n} since last week`)} style={styles.slot}>
      <Icon name="arrow-up" weight="bold" size={12} color={color} style={!up && styles.down} />
      <Text allowFontScaling={false} style={[styles.n, { color }]}>
        {t.n}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  slot: { width: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 1 },
  down: { transform: [{ rotate: '180deg' }] },
  n: { fontFamily: F.black, fontSize: 12 },
  new: { fontFamily: F.semi, fontSize: 12, color: c.textMuted },
}));
