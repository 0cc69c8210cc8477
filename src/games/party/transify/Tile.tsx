/*
 * Draws one square of the title, blank while its letter is hidden. It pops whenever `ch` changes,
 * so a hint or the solved title shows itself without any state here. The look goes from dark to
 * lit to solved.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PopIn } from '@/motion/PopIn';
import { F } from '@/ui/tokens';

interface TileProps {
  /** `_` hides it. */
  ch: string;
  /**
   * Wins over the lit look, as its style comes last.
   */
  solved: boolean;
  /**
   * The place within the word. Letters pass it on modulo 6, so the eighth (index 7) pops like the
   * second and long words do not drag.
   */
  index: number;
}

/** One letter of the hidden title. */
export const Tile = memo(function Tile({ ch, solved, index }: TileProps) {
  const hidden = ch === '_';
  return (
    <PopIn replayKey={ch} index={hidden ? 0 : index % 6}>
      <View style={[styles.tile, !hidden && styles.lit, solved && styles.solved]}>
        <Text allowFontScaling={false} style={styles.letter}>
          {hidden ? '' : ch}
        </Text>
      </View>
    </PopIn>
  );
});

const styles = StyleSheet.create({
  tile: {
    width: 23,
    height: 31,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 7,
    borderBottomWidth: 3,
    borderBottomColor: 'rgba(255,255,255,0.5)',
    backgroundColor: '#1B2832',
  },
  lit: { borderBottomColor: '#1CB0F6', backgroundColor: '#2D4B5C' },
  solved: { borderBottomColor: '#58CC02', backgroundColor: '#2F5A1C' },
  letter: { fontFamily: F.black, fontSize: 17, lineHeight: 22, color: '#FFFFFF' },
});
