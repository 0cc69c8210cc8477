/*
 * Draws one square of the Queen Me board and reports a tap by its index, while what the square
 * holds comes in through props. The mark picks the crown, the cross or nothing, and the same mark
 * words the label for a screen reader.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { popEnter } from '@/motion/feedback/entrances';
import { knowsCalm } from '@/ui/ease';
import { C, F } from '@/ui/tokens';

/** 0 is empty, 1 a note of the player's, 2 a crown. */
export type QueenMark = 0 | 1 | 2;
/**
 * Read by mark, so the order must follow QueenMark.
 */
const SAID = ['empty', 'crossed', 'crown'] as const;

interface QueenCellProps {
  index: number;
  n: number;
  size: number;
  color: string;
  mark: QueenMark;
  /**
   * Turns a crown into a bulb; without mark 2 it shows nothing.
   */
  hinted: boolean;
  /** Another zone begins at this side. */
  endsRight: boolean;
  endsBelow: boolean;
  calm: boolean;
  onPress: (index: number) => void;
}

const fading = FadeIn.duration(120).reduceMotion(knowsCalm.reduceMotion);

/**
 * The memo skips a square only while its props stay the same, so onPress should keep its identity
 * between renders. Index 7 with n 5 is read as row 2 column 3.
 */
export const QueenCell = memo(function QueenCell({ index, n, size, color, mark, hinted, endsRight, endsBelow, calm, onPress }: QueenCellProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Row ${Math.floor(index / n) + 1} column ${(index % n) + 1}, ${SAID[mark]}`}
      onPress={() => onPress(index)}
      style={[
        styles.cell,
        { width: size, height: size, backgroundColor: color, borderRightWidth: endsRight ? 2.5 : 0.5, borderBottomWidth: endsBelow ? 2.5 : 0.5 },
      ]}
    >
      {mark === 2 && (
        <Animated.View entering={calm ? fading : popEnter}>
          <Emoji e={hinted ? '💡' : '👑'} size={Math.round(0.68 * size)} />
        </Animated.View>
      )}
      {mark === 1 && (
        <Text allowFontScaling={false} style={[styles.cross, { fontSize: 0.34 * size }]}>
          ✕
        </Text>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center', borderColor: C.ink },
  cross: { fontFamily: F.black, color: 'rgba(14,26,31,0.42)' },
});
