/*
 * A pill that shows a choice as on or off. It keeps no state: a press plays a sound and calls the
 * parent, which must pass the new value back for the look to change.
 */
import { Text } from 'react-native';
import { Icon } from '@/art/Icon';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { cpPlay } from './sounds';
import { makeCouplesStyles, useCT } from './theme';

interface ChipProps {
  label: string;
  /**
   * Drives the tick, the colours and the spoken state together, so they cannot disagree.
   */
  on: boolean;
  onPress: () => void;
  a11y?: string;
  disabled?: boolean;
  /** One of several, of which one is on. */
  radio?: boolean;
}

/** A choice that is on or off. */
export function Chip({ label, on, onPress, a11y = label, disabled = false, radio = false }: ChipProps) {
  const styles = useStyles();
  // The tick is mounted only while the chip is on, so a chip grows wider when chosen and a wrapped
  // row may reflow.
  const { rose } = useCT();
  const press = () => {
    cpPlay('tap', undefined, true);
    onPress();
  };
  return (
    <PressScale
      feedback="tick"
      hitSlop={4}
      disabled={disabled}
      accessibilityRole={radio ? 'radio' : 'button'}
      accessibilityLabel={a11y}
      {...(radio ? { 'aria-checked': on } : { 'aria-selected': on, 'aria-pressed': on })}
      onPress={press}
      style={[styles.chip, on && styles.on, disabled && styles.off]}
    >
      {on && <Icon name="check" size={13} color={rose} weight="bold" />}
      <Text {...dense} style={[styles.text, on && styles.onText]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * on, onText and off are overlays placed after their base. The suffix 24 makes the rose fill about
 * 14% opaque (36 of 255).
 */
const useStyles = makeCouplesStyles((c) => ({
  chip: {
    minHeight: 40,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: c.lineHi,
    backgroundColor: c.glass2,
  },
  on: { borderColor: c.rose, backgroundColor: `${c.rose}24` },
  off: { opacity: 0.45 },
  text: { flexShrink: 1, fontFamily: F.semi, fontSize: 13, lineHeight: 18, color: c.sub },
  onText: { color: c.rose },
}));
