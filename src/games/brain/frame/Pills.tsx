/*
 * Draws a row of pills to choose one option from, with the caller holding the chosen value. A
 * press on another pill plays a sound and reports its id; the pill changes once the caller passes
 * the new value back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { dense } from '@/ui/fitText';
import { sfx } from '@/ui/sound/sfx';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

interface PillsProps<Id extends string> {
  value: Id;
  options: readonly { id: Id; label: string }[];
  onChange: (id: Id) => void;
  /** On a result. */
  dark?: boolean;
}

export const Pills = <Id extends string>({ value, options, onChange, dark = false }: PillsProps<Id>) => (
  <View style={styles.row}>
    {options.map(({ id, label }) => (
      <PressScale
        key={id}
        accessibilityLabel={label}
        aria-selected={id === value}
        feedback={id === value ? 'none' : 'tick'}
        hitSlop={6}
        onPress={() => {
          // Without this, a tap on the current level would call onChange and, in the puzzle frame,
          // throw the player out of practice.
          if (id === value) return;
          sfx.play('tap');
          onChange(id);
        }}
        style={[styles.pill, dark && styles.night, id === value && (dark ? styles.lit : styles.on)]}
      >
        <Text {...dense} numberOfLines={1} style={[styles.label, (id === value) !== dark && styles.white]}>
          {label}
        </Text>
      </PressScale>
    ))}
  </View>
);

/**
 * On a light page the chosen pill is ink with white words; on a dark one it is yellow with ink
 * words, and the others turn white.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 5 },
  pill: { minHeight: 34, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 999, backgroundColor: 'rgba(255,255,255,0.75)' },
  on: { backgroundColor: C.ink },
  label: { fontFamily: F.heavy, fontSize: 13, color: C.ink },
  white: { color: C.white },
  night: { backgroundColor: 'rgba(255,255,255,0.16)' },
  lit: { backgroundColor: C.yellow },
});
