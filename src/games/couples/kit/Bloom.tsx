/*
 * Draws a smiling heart that pops in, by layering one outline several times in different colours
 * and offsets.
 */
import { View } from 'react-native';
import Svg, { ClipPath, Defs, Ellipse, G, Path } from 'react-native-svg';
import { useId } from 'react';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { PopIn } from '@/motion/PopIn';
import { COUPLES_ART } from './palettes';

/**
 * Fits the 100 by 100 view box. Fill, shading, clip and outline all use this path, so a change
 * here keeps them aligned.
 */
const HEART = 'M50 86C20 66 8 50 8 33C8 19 18 10 30 10C39 10 46 15 50 23C54 15 61 10 70 10C82 10 92 19 92 33C92 50 80 66 50 86Z';

/** The corner's own heart: on gates, while somebody waits, on results. */
export function Bloom({ size = 150, warm = false }: { size?: number; warm?: boolean }) {
  // Names the clip path for this instance, so two hearts on one screen do not share it.
  const id = useId();
  // The lit copy is shifted up and left over the shade copy, and both are clipped to the heart,
  // which leaves a darker rim at the lower right.
  const [lit, shade] = warm ? ['#FF8A9B', '#E0526F'] : [COUPLES_ART.rose, COUPLES_ART.roseDeep];
  return (
    <PopIn style={{ alignSelf: 'center' }}>
      <View {...HIDDEN_ART}>
        <Svg width={size} height={size} viewBox="0 0 100 100">
          <Defs>
            <ClipPath id={id}>
              <Path d={HEART} />
            </ClipPath>
          </Defs>
          <Ellipse cx="50" cy="93" rx="26" ry="4" fill={COUPLES_ART.shadow} />
          <Path d={HEART} transform="translate(2 4)" fill={COUPLES_ART.ink} />
          <G clipPath={`url(#${id})`}>
            <Path d={HEART} fill={shade} />
            <Path d={HEART} fill={lit} transform="translate(-4 -4.5)" />
          </G>
          <Path d={HEART} fill="none" stroke={COUPLES_ART.ink} strokeWidth={3} strokeLinejoin="round" />
          <Path d="M20 30Q21 20 31 19" fill="none" stroke="#FFFFFF" strokeWidth={4} strokeLinecap="round" opacity={0.85} />
          <Path d="M36 44Q40 40 44 44M57 44Q61 40 65 44M44 54Q50 60 57 54" fill="none" stroke={COUPLES_ART.ink} strokeWidth={3} strokeLinecap="round" />
        </Svg>
      </View>
    </PopIn>
  );
}
