/*
 * Offers the genders as a group of chips of which at most one is on, and reports a new choice to
 * the parent, which holds the value.
 */
import { StyleSheet, View } from 'react-native';
import { type Gender, GENDER_LABELS, GENDERS } from '@/core/people/gender';
import { haptic } from '@/ui/touch/haptic';
import { ChoiceChip } from './ChoiceChip';
import type { PickerTone } from './pickerTone';

interface GenderChipsProps {
  /**
   * With null no chip is on.
   */
  value: Gender | null;
  onChange: (value: Gender) => void;
  tone?: PickerTone;
}

export function GenderChips({ value, onChange, tone }: GenderChipsProps) {
  return (
    <View role="radiogroup" aria-label="Gender" style={styles.row}>
      {GENDERS.map((gender) => {
        const pick = () => {
          // A press on the chosen chip does nothing, so a choice can be changed here but not taken
          // back.
          if (gender === value) return;
          haptic.tick();
          onChange(gender);
        };
        return (
          <ChoiceChip key={gender} role="radio" label={GENDER_LABELS[gender]} on={gender === value} onPress={pick} tone={tone} />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
