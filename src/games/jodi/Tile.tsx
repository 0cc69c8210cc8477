/*
 * Draws one word of the board as a button that can be picked. The parent owns the pick: the tile
 * reports its word through `onTap` and shows whatever `picked` says. Height follows the window,
 * and the font size follows the longest part of the word, so that a long word shrinks before it
 * breaks.
 */
import { useEffect } from 'react';
import { Text, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { answerSpring } from '@/motion/springs';
import { useCalm } from '@/ui/calm';
import { DENSE_MAX_SCALE, fitLines } from '@/ui/fitText';
import { makeStyles } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { glide } from './glide';

interface TileProps {
  word: string;
  picked: boolean;
  onTap: (word: string) => void;
}

/** Of the row. */
const WIDTH = 0.235;
/** Of the font's size. */
const LETTER = 0.6;

export function Tile({ word, picked, onTap }: TileProps) {
  const styles = useStyles();
  const calm = useCalm();
  // Starts at the value for `picked`, so a tile that mounts picked does not jump.
  const lift = useSharedValue(picked ? 1 : 0);
  useEffect(() => {
    const to = picked ? 1 : 0;
    // Calm mode sets the end value at once, with no spring.
    lift.set(calm ? to : withSpring(to, answerSpring.jelly));
  }, [picked, calm, lift]);
  // A window 800 high gives tiles of 120; the limits of 78 and 136 hold below 520 and above about
  // 906.
  const window = useWindowDimensions();
  // What a tall phone has to spare goes to the board.
  const height = Math.min(136, Math.max(78, 0.15 * window.height));
  const lifted = useAnimatedStyle(() => ({ transform: [{ translateY: -4 * lift.get() }, { scale: 1 - 0.05 * lift.get() }] }));
  // Browsers break a long word where phones shrink it.
  const longest = Math.max(...word.split(/[ -]/).map((part) => part.length + 0.6 * (part.match(/[mw]/gi)?.length ?? 0)));
  // The 8 is the tile's own padding and border, 2 + 2 on both sides. In a window 388 wide, ten
  // plain letters get (0.235 × 360 − 8) / 6, about 12.8.
  const fits = (WIDTH * (Math.min(window.width, 560) - 28) - 8) / (LETTER * longest);
  const fontSize = Math.max(10.5, Math.min(16, fits));
  return (
    <Animated.View layout={calm ? undefined : glide} style={styles.place}>
      <Animated.View style={lifted}>
        <PressScale
          accessibilityRole="button"
          accessibilityLabel={word}
          aria-selected={picked}
          feedback="none"
          scaleTo={0.97}
          onPress={() => onTap(word)}
          style={[styles.tile, { height }, picked && styles.picked]}
        >
          <Text {...fitLines(2, 0.6, Math.max(1, Math.min(DENSE_MAX_SCALE, fits / fontSize)))} style={[styles.word, { fontSize }, picked && styles.pickedWord]}>
            {word}
          </Text>
        </PressScale>
      </Animated.View>
    </Animated.View>
  );
}

const useStyles = makeStyles((c) => ({
  place: { width: `${100 * WIDTH}%` },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 2,
    borderRadius: 16,
    borderWidth: 2,
    borderBottomWidth: 5,
    borderColor: c.borderStrong,
    backgroundColor: c.surface,
  },
  picked: { borderColor: c.text, backgroundColor: c.text },
  word: { fontFamily: F.black, textAlign: 'center', color: c.text },
  pickedWord: { color: c.bg },
}));
