/*
 * Encodes each picture to WebP, or to PNG where its file name ends so, and writes it under the
 * assets folder, one at a time. The streets follow once the whole loop has passed, and the contact
 * sheets reuse the very buffers that were written, so they show the real compression.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';
import { type Picture, pictures } from './pictures';
import { writeSheets } from './sheets';
import { writeStreets } from './street';

/**
 * Draws every picture of the app again: `npm run art`. With `--sheets` it also writes contact sheets
 * to .local/art, on light and on dark, at the sizes that the app shows.
 */

const ASSETS = path.resolve(import.meta.dirname, '../../assets');

const pixels = async (frame: string | Buffer) => (typeof frame === 'string' ? sharp(Buffer.from(frame)).png().toBuffer() : frame);

async function encode({ file, frames, frameMs }: Picture): Promise<Buffer> {
  const drawn = await Promise.all(frames.map(pixels));
  if (file.endsWith('.png')) return sharp(drawn[0]).png({ compressionLevel: 9, palette: false }).toBuffer();
  // Without `frameMs` the picture is a still: further frames are dropped and the first one is
  // encoded.
  if (!frameMs) return sharp(drawn[0]).webp({ quality: 88, smartSubsample: true, effort: 4 }).toBuffer();
  return sharp(drawn, { join: { animated: true } })
    .webp({ quality: 76, effort: 4, loop: 0, delay: drawn.map(() => frameMs) })
    .toBuffer();
}

async function make(): Promise<void> {
  const made = new Map<Picture, Buffer>();
  for (const picture of pictures()) {
    const bytes = await encode(picture);
    // The check stands before the write, so a picture that is too large leaves its old file in
    // place; those before it are already replaced. A limit of 20 lets 20480 bytes through.
    if (bytes.length > picture.limit * 1024) throw new Error(`${picture.file} has ${bytes.length} bytes; ${picture.limit} KB is its limit.`);
    const target = path.join(ASSETS, picture.file);
    mkdirSync(path.dirname(target), { recursive: true });
    writeFileSync(target, bytes);
    made.set(picture, bytes);
  }
  writeStreets();
  const total = [...made.values()].reduce((sum, bytes) => sum + bytes.length, 0);
  console.log(`${made.size} pictures, ${Math.round(total / 1024)} KB`);
  if (process.argv.includes('--sheets')) await writeSheets(made);
}

void make();
