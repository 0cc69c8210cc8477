/*
 * Draws a small toggle-like button whose look and accessibility state both follow its props; it
 * keeps no state of its own.
 */
import { StyleSheet, Text } from 'react-native';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

interface ChipProps {
  label: string;
  on: boolean;
  onPress: () => void;
  disabled?: boolean;
}

/**
 * Later styles win: `on` replaces the border and fill of `chip`, while `off` changes only the
 * opacity, so a chip can look both chosen and disabled.
 */
export const Chip = ({ label, on, onPress, disabled = false }: ChipProps) => (
  <PressScale role="button" aria-selected={on} aria-disabled={disabled} disabled={disabled} feedback="tick" onPress={onPress} style={[styles.chip, on && styles.on, disabled && styles.off]}>
    <Text numberOfLines={1} style={[styles.text, on && styles.ink]}>
      {label}
    </Text>
  </PressScale>
);

const styles = StyleSheet.create({
  chip: {
    minHeight: 44,
    maxWidth: 260,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.22)',
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  on: { borderColor: '#FFC800', backgroundColor: '#FFC800' },
  off: { opacity: 0.45 },
  text: { fontFamily: F.heavy, fontSize: 14, color: '#FFFFFF' },
  ink: { color: '#0E1A1F' },
});
