/*
 * Offers the emojis as round tiles in a sideways rail and marks the one that equals value. It
 * keeps no choice itself: a tap goes to onPick, and the mark moves when the parent passes the new
 * value. The emoji is also the key of its tile, so the list must not hold one twice.
 */
import { Emoji } from '@/art/Emoji';
import { HRail } from '@/ui/HRail';
import { makeStyles } from '@/ui/theme';
import { minTouch } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { useBoardInk } from '../board/useBoardInk';

interface EmojiTilesProps {
  emojis: readonly string[];
  value: string;
  onPick: (emoji: string) => void;
}

/** The faces that a page may wear. */
export function EmojiTiles({ emojis, value, onPick }: EmojiTilesProps) {
  const styles = useStyles();
  const { fill } = useBoardInk();
  return (
    <HRail outerStyle={styles.rail} style={styles.tiles} accessibilityLabel="Emoji of the page">
      {emojis.map((emoji) => {
        const on = emoji === value;
        return (
          <PressScale
            key={emoji}
            role="button"
            feedback="tick"
            aria-label={`Emoji ${emoji}`}
            aria-selected={on}
            onPress={() => onPick(emoji)}
            style={[styles.tile, on && { borderColor: fill }]}
          >
            <Emoji e={emoji} size={28} />
          </PressScale>
        );
      })}
    </HRail>
  );
}

/**
 * The margin of -16 undoes the padding of the form, so the tiles scroll to the edges of the
 * screen, while their own 16 lines the first one up with the fields. The transparent border keeps
 * its width, so a pick shifts nothing.
 */
const useStyles = makeStyles((c) => ({
  rail: { marginHorizontal: -16 },
  tiles: { gap: 8, paddingHorizontal: 16 },
  tile: {
    width: minTouch,
    height: minTouch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: minTouch / 2,
    borderWidth: 2.5,
    borderColor: 'transparent',
    backgroundColor: c.surface,
  },
}));
