/** Draws the pictures and clips of the demo town into `server/town/media`: `npx tsx tools/town/make.ts`. */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import sharp from 'sharp';
import { rgbaToThumbHash } from 'thumbhash';
import { CLIPS } from './clips';
import { portrait } from './portraits';
import { render } from './render';
import { SCENES } from './scenes';

/**
 * Emptied at the start of each run, so nothing kept by hand should live here.
 */
const OUT = path.resolve(__dirname, '../../server/town/media');
const VARIANTS = 3;
const PORTRAITS = 30;
const FRAMES_A_SECOND = 15;

/**
 * ThumbHash takes images of at most 100 by 100 pixels with four bytes each, hence the resize and
 * the forced alpha channel.
 */
async function thumbHash(png: Buffer): Promise<string> {
  const { data, info } = await sharp(png).resize(100, 100, { fit: 'inside' }).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  return Buffer.from(rgbaToThumbHash(info.width, info.height, data)).toString('base64');
}

/**
 * The size comes from the written file, while the hash is made from the PNG before lossy
 * compression.
 */
async function picture(name: string, inside: string, height: number, width: number) {
  const png = render(inside, height, width);
  const file = `${name}.webp`;
  const { width: w, height: h } = await sharp(png).webp({ quality: 80, effort: 6, smartSubsample: true }).toFile(path.join(OUT, file));
  return { file, width: w, height: h, th: await thumbHash(png) };
}

async function clip(name: string) {
  const { draw, height, seconds } = CLIPS[name]!;
  // A height of 450 units gives 432 by 540 pixels; flatter clips get 640 across.
  const width = height > 360 ? 432 : 640;
  const frames = mkdtempSync(path.join(tmpdir(), 'clip-'));
  const count = seconds * FRAMES_A_SECOND;
  // Dividing by `count` stops one step short of 1, so the loop doesn't show its first picture
  // twice. The padding matches `%03d` below.
  for (let i = 0; i < count; i += 1) writeFileSync(path.join(frames, `${String(i).padStart(3, '0')}.png`), render(draw(i / count), height, width));
  // A soft tabla-like beat, so that sound can be heard and muted.
  const beat = `aevalsrc='0.35*sin(2*PI*(90+60*exp(-30*mod(t,0.5)))*t)*exp(-9*mod(t,0.5))+0.12*sin(2*PI*330*t)*exp(-22*mod(t+0.25,0.5))':d=${seconds}`;
  // Ends in `-i` so that `beat`, spread right after it, becomes the second input; nothing may come
  // between them.
  const input = `-y -loglevel error -framerate ${FRAMES_A_SECOND} -i ${frames}/%03d.png -f lavfi -i`.split(' ');
  const output = '-c:v libx264 -preset veryslow -crf 29 -pix_fmt yuv420p -c:a aac -b:a 40k -shortest -movflags +faststart'.split(' ');
  // The chosen pixel format needs even sides, so the filter cuts an odd 355 to 354. The call
  // blocks until ffmpeg ends, so the frames can be deleted next.
  execFileSync('ffmpeg', [...input, beat, '-vf', 'scale=trunc(iw/2)*2:trunc(ih/2)*2', ...output, path.join(OUT, `${name}.mp4`)]);
  rmSync(frames, { recursive: true });
  const cover = await picture(`${name}-cover`, draw(0.3), height, 540);
  const { width: w, height: h } = await sharp(render(draw(0), height, width)).metadata();
  // Repeats the filter's rounding so that the listed size matches the video.
  return { file: `${name}.mp4`, width: Math.floor(w / 2) * 2, height: Math.floor(h / 2) * 2, durationMs: seconds * 1000, cover };
}

async function main() {
  rmSync(OUT, { recursive: true, force: true });
  mkdirSync(OUT, { recursive: true });
  const scenes: Record<string, object[]> = {};
  for (const [name, scene] of Object.entries(SCENES)) {
    // `Promise.all` keeps the order, so position `v` in the list is variant `v`, though its file
    // name counts from 1.
    scenes[name] = await Promise.all(Array.from({ length: VARIANTS }, (_, v) => picture(`${name}-${v + 1}`, scene.draw(v), scene.height, 1080)));
  }
  const portraits = await Promise.all(Array.from({ length: PORTRAITS }, (_, n) => picture(`face-${n + 1}`, portrait(n), 360, 360)));
  const clips: Record<string, object> = {};
  // Clips run one after another, since each fills a folder with frames and then runs an encoder.
  for (const name of Object.keys(CLIPS)) clips[name] = await clip(name);
  writeFileSync(path.join(OUT, 'media.json'), `${JSON.stringify({ scenes, portraits, clips }, null, 1)}\n`);
}

void main();
