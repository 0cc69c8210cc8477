/*
 * Writes the drawings of the street games and the jar game as JSON, one file for each set. Every
 * set goes through vectors on its own, so each file carries its own path and brush tables and its
 * indexes mean nothing in another file. The target folders must exist already, as writeFileSync
 * makes none.
 */
import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { jar } from './games/jar/jar.mjs';
import { BOY, GIRL, LANE, OBSTACLES, OLD_CITY, POWERS, UNCLE } from './games/street/catch.mjs';
import { AUTO, DISPLAY, HAZARDS, PICKUPS } from './games/street/dash.mjs';
import { PROPS, SHOPS } from './games/street/roadside.mjs';
import { SKY, SKYLINES } from './games/street/skyline.mjs';
import { type Sprite, vectors } from './vectors';

const { heart, heartEmpty, star, smoke, dizzy, mascot } = DISPLAY;
/**
 * Destructuring takes gate out, so the lane set spreads the rest of OLD_CITY without it.
 */
const { gate: _gate, ...PROMENADE } = OLD_CITY;
const SETS = {
  'auto-dash/art/dashDrawings': { ...AUTO, ...HAZARDS, ...PICKUPS, heart, heartEmpty, star, smoke, dizzy, mascot },
  'catch-the-food/art/boyDrawings': BOY,
  'catch-the-food/art/girlDrawings': GIRL,
  'catch-the-food/art/laneDrawings': { ...OBSTACLES, ...LANE, ...POWERS, ...UNCLE, ...PROMENADE, heart, heartEmpty, star },
  'frames/street/streetDrawings': { ...SHOPS, ...PROPS, ...SKY },
  'frames/street/skylineDrawings': SKYLINES,
};

/** Canvas games paint their worlds on the phone, so their drawings travel as strokes. */
export function writeStreets(): void {
  writeFileSync(path.join(import.meta.dirname, '../../src/games/squish-masti/art/jarDrawings.json'), `${JSON.stringify(vectors(jar as Record<string, Sprite>))}\n`);
  for (const [file, set] of Object.entries(SETS)) {
    // Entries here are lists with the sprite at index 1, while the jar's entries are handed over
    // as sprites directly.
    const sprites = Object.fromEntries(Object.entries(set).map(([id, drawn]) => [id, drawn[1] as Sprite]));
    writeFileSync(path.join(import.meta.dirname, '../../src/games', `${file}.json`), `${JSON.stringify(vectors(sprites))}\n`);
  }
}
