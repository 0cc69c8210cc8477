/*
 * Places up to two pages side by side as compact tiles with art, name and a chevron. Presses go
 * through `pressesOf` with the source 'curated', and the row keeps no state of its own. When only
 * one page is left, an empty view takes the second half.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { IconChevronRight } from '@/art/glyphs';
import { typeLabel } from '@/core/posts/buzzBadge';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { BuzzArt } from '../BuzzArt';
import type { BuzzCardData } from '../buzzRecords';
import { useBuzzWarm } from '../buzzWarm';
import { type OpenBuzz, pressesOf } from '../openBuzz';

/** Two pages to begin with; the last pair may be one. */
export const StarterPair = memo(function StarterPair({ pair, onOpen }: { pair: readonly BuzzCardData[]; onOpen: OpenBuzz }) {
  const styles = useStyles();
  const warm = useBuzzWarm();
  const { textSubtle } = useColors();
  // `position` counts within this pair, so it is 0 or 1 for a pair and says nothing of the place
  // in a longer list.
  return (
    <View style={styles.pair}>
      {pair.map((e, position) => (
        <PressScale
          key={e.id}
          {...pressesOf({ e, position, source: 'curated', onOpen })}
          aria-label={`${e.name}, ${typeLabel(e.type)}`}
          style={[styles.tile, { borderColor: warm.line }]}
        >
          <BuzzArt e={e} size={34} r={10} />
          <Text numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.85} maxFontSizeMultiplier={1.3} style={styles.name}>
            {e.name}
          </Text>
          <IconChevronRight size={16} color={textSubtle} />
        </PressScale>
      ))}
      {pair.length === 1 && <View style={styles.gap} />}
    </View>
  );
});

/**
 * `gap` has the same flex as `tile`, which holds a single tile to half the row: in 350 points each
 * side gets (350 - 10) / 2 = 170.
 */
const useStyles = makeStyles((c) => ({
  pair: { flexDirection: 'row', gap: 10, marginBottom: 10 },
  gap: { flex: 1 },
  tile: { flex: 1, minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 8, padding: 10, borderRadius: radius.lg, borderWidth: 1, backgroundColor: c.surface },
  name: { flex: 1, fontFamily: F.heavy, fontSize: 14, lineHeight: 18, color: c.text },
}));
