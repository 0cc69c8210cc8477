/*
 * Draws one button of a puzzle's button row: an optional icon, then a label shrunk to fit. With an
 * `accent` it becomes the row's main button, wider and in larger type. All state comes in as
 * props, and the look is put together on each render from the shared styles.
 */
import { StyleSheet, Text } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { fitOne } from '@/ui/fitText';
import { C, F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

interface BoardButtonProps {
  /**
   * Also what a screen reader says, unless `accessibilityLabel` gives other words.
   */
  label: string;
  accessibilityLabel?: string;
  icon?: IconName;
  onPress: () => void;
  /**
   * A main button swaps its accent for grey and stays opaque; a plain one fades to 0.45 instead.
   */
  disabled?: boolean;
  /** Of the one main button. */
  accent?: string;
  /** One of three in a row. */
  tight?: boolean;
}

/** A raised button on the paper of a puzzle. */
export const BoardButton = ({ label, accessibilityLabel = label, icon, onPress, disabled = false, accent, tight = false }: BoardButtonProps) => (
  <PressScale
    accessibilityLabel={accessibilityLabel}
    disabled={disabled}
    feedback="none"
    onPress={onPress}
    style={[styles.button, tight && styles.tight, accent ? [styles.main, { backgroundColor: disabled ? '#DDE3E5' : accent }] : disabled && styles.off]}
  >
    {icon && <Icon name={icon} size={18} color={C.ink} weight="fill" />}
    <Text {...fitOne(0.7, tight ? 1.05 : undefined)} style={[styles.label, accent !== undefined && styles.large]}>
      {label}
    </Text>
  </PressScale>
);

/**
 * Widths are shares of the row: beside two plain buttons the main one takes 1.3 of 3.3 shares,
 * about 39% of what the gaps leave.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    gap: 6,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 16,
    borderBottomWidth: 4,
    borderBottomColor: 'rgba(14,26,31,0.2)',
    backgroundColor: C.white,
  },
  tight: { paddingHorizontal: 5 },
  main: { flex: 1.3, borderBottomColor: 'rgba(14,26,31,0.35)' },
  off: { opacity: 0.45 },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14.5, color: C.ink },
  large: { fontFamily: F.black, fontSize: 17 },
});
