import { clamp } from '@/core/clamp';
import type { BoxGeometry } from './BoxBoard';

const PAD = 18;
/** Lines stay wide enough for a thumb, even where the board then takes more room than it has. */
export function liveBoardGeometry(cols: number, rows: number, width: number, height: number): BoxGeometry & { width: number; height: number } {
  const gap = width > 0 && height > 0 ? Math.max(40, Math.min((width - 2 * PAD) / cols, (height - 2 * PAD) / rows, 110)) : 0;
  const dot = clamp(0.18 * gap, 10, 16);
  return {
    gap,
    pad: PAD,
    width: gap * cols + 2 * PAD,
    height: gap * rows + 2 * PAD,
    dot,
    thick: clamp(0.12 * gap, 6, 10),
    inset: dot / 2 + 2,
  };
}
