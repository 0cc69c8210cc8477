import { clamp } from '@/core/clamp';

/** Sizes of the board, by their number of boxes, and the one numbering of lines and boxes. */

interface Dims {
  cols: number;
  rows: number;
}

export const BOX_DIMS: Record<number, Dims> = {
  9: { cols: 3, rows: 3 },
  12: { cols: 3, rows: 4 },
  16: { cols: 4, rows: 4 },
  20: { cols: 4, rows: 5 },
  25: { cols: 5, rows: 5 },
};
export const BOX_N = 9;
/** What one player climbs, and what the pickers offer. */
export const BOX_LADDER: readonly number[] = [9, 12, 16, 20];
export const BOX_SIZES = BOX_LADDER;
/** The sides of square boards stand for them. */
const BY_SIDE: Record<number, number> = { 3: 9, 4: 16, 5: 25 };

export const isBoxSize = (size: unknown): size is number => typeof size === 'number' && Object.hasOwn(BOX_DIMS, size);

export function normBoxSize(size: unknown): number | null {
  if (isBoxSize(size)) return size;
  return (typeof size === 'number' && BY_SIDE[size]) || null;
}

export const parseBoxSize = (text: string | null | undefined): number | null => (text ? normBoxSize(Number(text)) : BOX_N);

export const dimsOf = (n: number = BOX_N): Dims => BOX_DIMS[normBoxSize(n) ?? BOX_N]!;

export function boxSizeLabel(n: number): string {
  const { cols, rows } = dimsOf(n);
  return `${rows}×${cols}`;
}

export const boxCount = (count: number): string => `${count} ${count === 1 ? 'box' : 'boxes'}`;

export const nextBoxSize = (n: number): number | null => BOX_LADDER[BOX_LADDER.indexOf(n) + 1 || Infinity] ?? null;

/** The mark on the ladder after a finished game. */
export function clearLadder(ladder: number, n: number): number {
  const mark = isBoxSize(ladder) ? ladder : 0;
  return BOX_LADDER.includes(n) ? Math.max(mark, n) : mark;
}

export const ladderNext = (ladder: number | null | undefined): number =>
  ladder ? (nextBoxSize(ladder) ?? BOX_LADDER.at(-1)!) : BOX_N;

export function hLineCount(n?: number): number {
  const { cols, rows } = dimsOf(n);
  return (rows + 1) * cols;
}
export function vLineCount(n?: number): number {
  const { cols, rows } = dimsOf(n);
  return rows * (cols + 1);
}
export const lineCount = (n?: number): number => hLineCount(n) + vLineCount(n);
export const H_LINES = hLineCount(BOX_N);
export const LINE_COUNT = lineCount(BOX_N);

/** From the dot at row `r`, column `c` to its right … */
export const hLine = (r: number, c: number, n?: number): number => r * dimsOf(n).cols + c;
/** … and down. */
export const vLine = (r: number, c: number, n?: number): number => hLineCount(n) + r * (dimsOf(n).cols + 1) + c;

/** Top, bottom, left, right. */
export const boxLines = (r: number, c: number, n?: number): number[] => [
  hLine(r, c, n),
  hLine(r + 1, c, n),
  vLine(r, c, n),
  vLine(r, c + 1, n),
];

/** The one or two boxes beside a line. */
export function lineBoxes(line: number, n?: number): number[] {
  const { cols, rows } = dimsOf(n);
  const down = line - hLineCount(n);
  if (down < 0) {
    const [r, c] = [Math.floor(line / cols), line % cols];
    return [...(r > 0 ? [(r - 1) * cols + c] : []), ...(r < rows ? [r * cols + c] : [])];
  }
  const [r, c] = [Math.floor(down / (cols + 1)), down % (cols + 1)];
  return [...(c > 0 ? [r * cols + c - 1] : []), ...(c < cols ? [r * cols + c] : [])];
}

interface Point {
  x: number;
  y: number;
}

/** The two dots of a line, one apart. */
export function lineEnds(line: number, n?: number): [Point, Point] {
  const { cols } = dimsOf(n);
  const down = line - hLineCount(n);
  if (down < 0) {
    const [x, y] = [line % cols, Math.floor(line / cols)];
    return [{ x, y }, { x: x + 1, y }];
  }
  const [x, y] = [down % (cols + 1), Math.floor(down / (cols + 1))];
  return [{ x, y }, { x, y: y + 1 }];
}

/** The free line nearest to a point of the board. */
export function nearestBoxLine(n: number, x: number, y: number, lines: readonly unknown[], tolerance = 0.55): number | null {
  const { cols, rows } = dimsOf(n);
  let best: number | null = null;
  let nearest = tolerance;
  const look = (line: number) => {
    if (lines[line] !== null) return;
    const [from, to] = lineEnds(line, n);
    const distance = Math.hypot(x - clamp(x, from.x, to.x), y - clamp(y, from.y, to.y));
    if (distance < nearest) [nearest, best] = [distance, line];
  };
  for (let r = Math.max(0, Math.floor(y) - 1); r <= Math.min(rows, Math.ceil(y) + 1); r++) {
    for (let c = Math.max(0, Math.floor(x) - 1); c <= Math.min(cols, Math.ceil(x) + 1); c++) {
      if (c < cols) look(hLine(r, c, n));
      if (r < rows) look(vLine(r, c, n));
    }
  }
  return best;
}
