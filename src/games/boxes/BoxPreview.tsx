/*
 * Draws a still picture of a half-played board on squared paper. The size gives the grid, a fixed
 * table gives the closed boxes, and a small sum picks the other lines, so nothing is random
 * between renders.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { C } from '@/ui/tokens';
import { boxLines, dimsOf, lineCount, lineEnds } from './boxGrid';
import { BOX_SEAT_COLORS } from './boxSeats';

/** A board some lines in, the same each time: about half are drawn, and the boxes named are closed. */
const CLOSED: Record<number, readonly number[]> = { 9: [2], 12: [1, 9], 16: [0, 8, 11, 12], 20: [1, 6, 7, 10, 16] };
const GAP = 24;
const PAD = 10;

/** A small picture of a board, on its page. */
export function BoxPreview({ n, height }: { n: number; height: number }) {
  const { cols, rows } = dimsOf(n);
  const closed = CLOSED[n] ?? [];
  // Boxes count row by row: with three columns, box 7 is row 2, column 1. All sides of a closed
  // box must be drawn, whatever the sum below says.
  const sides = new Set(closed.flatMap((box) => boxLines(Math.floor(box / cols), box % cols, n)));
  const drawn = Array.from({ length: lineCount(n) }, (_, line) => line).filter((line) => sides.has(line) || (line * 7 + n) % 5 < 2);
  const [w, h] = [cols * GAP + 2 * PAD, rows * GAP + 2 * PAD];
  const rules = Array.from({ length: Math.floor(Math.max(w, h) / 8) }, (_, i) => 8 * i + 6);
  const at = (x: number) => PAD + GAP * x;
  return (
    <Svg aria-hidden height={height} width={(height * (w + 4)) / (h + 7)} viewBox={`-2 -2 ${w + 4} ${h + 7}`}>
      <Rect y={3} width={w} height={h} rx={9} fill="#D9CDC8" stroke={C.ink} strokeWidth={3} />
      <Rect width={w} height={h} rx={9} fill={C.white} stroke={C.ink} strokeWidth={3} />
      <Path d={rules.map((x) => (x < h ? `M2 ${x}H${w - 2}` : '') + (x < w ? `M${x} 2V${h - 2}` : '')).join('')} stroke="#DCEAF5" />
      {closed.map((box, i) => (
        <Rect key={box} x={at(box % cols)} y={at(Math.floor(box / cols))} width={GAP} height={GAP} fill={BOX_SEAT_COLORS[i % 4]} />
      ))}
      {drawn.map((line, i) => {
        const [from, to] = lineEnds(line, n);
        const d = `M${at(from.x)} ${at(from.y)}L${at(to.x)} ${at(to.y)}`;
        // The ink goes first and wider, 7 against 3.6, which leaves an edge of 1.7 on each side.
        return [
          <Path key={`${line} ink`} d={d} stroke={C.ink} strokeWidth={7} strokeLinecap="round" />,
          <Path key={line} d={d} stroke={BOX_SEAT_COLORS[(i * 3) % 4]} strokeWidth={3.6} strokeLinecap="round" />,
        ];
      })}
      {Array.from({ length: (rows + 1) * (cols + 1) }, (_, i) => (
        <Circle key={i} cx={at(i % (cols + 1))} cy={at(Math.floor(i / (cols + 1)))} r={3.6} fill={C.ink} />
      ))}
    </Svg>
  );
}
