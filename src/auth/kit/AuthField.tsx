/*
 * Renders a labelled text box with an optional password toggle and one message line below. Focus
 * and reveal are kept here as local state, while the text itself is left to the props handed on to
 * TypingInput. Focus, error and theme together decide the border, the ring and the colours. The
 * caller's focus and blur handlers run after the field's own work.
 */
import { type ComponentProps, type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, type TextInputProps, View } from 'react-native';
import { IconEye, IconEyeOff } from '@/art/glyphs';
import { useTheme } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { authFx } from '../authFx';
import { useAuthTheme } from './authTheme';

interface AuthFieldProps extends ComponentProps<typeof TypingInput> {
  label: string;
  /**
   * Takes the hint's place while it is set; null and an empty string both count as no error.
   */
  error?: string | null;
  hint?: string | null;
  /** Hides the text, with a toggle that shows it. */
  password?: boolean;
  /**
   * Sits at the right end of the box, after the password toggle if there is one.
   */
  trailing?: ReactNode;
  /**
   * Sets the box's minimum height, 54 by default. The input gets 4 less to leave room for the two
   * 1.5 borders: a height of 48 gives an input of 44.
   */
  height?: number;
  /**
   * Without it the label is capped at 1.4 and the input at 1.6, and the message gets no cap from
   * here.
   */
  fontCap?: number;
}

export function AuthField({
  label,
  error,
  hint,
  password = false,
  trailing,
  height,
  fontCap,
  onFocus,
  onBlur,
  secureTextEntry,
  ...input
}: AuthFieldProps) {
  const t = useAuthTheme();
  const { keyboard } = useTheme().ui;
  const [focused, setFocused] = useState(false);
  // Counts only with the password prop; otherwise the caller's secureTextEntry is passed on.
  const [revealed, setRevealed] = useState(false);

  const focus: TextInputProps['onFocus'] = (event) => {
    setFocused(true);
    authFx.focus();
    onFocus?.(event);
  };
  const blur: TextInputProps['onBlur'] = (event) => {
    setFocused(false);
    onBlur?.(event);
  };
  const toggle = () => {
    authFx.toggle();
    setRevealed(!revealed);
  };

  // An error wins over focus: the border turns to the danger colour and the ring vanishes, even
  // while the user types.
  const ring = focused && !error ? t.lineFocus : 'transparent';
  const border = error ? t.danger : focused ? t.lineFocus : t.outline;
  const Eye = revealed ? IconEyeOff : IconEye;
  // The order of the input's props matters. Those before the spread are defaults that a caller may
  // replace; those after it, such as the secure flag, the handlers and the style, hold whatever
  // the caller passes.
  return (
    <View style={styles.field}>
      <Text style={[styles.label, { color: t.text }]} maxFontSizeMultiplier={fontCap ?? 1.4}>
        {label}
      </Text>
      <View style={[styles.box, { minHeight: height ?? 54, borderColor: border, backgroundColor: t.field }]}>
        <View style={[styles.ring, { borderColor: ring }]} />
        <TypingInput
          placeholderTextColor={t.faint}
          keyboardAppearance={t.dark ? 'dark' : keyboard}
          aria-label={label}
          accessibilityHint={error ?? undefined}
          maxFontSizeMultiplier={fontCap ?? 1.6}
          {...input}
          secureTextEntry={password ? !revealed : secureTextEntry}
          onFocus={focus}
          onBlur={blur}
          style={[styles.input, { color: t.text }, height !== undefined && { minHeight: height - 4, paddingVertical: 8 }]}
        />
        {password && (
          <Pressable
            onPress={toggle}
            role="button"
            aria-label={revealed ? 'Hide password' : 'Show password'}
            hitSlop={8}
            style={styles.toggle}
          >
            <Eye size={20} color={t.text} />
          </Pressable>
        )}
        {trailing}
      </View>
      {error ? (
        <Text
          role="alert"
          aria-live="polite"
          style={[styles.error, { color: t.danger }]}
          maxFontSizeMultiplier={fontCap}
        >
          {error}
        </Text>
      ) : hint ? (
        <Text style={[styles.hint, { color: t.sub }]} maxFontSizeMultiplier={fontCap}>
          {hint}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The ring starts inside the box's 1.5 border, so a margin of -4 takes it 2.5 past the outer edge.
 * Its radius of 20 is the box's 16 plus those 4, which keeps the corners parallel.
 */
const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { fontFamily: F.bold, fontSize: 13 },
  box: { flexDirection: 'row', alignItems: 'center', borderWidth: 1.5, borderRadius: 16, paddingRight: 4 },
  ring: { ...StyleSheet.absoluteFill, margin: -4, borderWidth: 3, borderRadius: 20, pointerEvents: 'none' },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 50,
    paddingHorizontal: 14,
    fontFamily: F.medium,
    fontSize: 16,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  toggle: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  error: { fontFamily: F.bold, fontSize: 13, lineHeight: 18 },
  hint: { fontFamily: F.medium, fontSize: 13, lineHeight: 18 },
});
