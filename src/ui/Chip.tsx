/*
 * Draws a small pill with a one-line label, filled with a colour while active. It has no press
 * handling, so whoever needs a tappable chip wraps it.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { dense } from './fitText';
import { makeStyles, useColors } from './theme';
import { F, radius } from './tokens';

interface ChipProps {
  label: string;
  active?: boolean;
  /** Fill of the active chip; its label is white. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function Chip({ label, active = false, color, style }: ChipProps) {
  const styles = useStyles();
  const { green } = useColors();
  // Green stands in when no colour is given. Border and fill take the same colour, and the border
  // keeps its width of 2, so switching does not change the chip's size.
  const fill = color ?? green;
  return (
    <View style={[styles.chip, active && { backgroundColor: fill, borderColor: fill }, style]}>
      <Text {...dense} numberOfLines={1} style={[styles.label, active && styles.activeLabel]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The maximum width keeps a long label inside its parent, where it is cut to one line.
 */
const useStyles = makeStyles((c) => ({
  chip: {
    minHeight: 32,
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 6,
    justifyContent: 'center',
    borderRadius: radius.pill,
    borderWidth: 2,
    borderColor: c.chipBorder,
    backgroundColor: c.chipBg,
  },
  label: { fontFamily: F.black, fontSize: 13, color: c.textBody },
  activeLabel: { color: c.white },
}));
