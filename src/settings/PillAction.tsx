/*
 * Draws a pill-shaped button that holds either a label with an optional icon or, while busy, a
 * spinner. The pill tracks no work itself: the caller has to set busy when its action starts and
 * clear it when the action ends.
 */
import { ActivityIndicator, Pressable, Text } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';

interface PillActionProps {
  label: string;
  /**
   * The spoken name, which stays in place while the spinner hides the label.
   */
  a11y: string;
  icon?: IconName;
  danger?: boolean;
  /** Takes all the room that its row leaves. */
  wide?: boolean;
  busy?: boolean;
  /**
   * Takes the value of busy when left out, so a busy pill ignores presses by default; a value
   * passed in replaces that.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** What can be done about one thing of a list. */
export function PillAction({ label, a11y, icon, danger = false, wide = false, busy = false, disabled = busy, onPress }: PillActionProps) {
  const styles = useStyles();
  const colors = useColors();
  const ink = danger ? colors.danger : colors.text;
  return (
    <Pressable
      role="button"
      aria-label={a11y}
      aria-busy={busy}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.pill, wide && styles.wide, pressed && styles.pressed, disabled && !busy && styles.disabled]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <>
          {icon && <Icon name={icon} size={18} color={ink} />}
          <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
            {label}
          </Text>
        </>
      )}
    </Pressable>
  );
}

/**
 * The dimming is for a pill that is disabled but not busy: that one drops to 0.5, while a busy one
 * keeps full opacity around its spinner. Wide pills start from a basis of 0, so they share the
 * room evenly whatever their labels.
 */
const useStyles = makeStyles((c) => ({
  pill: {
    minWidth: 88,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    backgroundColor: c.surface2,
  },
  wide: { flexGrow: 1, flexBasis: 0 },
  pressed: { backgroundColor: c.pressed },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1, fontFamily: F.heavy, fontSize: 14 },
}));
