/*
 * Paints a full-size backdrop: the page colour, then three radial glows that fade to nothing. The
 * layer takes no touches.
 */
import { memo, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { useCT } from './theme';

/** The soft light behind every screen of the corner. */
export const Aura = memo(function Aura({ intensity = 1 }: { intensity?: number }) {
  // The drawing uses a 100 by 200 box stretched to fit any screen, so the round glows turn oval
  // with its shape.
  const c = useCT();
  // Keeps gradient ids apart when two of these are mounted; the index added to it ties each
  // rectangle to its gradient.
  const id = useId();
  // The part value weighs each glow: at intensity 0.8 the second starts at 0.8 × 0.9 = 0.72 of
  // c.aura. Colours serve as keys, so they must differ.
  const glows = [
    { color: c.roseDeep, x: 12, y: 10, r: 70, part: 1 },
    { color: c.plumDeep, x: 96, y: 34, r: 64, part: 0.9 },
    { color: c.dark ? '#5B2A55' : '#FFD7B8', x: 40, y: 210, r: 80, part: 0.7 },
  ];
  return (
    <View style={styles.layer} {...HIDDEN_ART}>
      <Svg width="100%" height="100%" viewBox="0 0 100 200" preserveAspectRatio="none">
        <Defs>
          {glows.map(({ color, x, y, r, part }, i) => (
            <RadialGradient key={color} id={`${id}${i}`} gradientUnits="userSpaceOnUse" cx={x} cy={y} r={r}>
              <Stop offset="0" stopColor={color} stopOpacity={c.aura * intensity * part} />
              <Stop offset="1" stopColor={color} stopOpacity={0} />
            </RadialGradient>
          ))}
        </Defs>
        <Rect width="100" height="200" fill={c.bg} />
        {glows.map(({ color }, i) => (
          <Rect key={color} width="100" height="200" fill={`url(#${id}${i})`} />
        ))}
      </Svg>
    </View>
  );
});

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
