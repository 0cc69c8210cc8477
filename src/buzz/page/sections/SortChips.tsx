/*
 * Draws a wrapping row of chips in which the one whose id equals `value` is filled. It keeps no
 * state: a tap hands the id to `onPick`, and the highlight moves when the parent passes a new
 * `value`. The id type is generic, so a caller with a union of ids gets that same union in its
 * callback.
 */
import { Text, View } from 'react-native';
import { BuzzIcon, type BuzzIconName } from '@/art/BuzzIcon';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { ESPRESSO, ORANGE } from '../../board/boardColors';

const CHIP_H = 36;

interface SortChipsProps<Id extends string> {
  items: readonly { id: Id; label: string; icon?: BuzzIconName }[];
  value: Id;
  /**
   * Called on every tap, even on the chip already chosen, so the parent must bear a repeated id.
   */
  onPick: (id: Id) => void;
}

/** A choice of one. */
export function SortChips<Id extends string>({ items, value, onPick }: SortChipsProps<Id>) {
  const styles = useStyles();
  const { textMuted } = useColors();
  return (
    <View style={styles.row}>
      {items.map(({ id, label, icon }) => {
        // Also picks the icon's colour, which is a prop and can't come from the styles. If `value`
        // matches no item, no chip is filled.
        const on = id === value;
        return (
          <PressScale
            key={id}
            aria-selected={on}
            aria-label={label}
            feedback="tick"
            hitSlop={slopFor(CHIP_H)}
            onPress={() => onPick(id)}
            style={[styles.chip, on && styles.chosen]}
          >
            {icon && <BuzzIcon name={icon} size={14} color={on ? ESPRESSO : textMuted} />}
            <Text {...fitOne()} style={[styles.label, on && styles.labelOn]}>
              {label}
            </Text>
          </PressScale>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  chip: {
    minHeight: CHIP_H,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  chosen: { borderColor: ORANGE, backgroundColor: ORANGE },
  label: { fontFamily: F.heavy, fontSize: 14, color: c.textMuted },
  labelOn: { color: ESPRESSO },
}));
