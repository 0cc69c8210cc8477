/*
 * Draws a single pill with a bulb and a label, as wide as its content and centred. What a press
 * does, and when it is disabled, is up to the parent.
 */
import { StyleSheet, Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

interface HintButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /**
   * Fills the pill even while disabled; then the whole pill, icon and label with it, fades to
   * 0.45.
   */
  accent: string;
}

export const HintButton = ({ label, onPress, disabled = false, accent }: HintButtonProps) => (
  <PressScale
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.pill, { backgroundColor: accent }, disabled && styles.off]}
  >
    <Icon name="bulb" size={19} color={C.ink} weight="bold" />
    <Text {...fitOne()} style={styles.label}>
      {label}
    </Text>
  </PressScale>
);

/**
 * `alignSelf` keeps the pill from stretching across a column.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 44,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    paddingHorizontal: 20,
    borderRadius: 23,
    borderBottomWidth: 3,
    borderBottomColor: 'rgba(14,26,31,0.32)',
  },
  off: { opacity: 0.45 },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14.5, color: C.ink },
});
