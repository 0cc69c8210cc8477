/*
 * Draws one option as a pill that is on or off. It keeps no state of its own: the parent says what
 * is on and decides what a press does.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { dense } from '@/ui/fitText';
import { F, radius } from '@/ui/tokens';
import { type PickerTone, usePickerColors } from './pickerTone';

interface ChoiceChipProps {
  label: string;
  on: boolean;
  onPress: () => void;
  /**
   * Tells assistive technology whether the options exclude each other; looks and presses are the
   * same for both.
   */
  role: 'radio' | 'checkbox';
  tone?: PickerTone;
}

export function ChoiceChip({ label, on, onPress, role, tone = 'dark' }: ChoiceChipProps) {
  const t = usePickerColors(tone);
  // The spoken label leaves out the tick, since aria-checked already carries that state.
  return (
    <Pressable
      onPress={onPress}
      role={role}
      aria-checked={on}
      aria-label={label}
      style={({ pressed }) => [
        styles.chip,
        { backgroundColor: on ? t.chosen : t.chip, borderColor: on ? t.chosen : t.border },
        pressed && styles.pressed,
      ]}
    >
      <Text {...dense} style={[styles.label, { color: on ? t.onChosen : t.text }]}>
        {on ? `✓ ${label}` : label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1.5,
    borderRadius: radius.pill,
  },
  pressed: { opacity: 0.7 },
  label: { fontFamily: F.heavy, fontSize: 14 },
});
