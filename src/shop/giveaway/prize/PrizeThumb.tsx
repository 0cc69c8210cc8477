/*
 * Shows the first photo of a prize as a square button and opens the full-screen gallery at that
 * photo, with all the others behind it. Without a photo a still mascot takes the square, and there
 * is nothing to press. It is memoised on its props by shallow comparison, so a caller that builds
 * a new `images` array for each render gets a new render each time.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Mascot } from '@/art/mascot/Mascot';
import { MediaGallery } from '@/media/MediaGallery';
import { Image } from '@/platform/image';
import { useColors } from '@/ui/theme';
import { PressScale } from '@/ui/touch/PressScale';

interface PrizeThumbProps {
  images: readonly string[];
  size: number;
  title: string;
  dark?: boolean;
}

/** The first photo of a prize; a tap shows them all. */
export const PrizeThumb = memo(function PrizeThumb({ images, size, title, dark = false }: PrizeThumbProps) {
  const { yellowSoft } = useColors();
  const [open, setOpen] = useState(false);
  const [first] = images;
  const square = { width: size, height: size, borderRadius: 0.24 * size };
  // This comes after the hooks, whose order must not change once photos arrive.
  if (!first) {
    return (
      <View style={[square, styles.empty, { backgroundColor: dark ? 'rgba(255,200,0,0.18)' : yellowSoft }]}>
        <Mascot rasa="adbhuta" size={0.9 * size} still />
      </View>
    );
  }
  return (
    <>
      <PressScale
        accessibilityRole="button"
        aria-label={`${title}: ${images.length} prize photo${images.length === 1 ? '' : 's'}. Open full screen`}
        scaleTo={0.96}
        onPress={() => setOpen(true)}
      >
        <Image source={first} recyclingKey={first} contentFit="cover" cachePolicy="memory-disk" transition={180} style={square} />
      </PressScale>
      <MediaGallery images={images.map((url) => ({ url }))} index={0} visible={open} onClose={() => setOpen(false)} />
    </>
  );
});

const styles = StyleSheet.create({ empty: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
