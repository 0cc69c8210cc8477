/*
 * Draws a pill with a label that is either picked or not. It keeps no state: the parent passes
 * `on` and decides in `onPress` whether a press picks, swaps or clears.
 */
import { Text } from 'react-native';
import { fitOne } from '@/ui/fitText';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius, slopFor } from '@/ui/tokens';
import { ESPRESSO, ORANGE } from '../board/boardColors';

/**
 * A minimum height, also given to `slopFor` so that the touch area can reach beyond the visible
 * pill.
 */
const CHIP_H = 40;

interface PickChipProps {
  label: string;
  /**
   * For labels too short to make sense aloud, such as a shortened year read as 'Batch 2025'. Falls
   * back to the label.
   */
  spoken?: string;
  on: boolean;
  onPress: () => void;
}

/** One of a few things to pick from. */
export function PickChip({ label, spoken = label, on, onPress }: PickChipProps) {
  const styles = useStyles();
  return (
    <PressScale aria-label={spoken} aria-selected={on} feedback="tick" hitSlop={slopFor(CHIP_H)} onPress={onPress} style={[styles.chip, on && styles.on]}>
      <Text {...fitOne()} style={[styles.label, on && styles.labelOn]}>
        {label}
      </Text>
    </PressScale>
  );
}

/**
 * The border is 1.5 wide in both states and only changes colour, so picking a chip doesn't move
 * its neighbours.
 */
const useStyles = makeStyles((c) => ({
  chip: { minHeight: CHIP_H, justifyContent: 'center', paddingHorizontal: 16, borderRadius: radius.pill, borderWidth: 1.5, borderColor: c.chipBorder, backgroundColor: c.chipBg },
  on: { borderColor: ORANGE, backgroundColor: ORANGE },
  label: { fontFamily: F.heavy, fontSize: 14, color: c.textBody },
  labelOn: { color: ESPRESSO },
}));
