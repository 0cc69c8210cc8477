/*
 * Shows a leaderboard player either as their photo or as a mascot on a disc with a coloured ring.
 * `pickMascot` makes that choice from the rank, the seed and whether a photo may be used; the rest
 * only draws the outcome. All measures are shares of `size`, so the parts grow together.
 */
import { StyleSheet, Text, View } from 'react-native';
import { MASCOT_RING, pickMascot, type RankMascot } from '@/art/mascot/rankMascots';
import { Image } from '@/platform/image';
import { Avatar } from './Avatar';

/**
 * Each path is written out because the bundler must find it in the source; a path put together at
 * run time would not be bundled. The Record type demands a picture for each mascot.
 */
const PICTURES: Record<RankMascot, number> = {
  'rank-1': require('../../assets/brand/leaderboard/rank-1.webp'),
  'rank-2': require('../../assets/brand/leaderboard/rank-2.webp'),
  'rank-3': require('../../assets/brand/leaderboard/rank-3.webp'),
  green: require('../../assets/brand/leaderboard/green.webp'),
  blue: require('../../assets/brand/leaderboard/blue.webp'),
  purple: require('../../assets/brand/leaderboard/purple.webp'),
};

interface RankAvatarProps {
  /** The first three have pictures of their own. */
  rank: number;
  size?: number;
  seed?: string;
  photoUrl?: string | null;
  username?: string;
  /** Never shows the photo, and wears a mask. */
  anonymous?: boolean;
}

/** A player of the points leaderboard. */
export function RankAvatar({ rank, size = 44, seed, photoUrl, username, anonymous = false }: RankAvatarProps) {
  // Anonymity counts as having no photo, so the choice is made without it. An empty or null
  // address counts the same.
  const mascot = pickMascot({ rank, seed, hasPhoto: !anonymous && !!photoUrl });
  // Past this return `mascot` can only be a key of `PICTURES`.
  if (mascot === 'photo') return <Avatar seed={username ?? seed ?? ''} url={photoUrl} size={size} />;
  const ring = MASCOT_RING[mascot];
  // At size 44 the badge is 16.7 wide; at 30 it would be 11.4, so it stays at 16, where the mask
  // can still be made out.
  const badge = Math.max(16, 0.38 * size);
  const picture = { width: 0.9 * size, height: 0.9 * size };
  // Two hex digits of opacity are appended to the ring's colour, about 60 % for the border and 15
  // % for the fill, so that colour must be written as six hex digits.
  return (
    <View>
      <View
        accessibilityIgnoresInvertColors
        style={[styles.disc, { width: size, height: size, borderRadius: size / 2, borderColor: `${ring}99`, backgroundColor: `${ring}26` }]}
      >
        <Image source={PICTURES[mascot]} contentFit="contain" cachePolicy="memory" transition={0} style={picture} />
      </View>
      {anonymous && (
        <View style={[styles.badge, { width: badge, height: badge, borderRadius: badge / 2 }]}>
          <Text allowFontScaling={false} style={{ fontSize: Math.max(9, 0.2 * size) }}>
            🥷
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * The badge sticks out by 3 and the disc clips what leaves it, so the badge is placed beside the
 * disc and not inside it.
 */
const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderWidth: 2 },
  badge: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: '#FFFFFF',
    backgroundColor: '#14101C',
  },
});
