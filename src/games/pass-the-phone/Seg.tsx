/*
 * Draws a row of choices as a radio group, with the chosen one filled in the accent colour. The
 * parent holds the choice: a press reports the item's id, and the highlight moves when the new
 * value comes back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { C, F } from '@/ui/tokens';

/**
 * Id is inferred from the items, so a list with number ids reports numbers and a list of literal
 * strings reports those literals.
 */
interface SegProps<Id extends string | number> {
  /**
   * The ids must be unique, as they are both the React key and what value is compared with.
   */
  items: readonly { id: Id; label: string }[];
  value: Id;
  onChange: (id: Id) => void;
  accent: string;
  /** What is chosen, for a screen reader. */
  label: string;
}

/** One of a few, side by side. */
export function Seg<Id extends string | number>({ items, value, onChange, accent, label }: SegProps<Id>) {
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.row}>
      {items.map((item) => {
        // The chosen item is disabled, so onChange fires only for a different id. If value matches
        // no item, none is filled and all can be pressed.
        const on = item.id === value;
        return (
          <PressScale
            key={item.id}
            feedback="tick"
            sound="tap"
            accessibilityRole="radio"
            aria-checked={on}
            disabled={on}
            onPress={() => onChange(item.id)}
            style={[styles.item, on && { backgroundColor: accent }]}
          >
            <Text {...fitOne(0.75)} style={[styles.text, on && styles.on]}>
              {item.label}
            </Text>
          </PressScale>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6, padding: 4, borderRadius: 16, backgroundColor: 'rgba(255,255,255,0.08)' },
  item: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  text: { fontFamily: F.heavy, fontSize: 15, color: 'rgba(255,255,255,0.8)' },
  on: { color: C.ink },
});
