/*
 * Draws the square tile that first counts down to the start and then shows the letter the next
 * word must begin with. One string, shown, is worked out from the clock and the letter, and it
 * drives the text, the splash and the squash together, so a change of that string is what sets off
 * movement and sound. The bomb look is held back until the count is over.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { P } from '@/games/rooms/stage/stageLook';
import { useSecondsLeft } from '@/games/rooms/stage/useSecondsLeft';
import { DaubSplash } from '@/motion/DaubSplash';
import { juice } from '@/motion/juice';
import { useSquash } from '@/motion/useSquash';
import { useTrigger } from '@/motion/useTrigger';
import { useActive } from '@/ui/activity';
import { F, radius } from '@/ui/tokens';

interface LetterTileProps {
  letter: string | null;
  bomb: boolean;
  /** By the server's clock. */
  startsAt: number;
  offset: number;
}

/**
 * Added to startsAt, so the count runs one second past the start and leaves room for GO.
 */
const GO_MS = 1000;

/** What the next word begins with; before that, the count to the start. */
export const LetterTile = memo(function LetterTile({ letter, bomb, startsAt, offset }: LetterTileProps) {
  const left = useSecondsLeft(startsAt + GO_MS, offset);
  const counting = left > 0;
  // With left at 4 the tile reads 3, at 1 it reads GO, and at 0 it reads the letter in capitals,
  // or a star when there is none.
  const shown = left > 1 ? String(left - 1) : counting ? 'GO' : (letter?.toUpperCase() ?? '★');
  const armed = bomb && !counting;
  const active = useActive();
  const { style, nudge, bump } = useSquash();
  useTrigger(
    shown,
    () => {
      if (!counting) {
        bump(0.22);
        if (active) juice.pop();
        return;
      }
      nudge(1.2);
      // The numbers 3, 2 and 1 tick, since left is one higher than what is shown; GO moves without
      // a sound.
      if (active && left > 1 && left <= 4) juice.tick();
    },
    true,
  );
  return (
    <Animated.View accessible accessibilityLabel={counting ? shown : letter ? `The letter ${shown}` : 'Any letter'} style={[styles.tile, armed && styles.bomb, style]}>
      <DaubSplash trigger={shown} size={84} color={armed ? P.bad : '#7CD838'} />
      <Text allowFontScaling={false} style={[styles.letter, shown.length > 1 && styles.word]}>
        {shown}
      </Text>
      {armed && (
        <View style={styles.fuse}>
          <Text allowFontScaling={false} style={styles.fuseText}>
            💣 −2s
          </Text>
        </View>
      )}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  tile: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.lg,
    borderBottomWidth: 6,
    borderColor: '#C9A26B',
    backgroundColor: '#FFF6E6',
  },
  bomb: { borderColor: P.bad, backgroundColor: '#FFE1DE' },
  letter: { fontFamily: F.display, fontSize: 54, lineHeight: 62, color: '#081216' },
  word: { fontSize: 38, lineHeight: 46 },
  fuse: { position: 'absolute', bottom: 0 },
  fuseText: { fontFamily: F.black, fontSize: 12, lineHeight: 16, color: '#A3171D' },
});
