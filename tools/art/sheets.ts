/*
 * Draws contact sheets as PNG files, one for each family and background colour. The pictures are
 * grouped by family and resized to tiles once, and the same tiles are then laid on the light and
 * the dark ground. Tile positions and sheet size both come from the constants below, so the two
 * formulas must change together.
 */
import { mkdirSync } from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';
import type { Picture } from './pictures';

const FOLDER = path.resolve(import.meta.dirname, '../../.local/art');
const GROUNDS = { light: '#FDF3F1', dark: '#121A1E' };
const SIZES = [24, 48, 96];
const FULL = 240;
const GAP = 12;
const COLUMNS = 6;

/** One sheet a family and ground: each picture large, then as small as screens draw it. */
export async function writeSheets(made: Map<Picture, Buffer>): Promise<void> {
  mkdirSync(FOLDER, { recursive: true });
  const families = Map.groupBy(made, ([picture]) => picture.family);
  // A cell is 252 wide and 360 high: the large picture, a gap, the row of small ones, a gap.
  const cell = { width: FULL + GAP, height: FULL + Math.max(...SIZES) + 2 * GAP };
  for (const [family, members] of families) {
    const pieces = await Promise.all(
      members.map(async ([, bytes], i) => {
        const left = GAP + (i % COLUMNS) * cell.width;
        // The seventh picture, i = 6, opens the second row at left 12, top 372.
        const top = GAP + Math.floor(i / COLUMNS) * cell.height;
        const at = async (size: number, x: number, y: number) => ({
          input: await sharp(bytes).resize(size, size, { fit: 'inside' }).png().toBuffer(),
          left: left + x,
          top: top + y,
        });
        // Each small tile starts after those before it, so 24, 48 and 96 stand at x 0, 36 and 96.
        const small = SIZES.map((size, n) => at(size, SIZES.slice(0, n).reduce((sum, s) => sum + s + GAP, 0), FULL + GAP));
        return Promise.all([at(FULL, 0, 0), ...small]);
      }),
    );
    for (const [name, background] of Object.entries(GROUNDS)) {
      const width = Math.min(COLUMNS, members.length) * cell.width + GAP;
      const height = Math.ceil(members.length / COLUMNS) * cell.height + GAP;
      const file = path.join(FOLDER, `${family.replace(' ', '-')}-${name}.png`);
      await sharp({ create: { width, height, channels: 4, background } }).composite(pieces.flat()).png().toFile(file);
    }
  }
  console.log(`Contact sheets: ${FOLDER}`);
}
