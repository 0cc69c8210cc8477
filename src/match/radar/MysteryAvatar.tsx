/*
 * Draws a dashed disc with a tinted mascot and a question mark for a person who is still hidden.
 * Mascot and colour both come from a hash of the seed, so the same id looks alike on the radar and
 * in the match sheet.
 */
import { StyleSheet, Text, View } from 'react-native';
import { COLOR_MASCOTS, MASCOT_RING, seedHash } from '@/art/mascot/rankMascots';
import { Image } from '@/platform/image';
import { F } from '@/ui/tokens';

const SHAPES = {
  green: require('../../../assets/brand/leaderboard/green.webp'),
  blue: require('../../../assets/brand/leaderboard/blue.webp'),
  purple: require('../../../assets/brand/leaderboard/purple.webp'),
};

/**
 * The modulo keeps the index inside the list, and an empty seed is hashed as 'x'.
 */
const mascotOf = (seed: string) => COLOR_MASCOTS[seedHash(seed || 'x') % COLOR_MASCOTS.length]!;

/** The colour by which a hidden person is told from the others. */
export const mysteryColor = (seed: string): string => MASCOT_RING[mascotOf(seed)];

/** Somebody whose name isn't known yet. */
export function MysteryAvatar({ seed, size = 48 }: { seed: string; size?: number }) {
  // Two hex digits are appended to this colour for opacity, AA for the border (two thirds) and 55
  // for the mascot (one third), so ring colours must be in #RRGGBB form.
  const color = mysteryColor(seed);
  return (
    <View accessibilityIgnoresInvertColors style={[styles.disc, { width: size, height: size, borderRadius: size / 2, borderColor: `${color}AA` }]}>
      <Image source={SHAPES[mascotOf(seed)]} tintColor={`${color}55`} contentFit="contain" cachePolicy="memory" transition={0} style={{ width: 0.86 * size, height: 0.86 * size }} />
      <Text allowFontScaling={false} style={[styles.mark, { fontSize: size / 2, lineHeight: 0.62 * size }]}>
        ?
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderWidth: 2, borderStyle: 'dashed', backgroundColor: '#16252C' },
  mark: {
    position: 'absolute',
    fontFamily: F.display,
    color: '#FFFFFF',
    textShadowColor: 'rgba(0,0,0,0.5)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
});
