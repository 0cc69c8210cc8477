import { at, svg } from '../svg';
import { FACES } from './cast';
import { head } from './figure';

/** A launcher cuts its own shape out of a 108 grid and shows no more than the middle 72. */
const GRID = 108;
const SEEN = 72;
const PAPER = '#FFC21A';
const DOT = '#FFD25A';

/** Halftone: the dots shrink away from the middle. */
function dots(): string {
  const rows = Array.from({ length: 21 }, (_, row) => {
    const y = row * 5.4;
    return Array.from({ length: 19 }, (_, column) => {
      const x = column * 6.2 + (row % 2 ? 3.1 : 0);
      const r = 2.9 * (1 - Math.hypot(x - 54, y - 60) / 62);
      return r > 0.3 ? `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${r.toFixed(2)}" fill="${DOT}"/>` : '';
    }).join('');
  });
  return `<rect width="${GRID}" height="${GRID}" fill="${PAPER}"/>${rows.join('')}`;
}

const flame = (scale: number) => at(54 - 127 * scale, 54 - 113 * scale, head(FACES['01-cheeky']), { sx: scale });

export const drawIconGround = (size: number) => svg(dots(), size, [0, 0, GRID, GRID]);
export const drawIconFlame = (size: number) => svg(flame(0.27), size, [0, 0, GRID, GRID]);
/** Ground and flame in one, for places that cut nothing off. */
export const drawIcon = (size: number) => {
  const edge = (GRID - SEEN) / 2;
  return svg(dots() + flame(0.3), size, [edge, edge, SEEN, SEEN]);
};
