/*
 * Lets the user pick one of two picture shapes from a pair of pills that act as a radio group. It
 * holds no state: the parent passes the current format in and hears of a tap through onChange, so
 * the highlight moves once the parent hands back a new value.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { CardFormat } from '@/media/cardShots/cardShot';
import { F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';
import { SHEET } from './cardColors';

/**
 * The order here is the order on screen.
 */
const FORMATS: readonly { format: CardFormat; label: string }[] = [
  { format: 'card', label: 'Post' },
  { format: 'story', label: 'Story' },
];

interface FormatSwitchProps {
  value: CardFormat;
  onChange: (format: CardFormat) => void;
}

/** The shape of the picture. */
export function FormatSwitch({ value, onChange }: FormatSwitchProps) {
  return (
    <View role="radiogroup" aria-label="Picture shape" style={styles.track}>
      {FORMATS.map(({ format, label }) => {
        const on = format === value;
        return (
          <Pressable
            key={format}
            role="radio"
            aria-checked={on}
            hitSlop={6}
            onPress={() => {
              // Runs for the option that is already on as well, so onChange has to cope with being
              // given the current value.
              haptic.tick();
              onChange(format);
            }}
            style={[styles.choice, on && styles.on]}
          >
            <Text maxFontSizeMultiplier={1.2} style={[styles.label, on && styles.onLabel]}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', padding: 3, borderRadius: 999, backgroundColor: SHEET.glass },
  choice: { paddingHorizontal: 14, paddingVertical: 7, borderRadius: 999 },
  on: { backgroundColor: SHEET.white },
  label: { fontFamily: F.bold, fontSize: 13, color: SHEET.ink },
  onLabel: { color: SHEET.surface },
});
