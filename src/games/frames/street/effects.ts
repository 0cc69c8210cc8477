/*
 * Holds the shadow ellipse, the white dot and the halo that the street's sprite batch tints and
 * stretches.
 */
import type { Drawings, Op } from '../drawings';

const disc = (r: number) => `M${50 - r} 50a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;
/**
 * Ring `i` is path 2 + i, after the two shapes before it. Radii shrink from 50 to about 7.8 and
 * overlap, so the halo is brightest in its middle.
 */
const RINGS = 12;
const flat = { k: 1, shadow: 0, hero: true };

/** Soft things that every street needs; white ones take the colour they are drawn with. */
export const effects: Drawings = {
  paths: ['M0 12a100 12 0 1 0 200 0a100 12 0 1 0 -200 0Z', disc(48), ...Array.from({ length: RINGS }, (_, i) => disc(50 - (i * 46) / RINGS))],
  brushes: ['#000', '#FFF'],
  drawings: {
    shade: { ...flat, w: 200, h: 24, foot: [100, 12], k: 0.7, ops: [[0, 0, 0, 1]] },
    dot: { ...flat, w: 100, h: 100, foot: [50, 50], k: 0.4, ops: [[0, 1, 1, 1]] },
    halo: { ...flat, w: 100, h: 100, foot: [50, 50], k: 0.6, ops: Array.from({ length: RINGS }, (_, i): Op => [0, 2 + i, 1, 0.02 + 0.012 * i]) },
  },
};
