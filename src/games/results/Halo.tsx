/*
 * Draws a round glow in one colour with a thin white ring and four small stars on top, as a single
 * SVG that lies at its parent's top left corner and takes no touches. The glow fades from 0.6
 * opacity at the centre to nothing at the rim.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, G, Path, RadialGradient, Stop } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { STAR_PATH } from './poseArt';

interface HaloProps {
  size: number;
  color: string;
  /** Two halos on one screen need two of these. */
  id?: string;
}

/**
 * x and y give a star's centre and edge its width, as fractions of the halo. The path counts as
 * 100 units wide: at size 200 the first star is scaled by 0.22 and moved to (17, 37). x is also
 * the React key, so no two stars may share it.
 */
const STARS = [
  { edge: 0.11, x: 0.14, y: 0.24, color: '#FFC800', opacity: 0.95 },
  { edge: 0.08, x: 0.88, y: 0.2, color: '#FFFFFF', opacity: 0.9 },
  { edge: 0.06, x: 0.9, y: 0.74, color: '#FF6FB5', opacity: 0.9 },
  { edge: 0.05, x: 0.1, y: 0.8, color: '#1CB0F6', opacity: 0.85 },
];

/** The glow and the sparkles behind the mascot. */
export const Halo = memo(function Halo({ size, color, id = 'halo' }: HaloProps) {
  const half = size / 2;
  return (
    <Svg width={size} height={size} style={styles.behind} {...HIDDEN_ART}>
      <Defs>
        <RadialGradient id={id} cx="50%" cy="52%" r="50%">
          <Stop offset="0" stopColor={color} stopOpacity={0.6} />
          <Stop offset="0.55" stopColor={color} stopOpacity={0.18} />
          <Stop offset="1" stopColor={color} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={half} cy={half} r={half} fill={`url(#${id})`} />
      <Circle cx={half} cy={half} r={0.39 * size} fill="none" stroke="#FFFFFF" strokeOpacity={0.14} strokeWidth={Math.max(1, 0.008 * size)} />
      {STARS.map(({ edge, x, y, color: fill, opacity }) => (
        <G key={x} transform={`translate(${(x - edge / 2) * size} ${(y - edge / 2) * size}) scale(${(edge * size) / 100})`}>
          <Path d={STAR_PATH} fill={fill} opacity={opacity} />
        </G>
      ))}
    </Svg>
  );
});

const styles = StyleSheet.create({ behind: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' } });
