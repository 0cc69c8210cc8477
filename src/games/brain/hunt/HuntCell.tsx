/*
 * Draws one letter of the hunt grid as a round disc and offers it to screen readers as something
 * to activate. It holds no game state: colours and flags come from the board, and an activation
 * goes back up with the cell's index. Dragging is handled by the gesture around the whole grid, so
 * there is no touch handler here.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSquashPop } from '@/motion/feedback/useSquashPop';
import { C, F } from '@/ui/tokens';

interface HuntCellProps {
  letter: string;
  cell: number;
  /**
   * Full width of the grid square, with the gap around the disc included.
   */
  size: number;
  fill: string;
  /** On the swipe or on a found word. */
  strong: boolean;
  found: boolean;
  swiped: boolean;
  /** For whoever can't swipe over what they don't see. */
  onPick: (cell: number) => void;
}

const ACTIONS = [{ name: 'activate' }];

export const HuntCell = memo(function HuntCell({ letter, cell, size, fill, strong, found, swiped, onPick }: HuntCellProps) {
  const popping = useSquashPop(found);
  // The style's margin of 3 on both sides makes up for the 6: at size 40 the disc is 34 wide and
  // still fills 40. Change both together, or the rows wrap in the wrong place.
  const disc = size - 6;
  return (
    <Animated.View
      accessible
      accessibilityLabel={found ? `${letter}, found` : letter}
      accessibilityHint={swiped ? 'The last letter once more ends the word' : undefined}
      aria-selected={swiped}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={() => onPick(cell)}
      style={[styles.disc, { width: disc, height: disc, borderRadius: disc / 2, backgroundColor: fill }, popping]}
    >
      <Text allowFontScaling={false} style={[styles.letter, { fontSize: 0.46 * size, lineHeight: 0.62 * size }, strong && styles.strong]}>
        {letter}
      </Text>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  disc: { margin: 3, alignItems: 'center', justifyContent: 'center' },
  letter: { fontFamily: F.black, textAlign: 'center', color: C.ink, includeFontPadding: false },
  strong: { color: C.white },
});
