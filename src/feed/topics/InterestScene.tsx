/*
 * Draws a picture of an interest on a burst of colour with stars, squiggles and dots around it.
 * The caller's `variant` settles the accent colour and the direction of the tilt, so neighbours in
 * a list differ when they pass their position. The backdrop is one SVG stretched over the box, and
 * the picture lies on top of it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, Ellipse, G, LinearGradient, Path, Stop } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { InterestArt } from '@/art/InterestArt';
import { useColors } from '@/ui/theme';

/** Neighbouring things take turns with these. */
const ACCENTS = ['orange', 'purple', 'blue', 'green'] as const;
/**
 * Wraps round after four: position 5 gives 5 % 4 = 1, which is 'purple'. Positions must be whole
 * numbers from 0 up, as the `!` hides an index outside the list.
 */
export const accentAt = (position: number) => ACCENTS[position % ACCENTS.length]!;

/** Twelve points round (150, 110), turned so that one looks up. */
const BURST = `M${Array.from({ length: 24 }, (_, i) => {
  const reach = i % 2 === 0 ? 1 : 0.76;
  const angle = (i * Math.PI) / 12;
  return `${(150 + Math.sin(angle) * 99 * reach).toFixed(1)} ${(110 - Math.cos(angle) * 98 * reach).toFixed(1)}`;
}).join('L')}Z`;

/**
 * Only the starting point, 10 above the centre, is absolute. The remaining steps are relative, so
 * the shape keeps its size wherever it is put.
 */
const star = (x: number, y: number) => `M${x} ${y - 10}l2.9 6.2 6.8.8-5 4.6 1.3 6.7-6-3.3-6 3.3 1.3-6.7-5-4.6 6.8-.8Z`;
/**
 * Two crossing lines of 12 units. They enclose no area, so they show only where a stroke is set,
 * as the group around them does.
 */
const plus = (x: number, y: number) => `M${x - 6} ${y}h12M${x} ${y - 6}v12`;

interface InterestSceneProps {
  art: string;
  size?: number;
  /** Picks colour and tilt. */
  variant?: number;
}

/** An interest with some confetti about it. */
export const InterestScene = memo(function InterestScene({ art, size = 180, variant = 0 }: InterestSceneProps) {
  const c = useColors();
  const fill = c[accentAt(variant)];
  const tilt = variant % 2 === 0 ? -14 : 14;
  // The gradient does not depend on `variant`, so scenes that share an id under the same theme
  // also share the same paint.
  const halo = `halo${variant}`;
  return (
    <View style={[styles.scene, { width: 1.5 * size, height: 1.15 * size }]} {...HIDDEN_ART}>
      <Svg style={StyleSheet.absoluteFill} width="100%" height="100%" viewBox="0 0 300 230" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={halo} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={c.primary} stopOpacity={0.18} />
            <Stop offset="1" stopColor={c.primary} stopOpacity={0.01} />
          </LinearGradient>
        </Defs>
        <Path d={BURST} fill={fill} fillOpacity={0.22} />
        <Circle cx={150} cy={110} r={70} fill={`url(#${halo})`} />
        <Ellipse cx={150} cy={190} rx={66} ry={9} fill={c.shadow} fillOpacity={0.16} />
        <G fill="none" stroke={fill} strokeWidth={4} strokeLinecap="round">
          <Path d="M18 52c10-14 18 12 28-2s18 12 28-2" />
          <Path d="M226 182c10-14 18 12 28-2s18 12 28-2" />
        </G>
        <Path d={star(252, 40)} fill={c.primary} />
        <Path d={star(42, 176)} fill={fill} />
        <G stroke={c.primary} strokeWidth={2} strokeLinecap="round">
          <Path d={plus(28, 112)} />
          <Path d={plus(274, 118)} />
        </G>
        <Circle cx={222} cy={24} r={5} fill={c.primary} fillOpacity={0.6} />
        <Circle cx={76} cy={206} r={3} fill={c.textMuted} fillOpacity={0.4} />
        <Path d="M88 18l12 6M204 208l12-6" stroke={c.textMuted} strokeOpacity={0.3} strokeWidth={2} strokeLinecap="round" />
      </Svg>
      <InterestArt
        name={art}
        size={0.94 * size}
        style={{ transform: [{ translateY: -0.09 * size }, { rotate: `${tilt}deg` }] }}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  scene: { alignItems: 'center', justifyContent: 'center' },
});
