import { memo, type ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import Svg from 'react-native-svg';
import { BUZZ_DUO_DRAWINGS } from './drawings/buzzDuo';
import { BUZZ_FACE_DRAWINGS } from './drawings/buzzFaces';
import { BUZZ_DUO, BUZZ_OUTLINE, BUZZ_REACTION_ICONS, buzzIconFor } from './buzzNames';
import { BUZZ_OUTLINE_GLYPHS } from './drawings/buzzOutline';
import { GlyphLayers } from './drawings/GlyphLayers';
import { spokenArt } from './hiddenArt';
import { QZIcon, qzIconFor } from './QZIcon';

export * from './buzzNames';

const named = <Name extends string>(names: readonly Name[], name: string): name is Name => (names as readonly string[]).includes(name);

function drawing(name: string, color?: string, ink = 'rgba(0,0,0,0.24)'): ReactNode {
  if (named(BUZZ_REACTION_ICONS, name)) return BUZZ_FACE_DRAWINGS[name]();
  if (named(BUZZ_DUO, name)) return BUZZ_DUO_DRAWINGS[name](color ?? '#FFFFFF', ink);
  if (named(BUZZ_OUTLINE, name)) return <GlyphLayers glyph={BUZZ_OUTLINE_GLYPHS[name]} color={color ?? '#1F1A17'} />;
  return null;
}

interface BuzzIconProps {
  /** A name of `BUZZ_ICON_NAMES`; any other leaves the box empty. */
  name?: string | null;
  size?: number;
  /** The line of an outline icon, the body of a category; faces keep their own colours. */
  color?: string;
  /** Ledge and marks of a category. */
  ink?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export const BuzzIcon = memo(function BuzzIcon({ name, size = 20, color, ink, style, accessibilityLabel }: BuzzIconProps) {
  return (
    <View style={[{ width: size, height: size }, style]} {...spokenArt(accessibilityLabel)}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        {drawing(name ?? '', color, ink)}
      </Svg>
    </View>
  );
});

interface IconGlyphProps {
  e?: string | null;
  size?: number;
  color?: string;
  ink?: string;
  style?: StyleProp<ViewStyle>;
}

/** An emoji as a Buzz icon, else as a brand icon, else as text. */
export const IconGlyph = memo(function IconGlyph({ e, size = 18, color, ink, style }: IconGlyphProps) {
  if (!e) return null;
  const buzz = buzzIconFor(e);
  if (buzz) return <BuzzIcon name={buzz} size={size} color={color} ink={ink} style={style} />;
  const brand = qzIconFor(e.trim());
  if (brand) return <QZIcon name={brand} size={size} style={style} />;
  return (
    <View style={style} {...spokenArt()}>
      <Text allowFontScaling={false} style={{ fontSize: Math.round(0.82 * size), lineHeight: size, includeFontPadding: false }}>
        {e}
      </Text>
    </View>
  );
});

/** Whether `IconGlyph` has an icon for the emoji. */
export const hasIconFor = (emoji?: string | null): boolean => !!emoji && (buzzIconFor(emoji) ?? qzIconFor(emoji.trim())) !== null;
