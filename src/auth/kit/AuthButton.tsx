/*
 * Draws the button of the signed-out forms as a raised filled card, a raised plain card or an
 * underlined text. The kind picks the ink, which label and spinner share, and the look of the
 * Ledge around them. A press goes through one handler that either adds a haptic cue or stays
 * silent. While it loads, the button can't be pressed and stays down.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { pressHaptic } from '@/ui/touch/haptic';
import { F } from '@/ui/tokens';
import { authFx } from '../authFx';
import { useAuthTheme } from './authTheme';
import { Ledge } from './Ledge';

interface AuthButtonProps {
  label: string;
  onPress?: () => void;
  kind?: 'primary' | 'secondary' | 'text';
  loading?: boolean;
  disabled?: boolean;
  accessibilityLabel?: string;
  /** The caller gives the press its own cue. */
  silent?: boolean;
  /**
   * Goes to useAuthTheme for the button's own colours; Ledge asks the hook for its hairline and
   * shadow without it.
   */
  dark?: boolean;
  /**
   * Replaces the minimum of 56 and trims the vertical padding from 12 to 8; the text kind ignores
   * it.
   */
  height?: number;
  fontCap?: number;
}

export function AuthButton({
  label,
  onPress,
  kind = 'primary',
  loading = false,
  disabled = false,
  accessibilityLabel = label,
  silent = false,
  dark = false,
  height,
  fontCap = 1.4,
}: AuthButtonProps) {
  const t = useAuthTheme(dark);
  const primary = kind === 'primary';
  const plain = kind === 'text';
  // A disabled text button shows its state by softer ink and no underline, not by fading as the
  // raised kinds do.
  const waits = plain && disabled;
  const ink = primary ? t.onAccent : waits ? t.sub : t.text;

  const press = () => {
    if (silent) onPress?.();
    else pressHaptic(onPress, primary ? authFx.confirm : authFx.click);
  };

  const content = loading ? (
    <ActivityIndicator color={ink} />
  ) : (
    <Text style={[plain ? styles.textLabel : styles.label, { color: ink }, waits && styles.waiting]} numberOfLines={2} maxFontSizeMultiplier={fontCap}>
      {label}
    </Text>
  );
  // The primary card drops its hairline and casts a shadow in its own accent colour.
  const raised = primary ? { fill: t.accent, ledge: t.accent, bare: true, offset: 5 } : { fill: t.surface, offset: 4 };

  return (
    <Pressable
      onPress={press}
      disabled={disabled || loading}
      role="button"
      aria-label={accessibilityLabel}
      aria-disabled={disabled || loading}
      aria-busy={loading}
      style={({ pressed }) => ({ opacity: disabled && !loading && !plain ? 0.5 : plain && pressed ? 0.6 : 1 })}
    >
      {({ pressed }) =>
        plain ? (
          <View style={styles.textBox}>{content}</View>
        ) : (
          <Ledge radius={18} down={pressed || loading} {...raised}>
            <View style={[styles.box, height !== undefined && { minHeight: height, paddingVertical: 8 }]}>{content}</View>
          </Ledge>
        )
      }
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 56, paddingHorizontal: 16, paddingVertical: 12, alignItems: 'center', justifyContent: 'center' },
  textBox: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  label: { fontFamily: F.display, fontSize: 17, letterSpacing: -0.2, textAlign: 'center' },
  textLabel: { fontFamily: F.bold, fontSize: 15, textAlign: 'center', textDecorationLine: 'underline' },
  waiting: { textDecorationLine: 'none' },
});
