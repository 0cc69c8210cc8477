/*
 * Draws a logo uncropped on a coloured plate, and offers a wrapper that swaps in other content
 * when there is no logo or it fails to load. The tile keeps no state and just reports a load
 * error; the wrapper remembers it.
 */
import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { useColors } from '@/ui/theme';

interface BrandLogoTileProps {
  url: string;
  w: number;
  h?: number;
  r?: number;
  onError?: () => void;
}

/** A logo whole, on a plate that suits any of them. */
export const BrandLogoTile = memo(function BrandLogoTile({ url, w, h = w, r, onError }: BrandLogoTileProps) {
  const { logoPlate } = useColors();
  // The margin is 16% of the shorter side, but at least 2: a 60 by 40 plate gets 6 (from 6.4),
  // which leaves 48 by 28 for the logo.
  const inset = Math.max(2, Math.round(0.16 * Math.min(w, h)));
  return (
    <View style={[styles.plate, { width: w, height: h, borderRadius: r, backgroundColor: logoPlate }]} {...HIDDEN_ART}>
      <Image
        source={url}
        recyclingKey={url}
        contentFit="contain"
        cachePolicy="memory-disk"
        transition={100}
        onError={onError}
        style={{ width: w - 2 * inset, height: h - 2 * inset }}
      />
    </View>
  );
});

interface BrandLogoOrProps {
  url?: string | null;
  w: number;
  r?: number;
  /** Shown when there is no logo, or it can't be loaded. */
  children?: ReactNode;
}

export const BrandLogoOr = memo(function BrandLogoOr({ url, w, r, children }: BrandLogoOrProps) {
  // Keeps the URL that failed, not a flag, so a new `url` is tried without any reset.
  const [failed, setFailed] = useState<string | null>(null);
  return url && url !== failed ? <BrandLogoTile url={url} w={w} r={r} onError={() => setFailed(url)} /> : children;
});

const styles = StyleSheet.create({ plate: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
