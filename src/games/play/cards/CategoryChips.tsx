/*
 * Draws the category chips as a horizontal rail. The parent owns the selection: a chip without a
 * screen of its own reports its id through onSelect, and the parent passes the new id back as
 * selected. A chip with an entry in CHIP_SCREENS opens that screen instead and leaves the
 * selection alone.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { Text } from 'react-native';
import { UIGlyph } from '@/art/UIGlyph';
import { pushOnce } from '@/nav/pushOnce';
import { dense } from '@/ui/fitText';
import { HRail } from '@/ui/HRail';
import { makeStyles, useTheme } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { PLAY_PALETTES } from '../playPalettes';
import { CHIP_SCREENS, openChips } from '../playRows';
import { SIDE } from './side';

/** Every category, one of which is listed below. */
export const CategoryChips = memo(function CategoryChips({ selected, onSelect }: { selected: string; onSelect: (id: string) => void }) {
  // The memo around this component only spares renders while onSelect keeps its identity, so a
  // parent should pass a stable function.
  const styles = useStyles();
  const { chipInk, chipOnInk } = PLAY_PALETTES[useTheme().scheme];
  return (
    <HRail accessibilityLabel="Game categories" style={styles.rail} outerStyle={styles.outer}>
      {openChips().map(({ id, label, glyph }) => {
        const on = id === selected;
        // Decides three things together: the spoken hint about a new screen, the '›' after the
        // label, and whether a press navigates or selects.
        const screen = CHIP_SCREENS.get(id);
        return (
          <PressScale
            key={id}
            feedback="tick"
            aria-selected={on}
            accessibilityLabel={screen ? `${label}, opens a new screen` : label}
            onPress={() => (screen ? pushOnce(screen as Href) : onSelect(id))}
            style={[styles.chip, on && styles.on]}
          >
            <UIGlyph e={glyph} size={16} color={on ? chipOnInk : chipInk} />
            <Text {...dense} style={[styles.label, on && styles.onLabel]}>
              {label}
              {screen && ' ›'}
            </Text>
          </PressScale>
        );
      })}
    </HRail>
  );
});

/**
 * The 'on' styles hold only what differs, so they must come after the base styles in the arrays
 * above. The glyph takes its colour as a prop, which is why the component reads the two inks
 * again.
 */
const useStyles = makeStyles((_, scheme) => {
  const { chipBg, chipBorder, chipInk, chipOnBg, chipOnBorder, chipOnInk } = PLAY_PALETTES[scheme];
  return {
    outer: { marginBottom: 14 },
    rail: { gap: 8, paddingHorizontal: SIDE },
    chip: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 14,
      borderWidth: 2,
      borderColor: chipBorder,
      borderRadius: radius.pill,
      backgroundColor: chipBg,
    },
    on: { borderColor: chipOnBorder, backgroundColor: chipOnBg },
    label: { fontFamily: F.heavy, fontSize: 14, lineHeight: 19, color: chipInk },
    onLabel: { color: chipOnInk },
  };
});
