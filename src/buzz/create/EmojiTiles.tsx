import { View } from 'react-native';
import { Emoji } from '@/art/Emoji';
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
    <View style={styles.tiles}>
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
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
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
