/*
 * Shows two buttons for choosing the shape of a shared card. It holds no state: the parent passes
 * the current format in as value, gets the tapped one through onChange and must pass it back for
 * the highlight to move.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { CardFormat } from '@/media/cardShots/cardShot';
import { dense } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { haptic } from '@/ui/touch/haptic';

const FORMATS: readonly { format: CardFormat; label: string; a11y: string }[] = [
  { format: 'card', label: 'Post', a11y: 'Post format, 4 by 5' },
  { format: 'story', label: 'Story', a11y: 'Story format, 9 by 16' },
];

interface FormatSegProps {
  value: CardFormat;
  accent: string;
  onChange: (format: CardFormat) => void;
}

/**
 * The accent has to be a six-digit hex colour, because "33" is appended to it as alpha, which
 * makes the fill 20% opaque.
 */
export function FormatSeg({ value, accent, onChange }: FormatSegProps) {
  return (
    <View style={styles.row}>
      {FORMATS.map(({ format, label, a11y }) => (
        <Pressable
          key={format}
          accessibilityRole="button"
          accessibilityLabel={a11y}
          aria-pressed={format === value}
          aria-selected={format === value}
          hitSlop={6}
          onPress={() => {
            haptic.tick();
            // Also called when the format tapped is the current one, so the parent must put up
            // with repeats.
            onChange(format);
          }}
          style={[styles.choice, format === value && { borderColor: accent, backgroundColor: `${accent}33` }]}
        >
          <Text {...dense} style={styles.label}>
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  choice: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 14, borderRadius: 12, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.16)' },
  label: { fontFamily: F.heavy, fontSize: 13, color: C.white },
});
