/*
 * Bakes the drawings of the game, the street and the effects into one sheet for a given scale, and
 * looks up the ids by which hazards and pickups are found in it.
 */
import type { Drawings } from '../../frames/drawings';
import { effects } from '../../frames/street/effects';
import { type Roadside, makeRoadside } from '../../frames/street/roadside';
import { type SpriteSheet, bakeSheet } from '../../frames/street/spriteSheet';
import { makeStreetArt } from '../../frames/street/streetArt';
import streetDrawings from '../../frames/street/streetDrawings.json';
import dashDrawings from './dashDrawings.json';

interface DashSprites {
  sheet: SpriteSheet;
  roadside: Roadside;
  /** By kind; a lorry has two looks. */
  hazard: readonly (readonly [number, number])[];
  pickup: readonly number[];
}

const KERBS = [['stall', 2.6], ['pole', 2.1], ['tree', 2.35], ['tree', 2.3], ['chairs', 2.5], ['board', 2.8], ['scooter', 2.3], ['tree', 2.4]] as const; // prettier-ignore

export const dashArt = makeStreetArt((scale): DashSprites => {
  const sheet = bakeSheet([dashDrawings, streetDrawings, effects] as unknown as Drawings[], scale, ['lamp']);
  // Names looked up below must exist in one of the drawings, since `!` only quiets the type
  // checker.
  const { ids } = sheet;
  // A hazard with one look gets its id twice, so picking a look works the same for all kinds.
  const both = (id: string): [number, number] => [ids[id]!, ids[id]!];
  return {
    sheet,
    roadside: makeRoadside(sheet, KERBS),
    hazard: [both('pothole'), both('barrier'), [ids.truck!, ids.queen!], both('cow')],
    pickup: [ids.coin!, ids.chai!, ids.magnet!],
  };
});
