/*
 * Draws a row of equal tiles from which one cover is picked by its index. The number of tiles
 * comes from `count`, not from `frames`, so the row keeps its shape when fewer pictures have
 * arrived, and a tile without one shows just its surface colour. The choice itself is held by the
 * caller: a press reports the index, and the ring moves once `chosen` comes back changed.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '@/platform/image';
import { PressScale } from '@/ui/touch/PressScale';
import { mediaTokens } from '@/ui/tokens';

interface CoverChoiceProps {
  /**
   * Matched to the tiles by index.
   */
  frames: readonly string[];
  /** How many there will be. */
  count: number;
  chosen: number;
  onChoose: (index: number) => void;
}

/** The frames that can stand for the video. */
export function CoverChoice({ frames, count, chosen, onChoose }: CoverChoiceProps) {
  return (
    <View role="radiogroup" aria-label="Cover" style={styles.row}>
      {Array.from({ length: count }, (_, i) => (
        <PressScale
          key={frames[i] ?? i}
          role="radio"
          aria-checked={i === chosen}
          aria-label={`Cover ${i + 1}`}
          feedback="tick"
          onPress={() => onChoose(i)}
          style={[styles.tile, i === chosen && styles.chosen]}
        >
          {frames[i] !== undefined && <Image source={frames[i]} contentFit="cover" style={styles.picture} />}
        </PressScale>
      ))}
    </View>
  );
}

/**
 * The transparent border is as wide as the chosen one, so choosing a tile changes a colour and
 * shifts nothing.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    maxWidth: 72,
    aspectRatio: 9 / 14,
    overflow: 'hidden',
    borderRadius: 10,
    borderWidth: 3,
    borderColor: 'transparent',
    backgroundColor: mediaTokens.surface,
  },
  chosen: { borderColor: mediaTokens.accent },
  picture: { flex: 1 },
});
