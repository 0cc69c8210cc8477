/*
 * Draws one Buzz page as a single pressable line: art on the left, name and a short subtitle in
 * the middle, a chevron on the right. The placed page comes in spread out as props, so pressesOf
 * gets the whole props object, and memo compares its fields one by one. A new onOpen function on
 * each render would therefore redraw the row.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { typeLabel } from '@/core/posts/buzzBadge';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { BuzzArt } from '../BuzzArt';
import { cardStats } from '../buzzLabels';
import { type PlacedBuzz, pressesOf } from '../openBuzz';

/** A Buzz page in a list. */
export const BuzzRow = memo(function BuzzRow(placed: PlacedBuzz) {
  const styles = useStyles();
  const { textSubtle } = useColors();
  const { e } = placed;
  // Only the first stat is used. The subtitle falls back to the blurb when there is none, while
  // the spoken label joins both; filter(Boolean) drops empty parts, so no stray separators appear.
  const [stat] = cardStats(e);
  const type = typeLabel(e.type);
  return (
    <PressScale {...pressesOf(placed)} aria-label={[e.name, type, stat, e.blurb].filter(Boolean).join(', ')} style={styles.row}>
      <View style={styles.art}>
        <BuzzArt e={e} size={44} r={14} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {e.name}
        </Text>
        <Text numberOfLines={1} style={styles.sub}>
          {[type, stat ?? e.blurb].filter(Boolean).join(' · ')}
        </Text>
      </View>
      <Icon name="chevron-right" size={18} color={textSubtle} />
    </PressScale>
  );
});

const useStyles = makeStyles((c) => ({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  art: { width: 44, alignItems: 'center' },
  words: { flex: 1, gap: 1 },
  name: { fontFamily: F.heavy, fontSize: 16, lineHeight: 21, color: c.text },
  sub: { fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.textMuted },
}));
