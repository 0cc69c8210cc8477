/*
 * Draws a rail of chips of which the one matching `value` is filled with the board's colour. The
 * choice lives with the caller: a tap gives a tick and reports the id, and the fill changes when a
 * new `value` comes in.
 */
import { Pressable, Text } from 'react-native';
import { haptic } from '@/ui/touch/haptic';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import type { BoardChoice } from './boardChoices';
import { useBoardInk } from './useBoardInk';

interface ChipRowProps {
  /**
   * Ids serve as React keys, so they must be unique within the list.
   */
  items: readonly BoardChoice[];
  /** The id of the chosen one. */
  value: string;
  onPick: (id: string) => void;
}

/** Narrows a board down to one of a few. */
export function ChipRow({ items, value, onPick }: ChipRowProps) {
  const styles = useStyles();
  const { fill } = useBoardInk();
  return (
    <HRail outerStyle={styles.outer} style={styles.rail}>
      {items.map(({ id, label }) => {
        // The match is exact and has no fallback: a `value` that is in no item leaves all chips
        // plain.
        const on = id === value;
        return (
          <Pressable
            key={id}
            role="button"
            aria-label={label}
            aria-selected={on}
            aria-pressed={on}
            hitSlop={4}
            onPress={() => {
              haptic.tick();
              // Tapping the chosen chip reports the same id again; nothing here turns a chip off.
              onPick(id);
            }}
            style={[styles.chip, on && { backgroundColor: fill, borderColor: fill }]}
          >
            <Text maxFontSizeMultiplier={1.3} style={[styles.label, on && styles.labelOn]}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </HRail>
  );
}

/**
 * The margin of -16 and the padding of 16 belong together: chips scroll out to the edge of a
 * parent padded by 16 but start in line with its content.
 */
const useStyles = makeStyles((c) => ({
  outer: { marginHorizontal: -16 },
  rail: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  chip: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: radius.pill,
    borderWidth: 1.5,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  label: { fontFamily: F.heavy, fontSize: 14, color: c.textBody },
  labelOn: { color: c.white },
}));
