/*
 * Draws a row of large picture tiles, one for each entry in `pair`, and hands the whole tapped
 * tile back through `onPick`. It keeps no state and does no navigation, so the caller decides
 * where a tile leads. The tiles share the row's width equally, whatever their number.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Text, View } from 'react-native';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import { BuzzIllustration } from '../BuzzIllustration';
import type { BrowseTile } from './boardChoices';

/** Two doors into Buzz. */
export const BrowsePair = memo(function BrowsePair({ pair, onPick }: { pair: readonly BrowseTile[]; onPick: (tile: BrowseTile) => void }) {
  const styles = useStyles();
  // Paint order matters here: the gradient lies at the bottom, then the glow, the art and the dark
  // shade, with the label last so that it stays readable over the picture.
  return (
    <View style={styles.pair}>
      {pair.map((tile) => (
        <PressScale key={tile.id} role="button" feedback="none" aria-label={`Browse ${tile.label}`} onPress={() => onPick(tile)} style={styles.tile}>
          <LinearGradient colors={tile.colors} start={{ x: 0, y: 1 }} end={{ x: 1, y: 0 }} style={styles.fill} />
          <View style={styles.glow} />
          <View style={styles.art}>
            <BuzzIllustration type={tile.art} slug={tile.artSlug} size={82} tile={false} />
          </View>
          <LinearGradient colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.55)']} style={styles.shade} />
          <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.label}>
            {tile.label}
          </Text>
        </PressScale>
      ))}
    </View>
  );
});

/**
 * The glow is a 100-point circle pushed 30 points past the lower left corner, and the tile's
 * hidden overflow cuts it to a soft corner light. It is fainter at night, 0.05 against 0.12.
 */
const useStyles = makeStyles((c, scheme) => ({
  pair: { flexDirection: 'row', gap: 10, marginBottom: 10 },
  tile: { flex: 1, height: 104, justifyContent: 'flex-end', overflow: 'hidden', borderRadius: radius.lg },
  fill: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  glow: {
    position: 'absolute',
    left: -30,
    bottom: -30,
    width: 100,
    height: 100,
    borderRadius: 50,
    backgroundColor: `rgba(255,255,255,${scheme === 'night' ? 0.05 : 0.12})`,
  },
  art: { position: 'absolute', right: -2, top: -2, opacity: 0.95, transform: [{ rotate: '-8deg' }] },
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 56 },
  label: { paddingHorizontal: 12, paddingBottom: 10, fontFamily: F.displayBold, fontSize: 17, color: c.white },
}));
