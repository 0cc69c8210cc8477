/** Draws the GIFs of the local stand-in into `server/town/gifs`: `npx tsx tools/town/makeGifs.ts`. */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';
import { GIFS } from './gifs';
import { render } from './render';

const OUT = path.resolve(__dirname, '../../server/town/gifs');
const WIDTH = 240;
const FRAMES = 14;
/**
 * Fourteen frames of 80 ms make a loop of 1.12 seconds.
 */
const FRAME_MS = 80;

async function make(name: string) {
  const { draw, height: units, title, tags } = GIFS[name]!;
  // The last frame is at 13/14, so the step back to 0 is as long as the others.
  const frames = Array.from({ length: FRAMES }, (_, i) => render(draw(i / FRAMES), units, WIDTH));
  // All frames share one size, so the first one gives the height for the list.
  const { height } = await sharp(frames[0]).metadata();
  const file = `${name}.webp`;
  // Joins the separate PNGs as pages of one animation; `loop: 0` repeats it for ever.
  await sharp(frames, { join: { animated: true } })
    .webp({ quality: 70, loop: 0, delay: frames.map(() => FRAME_MS) })
    .toFile(path.join(OUT, file));
  return { file, title, tags, width: WIDTH, height };
}

async function main() {
  rmSync(OUT, { recursive: true, force: true });
  mkdirSync(OUT, { recursive: true });
  const gifs = await Promise.all(Object.keys(GIFS).map(make));
  writeFileSync(path.join(OUT, 'gifs.json'), `${JSON.stringify(gifs, null, 1)}\n`);
}

void main();
