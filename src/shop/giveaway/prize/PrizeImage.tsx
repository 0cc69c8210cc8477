/*
 * Draws the first photo of a prize as a rounded square, or a gift emoji on a yellow ground where
 * there is none. Both take the same square, so the layout around them doesn't depend on whether a
 * photo exists.
 */
import { StyleSheet, View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Image } from '@/platform/image';
import { useColors } from '@/ui/theme';
import type { Giveaway } from '../giveaway';

interface PrizeImageProps {
  g: Pick<Giveaway, 'prize'>;
  size: number;
  /** On a dark card. */
  dark?: boolean;
}

/** A prize as a small square, or a present in its place. */
export function PrizeImage({ g, size, dark = false }: PrizeImageProps) {
  const { yellowSoft } = useColors();
  const [url] = g.prize.images;
  // The corners grow with the size: 44 gives a radius of 9.68.
  const square = { width: size, height: size, borderRadius: 0.22 * size };
  if (url) return <Image source={url} recyclingKey={url} contentFit="cover" cachePolicy="memory-disk" transition={200} accessibilityIgnoresInvertColors style={square} />;
  return (
    <View style={[square, styles.present, { backgroundColor: dark ? 'rgba(255,200,0,0.18)' : yellowSoft }]}>
      <Emoji e="🎁" size={size / 2} />
    </View>
  );
}

const styles = StyleSheet.create({ present: { alignItems: 'center', justifyContent: 'center' } });
