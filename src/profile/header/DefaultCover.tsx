import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Pattern, RadialGradient, Rect, Stop } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { Image } from '@/platform/image';
import { makeThemed } from '@/ui/theme';
import { profileCover } from '@/ui/tokens';
import { useRM } from '../profilePalette';
import { bannerFor } from '../profileRules';

const ART = require('../../../assets/art/default-cover.webp') as number;
/**
 * Side of the square tile that repeats across the cover, with one dot in each.
 */
const DOT = 18;

const useBase = makeThemed((_, scheme) => profileCover[scheme].base);

interface GlowProps {
  id: string;
  color: string;
  /** Centre and radii, as shares of the area. */
  at: readonly [cx: number, cy: number, rx: number, ry: number];
  /**
   * Opacity at the centre, then the position of the middle stop and the opacity there. With 0.34,
   * 0.55 and 0.12 the glow falls from 0.34 to 0.12 at 55% of the way out, and to 0 at the edge.
   */
  fades: readonly [from: number, way: number, over: number];
  width: number;
  height: number;
}

/**
 * Only defines a gradient; nothing appears until a Rect is filled with its id. The shares are
 * turned into user-space units: on a 400 by 200 cover, a centre of 0.82 and 0.32 lies at 328 and
 * 64.
 */
function Glow({ id, color, at: [cx, cy, rx, ry], fades: [from, way, over], width, height }: GlowProps) {
  return (
    <Defs>
      <RadialGradient id={id} gradientUnits="userSpaceOnUse" cx={cx * width} cy={cy * height} rx={rx * width} ry={ry * height} fx={cx * width} fy={cy * height}>
        <Stop offset="0" stopColor={color} stopOpacity={from} />
        <Stop offset={way} stopColor={color} stopOpacity={over} />
        <Stop offset="1" stopColor={color} stopOpacity={0} />
      </RadialGradient>
    </Defs>
  );
}

/** The cover of somebody who has none, in the light of their league. */
export function DefaultCover({ tier, width, height }: { tier: string | undefined; width: number; height: number }) {
  // Gradient and pattern ids carry this prefix, so two covers on screen don't pick up each other's
  // fills.
  const id = useId();
  const base = useBase();
  const { accent, text } = useRM();
  // The smaller limit wins, so the picture fits both wide and tall covers: at 400 by 200 it is
  // min(92, 100), so 92.
  const art = Math.round(Math.min(height * 0.46, width * 0.25));
  const area = { width, height };
  // Dividing the index by 2 places three base colours at 0, 0.5 and 1, so the palette has to hold
  // three. The Rects are painted in array order: the opaque base must come first, or it would hide
  // the glows and dots.
  return (
    <View style={area}>
      <Svg {...area} {...HIDDEN_ART} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={`${id}base`} x1="0" y1="0" x2="1" y2="1">
            {base.map((color, i) => (
              <Stop key={color} offset={i / 2} stopColor={color} />
            ))}
          </LinearGradient>
          <Pattern id={`${id}dots`} width={DOT} height={DOT} patternUnits="userSpaceOnUse">
            <Circle cx={2} cy={2} r={1.1} fill={text} fillOpacity={0.08} />
          </Pattern>
        </Defs>
        <Glow id={`${id}right`} color={bannerFor(tier).accent} at={[0.82, 0.32, 0.48, 0.58]} fades={[0.34, 0.55, 0.12]} {...area} />
        <Glow id={`${id}left`} color={accent} at={[0.16, 0.74, 0.44, 0.52]} fades={[0.22, 0.6, 0.06]} {...area} />
        {['base', 'right', 'left', 'dots'].map((layer) => (
          <Rect key={layer} {...area} fill={`url(#${id}${layer})`} />
        ))}
      </Svg>
      <Image
        source={ART}
        contentFit="contain"
        cachePolicy="memory"
        accessibilityIgnoresInvertColors
        style={[styles.art, { width: art, height: art, right: 0.14 * width, top: 0.16 * height }]}
      />
    </View>
  );
}

/**
 * Only what doesn't depend on the cover's size is kept here; the picture's size and offsets are
 * added at render time.
 */
const styles = StyleSheet.create({ art: { position: 'absolute', opacity: 0.85, transform: [{ rotate: '-8deg' }] } });
