import { readdirSync } from 'node:fs';
import path from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { lead } from './lead.mjs';
import { live } from './live.mjs';
import { solo } from './solo.mjs';

/** Three pixels a point at the size of a large tile's picture. */
const EDGE = 288;

/** Every game, hub and section, by its name in the catalogue. */
const drawings: Record<string, () => string> = { ...solo, ...live, ...lead };

const fonts = ['figtree/900Black', 'bricolage-grotesque/800ExtraBold'].flatMap((family) => {
  const folder = path.resolve(import.meta.dirname, '../../../node_modules/@expo-google-fonts', family);
  return readdirSync(folder).filter((file) => file.endsWith('.ttf')).map((file) => path.join(folder, file));
});
const FAMILY = { F9: 'font-family="Figtree" font-weight="900"', B8: 'font-family="Bricolage Grotesque" font-weight="800"' };

/** The grid of 100 with the rim that a few drawings reach into. */
function paint(draw: () => string): Buffer {
  const inside = draw().replace(/font-family="(F9|B8)"/g, (_, name: keyof typeof FAMILY) => FAMILY[name]);
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-4 -4 108 108">${inside}</svg>`;
  return new Resvg(svg, { fitTo: { mode: 'width', value: EDGE }, font: { fontFiles: fonts, loadSystemFonts: false } }).render().asPng();
}

export const tiles = () => Object.entries(drawings).map(([name, draw]) => ({ file: `games/tiles/${name}.webp`, frames: [paint(draw)] }));
