/*
 * Draws a vote as a chip with an icon, a label and a count. Whether it is on and how many votes
 * there are both come from the parent, which also decides what a press does.
 */
import { Text } from 'react-native';
import { IconGlyph } from '@/art/BuzzIcon';
import { dense } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { kCount } from '../../board/kCount';
import { buzzWarm } from '../../buzzWarm';

/**
 * Used for the minimum height and for `slopFor`, which works out the extra touch area from it.
 */
const HEIGHT = 36;

interface VoteBtnProps {
  icon: string;
  label: string;
  n: number;
  on: boolean;
  onPress: () => void;
}

export function VoteBtn({ icon, label, n, on, onPress }: VoteBtnProps) {
  const styles = useStyles();
  // A count of 0 is left off the chip but still spoken in the label. `feedback="none"` is passed,
  // so any answer to the press is up to `onPress`.
  return (
    <PressScale aria-selected={on} aria-label={`${label}, ${n}`} feedback="none" hitSlop={slopFor(HEIGHT)} onPress={onPress} style={[styles.button, on && styles.on]}>
      <IconGlyph e={icon} size={17} color={on ? styles.inkOn.color : styles.ink.color} />
      <Text {...dense} style={[styles.ink, on && styles.inkOn]}>
        {label}
        {n > 0 && ` · ${kCount(n)}`}
      </Text>
    </PressScale>
  );
}

const useStyles = makeStyles((c, scheme) => {
  const { hotBg, hotInk, softChipBg } = buzzWarm(scheme, c);
  // `on` replaces the background alone; the size stays the same, so the row keeps its height when
  // a vote is switched.
  return {
    button: { minHeight: HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, borderRadius: radius.pill, backgroundColor: softChipBg },
    on: { backgroundColor: hotBg },
    ink: { fontFamily: F.bold, fontSize: 13.5, color: c.textMuted },
    inkOn: { fontFamily: F.heavy, color: hotInk },
  };
});
