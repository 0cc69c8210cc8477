import { DRAW_ERASER, DRAW_INK, DRAW_PAPER, DRAW_WIDTHS } from './segments';

/** What a game draws with, by the indexes that segments carry. */
export interface InkLook {
  paper: string;
  inkOf: (colour: number) => string;
  /** In pixels, on a canvas so wide. */
  widthOf: (width: number, size: number) => number;
}

export const inkOf = (colour: number): string => (colour >= DRAW_ERASER ? DRAW_PAPER : (DRAW_INK[colour] ?? DRAW_INK[0]));
export const widthOf = (width: number, size: number): number => ((DRAW_WIDTHS[width] ?? DRAW_WIDTHS[1]) * size * 2) / 1000;
export const DRAW_LOOK: InkLook = { paper: DRAW_PAPER, inkOf, widthOf };

/** A round curve through the points; one point is a dot. */
export function svgPath(points: readonly number[], scale: number): string {
  if (points.length < 2) return '';
  const at = (x: number, y: number) => `${(x * scale).toFixed(1)} ${(y * scale).toFixed(1)}`;
  const [x, y] = points as [number, number];
  if (points.length < 4) return `M${at(x, y)}L${(x * scale + 0.1).toFixed(1)} ${(y * scale).toFixed(1)}`;
  let path = `M${at(x, y)}`;
  const last = points.length - 2;
  for (let i = 2; i < last; i += 2) {
    const [cx, cy] = [points[i]!, points[i + 1]!];
    path += `Q${at(cx, cy)} ${at((cx + points[i + 2]!) / 2, (cy + points[i + 3]!) / 2)}`;
  }
  return `${path}L${at(points[last]!, points[last + 1]!)}`;
}
