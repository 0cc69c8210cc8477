import { dimsOf, hLine, vLine } from './boxGrid';

/** About 22 points on the screen, in distances between dots. */
export const hitBand = (spacing: number): number => (spacing > 0 ? Math.min(0.42, Math.max(0.35, 22 / spacing)) : 0.35);

/** The free line under a finger. A line may be met a little past its dots, but only within its own band. */
export function hitBoxLine(n: number, x: number, y: number, lines: readonly unknown[], band = 0.35, slack = 0.12): number | null {
  const { cols, rows } = dimsOf(n);
  if (!Number.isFinite(x) || !Number.isFinite(y)) return null;
  if (x < -band || y < -band || x > cols + band || y > rows + band) return null;
  let best: number | null = null;
  let nearest = band;
  const look = (line: number, along: number, across: number) => {
    if (lines[line] !== null || along < -slack || along > 1 + slack || across >= nearest) return;
    [nearest, best] = [across, line];
  };
  for (let r = Math.max(0, Math.floor(y) - 1); r <= Math.min(rows, Math.ceil(y) + 1); r++) {
    for (let c = Math.max(0, Math.floor(x) - 1); c <= Math.min(cols, Math.ceil(x) + 1); c++) {
      if (c < cols) look(hLine(r, c, n), x - c, Math.abs(y - r));
      if (r < rows) look(vLine(r, c, n), y - r, Math.abs(x - c));
    }
  }
  return best;
}
