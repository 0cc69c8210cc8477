import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg from 'react-native-svg';
import { useColors } from '@/ui/theme';
import { GlyphLayers, type IconWeight } from './drawings/GlyphLayers';
import { HIDDEN_ART } from './hiddenArt';
import { iconGlyphKey, type IconName } from './iconNames';
import { isLight } from './isLight';
import { LINE_GLYPHS } from './drawings/lineGlyphs';
import { MascotIcon } from './mascot/MascotIcon';

export type { IconWeight } from './drawings/GlyphLayers';
export { ICON_NAMES, iconGlyphKey, type IconName } from './iconNames';

export interface IconProps {
  /** One that the set lacks draws the flame. */
  name?: IconName;
  size?: number;
  color?: string;
  weight?: IconWeight;
  /** Draws the filled weight, unless a weight is given. */
  active?: boolean;
  mirrored?: boolean;
  /** Colour of the lines on a filled shape. */
  knockout?: string;
  style?: StyleProp<ViewStyle>;
}

/** In a browser a long text beside it would squeeze it. */
const FIRM: ViewStyle = { flexShrink: 0 };
const FLIPPED: ViewStyle = { transform: [{ scaleX: -1 }] };

export const Icon = memo(function Icon({ name, size = 24, color, active, weight = active ? 'fill' : 'regular', mirrored, knockout, style }: IconProps) {
  const colors = useColors();
  const ink = color ?? colors.text;
  const key = iconGlyphKey(name);
  if (key === 'mascot') return <MascotIcon size={size} color={ink} weight={weight} style={style} />;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={[FIRM, style, mirrored && FLIPPED]} {...HIDDEN_ART}>
      <GlyphLayers glyph={LINE_GLYPHS[key]} color={ink} weight={weight} knockout={knockout ?? (isLight(ink) ? '#0E1A1F' : '#FFFFFF')} />
    </Svg>
  );
});

export default Icon;
