/*
 * Builds the lists of food pictures as finished SVG text, each with its file name and its size
 * limit. The thali pictures follow the JSON bank, so a new entry there brings a strip of dishes
 * and a plate without a change here; the others come from the pot drawings. Everything is drawn
 * while the module loads, and nothing is written to disk here.
 */
import thaliBank from '@/games/life/thali/content/thalis.json';
import { svg } from '../../svg';
import { DISHES, katori, thali } from './dishes.mjs';
import * as pot from './pot.mjs';

/** What is cooked in Desi Life: file, drawing, limit in kilobytes. */
type Drawn = readonly [file: string, drawing: string, limit: number];

/**
 * What one dish adds to the size handed to `svg`, against 108 units of the box: three dishes give
 * 600 over a box of 324 by 108.
 */
const DISH = 200;
/**
 * The wider type lets names from the JSON look up a drawing. The compiler then cannot tell whether
 * one exists, so a name without a drawing throws when `strip` calls it on load.
 */
const dishes: Readonly<Record<string, () => string>> = DISHES;

/** A region's dishes stand side by side in one picture, in the order of its list. */
const strip = (names: readonly string[]) =>
  svg(names.map((name, i) => `<g transform="translate(${108 * i + 4} 8)">${dishes[name]!()}</g>`).join(''), DISH * names.length, [0, 0, 108 * names.length, 108]);

export const thalis: readonly Drawn[] = [
  ...thaliBank.flatMap(({ id, dishes: list }): Drawn[] => [
    [`thali/${id}`, strip(list.map(({ name }) => name)), 110],
    [`thali/plate-${id}`, svg(thali(id), 300, [0, 0, 104, 104]), 20],
  ]),
  ['thali/katori', svg(katori(), 100, [-2, 0, 106, 106]), 5],
];

/**
 * The keys become file names, so renaming an ingredient renames its picture. The box starts at -3
 * -8 to leave room round the grid.
 */
const whole = (entries: Readonly<Record<string, () => string>>): Drawn[] =>
  Object.entries(entries).map(([id, draw]) => [`biryani/${id}`, svg(draw(), 180, [-3, -8, 106, 106]), 12]);

/**
 * The prefix `prize-` keeps a prize from taking the file name of an ingredient with the same key,
 * and `band-` does so for the layers.
 */
export const biryani: readonly Drawn[] = [
  ...whole(pot.INGREDIENTS),
  ...whole(Object.fromEntries(Object.entries(pot.PRIZES).map(([id, draw]) => [`prize-${id}`, draw]))),
  ...Object.keys(pot.INGREDIENTS).map((id): Drawn => [`biryani/band-${id}`, svg(pot.layer(id, 8, 32), 600, [0, 0, 300, 54]), 24]),
  ['biryani/pot-back', svg(pot.potBack(), 640, [-10, 64, 320, 244]), 10],
  ['biryani/pot-front', svg(pot.potFront(), 960, [-10, 64, 320, 244]), 45],
  ['biryani/stove', svg(pot.stove(), 720, [16, 306, 268, 56]), 15],
  ['biryani/sealed', svg(pot.sealed(), 720, [30, 64, 240, 60]), 20],
  ['biryani/rice-top', svg(pot.mouthRice(), 660, [40, 38, 220, 76]), 25],
  ['biryani/lid', svg(pot.doughLid(), 600, [0, 0, 200, 78]), 20],
  ['biryani/flame', svg(pot.stoveFlame(false), 150, [-26, -66, 52, 70]), 8],
  ['biryani/flame-mid', svg(pot.stoveFlame(true), 150, [-26, -66, 52, 70]), 8],
  ['biryani/puff', svg(pot.puff(), 180, [-38, -32, 76, 58]), 8],
  ['biryani/serve', svg(pot.serveHandi(), 1020, [0, 0, 340, 300]), 70],
  ...['plain', 'gold', 'good', 'bad'].map((look): Drawn => [`biryani/mound-${look}`, svg(pot.riceSpot(look), 240, [0, 4, 80, 76]), 10]),
  ['biryani/shelf', svg(pot.shelf(), 360, [0, 0, 120, 60]), 12],
];

export const cookOrOrder: readonly Drawn[] = ['both', 'cook', 'order'].map((side): Drawn => [`swiggy/${side}`, svg(pot.cookOrOrder(side), 480, [-1, -1, 164, 120]), 25]);
