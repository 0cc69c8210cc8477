/*
 * Draws the name of a film region in its own script and font, with an optional line in Latin
 * letters below. WORDMARKS supplies the text, font, scale and spacing for the region, and the
 * requested size drives the other measures. The badge wraps the same component in a dark plate.
 */
import { useFonts } from 'expo-font';
import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { spokenAsOne } from '@/motion/spokenAsOne';
import { WORDMARK_FONTS } from '@/ui/theme/fonts';
import { F } from '@/ui/tokens';
import type { CinemaRegion } from '../../catalogue/launchGames';
import { WORDMARKS } from './wordmarks';

interface WordmarkProps {
  region: CinemaRegion;
  size?: number;
  color?: string;
  /** The name in Latin letters below. */
  subtitle?: boolean;
  glow?: boolean;
  align?: 'left' | 'center';
  style?: StyleProp<ViewStyle>;
}

/** A film industry's name as its own people write it. Its font comes with it, so give it a key of its region. */
export const Wordmark = memo(function Wordmark({ region, size = 28, color = '#FFFFFF', subtitle = false, glow = true, align = 'left', style }: WordmarkProps) {
  const { text, latin, font, scale, spacing } = WORDMARKS[region];
  // Until the font is there the name is drawn in the system font at weight 900, so the space is
  // not left blank.
  const [loaded] = useFonts({ [font]: WORDMARK_FONTS[font]! });
  // Evens out fonts that look larger or smaller at the same size: size 28 with a scale of 1.2
  // gives 34.
  const edge = Math.round(size * scale);
  // The lower limits keep the shadow visible on small marks: at size 13 the offset is 1 and the
  // radius 3. Without glow this is false, which a style array ignores.
  const shadow = glow && {
    textShadowColor: 'rgba(0,0,0,0.45)',
    textShadowOffset: { width: 0, height: Math.max(1, size / 18) },
    textShadowRadius: Math.max(3, size / 5),
  };
  // Letter spacing in the table is meant for size 28 and shrinks with the mark, so size 14 gets
  // half of it. Lines are 1.45 times the font size, but 1.05 for 'hollywood', which also has no
  // subtitle.
  return (
    <View {...spokenAsOne(latin.toLowerCase())} style={[{ maxWidth: '100%', alignItems: align === 'center' ? 'center' : 'flex-start' }, style]}>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.5}
        maxFontSizeMultiplier={1.2}
        style={[
          loaded ? { fontFamily: font } : { fontWeight: '900' },
          { fontSize: edge, lineHeight: Math.round(edge * (region === 'hollywood' ? 1.05 : 1.45)), letterSpacing: (spacing * size) / 28, textAlign: align, color },
          shadow,
        ]}
      >
        {text}
      </Text>
      {subtitle && region !== 'hollywood' && (
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={1.2}
          style={{
            marginTop: -Math.round(edge * 0.12),
            fontFamily: F.heavy,
            fontSize: Math.max(8, Math.round(size * 0.28)),
            letterSpacing: Math.max(1.5, size * 0.12),
            textAlign: align,
            color,
            opacity: 0.75,
          }}
        >
          {latin}
        </Text>
      )}
    </View>
  );
});

/** The same as a small plate, to lie on a picture. */
export const WordmarkBadge = memo(function WordmarkBadge({ region, size = 13, style }: Pick<WordmarkProps, 'region' | 'size' | 'style'>) {
  // The inner Wordmark has no key here, so the badge itself needs the key of its region.
  return (
    <View style={[styles.badge, style]}>
      <Wordmark region={region} size={size} glow={false} />
    </View>
  );
});

/**
 * With pointer events off, touches go through the plate to what lies under it.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    maxWidth: 120,
    paddingHorizontal: 9,
    paddingVertical: 1,
    borderRadius: 99,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'rgba(255,255,255,0.25)',
    backgroundColor: 'rgba(20,16,31,0.82)',
    pointerEvents: 'none',
  },
});
