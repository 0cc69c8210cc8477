/** Draws the pictures of the town's shop into `server/town/products`: `npx tsx tools/town/makeProducts.ts`. */
import { mkdirSync, rmSync } from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';
import { drawProduct, PRODUCT_SHOTS } from './products';
import { render } from './render';

const OUT = path.resolve(__dirname, '../../server/town/products');
const WIDTH = 960;

async function main() {
  rmSync(OUT, { recursive: true, force: true });
  mkdirSync(OUT, { recursive: true });
  // Each key becomes a file name, so renaming one renames its picture.
  for (const [name, shot] of Object.entries(PRODUCT_SHOTS)) {
    // A square of 360 units at this width comes out as 960 by 960 pixels.
    await sharp(render(drawProduct(shot), 360, WIDTH)).webp({ quality: 82, effort: 6, smartSubsample: true }).toFile(path.join(OUT, `${name}.webp`));
  }
}

void main();
