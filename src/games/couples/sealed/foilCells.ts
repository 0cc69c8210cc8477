export const FOIL_COLS = 10;
export const FOIL_ROWS = 6;
export const FOIL_THRESHOLD = 0.5;

const slot = (at: number, size: number, slots: number) => Math.min(slots - 1, Math.max(0, Math.floor((at / Math.max(1, size)) * slots)));

/** Cells are numbered row by row; a point beyond the edge counts for the nearest one. */
export const foilCell = (x: number, y: number, width: number, height: number): number => slot(y, height, FOIL_ROWS) * FOIL_COLS + slot(x, width, FOIL_COLS);

export interface Point {
  x: number;
  y: number;
}

/** Every cell on the way: a fast finger is seen only now and then, but it scratched all of it. */
export function cellsBetween(from: Point, to: Point, width: number, height: number): number[] {
  const far = Math.max((Math.abs(to.x - from.x) / Math.max(1, width)) * FOIL_COLS, (Math.abs(to.y - from.y) / Math.max(1, height)) * FOIL_ROWS);
  const steps = Math.max(1, Math.ceil(far * 2));
  return Array.from({ length: steps + 1 }, (_, i) => foilCell(from.x + ((to.x - from.x) * i) / steps, from.y + ((to.y - from.y) * i) / steps, width, height));
}
