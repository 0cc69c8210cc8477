/*
 * The corner's text button, in four looks with an optional icon. Each press first raises the
 * double-tap guard and then runs the caller's action, and the look decides both the box style and
 * the colour shared by icon and label.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, type ViewStyle } from 'react-native';
import { Icon } from '@/art/Icon';
import type { IconName } from '@/art/iconNames';
import { fitLines } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { guardDoubleTap } from '@/ui/touch/DoubleTapGuard';
import { PressScale } from '@/ui/touch/PressScale';
import { makeCouplesStyles, useCT } from './theme';

interface BtnProps {
  label: string;
  onPress: () => void;
  kind?: 'primary' | 'secondary' | 'ghost' | 'quiet';
  disabled?: boolean;
  icon?: IconName;
  /**
   * What a screen reader says; falls back to the label.
   */
  a11y?: string;
  style?: StyleProp<ViewStyle>;
}

export function Btn({ label, onPress, kind = 'primary', disabled = false, icon, a11y = label, style }: BtnProps): ReactNode {
  const styles = useStyles();
  const c = useCT();
  // It often leads to a page whose own button lies in the same place.
  const press = () => {
    // Comes before onPress, so the guard is already up when the action changes the page.
    guardDoubleTap();
    onPress();
  };
  // Primary takes the ink colour because it is the only look on a filled rose ground.
  const color = { primary: c.ink, secondary: c.text, ghost: c.text, quiet: c.sub }[kind];
  return (
    <PressScale accessibilityRole="button" accessibilityLabel={a11y} aria-disabled={disabled} disabled={disabled} onPress={press} style={[styles.button, styles[kind], disabled && styles.off, style]}>
      {icon && <Icon name={icon} size={18} color={color} weight="bold" />}
      <Text {...fitLines(2, 0.8)} style={[styles.label, kind === 'quiet' && styles.soft, { color }]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * The kind's style follows button in the array and overrides it: minHeight 50 becomes 54 for
 * primary and 44 for quiet. The caller's own style comes last and wins over both.
 */
const useStyles = makeCouplesStyles((c) => ({
  button: { minHeight: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 8, borderRadius: 16 },
  /** It stands on a ledge, like the main button of any game. */
  primary: { minHeight: 54, backgroundColor: c.rose, borderBottomWidth: 4, borderBottomColor: c.dark ? '#B5557F' : '#7A1C49' },
  secondary: { backgroundColor: c.glass2, borderWidth: 1, borderColor: c.lineHi },
  ghost: { borderWidth: 1, borderColor: c.lineHi },
  quiet: { minHeight: 44 },
  off: { opacity: 0.45 },
  label: { flexShrink: 1, textAlign: 'center', fontFamily: F.bold, fontSize: 16, lineHeight: 21 },
  soft: { fontSize: 14, lineHeight: 19 },
}));
