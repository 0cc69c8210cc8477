/*
 * Draws a small picture for a feed category: a tinted tile, a soft spot, a shadow and the
 * category's glyph on top. The glyphs are functions of a colour, and `AlgorithmArt` passes them
 * the one from `ALGO_CATS`. All shapes share a 96 by 96 grid that the `Svg` scales to the wanted
 * size.
 */
import { memo, type ReactNode } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { HIDDEN_ART } from '@/art/hiddenArt';
import { ALGO_CATS, type FeedCategory } from './feedCategories';

const INK = '#0E1A1F';
const PALE = '#FFF9EC';

/**
 * The type asks for a glyph for each category, so a new one does not compile without its drawing.
 * The glyphs inherit a pale round stroke of width 3 from the group around them. A shape has to set
 * its own `stroke` or `strokeWidth` to differ, and an open line needs `fill="none"`, or SVG fills
 * it black.
 */
const GLYPHS: Readonly<Record<FeedCategory, (color: string) => ReactNode>> = {
  // The eyes set the stroke to 0, or they would get a pale ring.
  pets: (color) => (
    <>
      <Path d="M24 44 25 21 39 31Q48 28 57 31L71 21 72 44Q76 70 48 72 20 70 24 44Z" fill={color} />
      <Circle cx={38} cy={47} r={3.4} fill={INK} strokeWidth={0} />
      <Circle cx={58} cy={47} r={3.4} fill={INK} strokeWidth={0} />
      <Path d="M45 55H51L48 58ZM48 58Q44 64 40 60M48 58Q52 64 56 60M27 54 16 52M69 54 80 52" fill="none" />
    </>
  ),
  food: (color) => (
    <>
      <Path d="M19 47H77Q75 72 56 74H40Q21 72 19 47Z" fill={color} />
      <Path d="M26 56H70M36 38Q31 33 36 28 41 23 36 18M48 38Q43 33 48 28 53 23 48 18M60 38Q55 33 60 28 65 23 60 18" fill="none" />
    </>
  ),
  // The bat is drawn upright and turned by 32 degrees about the centre of the grid. The ball
  // stands outside that group, so its place is not turned.
  cricket: (color) => (
    <>
      <G transform="rotate(32 48 48)">
        <Path d="M45 14H51V32H45Z" fill="#D9A566" />
        <Path d="M40 32H56L58 72Q48 79 38 72Z" fill={color} />
      </G>
      <Circle cx={69} cy={68} r={9} fill="#F2578F" />
      <Path d="M64 62Q70 68 67 76" fill="none" />
    </>
  ),
  // The limbs are open lines with a stroke of 5, thicker than the outlines.
  dance: (color) => (
    <>
      <Circle cx={51} cy={22} r={8} fill={color} />
      <Path d="M46 34H57L60 53H42Z" fill={color} />
      <Path d="M46 36 28 27 20 36M57 36 71 44 79 31M45 53 36 64 24 62M57 53 62 66 56 77" fill="none" strokeWidth={5} />
    </>
  ),
  // The face is stroked in ink, as the inherited pale stroke is meant for outlines.
  memes: (color) => (
    <>
      <Path d="M28 20H68Q80 20 80 32V52Q80 64 68 64H42L26 77 28 64Q16 64 16 52V32Q16 20 28 20Z" fill={color} />
      <Path d="M30 38Q35 31 40 38M56 38Q61 31 66 38M34 47Q48 61 62 47" fill="none" stroke={INK} />
    </>
  ),
  study: (color) => (
    <>
      <Path d="M48 30Q34 21 16 25V68Q34 64 48 73 62 64 80 68V25Q62 21 48 30Z" fill={color} />
      <Path d="M48 30V73M25 37 39 40M25 48 39 51M57 40 71 37M57 51 71 48" fill="none" />
    </>
  ),
  travel: (color) => (
    <>
      <Circle cx={27} cy={27} r={8} fill="#FFE58A" />
      <Path d="M12 75 36 40 49 57 62 36 85 75Z" fill={color} />
      <Path d="M52 24 82 13 70 37 64 28Z" fill={PALE} />
    </>
  ),
  fashion: (color) => (
    <>
      <Path d="M36 22Q48 33 60 22L80 34 72 49 65 45V75H31V45L24 49 16 34Z" fill={color} />
      <Path d="M41 51H55M41 59H51" fill="none" />
    </>
  ),
  gaming: (color) => (
    <>
      <Path d="M30 32H66Q79 32 82 50L84 65Q82 76 72 70L62 61H34L24 70Q14 76 12 65L14 50Q17 32 30 32Z" fill={color} />
      <Path d="M33 40V54M26 47H40" fill="none" />
      <Circle cx={61} cy={51} r={3.6} fill={PALE} strokeWidth={0} />
      <Circle cx={69} cy={43} r={3.6} fill={PALE} strokeWidth={0} />
    </>
  ),
  // The stem comes last and so lies over both leaves.
  nature: (color) => (
    <>
      <Path d="M47 47Q22 48 20 24 45 22 47 47Z" fill={color} />
      <Path d="M49 55Q51 32 76 33 74 57 49 55Z" fill={color} />
      <Path d="M48 76V46M30 76H66" fill="none" />
    </>
  ),
};

interface AlgorithmArtProps {
  cat: FeedCategory;
  size?: number;
  /**
   * Only odd or even matters: odd puts the spot at the right, even at the left.
   */
  variant?: number;
}

/**
 * The props are plain values, so `memo` skips the drawing while they stay the same.
 */
export const AlgorithmArt = memo(function AlgorithmArt({ cat, size = 64, variant = 0 }: AlgorithmArtProps) {
  const { color } = ALGO_CATS[cat];
  return (
    <Svg width={size} height={size} viewBox="0 0 96 96" {...HIDDEN_ART}>
      <Rect x={2} y={2} width={92} height={92} rx={26} fill={color} fillOpacity={0.14} />
      <Circle cx={variant % 2 ? 73 : 21} cy={23} r={12} fill={color} fillOpacity={0.2} />
      <Ellipse cx={48} cy={79} rx={29} ry={5} fill="#000000" fillOpacity={0.2} />
      <G stroke={PALE} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
        {GLYPHS[cat](color)}
      </G>
    </Svg>
  );
});
