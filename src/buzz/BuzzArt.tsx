/*
 * Shows a Buzz page's picture at a given height, with the proportions and corners of its type.
 * `pickBuzzArt` chooses among the page's pictures; a load error is noted in state, which renders
 * again and asks it for another choice without the failed one. A logo goes to its own plate, other
 * pictures fill a gradient frame, and with no URL left an illustration takes their place.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { useKeyedState } from '@/ui/useKeyedState';
import { BrandLogoTile } from './BrandLogoTile';
import { pickBuzzArt } from './pickBuzzArt';
import { buzzImageSpec, buzzThumbUrl } from './buzzImages';
import { BuzzIllustration, tintFor } from './BuzzIllustration';

const THUMB_UP_TO = 260;

interface BuzzArtProps {
  e: { type: string; slug?: string | null; dp_url?: string | null; image_url?: string | null; logo_url?: string | null };
  /** The height; posters are narrower than they are high. */
  size?: number;
  r?: number;
}

/**
 * Circles and posters ignore `r`. A poster rounds by 12% of its height but at least 6: 56 gives 7,
 * and 40 gives 6 instead of 5. Other shapes take `r`, even 0, or else 30%, so 56 gives 17.
 */
export function cornerOf(shape: string, size: number, r?: number): number {
  if (shape === 'circle') return size / 2;
  return shape === 'poster' ? Math.max(6, Math.round(size * 0.12)) : (r ?? Math.round(size * 0.3));
}

/** The picture of a Buzz page in the shape of its kind: a poster, a crest, a tile. */
export const BuzzArt = memo(function BuzzArt({ e, size = 56, r }: BuzzArtProps) {
  const { w, h, shape } = buzzImageSpec(e.type).dp;
  // `size` is the height, so a 2:3 shape at size 60 is 40 wide.
  const width = Math.round((size * w) / h);
  const borderRadius = cornerOf(shape, size, r);
  // Compares real pixels, not layout points: on a screen with ratio 3, size 56 needs 168 and takes
  // the thumbnail, while size 100 needs 300 and keeps the full picture.
  const inSize = (url?: string | null) => (url && size * PixelRatio.get() <= THUMB_UP_TO ? buzzThumbUrl(url) : url);
  const [dp, picture] = [inSize(e.dp_url), inSize(e.image_url)];

  // Failures are keyed by the URL that is really loaded, thumbnail or full. For the logo the
  // failed URL itself is kept, because `pickBuzzArt` takes that, whereas the other two are simply
  // passed as null.
  const [dpFailed, failDp] = useKeyedState(dp, false);
  const [logoFailed, failLogo] = useKeyedState<string | null>(e.logo_url, null);
  const [pictureFailed, failPicture] = useKeyedState(picture, false);
  const { kind, url } = pickBuzzArt(dpFailed ? null : dp, e, logoFailed, pictureFailed ? null : picture);

  if (url && kind === 'logo') return <BrandLogoTile url={url} w={width} h={size} r={borderRadius} onError={() => failLogo(url)} />;
  return (
    <View style={[styles.frame, { width, height: size, borderRadius }]} {...HIDDEN_ART}>
      <LinearGradient colors={tintFor(e.type)} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.fill}>
        {url ? (
          <Image
            source={url}
            recyclingKey={url}
            contentFit="cover"
            cachePolicy="memory-disk"
            transition={180}
            accessibilityIgnoresInvertColors
            onError={() => (kind === 'dp' ? failDp(true) : failPicture(true))}
            style={styles.picture}
          />
        ) : (
          <BuzzIllustration type={e.type} slug={e.slug ?? ''} size={Math.round(Math.min(width, size) * 0.93)} tile={false} />
        )}
      </LinearGradient>
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
});
