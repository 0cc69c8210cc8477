/*
 * Draws the mascot's silhouette as a single path, either bare for embedding in another drawing or
 * as a complete icon. The icon settles colour and weight, then leaves the path itself to the bare
 * glyph, so both show the same shape.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useColors } from '@/ui/theme';
import type { IconWeight } from './GlyphLayers';
import { HIDDEN_ART } from './hiddenArt';

/** The flame's outline, quiff and tail, on the 24 × 24 grid. */
export const MASCOT_BODY = 'M12 21z';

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
 * Line widths in grid units. `fill` and `duotone` keep the regular 1.9, since their difference
 * lies in the fill.
 */
const STROKE: Record<IconWeight, number> = { thin: 1.4, light: 1.4, regular: 1.9, bold: 2.4, fill: 1.9, duotone: 1.9 };

export interface MascotIconProps {
  size?: number;
  color?: string;
  weight?: IconWeight;
  style?: StyleProp<ViewStyle>;
}

export const MascotIcon = memo(function MascotIcon({ size = 24, color, weight = 'regular', style }: MascotIconProps) {
  const colors = useColors();
  const ink = color ?? colors.text;
  // With one path and one colour there is no second tone, so `duotone` looks just like `fill`. The
  // outline stays on and widens the solid shape by half its width, 0.95 units.
  const solid = weight === 'fill' || weight === 'duotone';
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={style} {...HIDDEN_ART}>
      <MascotGlyph stroke={ink} strokeWidth={STROKE[weight]} fill={solid ? ink : 'none'} />
    </Svg>
  );
});
