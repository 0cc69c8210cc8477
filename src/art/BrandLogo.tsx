/*
 * Draws the brand as a picture mark, a vector wordmark, or both in one row. The row derives its
 * measures from one `size` and hands them to the two parts, which can also stand alone. In each
 * part the height is given and the width follows from the artwork's proportions.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Image } from '@/platform/image';
import { useTheme } from '@/ui/theme';
import { BRAND, MARK_RATIO, WORDMARK } from './drawings/brandArt';
import { HIDDEN_ART, spokenArt } from './hiddenArt';

/**
 * `orange` has no tint, so the image keeps its own colours; the other tones recolour it whole.
 */
const TINT = { orange: undefined, white: BRAND.white, ink: BRAND.ink, red: BRAND.red };

type BrandMarkProps = { size?: number; tone?: keyof typeof TINT; label?: string; style?: StyleProp<ViewStyle> };

export const BrandMark = memo(function BrandMark({ size = 40, tone = 'orange', label, style }: BrandMarkProps) {
  return (
    <View style={[{ width: size * MARK_RATIO, height: size }, style]} {...spokenArt(label)}>
      <Image
        source={require('../../assets/brand/mark.webp')}
        style={styles.fill}
        contentFit="contain"
        tintColor={TINT[tone]}
        cachePolicy="memory-disk"
        transition={0}
        accessible={false}
      />
    </View>
  );
});

type BrandWordmarkProps = { height?: number; color?: string; style?: StyleProp<ViewStyle> };

export const BrandWordmark = memo(function BrandWordmark({ height = 20, color = BRAND.ink, style }: BrandWordmarkProps) {
  // The bounds serve as both view box and ratio, so the lettering fills its box undistorted:
  // bounds of 200 by 50 at height 20 give a width of 80.
  const { x, y, w, h } = WORDMARK.bounds;
  return (
    <View style={[{ width: (height * w) / h, height }, style]} {...HIDDEN_ART}>
      <Svg width="100%" height="100%" viewBox={`${x} ${y} ${w} ${h}`}>
        <Path d={WORDMARK.d} fill={color} />
      </Svg>
    </View>
  );
});

type BrandLogoProps = { size?: number; on?: 'dark' | 'light' | 'auto'; style?: StyleProp<ViewStyle> };

export const BrandLogo = memo(function BrandLogo({ size = 34, on = 'dark', style }: BrandLogoProps) {
  const { isDark } = useTheme();
  // Only `auto` follows the theme; `dark` and `light` name the background, not the colour of the
  // letters.
  const onDark = on === 'dark' || (on === 'auto' && isDark);
  // One accessible element, so the name is read once. At size 34 the gap is 8 and the wordmark 19
  // high.
  return (
    <View style={[styles.logo, { gap: Math.round(size * 0.24) }, style]} accessible accessibilityRole="header" accessibilityLabel="Quipzy">
      <BrandMark size={size} />
      <BrandWordmark
        height={Math.round(size * 0.55)}
        color={onDark ? BRAND.white : BRAND.ink}
        style={{ marginTop: size * 0.08 }}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  logo: { flexDirection: 'row', alignItems: 'center' },
});
