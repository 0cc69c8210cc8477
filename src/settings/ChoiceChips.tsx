/*
 * Draws a label over a set of chips and reports presses by id. It holds no state: the lit chip
 * follows value, so a press changes the picture once the parent passes the new id back.
 */
import { Pressable, Text, View } from 'react-native';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { haptic } from '@/ui/touch/haptic';
import type { Choice } from '@/ui/prefs';

interface ChoiceChipsProps {
  label: string;
  /**
   * The ids serve as React keys, so they must differ within one list. If none equals value, no
   * chip is lit.
   */
  options: readonly Choice[];
  /** The id of the chosen one. */
  value: string;
  onChange: (id: string) => void;
}

/** One of a few. */
export function ChoiceChips({ label, options, value, onChange }: ChoiceChipsProps) {
  const styles = useSettingsStyles();
  return (
    <View style={styles.pad}>
      <Text style={styles.label}>{label}</Text>
      <View role="radiogroup" aria-label={label} style={styles.chips}>
        {options.map((option) => {
          const on = option.id === value;
          return (
            <Pressable
              key={option.id}
              role="radio"
              aria-checked={on}
              aria-selected={on}
              hitSlop={4}
              onPress={() => {
                haptic.tick();
                // Runs for the lit chip too, so onChange can receive the id that is already
                // chosen.
                onChange(option.id);
              }}
              style={[styles.chip, on && styles.chipOn]}
            >
              <Text numberOfLines={1} maxFontSizeMultiplier={1.2} style={[styles.chipText, on && styles.chipTextOn]}>
                {option.label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}
