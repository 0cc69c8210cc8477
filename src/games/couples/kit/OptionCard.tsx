/*
 * An answer row with a dot that fills in when it is chosen. The caller owns the selection: a press
 * plays a sound and reports upwards, and the look changes only once `selected` comes back true.
 */
import { Text, View } from 'react-native';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { cpPlay } from './sounds';
import { makeCouplesStyles, useCT } from './theme';

interface OptionCardProps {
  label: string;
  /**
   * Runs on a press of an already selected card, too; whether that means anything is the caller's
   * decision.
   */
  onPress: () => void;
  selected?: boolean;
  /** #RRGGBB */
  tone?: string;
  /**
   * Passed to the press handler and to accessibility; the colours stay as they are.
   */
  disabled?: boolean;
}

/** One of the answers to a card. */
export function OptionCard({ label, onPress, selected = false, tone, disabled = false }: OptionCardProps) {
  const styles = useStyles();
  const { rose } = useCT();
  // Has to be six-digit hex, because an alpha pair is appended for the background: #F49AC1 becomes
  // #F49AC11F, a tint of about 12 percent. A named or three-digit colour would not survive that.
  const color = tone ?? rose;
  // The sound comes first, so it is already asked for when onPress moves on to another card.
  const press = () => {
    cpPlay('tap', undefined, true);
    onPress();
  };
  return (
    <PressScale
      feedback="tick"
      disabled={disabled}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={selected}
      aria-disabled={disabled}
      onPress={press}
      style={[styles.row, selected && { borderColor: color, backgroundColor: `${color}1F` }]}
    >
      <View style={[styles.dot, selected && { borderColor: color, backgroundColor: color }]} />
      <Text style={[styles.text, selected && { color }]}>{label}</Text>
    </PressScale>
  );
}

const useStyles = makeCouplesStyles((c) => ({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: c.rSm,
    borderWidth: 1.5,
    borderColor: c.lineHi,
    backgroundColor: c.glass2,
  },
  dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 2, borderColor: c.lineHi },
  text: { flex: 1, minWidth: 0, fontFamily: F.semi, fontSize: 15, lineHeight: 20, color: c.text },
}));
