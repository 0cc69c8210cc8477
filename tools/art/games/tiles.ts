import { lettered } from '../lettered';
import { lead } from './lead.mjs';
import { live } from './live.mjs';
import { solo } from './solo.mjs';

/** Three pixels a point at the size of a large tile's picture. */
const EDGE = 288;

/** Every game, hub and section, by its name in the catalogue. */
const drawings: Record<string, () => string> = { ...solo, ...live, ...lead };

/** The grid of 100 with the rim that a few drawings reach into. */
const paint = (draw: () => string): Buffer =>
  lettered(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="-4 -4 108 108">${draw()}</svg>`, EDGE);

export const tiles = () => Object.entries(drawings).map(([name, draw]) => ({ file: `games/tiles/${name}.webp`, frames: [paint(draw)] }));
