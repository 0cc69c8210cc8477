/*
 * Draws one square of a guess and moves it in three ways: a pop when a letter is typed, a turn
 * when its mark arrives, and a hop after a win. The mark to be shown is kept apart from the `mark`
 * prop, so that the colour changes halfway through the turn. Each movement has its own shared
 * value, and all three meet in one transform. In calm mode the colours still change, but nothing
 * moves.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useTrigger } from '@/motion/useTrigger';
import { useCalm } from '@/ui/calm';
import { C, F, spring } from '@/ui/tokens';
import type { Mark } from './letterMarks';
import { MARK_COLOR, MARK_EDGE, MARK_INK } from './markColors';

interface LetterTileProps {
  ch: string;
  mark?: Mark;
  /** Its place in the row: tiles turn one after the other. */
  index: number;
  size?: number;
  /** The next letter goes here. */
  next?: boolean;
  win?: boolean;
}

/**
 * Tile 4 of a row, counted from 0, starts to turn at 880 ms, changes colour at 1060 and lies flat
 * again at 1240.
 */
const STAGGER_MS = 220;
const HALF_TURN_MS = 180;

/** A letter of a guess. It turns over to show how good it was. */
export const LetterTile = memo(function LetterTile({ ch, mark, index, size = 56, next = false, win = false }: LetterTileProps) {
  const calm = useCalm();
  // The mark whose colours are on the tile now; it lags behind `mark` until the tile is edge-on.
  const [shown, setShown] = useState<Mark>();
  const flip = useSharedValue(mark ? 1 : 0);
  const pop = useSharedValue(1);
  const hop = useSharedValue(0);

  useEffect(() => {
    // Nothing to turn: a mark was taken away, or calm mode is on. The colours follow at once,
    // without the stagger.
    if (!mark || calm) {
      flip.set(mark ? 1 : 0);
      const now = setTimeout(() => setShown(mark));
      return () => clearTimeout(now);
    }
    const delay = index * STAGGER_MS;
    // Back to the start first, since a tile that has turned before rests at 1 and would have no
    // way left to go. 0 and 1 both lie flat, so the jump is not seen.
    flip.set(0);
    flip.set(withDelay(delay, withTiming(1, { duration: 2 * HALF_TURN_MS })));
    const edgeOn = setTimeout(() => {
      setShown(mark);
      pop.set(withSequence(withTiming(1.12, { duration: 90 }), withSpring(1, spring.snappy)));
    }, delay + HALF_TURN_MS);
    // If the mark changes or the tile goes away before the half turn, the old colour must not turn
    // up late.
    return () => clearTimeout(edgeOn);
  }, [mark, calm, index, flip, pop]);

  useTrigger(ch, () => {
    // Deleting a letter does not pop, nor does a letter that comes with its mark, as that one
    // turns.
    if (ch && !mark && !calm) pop.set(withSequence(withTiming(1.14, { duration: 70 }), withSpring(1, spring.snappy)));
  });
  useTrigger(win, () => {
    if (!win || calm) return;
    const up = withTiming(-0.32 * size, { duration: 150, easing: Easing.out(Easing.quad) });
    // If the win comes together with the marks, the first hop at 1360 ms follows the last turn of
    // a five-letter row, which ends at 1240. Later tiles hop 90 ms apart.
    hop.set(withDelay(1360 + index * 90, withSequence(up, withSpring(0, { mass: 1, stiffness: 420, damping: 12 }))));
  });

  // The sine takes the angle from 0 to 90 degrees at half way and back to 0, so the letter never
  // ends up upside down.
  const moving = useAnimatedStyle(() => ({
    transform: [
      { perspective: 600 },
      { translateY: hop.get() },
      { rotateX: `${Math.sin(flip.get() * Math.PI) * 90}deg` },
      { scale: pop.get() },
    ],
  }));
  // A shown mark goes before the cursor's highlight, and that before the dark edge of a filled
  // tile.
  const edge = shown ? MARK_EDGE[shown] : next ? '#FFB020' : ch ? C.ink : '#E2D3AE';
  const face = shown
    ? { backgroundColor: MARK_COLOR[shown], borderColor: MARK_COLOR[shown], borderBottomColor: edge }
    : { borderColor: edge, borderBottomColor: edge };
  return (
    <Animated.View style={[styles.tile, { width: size, height: size, borderRadius: size * 0.24 }, face, moving]}>
      <Text
        allowFontScaling={false}
        style={[styles.letter, { fontSize: size * 0.58, lineHeight: size * 0.8, color: shown ? MARK_INK[shown] : C.ink }]}
      >
        {ch}
      </Text>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderBottomWidth: 4, backgroundColor: C.white },
  letter: { fontFamily: F.display, textAlign: 'center', includeFontPadding: false },
});
