/*
 * The ground of a share card, drawn as one SVG: a pale fill, a large faint disc, a field of dots
 * and sparkles placed by the seed. Shapes are laid out on a card 360 units wide, and k enlarges
 * the outer size alone.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import type { CardBrand } from '../brandFor';
import { STAR_PATH } from '../poseArt';
import { cardSparkles, GOLD } from './cardLayout';

const WIDTH = 360;
const DOT_GAP = 18;

interface CardBackdropProps {
  seed: string;
  brand: CardBrand;
  height: number;
  k: number;
}

/**
 * Joins the dots into one path, each made of two half circles. They fill the right half of the
 * upper 42%: a height of 360 gives 8 rows of 11.
 */
function dots(height: number): string {
  const spots: string[] = [];
  for (let y = DOT_GAP; y <= 0.42 * height; y += DOT_GAP) {
    for (let x = WIDTH / 2; x <= WIDTH; x += DOT_GAP) spots.push(`M${x - 1.1} ${y}a1.1 1.1 0 1 0 2.2 0a1.1 1.1 0 1 0-2.2 0`);
  }
  return spots.join('');
}

export const CardBackdrop = memo(function CardBackdrop({ seed, brand: { accent, bg }, height, k }: CardBackdropProps) {
  return (
    <Svg width={WIDTH * k} height={height * k} viewBox={`0 0 ${WIDTH} ${height}`} style={StyleSheet.absoluteFill}>
      <Rect width={WIDTH} height={height} fill={bg} />
      <Circle cx={0.95 * WIDTH} cy={0.3 * height} r={0.42 * WIDTH} fill={accent} opacity={0.12} />
      <Path d={dots(height)} fill={accent} opacity={0.14} />
      {cardSparkles(seed).map(({ x, y, size, opacity, gold }) => (
        <G key={x} transform={`translate(${x * WIDTH} ${y * height}) scale(${(9 * size) / 100})`}>
          <Path d={STAR_PATH} fill={gold ? GOLD : accent} opacity={opacity} />
        </G>
      ))}
    </Svg>
  );
});
