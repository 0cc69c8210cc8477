/*
 * Draws the dots that dotWindow picks for the current page, and hides them from screen readers,
 * which get the position from the pager's label instead.
 */
import { View } from 'react-native';
import { makeStyles, useColors } from '@/ui/theme';
import { dotWindow } from '../pagerRules';

/**
 * The row below is as high as the largest dot, so the layout stays still while dots change size.
 */
const DIAMETER = { lg: 7, md: 5, sm: 3.5 };

/** Where a pager stands, in at most five dots. */
export function PageDots({ index, count }: { index: number; count: number }) {
  const styles = useStyles();
  const { accent, borderStrong } = useColors();
  const { dots } = dotWindow(index, count);
  // Returning nothing also saves the row's height and top margin.
  if (dots.length === 0) return null;
  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.row}>
      {dots.map(({ i, size, active }) => {
        const side = DIAMETER[size];
        const color = active ? accent : borderStrong;
        return <View key={i} style={{ width: side, height: side, borderRadius: side / 2, backgroundColor: color }} />;
      })}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  row: {
    height: 7,
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    pointerEvents: 'none',
  },
}));
