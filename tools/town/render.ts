/*
 * Turns SVG markup into PNG bytes, loading its fonts from the installed packages so that text
 * doesn't depend on the machine's own fonts. The folders are read once on import, and a missing
 * one throws there.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { Resvg } from '@resvg/resvg-js';

const root = path.resolve(__dirname, '../..');
const families = ['figtree/800ExtraBold', 'bricolage-grotesque/800ExtraBold'];
const fontFiles = families.flatMap((family) => {
  const folder = path.join(root, 'node_modules/@expo-google-fonts', family);
  return readdirSync(folder).filter((file) => file.endsWith('.ttf')).map((file) => path.join(folder, file));
});

/** Draws the inside of an SVG of 360 units across, as PNG bytes. */
export function render(inside: string, height: number, width: number): Buffer {
  // The grid stays 360 units across whatever the pixel width: 200 units high at 1080 wide gives
  // 600 pixels.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 ${height}">${inside}</svg>`;
  return new Resvg(svg, { fitTo: { mode: 'width', value: width }, font: { fontFiles, loadSystemFonts: false, defaultFontFamily: 'Figtree' } }).render().asPng();
}
