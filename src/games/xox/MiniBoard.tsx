/*
 * Draws a still thumbnail of a variant from strings, with one character per cell. MiniBoard picks
 * the sample and lays out either one page or, for ultimate, nine small ones in a 100-unit square.
 * Page works out its grid from the length of its string, paints the paper and places a Glyph for
 * every character other than a dot. The pixel size is applied by the outer Svg alone, so the inner
 * numbers are in viewBox units.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { C } from '@/ui/tokens';
import { XOX_COLORS } from './Mark';
import type { XoxVariant } from './xoxVariants';

/**
 * Cells run row by row, and a dot is an empty one. The length must be a square number, because
 * Page takes its root as the number of columns.
 */
const SAMPLES: Record<Exclude<XoxVariant, 'ultimate'>, string> = {
  classic: 'X.O.X.O.X',
  four: 'X..O.XO...X.O..X',
  vanish: 'XO..X.O.X',
};
/** Won boards stand as one large mark. */
const ULTIMATE = ['X', '.O..X....', '..X...O..', '.....X...', 'O', '....X....', 'O........', '.X..O....', 'X'];
/**
 * Index into ULTIMATE of the board with the pink border, here the middle one of the top row.
 */
const NEXT = 1;

const BAR = '#C4B6B0';
const RULE = '#DCEAF5';

/** A small picture of a variant: the page on which it is played, some moves in. */
export function MiniBoard({ v, size = 40 }: { v: XoxVariant; size?: number }) {
  const gap = 4;
  // Three boards and two gaps fill the 100 units: (100 - 8) / 3 is about 30.67.
  const side = (100 - 2 * gap) / 3;
  return (
    <Svg aria-hidden width={size} height={size} viewBox="-2 -2 104 107">
      {v === 'ultimate' ? (
        ULTIMATE.map((cells, i) => (
          <Page key={i} x={(i % 3) * (side + gap)} y={Math.floor(i / 3) * (side + gap)} side={side} cells={cells} next={i === NEXT} />
        ))
      ) : (
        <Page x={0} y={0} side={100} cells={SAMPLES[v]} leaving={v === 'vanish' ? 0 : undefined} />
      )}
    </Svg>
  );
}

interface PageProps {
  x: number;
  y: number;
  side: number;
  cells: string;
  /**
   * Index of the cell whose mark is drawn pale; when it is undefined no cell matches.
   */
  leaving?: number;
  next?: boolean;
}

function Page({ x, y, side, cells, leaving, next = false }: PageProps) {
  // Nine characters give 3 columns and sixteen give 4. A single character gives 1, which leaves no
  // bars and makes its mark fill the board.
  const n = Math.sqrt(cells.length);
  const cell = side / n;
  const edge = side > 50 ? 3.4 : 1.8;
  const bars = Array.from({ length: n - 1 }, (_, i) => (i + 1) * cell);
  // A board with a single mark is tinted in the winner's colour. The 2E is appended as hex alpha,
  // about 18 %, so the colours must be written as six hex digits.
  const won = n === 1 ? `${XOX_COLORS[cells === 'X' ? 0 : 1]}2E` : 'none';
  // Later shapes cover earlier ones: the shifted lower edge, the white paper, the ruled lines, the
  // grid, the border with its tint, and the marks last.
  return (
    <>
      <Rect x={x} y={y + 0.035 * side} width={side} height={side} rx={0.13 * side} fill="#D9CDC8" stroke={C.ink} strokeWidth={edge} />
      <Rect x={x} y={y} width={side} height={side} rx={0.13 * side} fill={C.white} />
      {side > 50 && <Path d={Array.from({ length: 8 }, (_, i) => `M${x} ${y + 10 + i * 11.4}h${side}`).join('')} stroke={RULE} strokeWidth={1.2} />}
      <Path
        d={bars.map((at) => `M${x + at} ${y + edge}v${side - 2 * edge}M${x + edge} ${y + at}h${side - 2 * edge}`).join('')}
        stroke={BAR}
        strokeWidth={0.7 * edge}
      />
      <Rect x={x} y={y} width={side} height={side} rx={0.13 * side} fill={won} stroke={next ? C.pink : C.ink} strokeWidth={next ? 3.4 : edge} />
      {Array.from(cells, (mark, i) => mark !== '.' && <Glyph key={i} cross={mark === 'X'} x={x + (i % n) * cell} y={y + Math.floor(i / n) * cell} side={cell} faded={i === leaving} />)}
    </>
  );
}

function Glyph({ cross, x, y, side, faded }: { cross: boolean; x: number; y: number; side: number; faded: boolean }) {
  // The arm spans what is left between the insets, 0.46 of the cell: a cell of 100 has an X from
  // 27 to 73.
  const inset = 0.27 * side;
  const arm = side - 2 * inset;
  const wide = 0.17 * side;
  const pens = [
    { stroke: C.ink, strokeWidth: wide + 0.13 * side },
    { stroke: XOX_COLORS[cross ? 0 : 1], strokeWidth: wide },
  ];
  return pens.map((pen) =>
    cross ? (
      <Path
        key={pen.stroke}
        {...pen}
        opacity={faded ? 0.3 : 1}
        strokeLinecap="round"
        d={`M${x + inset} ${y + inset}l${arm} ${arm}m0 ${-arm}l${-arm} ${arm}`}
      />
    ) : (
      <Circle key={pen.stroke} {...pen} opacity={faded ? 0.3 : 1} fill="none" cx={x + side / 2} cy={y + side / 2} r={0.26 * side} />
    ),
  );
}
