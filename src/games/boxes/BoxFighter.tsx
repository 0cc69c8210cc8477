/*
 * Draws the cartoon fighter that pops up over a closed box, in two parts. The caller places the
 * face and the gloves separately, so that lines can lie between them. Both parts use the same
 * square and the same drawing units, which is what keeps the gloves beside the face.
 */
import Animated, { FadeIn } from 'react-native-reanimated';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { popEnter } from '@/motion/feedback/entrances';
import { C } from '@/ui/tokens';

interface BoxFighterProps {
  /** The middle of its box. */
  x: number;
  y: number;
  /** The side of its box. */
  size: number;
  color: string;
  /**
   * Swaps the pop for a short fade of 140 ms.
   */
  calm: boolean;
  /** Lines run over its face, and under its gloves. */
  part: 'face' | 'gloves';
}

/** Eleven teeth round the middle. */
const FLASH = `M${Array.from({ length: 22 }, (_, i) => {
  const reach = i % 2 ? 58 : i % 4 ? 80 : 92;
  return `${(Math.cos((i * Math.PI) / 11) * reach).toFixed(1)} ${(Math.sin((i * Math.PI) / 11) * reach).toFixed(1)}`;
}).join('L')}Z`;

/** The box that the last line closed puts up its gloves. */
export function BoxFighter({ x, y, size, color, calm, part }: BoxFighterProps) {
  // The drawing is 190 units wide, so 100 units make one side of the box. For a size of 40 the
  // square is 76 wide and the 98 units of the face come to about 39. Changing 1.9 or the viewBox
  // alone would break that fit.
  const side = 1.9 * size;
  return (
    <Animated.View
      entering={calm ? FadeIn.duration(140) : popEnter}
      style={{ position: 'absolute', left: x - side / 2, top: y - side / 2, width: side, height: side, pointerEvents: 'none' }}
    >
      <Svg width={side} height={side} viewBox="-95 -95 190 190">
        {part === 'face' ? (
          <>
            <Path d={FLASH} fill="#FFE27A" stroke={C.ink} strokeWidth={3.5} strokeLinejoin="round" />
            <Rect x={-49} y={-49} width={98} height={98} fill={color} />
            <Path d="M-36 -20V-30Q-36 -36 -30 -36H-12" stroke={C.white} strokeWidth={5} strokeLinecap="round" fill="none" opacity={0.7} />
            {[-1, 1].map((way) => (
              <G key={way}>
                <Ellipse cx={way * 16} cy={-8} rx={8.5} ry={10} fill={C.white} stroke={C.ink} strokeWidth={3} />
                <Circle cx={way * 14} cy={-7} r={4.4} fill={C.ink} />
                <Path d={`M${way * 28} -27L${way * 9} -20`} stroke={C.ink} strokeWidth={5} strokeLinecap="round" />
              </G>
            ))}
            <Path d="M-11 16Q0 25 11 16" stroke={C.ink} strokeWidth={4.5} strokeLinecap="round" fill="none" />
          </>
        ) : (
          <>
            <Glove x={-54} y={14} way={1} />
            <Glove x={54} y={-4} way={-1} />
          </>
        )}
      </Svg>
    </Animated.View>
  );
}

/**
 * A negative way mirrors the glove. The move comes before the scale, so x and y stay in the units
 * of the drawing: for the right glove, a point at 14 lands at 54 - 1.3 × 14 = 35.8.
 */
function Glove({ x, y, way }: { x: number; y: number; way: 1 | -1 }) {
  return (
    <G transform={`translate(${x} ${y}) scale(${1.3 * way} 1.3)`}>
      <Path d="M-8 12Q-15 4 -13 -6T2 -15Q14 -14 14 -2T4 12Z" fill="#F3413F" stroke={C.ink} strokeWidth={3} strokeLinejoin="round" />
      <Path d="M-7 -8Q-3 -12 2 -11" stroke={C.white} strokeWidth={2.4} strokeLinecap="round" fill="none" opacity={0.8} />
      <Rect x={-8} y={10} width={13} height={8} rx={2.5} fill={C.white} stroke={C.ink} strokeWidth={3} />
    </G>
  );
}
