/*
 * Draws a row of equally wide tabs of which one is chosen. It keeps no state: a press reports the
 * option through onChange, and the highlight moves once the caller passes the new value back.
 */
import { Text, View } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

interface BoardSegProps<Value extends string> {
  value: Value;
  /**
   * The value also serves as the React key, so it must not occur twice.
   */
  options: readonly (readonly [value: Value, label: string])[];
  onChange: (value: Value) => void;
  label: string;
}

/** One of a few, side by side. */
export function BoardSeg<Value extends string>({ value, options, onChange, label }: BoardSegProps<Value>) {
  const styles = useStyles();
  return (
    <View role="tablist" aria-label={label} style={styles.bar}>
      {options.map(([option, words]) => {
        // If the value matches none of the options, no tab is highlighted and each of them can be
        // pressed.
        const chosen = option === value;
        return (
          <PressScale
            key={option}
            role="tab"
            aria-selected={chosen}
            aria-label={words}
            hitSlop={4}
            feedback={chosen ? 'none' : 'tick'}
            onPress={() => {
              // Pressing the chosen tab again neither ticks nor reports a change, which spares the
              // caller a needless update.
              if (!chosen) onChange(option);
            }}
            style={[styles.tab, chosen && styles.chosen]}
          >
            <Text {...fitOne(0.8)} style={[styles.label, chosen && styles.chosenLabel]}>
              {words}
            </Text>
          </PressScale>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { flexDirection: 'row', padding: 4, borderRadius: radius.pill, backgroundColor: c.surface2 },
  tab: { flex: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, borderRadius: radius.pill },
  chosen: { backgroundColor: c.greenSoft },
  label: { fontFamily: F.bold, fontSize: 15, color: c.textMuted },
  chosenLabel: { fontFamily: F.heavy, color: c.onGreenSoft },
}));
