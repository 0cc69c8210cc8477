import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { AUTO, DISPLAY, HAZARDS, PICKUPS } from './games/street/dash.mjs';
import { PROPS, SHOPS } from './games/street/roadside.mjs';
import { SKY, SKYLINES } from './games/street/skyline.mjs';
import { type Sprite, vectors } from './vectors';

const { heart, heartEmpty, star, smoke, dizzy, mascot } = DISPLAY;
const SETS = {
  'auto-dash/art/dashDrawings': { ...AUTO, ...HAZARDS, ...PICKUPS, heart, heartEmpty, star, smoke, dizzy, mascot },
  'frames/street/streetDrawings': { ...SHOPS, ...PROPS, ...SKY },
  'frames/street/skylineDrawings': SKYLINES,
};

/** The runners paint their streets on the phone, so their drawings travel as strokes. */
export function writeStreets(): void {
  for (const [file, set] of Object.entries(SETS)) {
    const sprites = Object.fromEntries(Object.entries(set).map(([id, drawn]) => [id, drawn[1] as Sprite]));
    writeFileSync(path.join(import.meta.dirname, '../../src/games', `${file}.json`), `${JSON.stringify(vectors(sprites))}\n`);
  }
}
