/*
 * Renders SVG text to a PNG of the given width with the app's own fonts. The font files are listed
 * once, on import, and a missing folder throws there. System fonts stay off, so output does not
 * vary with the machine.
 */
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { Resvg } from '@resvg/resvg-js';

const fonts = ['figtree/900Black', 'bricolage-grotesque/800ExtraBold'].flatMap((family) => {
  const folder = path.resolve(import.meta.dirname, '../../node_modules/@expo-google-fonts', family);
  return readdirSync(folder).filter((file) => file.endsWith('.ttf')).map((file) => path.join(folder, file));
});
const FAMILY = { F9: 'font-family="Figtree" font-weight="900"', B8: 'font-family="Bricolage Grotesque" font-weight="800"' };

/** Draws a picture whose letters are those of the app. */
export function lettered(svg: string, width: number): Buffer {
  // Expands the short names F9 and B8 to family plus weight; a new one needs both a FAMILY key and
  // a place in this pattern.
  const known = svg.replace(/font-family="(F9|B8)"/g, (_, name: keyof typeof FAMILY) => FAMILY[name]);
  return new Resvg(known, { fitTo: { mode: 'width', value: width }, font: { fontFiles: fonts, loadSystemFonts: false } }).render().asPng();
}
