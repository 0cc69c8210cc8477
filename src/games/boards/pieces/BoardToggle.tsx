/*
 * Draws a small pill that acts as a switch, changing its words and colours with the state it is
 * given. It holds no state, so a press merely calls onPress and the caller must pass the new value
 * back.
 */
import { Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';

/**
 * Shared by the style and the hit slop, so the touch area stays in step if the pill's height
 * changes.
 */
const HEIGHT = 36;

interface BoardToggleProps {
  on: boolean;
  onLabel: string;
  offLabel: string;
  onPress: () => void;
  a11y: string;
}

export function BoardToggle({ on, onLabel, offLabel, onPress, a11y }: BoardToggleProps) {
  const styles = useStyles();
  const { onPrimarySoft, textMuted } = useColors();
  return (
    <PressScale role="switch" aria-checked={on} aria-label={a11y} feedback="tick" hitSlop={slopFor(HEIGHT)} onPress={onPress} style={[styles.pill, on && styles.on]}>
      <Icon name="people" weight="bold" size={14} color={on ? onPrimarySoft : textMuted} />
      <Text {...dense} numberOfLines={1} style={[styles.label, on && styles.onLabel]}>
        {on ? onLabel : offLabel}
      </Text>
    </PressScale>
  );
}

/**
 * The border keeps its width in both states and only its colour changes, so switching doesn't
 * shift the layout through the border.
 */
const useStyles = makeStyles((c) => ({
  pill: { minHeight: HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, borderWidth: 1.5, borderRadius: radius.pill, borderColor: c.chipBorder, backgroundColor: c.chipBg },
  on: { borderColor: c.primarySoft, backgroundColor: c.primarySoft },
  label: { fontFamily: F.heavy, fontSize: 13.5, color: c.text },
  onLabel: { color: c.onPrimarySoft },
}));
