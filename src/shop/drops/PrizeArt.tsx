/*
 * Draws a square picture at the size it is given, or an emoji on a soft background when there is
 * no address.
 */
import { View } from 'react-native';
import { Emoji } from '@/art/Emoji';
import { Image } from '@/platform/image';
import { useColors } from '@/ui/theme';

/** The picture of a prize, or a present in its place. */
export function PrizeArt({ d: { image_url: url }, size }: { d: { image_url: string | null }; size: number }) {
  const { greenSoft } = useColors();
  // Corners and emoji grow with the size: 150 gives a radius of 30 and an emoji of 75.
  const square = { width: size, height: size, borderRadius: 0.2 * size };
  if (url) return <Image source={url} recyclingKey={url} contentFit="cover" cachePolicy="memory-disk" transition={200} style={square} />;
  return (
    <View style={[square, { alignItems: 'center', justifyContent: 'center', backgroundColor: greenSoft }]}>
      <Emoji e="🎁" size={size / 2} animate />
    </View>
  );
}
