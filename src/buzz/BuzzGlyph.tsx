/*
 * Shows a Buzz page as a small square: picture, logo or illustration, as `pickBuzzArt` decides. A
 * picture that fails to load has its URL stored, and the next render chooses again without it.
 * Unlike `BuzzArt`, it uses one shape for all types.
 */
import { memo, useState } from 'react';
import { View } from 'react-native';
import { Image } from '@/platform/image';
import { BrandLogoTile } from './BrandLogoTile';
import { pickBuzzArt } from './pickBuzzArt';
import { BuzzIllustration } from './BuzzIllustration';

interface BuzzGlyphProps {
  e: { type: string; slug?: string | null; dp_url?: string | null; logo_url?: string | null };
  size: number;
  r?: number;
}

/** A Buzz page at a glance: its own picture, its logo, or a drawing of its kind. */
export const BuzzGlyph = memo(function BuzzGlyph({ e, size, r = Math.max(4, Math.round(size / 4)) }: BuzzGlyphProps) {
  // Holding URLs instead of flags means that a glyph given another page tries the new pictures
  // straight away.
  const [failedDp, setFailedDp] = useState<string | null>(null);
  const [failedLogo, setFailedLogo] = useState<string | null>(null);
  const { kind, url } = pickBuzzArt(e.dp_url === failedDp ? null : e.dp_url, e, failedLogo);
  if (url && kind === 'logo') return <BrandLogoTile url={url} w={size} r={r} onError={() => setFailedLogo(url)} />;
  const box = { width: size, height: size, borderRadius: r };
  if (url) {
    return (
      <Image
        source={url}
        recyclingKey={url}
        contentFit="cover"
        cachePolicy="memory-disk"
        accessibilityIgnoresInvertColors
        onError={() => setFailedDp(url)}
        style={box}
      />
    );
  }
  // The illustration's own tile has square corners, so this box has to clip it to the radius.
  return (
    <View style={[box, { overflow: 'hidden' }]}>
      <BuzzIllustration type={e.type} slug={e.slug ?? ''} size={size} />
    </View>
  );
});
