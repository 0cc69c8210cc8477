/*
 * Draws a chip that acts as a switch for the spoiler flag. It keeps no state of its own: a press
 * asks the parent for the opposite of `on`, and the look changes once the parent passes the new
 * value back.
 */
import { Text } from 'react-native';
import { BuzzIcon } from '@/art/BuzzIcon';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { buzzWarm } from '../../buzzWarm';

/**
 * Shared by the chip's minimum height and `slopFor`, so both stay in step.
 */
const HEIGHT = 40;

/** Whether a review gives the story away. */
export function SpoilerSwitch({ on, onChange }: { on: boolean; onChange: (on: boolean) => void }) {
  const styles = useStyles();
  // The icon takes a colour and not a style, so it reads the colour from the same ink styles as
  // the text.
  return (
    <PressScale
      accessibilityRole="switch"
      aria-label="Contains spoilers"
      aria-checked={on}
      feedback="tick"
      sound="flip"
      hitSlop={slopFor(HEIGHT)}
      onPress={() => onChange(!on)}
      style={[styles.chip, on && styles.on]}
    >
      <BuzzIcon name="alert" size={18} color={(on ? styles.inkOn : styles.ink).color} />
      <Text {...dense} style={[styles.ink, on && styles.inkOn]}>
        Spoilers
      </Text>
    </PressScale>
  );
}

const useStyles = makeStyles((c, scheme) => {
  const { hotBg, hotInk } = buzzWarm(scheme, c);
  // `on` and `inkOn` override just part of the base styles, so they have to come after them in the
  // arrays.
  return {
    chip: { minHeight: HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, borderWidth: 1.5, borderRadius: radius.pill, borderColor: c.chipBorder },
    on: { borderColor: hotInk, backgroundColor: hotBg },
    ink: { fontFamily: F.bold, fontSize: 14, color: c.textMuted },
    inkOn: { fontFamily: F.heavy, color: hotInk },
  };
});
