/*
 * Lists themes as the rows of one card and hands the tag of a tapped row to `onOpen`. The rows
 * keep the order in which they are given; nothing is sorted or merged here. Tags serve as React
 * keys, so they must be unique within the list.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { IconGlyph } from '@/art/BuzzIcon';
import { Icon } from '@/art/Icon';
import { dense, fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { kCount } from '../../board/kCount';
import type { BuzzTheme } from '../../buzzThemes';
import { buzzWarm } from '../../buzzWarm';

/**
 * Takes the raw count, not the shortened text: 1 gives "roast", 0 and 2 give "roasts". The spoken
 * label reads the full number, while the row shows it through `kCount`.
 */
const roasts = (count: number) => (count === 1 ? 'roast' : 'roasts');

/** What a page's roasts keep coming back to. */
export const ThemeRows = memo(function ThemeRows({ themes, onOpen }: { themes: readonly BuzzTheme[]; onOpen: (tag: string) => void }) {
  const styles = useStyles();
  const { textMuted } = useColors();
  // Stands after the hooks because React needs the same hooks on every render, also when the list
  // goes from empty to filled. Returning null avoids an empty card.
  if (themes.length === 0) return null;
  return (
    <View style={styles.card}>
      {themes.map(({ tag, label, icon, count }, i) => (
        <PressScale
          key={tag}
          aria-label={`${label}, ${count} ${roasts(count)}. Opens #${tag}`}
          onPress={() => onOpen(tag)}
          style={[styles.row, i > 0 && styles.lined]}
        >
          <View style={styles.tile}>
            <IconGlyph e={icon} size={22} />
          </View>
          <Text {...fitOne(0.85, 1.3)} style={styles.label}>
            {label}
          </Text>
          <Text {...dense} style={styles.count}>
            {kCount(count)} {roasts(count)}
          </Text>
          <Icon name="chevron-right" size={16} color={textMuted} />
        </PressScale>
      ))}
    </View>
  );
});

/**
 * The card clips its rows to the rounded corners, and the dividing line sits on top of every row
 * but the first, so three rows get two lines.
 */
const useStyles = makeStyles((c, scheme) => {
  const warm = buzzWarm(scheme, c);
  return {
    card: { overflow: 'hidden', borderRadius: radius.lg, backgroundColor: scheme === 'light' ? warm.softChipBg : c.surface },
    row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 8 },
    lined: { borderTopWidth: 1, borderTopColor: warm.hairline },
    tile: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: radius.sm, backgroundColor: warm.hotBg },
    label: { flex: 1, minWidth: 0, fontFamily: F.heavy, fontSize: 15.5, color: c.text },
    count: { fontFamily: F.semi, fontSize: 13, color: c.textMuted },
  };
});
