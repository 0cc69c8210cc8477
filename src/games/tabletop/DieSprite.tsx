/*
 * Draws a die as SVG from its front, top and right faces on a canvas of 100 by 100. The front
 * value picks the two neighbours, tint or gold picks the colours, and each face is the same unit
 * square set in place by its own matrix. The memo compares four plain props, so an equal set skips
 * the drawing.
 */
import { memo } from 'react';
import Svg, { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import { hexRgb } from '@/core/hexRgb';
import { shade } from '@/games/rooms/lobby/gameLook';
import { BOARD_FX } from './boardLook';

type Cell = readonly [column: number, row: number];

const PIPS: Record<number, readonly Cell[]> = {
  1: [[1, 1]],
  2: [[0, 0], [2, 2]],
  3: [[0, 0], [1, 1], [2, 2]],
  4: [[0, 0], [2, 0], [0, 2], [2, 2]],
  5: [[0, 0], [2, 0], [1, 1], [0, 2], [2, 2]],
  6: [[0, 0], [2, 0], [0, 1], [2, 1], [0, 2], [2, 2]],
}; // prettier-ignore
/** The top and the right face beside each front. */
const BESIDE: Record<number, readonly [top: number, right: number]> = { 1: [2, 3], 2: [3, 1], 3: [1, 2], 4: [6, 2], 5: [4, 1], 6: [5, 3] };

/**
 * The top's corners land on (23,3), (97,3), (3,23) and (77,23). The last two are also the upper
 * corners of the front, so changing one matrix alone pulls the faces apart.
 */
const TOP = 'matrix(74 0 -20 20 23 3)';
const RIGHT = 'matrix(20 -20 0 74 77 23)';
const FRONT = 'matrix(74 0 0 74 3 23)';

function isLight(tint: string): boolean {
  const [r, g, b] = hexRgb(tint);
  // Weighted brightness from 0 to 1. #FFC800 gives (76.2 + 117.4 + 0) / 255 = 0.76, which counts
  // as light and so gets dark pips.
  return (0.299 * r + 0.587 * g + 0.114 * b) / 255 > 0.62;
}

const GOLD = { front: '#FFC800', top: '#FFE27A', right: '#E09A00', pip: '#5A3500', one: '#B3261E' };

function coat(tint: string, gold: boolean) {
  if (gold) return { ...GOLD, low: shade(GOLD.right, -0.6) };
  const right = shade(tint, -0.25);
  const pip = isLight(tint) ? '#3B2600' : '#FFFFFF';
  // With a tint, a lone pip looks like the others; only gold sets it apart. The pips on the right
  // face use low, which is derived from that face's own colour.
  return { front: tint, top: shade(tint, 0.35), right, pip, one: pip, low: shade(right, -0.6) };
}

/** One face in a square of 1 by 1, laid onto the die by `m`. */
function Face({ m, value, fill, pip, one }: { m: string; value: number; fill: string; pip: string; one: string }) {
  return (
    <G transform={m}>
      <Rect x={0.035} y={0.035} width={0.93} height={0.93} rx={0.24} fill={fill} />
      {(PIPS[value] ?? PIPS[1]!).map(([c, r]) => (
        <G key={`${c}${r}`}>
          <Circle cx={0.25 + 0.25 * c} cy={0.262 + 0.25 * r} r={0.098} fill="rgba(255,255,255,0.35)" />
          <Circle cx={0.25 + 0.25 * c} cy={0.25 + 0.25 * r} r={0.092} fill={value === 1 ? one : pip} />
        </G>
      ))}
    </G>
  );
}

interface DieSpriteProps {
  front: number;
  size: number;
  tint: string;
  gold: boolean;
}

/** A die at rest. */
export const DieSprite = memo(function DieSprite({ front, size, tint, gold }: DieSpriteProps) {
  const { front: face, top, right, pip, one, low } = coat(tint, gold);
  // An unknown front takes the neighbours of 1, in step with Face, which then draws a single pip.
  const [above, beside] = BESIDE[front] ?? BESIDE[1]!;
  // The border path has to come before the faces. It spans 12 to 88, and half of its 21 wide
  // stroke carries it to 1.5 and 98.5, which leaves a rim of 1.5 round faces that reach from 3 to
  // 97.
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      <Ellipse cx={50} cy={97} rx={42} ry={3} fill="#000000" opacity={0.35} />
      <Path d="M12 88V28L28 12H88V72L72 88Z" fill={BOARD_FX.border} stroke={BOARD_FX.border} strokeWidth={21} strokeLinejoin="round" />
      <Face m={TOP} value={above} fill={top} pip={pip} one={one} />
      <Face m={RIGHT} value={beside} fill={right} pip={low} one={low} />
      <Face m={FRONT} value={front} fill={face} pip={pip} one={one} />
      <Path d="M16.3 31.9Q10.4 31.9 11.1 43.7" fill="none" stroke="rgba(255,255,255,0.4)" strokeWidth={3} strokeLinecap="round" />
    </Svg>
  );
});
