/*
 * Draws one slot's menu as a row of pressable options and reports a tap as slot and id. It holds
 * no state: the choice, the hint and whether taps count come from the parent, so a tap shows only
 * once the parent passes a new `picked`.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { dense, fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { MENUS, type Slot } from './chai';
import { ChaiArt } from './ChaiArt';

const TITLES: Readonly<Record<Slot, string>> = { base: 'Chai', add: 'Add-in', snack: 'Snack' };

interface ShelfProps {
  slot: Slot;
  picked?: string;
  /** The right one, while a hint shows it. */
  hint?: string;
  disabled: boolean;
  /**
   * Should keep its identity between draws, because a new function would defeat the memo and
   * redraw all the shelves.
   */
  onPick: (slot: Slot, id: string) => void;
}

/** A row of the menu; a tap redraws only its own. */
export const Shelf = memo(function Shelf({ slot, picked, hint, disabled, onPick }: ShelfProps) {
  return (
    <View style={styles.shelf}>
      <Text {...dense} style={styles.title}>
        {TITLES[slot].toUpperCase()}
      </Text>
      <View style={styles.row}>
        {MENUS[slot].map(({ id, label }) => {
          // With nothing picked yet this is false for each option. The label read aloud carries
          // the selection too, so it doesn't rest on colour alone.
          const on = picked === id;
          return (
            <View key={id} style={styles.cell}>
              <PressScale
                accessibilityLabel={`${TITLES[slot]}: ${label}${on ? ', selected' : ''}`}
                aria-selected={on}
                disabled={disabled}
                feedback="none"
                scaleTo={0.96}
                onPress={() => onPick(slot, id)}
                style={[styles.option, on && styles.on, hint === id && styles.hint]}
              >
                <ChaiArt id={id} size={32} />
                <Text {...fitLines(2, 0.7, 1)} style={styles.label}>
                  {label}
                </Text>
              </PressScale>
            </View>
          );
        })}
      </View>
    </View>
  );
});

/**
 * The hint swaps 3 of top padding for a border of 3, so the picture keeps its height in the box
 * when the outline appears. It comes last in the style list and so wins over the look of a picked
 * option.
 */
const styles = StyleSheet.create({
  shelf: { paddingHorizontal: 8 },
  title: { paddingLeft: 2, fontFamily: F.black, fontSize: 10.5, lineHeight: 14, letterSpacing: 0.8, color: '#FFD9A8' },
  row: { flexDirection: 'row', gap: 4 },
  cell: { flex: 1, minWidth: 0 },
  option: {
    height: 62,
    alignItems: 'center',
    paddingTop: 3,
    borderRadius: 13,
    borderWidth: 0,
    borderBottomWidth: 4,
    borderColor: '#DDBB8C',
    backgroundColor: '#FFF1DC',
  },
  on: { borderColor: '#C07A00', backgroundColor: '#FFC21A' },
  hint: { paddingTop: 0, borderWidth: 3, borderBottomWidth: 4, borderColor: '#FFC21A' },
  label: { fontFamily: F.heavy, fontSize: 10.5, lineHeight: 11, letterSpacing: -0.2, textAlign: 'center', color: '#43210F' },
});
