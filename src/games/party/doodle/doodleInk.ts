/*
 * Turns the indexes that a stroke carries into colours and line widths.
 */
import type { InkLook } from '../../ink/strokeLook';

export const INK = ['#0E1A1F', '#FF4B4B', '#FF9600', '#FFC800', '#58CC02', '#1CB0F6', '#CE82FF', '#FFFFFF'] as const;
const WIDTHS = [5, 10, 22] as const;

export const DOODLE_LOOK: InkLook = {
  paper: '#F4F1EA',
  // An index outside the list falls back on the first ink.
  inkOf: (colour) => INK[colour] ?? INK[0],
  // Grows with the canvas: brush 1 at size 500 gives 10 × 2.4 × 500 / 1000 = 12.
  widthOf: (width, size) => ((WIDTHS[width] ?? WIDTHS[1]) * 2.4 * size) / 1000,
};
