/*
 * Renders each sound in the bank, finishes it at its family's loudness and writes it as a WAV
 * file, then writes two TypeScript tables that name those files and their lengths. The `lengths`
 * map ties the steps together: the loop fills it and checks it for duplicates, and the clean-up
 * and the tables read it afterwards. Both must therefore come after the loop, or they would treat
 * finished sounds as unknown.
 */
import { mkdirSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { board } from './families/board';
import { couples } from './families/couples';
import { loops } from './families/loops';
import { moments } from './families/moments';
import { people } from './families/people';
import { results } from './families/results';
import { runners, squishes } from './families/runners';
import { ticks, touch } from './families/touch';
import { finish, loudness, peak } from './finish';
import { type Family, RATE } from './signal';
import { wav } from './wav';

/** Plays every sound of the app again, always the same: `npm run sound`. With `--table` it lists what it made. */

/** Loudness in dB: what is heard often is softer. */
const BANK: readonly (readonly [number, Family])[] = [
  [-25, ticks],
  [-24, touch],
  [-21, people],
  [-21, couples],
  [-21, runners],
  [-21, squishes],
  [-20, board],
  [-20, moments],
  [-18, results],
  [-18, loops],
];

const ROOT = path.resolve(import.meta.dirname, '../..');
const FOLDER = path.join(ROOT, 'assets/sfx');

/** The app finds its sounds in two tables; a bundler only packs what is named in full. */
function writeTables(lengths: ReadonlyMap<string, number>): void {
  // Sorting keeps the tables the same when families change places in the bank. A name goes in as
  // an unquoted key, so one with a hyphen would give a table that does not parse.
  const names = [...lengths.keys()].sort();
  const table = (entry: (name: string) => string) => names.map((name) => `  ${name}: ${entry(name)},\n`).join('');
  writeFileSync(
    path.join(ROOT, 'src/ui/sound/sfxFiles.ts'),
    `import type { SoundSource } from '@/platform/sound';

// Written by \`npm run sound\`.
export const soundFiles: Readonly<Record<string, SoundSource>> = {
${table((name) => `require('../../../assets/sfx/${name}.wav')`)}};
`,
  );
  writeFileSync(
    path.join(ROOT, 'src/ui/sound/sfxLengths.ts'),
    `/** Milliseconds. Written by \`npm run sound\`. */
export const soundLengths: Readonly<Record<string, number>> = {
${table((name) => String(lengths.get(name)))}};
`,
  );
}

mkdirSync(FOLDER, { recursive: true });
const lengths = new Map<string, number>();
let bytes = 0;
for (const [level, family] of BANK) {
  for (const [name, play] of Object.entries(family)) {
    // Families share one folder and one table, so a repeated name would overwrite the earlier
    // file. The check stands before the write for that reason.
    if (lengths.has(name)) throw new Error(`"${name}" is there twice`);
    // Loops skip only the trimming, which would change their length; the short fades at both ends
    // still apply.
    const signal = finish(play(), level, { keepLength: family === loops });
    const file = wav(signal);
    writeFileSync(path.join(FOLDER, `${name}.wav`), file);
    bytes += file.length;
    // Measured after trimming, so it is the length of the file itself: 16,000 samples at 32,000 a
    // second give 500 ms.
    lengths.set(name, Math.round((1000 * signal.length) / RATE));
    if (process.argv.includes('--table')) {
      console.log(name.padEnd(18), `${lengths.get(name)} ms`.padStart(8), `${loudness(signal).toFixed(1)} dB`.padStart(9), `peak ${peak(signal).toFixed(2)}`);
    }
  }
}
// The folder belongs to this script: a file whose name without its extension was not made in this
// run is deleted.
for (const file of readdirSync(FOLDER)) if (!lengths.has(path.parse(file).name)) rmSync(path.join(FOLDER, file));
writeTables(lengths);
console.log(`${lengths.size} sounds, ${Math.round(bytes / 1024)} KB`);
