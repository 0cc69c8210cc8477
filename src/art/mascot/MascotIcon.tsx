/*
 * Draws the mascot's silhouette as a vector, either as a bare path for use inside another drawing
 * or as a finished icon. The icon picks its ink and line width, then hands both to the bare path,
 * so the two share one outline.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useColors } from '@/ui/theme';
import type { IconWeight } from '../drawings/GlyphLayers';
import { HIDDEN_ART } from '../hiddenArt';

/** The flame's outline, quiff and tail, on the 24 × 24 grid. */
const MASCOT_BODY = 'M5 13.4C5.2 11.8 4.7 10.6 3.3 9.3C5 8.9 6.5 9.3 7.6 10.4C7.6 6.5 8.7 3.6 12.5 2.3C16 1.1 19.8 2.9 20.3 6.5C18.3 5.2 15.6 5.5 15.3 7.6C15 9.8 17.6 11 18.1 14.2C18.3 15.5 18.3 16.5 17.9 17.5C19.3 17.7 20.5 17 21.4 15.7C22 19.1 19.3 21.4 15.5 20.4C14.3 21 12.9 21.3 11.3 21.3C7 21.3 3.7 19.6 3.7 16.4C3.7 15.2 4.8 14.8 5 13.4Z';

interface MascotGlyphProps {
  stroke?: string;
  strokeWidth?: number;
  fill?: string;
}

/** The silhouette as one path, for use inside another drawing. */
export function MascotGlyph({ stroke, strokeWidth, fill = 'none' }: MascotGlyphProps) {
  return <Path d={MASCOT_BODY} stroke={stroke} strokeWidth={strokeWidth} fill={fill} strokeLinecap="round" strokeLinejoin="round" />;
}

/**
 * Widths are in units of the 24-unit grid and grow with the icon: regular is 1.9 points at size 24
 * and 3.8 at size 48.
 */
const STROKE: Record<IconWeight, number> = { thin: 1.4, light: 1.4, regular: 1.9, bold: 2.4, fill: 1.9, duotone: 1.9 };

interface MascotIconProps {
  size?: number;
  color?: string;
  weight?: IconWeight;
  style?: StyleProp<ViewStyle>;
}

export const MascotIcon = memo(function MascotIcon({ size = 24, color, weight = 'regular', style }: MascotIconProps) {
  const colors = useColors();
  // A given colour wins; otherwise the ink follows the theme's text colour.
  const ink = color ?? colors.text;
  // One path has no second tone, so duotone is drawn just like fill.
  const solid = weight === 'fill' || weight === 'duotone';
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={style} {...HIDDEN_ART}>
      <MascotGlyph stroke={ink} strokeWidth={STROKE[weight]} fill={solid ? ink : 'none'} />
    </Svg>
  );
});
