/*
 * A pill that skips a card, with a light line of text below its label. Pressing it gives a tick,
 * plays the sip sound and then calls onPress; what follows the skipped card is up to the caller.
 */
import { Text } from 'react-native';
import { fitLines, fitOne } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { cpPlay } from './sounds';
import { makeCouplesStyles } from './theme';

interface SipSkipProps {
  onPress: () => void;
  /**
   * Shown on the pill and also read out, followed by the assurance that skipping costs nothing.
   */
  label?: string;
}

/** The way out of any after-dark card. */
export function SipSkip({ onPress, label = 'Sip & Skip' }: SipSkipProps) {
  const styles = useStyles();
  // The sound belongs to the pill, so callers needn't play one of their own.
  const skip = () => {
    cpPlay('sip', undefined, true);
    onPress();
  };
  return (
    <PressScale feedback="tick" hitSlop={8} accessibilityRole="button" accessibilityLabel={`${label}. Skip this card, no penalty`} onPress={skip} style={styles.pill}>
      <Text {...fitOne()} style={styles.label}>
        {label}
      </Text>
      <Text {...fitLines(2, 0.8)} style={styles.sub}>
        a sip of chai or water, no questions
      </Text>
    </PressScale>
  );
}

/**
 * The pill is at least 48 high, and hitSlop adds 8 above and below, so a finger has 64 to hit.
 */
const useStyles = makeCouplesStyles((c) => ({
  /** Half of its row: the way on is never the smaller one. */
  pill: { flex: 1, minWidth: 0, minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 999, borderWidth: 1, borderColor: c.line },
  label: { fontFamily: F.bold, fontSize: 16, lineHeight: 20, color: c.text },
  sub: { fontFamily: F.medium, fontSize: 12, lineHeight: 15, textAlign: 'center', color: c.faint },
}));
