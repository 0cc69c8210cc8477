/*
 * Shows a product's photos as a strip that pages sideways, with dots below, and opens them in a
 * large gallery on a press. Scrolling sets the page, and the page held within range picks both the
 * active dot and the photo the gallery starts from. Without photos, a gradient with an emoji takes
 * their place.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';
import { Emoji } from '@/art/Emoji';
import { clamp } from '@/core/clamp';
import type { ShopProduct } from '@/core/records/shopProduct';
import { MediaGallery } from '@/media/MediaGallery';
import { Image } from '@/platform/image';
import { knowsCalm } from '@/ui/ease';
import { makeStyles } from '@/ui/theme';
import { productArt } from '../tile/productArt';

const STRETCH = { damping: 18, stiffness: 240, mass: 1, ...knowsCalm };

function Dot({ active }: { active: boolean }) {
  const styles = useStyles();
  // Springs between a dot of 6 and a pill of 18, so the change of page is seen as a stretch and
  // not a jump.
  const stretching = useAnimatedStyle(() => ({ width: withSpring(active ? 18 : 6, STRETCH) }));
  return <Animated.View style={[styles.dot, active && styles.on, stretching]} />;
}

interface ProductPhotosProps {
  p: Pick<ShopProduct, 'name' | 'category'>;
  photos: ShopProduct['gallery'];
  /**
   * Also the length of one page: the list's layout and the page number are worked out from it, so
   * it must equal the strip's width on screen.
   */
  width: number;
  height: number;
}

/** The photos of the chosen colour, side by side; each opens large. */
export function ProductPhotos({ p, photos, width, height }: ProductPhotosProps) {
  const styles = useStyles();
  const [page, setPage] = useState(0);
  const [open, setOpen] = useState(false);
  // Pulling past an end can give a page that does not exist: an offset of -200 at width 390 rounds
  // to -1, which is held at 0. A list that has become shorter is covered too, page 4 of two photos
  // becoming 1.
  const shown = clamp(page, 0, photos.length - 1);

  // Stands after the hooks, whose order must not change. The art takes the same height as the
  // photos, so the page below it does not move.
  if (photos.length === 0) {
    const { e, colors } = productArt(p.name, p.category);
    return (
      <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[styles.art, { height }]}>
        <Emoji e={e} size={120} />
      </LinearGradient>
    );
  }
  // Rounding switches the dot once a photo is more than half in view: offset 600 at width 390 is
  // 1.54, so page 2. The url is the key of photos and dots alike and must not occur twice.
  return (
    <View style={[styles.frame, { height }]}>
      <FlatList
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        data={photos}
        keyExtractor={({ url }) => url}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
        renderItem={({ item: { url, alt }, index }) => (
          <Pressable accessibilityRole="button" aria-label={`${alt ?? p.name}, photo ${index + 1} of ${photos.length}`} onPress={() => setOpen(true)}>
            <Image source={url} recyclingKey={url} contentFit="cover" cachePolicy="memory-disk" transition={160} style={{ width, height }} />
          </Pressable>
        )}
      />
      {photos.length > 1 && (
        <View style={styles.dots}>
          {photos.map(({ url }, i) => (
            <Dot key={url} active={i === shown} />
          ))}
        </View>
      )}
      <MediaGallery images={photos.map(({ url }) => ({ url }))} index={shown} visible={open} onClose={() => setOpen(false)} />
    </View>
  );
}

/**
 * The page's first card reaches 24 over the photos, so a bottom of 32 keeps the dots 8 clear of
 * it. They take no touches, which leaves swipes and presses to the photos beneath.
 */
const useStyles = makeStyles((c) => ({
  frame: { width: '100%', backgroundColor: c.mediaPlaceholder },
  art: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  dots: { position: 'absolute', bottom: 32, alignSelf: 'center', flexDirection: 'row', gap: 5, padding: 6, borderRadius: 9, backgroundColor: 'rgba(8,18,22,0.5)', pointerEvents: 'none' },
  dot: { height: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.6)' },
  on: { backgroundColor: c.white },
}));
