/*
 * Offers the profile languages as chips that go on and off independently; the parent holds the
 * picked ids.
 */
import { StyleSheet, View } from 'react-native';
import { haptic } from '@/ui/touch/haptic';
import { ChoiceChip } from './ChoiceChip';
import { PROFILE_LANGUAGES } from './languages';
import type { PickerTone } from './pickerTone';

interface LanguageChipsProps {
  /** Ids, in the order in which they were picked. */
  value: readonly string[];
  onChange: (value: string[]) => void;
  tone?: PickerTone;
}

export function LanguageChips({ value, onChange, tone }: LanguageChipsProps) {
  const toggle = (id: string) => {
    haptic.tick();
    // Builds a new array, as `value` is read-only. A language that is dropped and picked again
    // moves to the end: ['hi', 'en'] becomes ['en'], then ['en', 'hi'].
    onChange(value.includes(id) ? value.filter((each) => each !== id) : [...value, id]);
  };
  return (
    <View role="group" aria-label="Languages" style={styles.row}>
      {PROFILE_LANGUAGES.map(({ id, label }) => (
        <ChoiceChip key={id} role="checkbox" label={label} on={value.includes(id)} onPress={() => toggle(id)} tone={tone} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
