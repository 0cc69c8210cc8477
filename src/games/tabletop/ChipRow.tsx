/*
 * Shows a setting as a row of chips that act as radio buttons. The row keeps no choice of its own:
 * a press reports the value through onPick, and the mark moves when the parent passes it back as
 * value.
 */
import { StyleSheet, Text, View } from 'react-native';
import { alpha, G, GR, GT } from '@/games/rooms/lobby/gameLook';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';

/**
 * Values are compared with === and turned into React keys by String, so they must be primitives,
 * and 1 and "1" can't both be options of one row.
 */
interface ChipRowProps<Value extends string | number | boolean> {
  label: string;
  value: Value;
  options: readonly { v: Value; t: string }[];
  onPick: (value: Value) => void;
  disabled?: boolean;
}

/** One of a few, for the settings of a board game. */
export function ChipRow<Value extends string | number | boolean>({ label, value, options, onPick, disabled = false }: ChipRowProps<Value>) {
  // The chosen chip can be pressed again: it ticks without the sound, but onPick is still called,
  // so a parent must bear a repeated value.
  const pick = (v: Value) => {
    haptic.tick();
    if (v !== value) sfx.play('tap');
    onPick(v);
  };
  // Long words in two lines, so that three stay side by side.
  const split = options.length === 3 && options.every(({ t }) => t.includes(' · '));
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      <Text style={GT.label}>{disabled ? `${label} · HOST PICKS` : label}</Text>
      <View style={styles.chips}>
        {options.map(({ v, t }) => {
          const on = v === value;
          return (
            <PressScale
              key={String(v)}
              role="radio"
              aria-label={t}
              aria-checked={on}
              aria-disabled={disabled}
              disabled={disabled}
              feedback="none"
              onPress={() => pick(v)}
              style={[styles.chip, split && styles.third, on && styles.on]}
            >
              <Text {...dense} style={[styles.text, on && styles.textOn]}>{split ? t.replace(' · ', '\n') : t}</Text>
            </PressScale>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Each chip has a border from the start, transparent until it is chosen, so choosing one shifts
 * nothing. With a basis of 0 and the growth of chip, three split chips share the width equally
 * whatever their words.
 */
const styles = StyleSheet.create({
  row: { gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexGrow: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: GR.chip,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: G.raised,
  },
  third: { flexBasis: 0, paddingHorizontal: 4 },
  on: { borderColor: G.accent, backgroundColor: alpha(G.accent, 0x1f / 255) },
  text: { textAlign: 'center', fontFamily: F.heavy, fontSize: 14, color: G.muted },
  textOn: { color: G.text },
});
