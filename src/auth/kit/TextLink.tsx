/*
 * Draws a pressable text in the look of a link, announced as a button because it acts in place.
 */
import { Pressable, Text } from 'react-native';
import { authText } from './authText';
import { useAuthTheme } from './authTheme';
import { AUTH_MAX_FONT_SCALE } from './layoutTiers';

interface TextLinkProps {
  label: string;
  onPress: () => void;
  /**
   * Blocks the press but changes no colour; the muted look comes from quiet, so a waiting link
   * needs both.
   */
  disabled?: boolean;
  accessibilityLabel?: string;
  /** Waits for something, so it doesn't look like a link. */
  quiet?: boolean;
  /** Stands in a low row and is touched beyond it. */
  low?: boolean;
}

/**
 * A low link drops the textBtn style and gets 16 of extra touch area on each side instead.
 */
export function TextLink({ label, onPress, disabled = false, accessibilityLabel = label, quiet = false, low = false }: TextLinkProps) {
  const { text, sub } = useAuthTheme();
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled}
      role="button"
      aria-label={accessibilityLabel}
      aria-disabled={disabled}
      hitSlop={low ? 16 : undefined}
      style={({ pressed }) => [!low && authText.textBtn, pressed && { opacity: 0.6 }]}
    >
      <Text
        style={[authText.link, { color: quiet ? sub : text }, quiet && { textDecorationLine: 'none' }]}
        maxFontSizeMultiplier={AUTH_MAX_FONT_SCALE}
      >
        {label}
      </Text>
    </Pressable>
  );
}
