/*
 * Bakes the drawings for one skater and the street into a single sprite sheet and sorts the sprite
 * ids into tables. Drawing code then looks up a picture by number, such as food[kind], and never
 * by name. The order of each list here is therefore part of the game's rules.
 */
import type { Drawings } from '../../frames/drawings';
import { effects } from '../../frames/street/effects';
import { type Roadside, makeRoadside } from '../../frames/street/roadside';
import { type SpriteSheet, bakeSheet } from '../../frames/street/spriteSheet';
import { makeStreetArt } from '../../frames/street/streetArt';
import streetDrawings from '../../frames/street/streetDrawings.json';
import boyDrawings from './boyDrawings.json';
import girlDrawings from './girlDrawings.json';
import laneDrawings from './laneDrawings.json';

interface CatchSprites {
  sheet: SpriteSheet;
  roadside: Roadside;
  /** By kind, each with two looks. */
  obstacle: readonly (readonly [number, number])[];
  /**
   * The place in the list is the food's kind, so FOODS must keep the order of the kinds in
   * foodWorld.
   */
  food: readonly number[];
  /**
   * Indexed by the PU_ numbers.
   */
  power: readonly number[];
  /**
   * Indexed by a banner's mood, in the order of MOODS.
   */
  mood: readonly number[];
  /** The skater on his way, and what else he does. */
  ride: readonly number[];
  pose: { stand: number; jump: number; land: number; slide: number; trip: number };
  /** Two steps, and the moment in which he has you. */
  uncle: readonly [number, number, number];
}

const SKATERS = { boy: boyDrawings, girl: girlDrawings };

const KERBS = [['biryaniStall', 2.9], ['palm', 2.2], ['puriStall', 2.75], ['tree', 2.3], ['bus', 2.95], ['juiceStall', 2.6], ['scooter', 2.3], ['palm', 2.3]] as const; // prettier-ignore
const FOODS = ['chai', 'fries', 'cola', 'coffee', 'rings', 'ice', 'biryani', 'ticket', 'gold', 'osmania'];
const MOODS = ['moodHungry', 'moodSurprised', 'moodScared', 'moodCaught', 'moodCool', 'moodStar'];

export const catchArt = makeStreetArt((scale, who): CatchSprites => {
  // Any value other than 'girl', also none at all, gives the boy.
  const skater = who === 'girl' ? 'girl' : 'boy';
  // Only the chosen skater's drawings go into the sheet, which is why another skater needs a new
  // one.
  const sheet = bakeSheet([SKATERS[skater], laneDrawings, streetDrawings, effects] as unknown as Drawings[], scale, ['lamp']);
  const { ids } = sheet;
  // Each name must exist in the drawings. The mark quiets the type check, so a misspelt name gives
  // undefined here and no error.
  const of = (id: string) => ids[id]!;
  // Skater drawings carry their owner's name in front, such as boy-jump, so both sets need the
  // same endings.
  const pose = (name: string) => of(`${skater}-${name}`);
  return {
    sheet,
    roadside: makeRoadside(sheet, KERBS, 'rangoli'),
    obstacle: [
      [of('jump'), of('jumpAlt')],
      [of('puddle'), of('puddleAlt')],
      [of('duck'), of('duckAlt')],
      [of('dodge'), of('dodgeAlt')],
    ],
    food: FOODS.map((id) => of(`food-${id}`)),
    power: [of('powerMagnet'), of('powerShield'), of('powerSkate')],
    mood: MOODS.map(of),
    ride: [0, 1, 2, 3, 4, 5].map((step) => pose(`ride${step}`)),
    pose: { stand: pose('stand'), jump: pose('jump'), land: pose('land'), slide: pose('slide'), trip: pose('trip') },
    uncle: [of('uncle0'), of('uncle1'), of('uncle2')],
  };
});
