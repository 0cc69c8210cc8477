/*
 * Draws a round icon button whose look follows tone, busy and disabled. Since it has no visible
 * text, a11y is what a screen reader says.
 */
import { ActivityIndicator, Pressable } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { makeStyles, useColors } from '@/ui/theme';

interface RoundActionProps {
  icon: IconName;
  a11y: string;
  tone?: 'plain' | 'green' | 'red';
  /**
   * Swaps the icon for a spinner but does not block presses; a caller who wants that passes
   * disabled too, as RequestsTab does.
   */
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A step that its icon explains, at the end of a row. */
export function RoundAction({ icon, a11y, tone = 'plain', busy = false, disabled = false, onPress }: RoundActionProps) {
  const styles = useStyles();
  const { text, white, danger } = useColors();
  // The icon and the spinner share this colour. Only green also changes the background; red
  // colours the icon alone.
  const ink = { plain: text, green: white, red: danger }[tone];
  return (
    <Pressable
      role="button"
      aria-label={a11y}
      aria-busy={busy}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={2}
      onPress={onPress}
      style={({ pressed }) => [styles.round, tone === 'green' && styles.green, pressed && styles.pressed, disabled && !busy && styles.off]}
    >
      {busy ? <ActivityIndicator size="small" color={ink} /> : <Icon name={icon} size={20} color={ink} />}
    </Pressable>
  );
}

/**
 * A radius of 22 is half of 44, which makes the circle. hitSlop adds 2 on each side, so the touch
 * area is 48 across.
 */
const useStyles = makeStyles((c) => ({
  round: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22, backgroundColor: c.surface2 },
  green: { backgroundColor: c.green },
  pressed: { opacity: 0.7 },
  off: { opacity: 0.5 },
}));
