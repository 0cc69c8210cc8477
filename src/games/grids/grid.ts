/** Neighbours by a side: above, below, left, right. Seeded puzzles draw from this order. */
export function orth(cell: number, cols: number, rows: number): number[] {
  const [row, col] = [Math.floor(cell / cols), cell % cols];
  return [
    ...(row > 0 ? [cell - cols] : []),
    ...(row < rows - 1 ? [cell + cols] : []),
    ...(col > 0 ? [cell - 1] : []),
    ...(col < cols - 1 ? [cell + 1] : []),
  ];
}

/** Whether two cells meet, corners included. */
export const touching = (a: number, b: number, cols: number): boolean =>
  a !== b && Math.abs((a % cols) - (b % cols)) <= 1 && Math.abs(Math.floor(a / cols) - Math.floor(b / cols)) <= 1;
