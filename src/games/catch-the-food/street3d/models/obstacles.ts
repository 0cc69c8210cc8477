/*
 * Builds the things that stand in the runner's way, each standing on y = 0 and centred on x = 0.
 * Their heights carry the meaning: the barrier's board ends at 0.65, the banner leaves its gap
 * below, the cart rises past 1.7 and the pothole is a stack of flat ovals. Each builder fills a
 * new Geo and returns it, and only the banner needs the painted signs.
 */
import { BufferGeometry, Float32BufferAttribute } from 'three';
import { Geo, oval, rect } from '@/games/stage3d/toon/Geo';
import type { Signs } from '../signs';
import { C } from './colours';

/** Low and striped: one jumps it. */
export function barrier(): Geo {
  const g = new Geo();
  for (const x of [-0.42, 0.42]) {
    for (const lean of [-1, 1]) g.box(0.09, 0.62, 0.09, [x, 0.3, 0.09 * lean, 0.2 * lean], C.steel);
    g.box(0.16, 0.07, 0.42, [x, 0.035, 0], C.steel).ball(0.085, 0.08, 0.085, [x * 0.95, 0.74, 0], '#FFB020', 8);
  }
  // A slanted stripe: the lower right and upper left corners move inwards by `lean`. With 0.1,
  // 0.13 and 0.1 the bottom edge runs from -0.1 to 0 and the top edge from 0 to 0.1.
  const slash = (w: number, h: number, lean: number) => [[-w, -h], [w - lean, -h], [w, h], [lean - w, h]] as const; // prettier-ignore
  g.box(0.98, 0.3, 0.08, [0, 0.5, 0], C.white, { r: 0.03 }).box(0.9, 0.13, 0.06, [0, 0.2, 0], C.yellow, { r: 0.02 });
  for (let k = -2; k < 3; k++) {
    // Stripes sit 0.001 in front of the board, whose face is at 0.04. The outer ones reach 0.48,
    // just inside the board's half width of 0.49.
    g.card(slash(0.1, 0.13, 0.1), [0.19 * k, 0.5, 0.041], C.red, { line: 0 });
    g.card(slash(0.06, 0.06, 0.05), [0.18 * k, 0.2, 0.031], '#1E2228', { line: 0 });
  }
  return g;
}

/** Hangs low: one slides under it, as it says. */
export function banner(signs: Signs): Geo {
  const g = new Geo();
  for (const x of [-0.47, 0.47]) {
    g.cyl(0.045, 0.05, 1.6, [x, 0.8, 0], C.white, 7).ball(0.08, 0.08, 0.08, [x, 1.64, 0], C.yellow, 8);
    for (const y of [0.1, 0.5]) g.cyl(0.05, 0.053, 0.2, [x, y, 0], C.pink, 7, { line: 0 });
  }
  g.box(0.98, 0.62, 0.05, [0, 1.2, 0], C.pink, { r: 0.02 }).sign(signs.duck, 0.8, [0, 1.26, 0.03], { h: 0.34, line: 0.7 });
  // The points are listed clockwise, so they are reversed to run counter-clockwise like the other
  // outlines here.
  const down = [[-0.09, 0.05], [0, -0.03], [0.09, 0.05], [0.09, -0.02], [0, -0.1], [-0.09, -0.02]].toReversed() as [number, number][]; // prettier-ignore
  for (const x of [-0.26, 0, 0.26]) g.card(down, [x, 1, 0.03], C.white, { line: 0.5 });
  const colours = [C.yellow, C.green, C.blue, C.orange];
  // These hang from the board's lower edge at 0.89 and end at 0.76, which is the real height of
  // the gap.
  for (let k = 0; k < 7; k++) g.card([[-0.065, 0], [0, -0.13], [0.065, 0]], [-0.39 + 0.13 * k, 0.89, 0.02], colours[k % 4] ?? C.red, { line: 0.7 }); // prettier-ignore
  return g;
}

const FRUIT = ['#FF9600', '#E8392B', '#58CC02', '#FFC800'] as const;

/** A third of the umbrella's way round, from its rim to its tip. */
function slice(k: number): BufferGeometry {
  // One step of `i` is an eighth of a turn, starting at +z, which matches the sides of the
  // eight-sided umbrella. Radius and height lie just outside its surface, so the white shows over
  // the red.
  const corner = (i: number, r: number, y: number) => [r * Math.sin((Math.PI * i) / 4), y, r * Math.cos((Math.PI * i) / 4)];
  const points = [...corner(k, 0.75, 1.395), ...corner(k + 1, 0.75, 1.395), ...corner(k + 0.5, 0.055, 1.738)];
  const shape = new BufferGeometry().setAttribute('position', new Float32BufferAttribute(points, 3));
  // The normals follow from the order of the three corners. Swapping two of them would turn the
  // slice inwards.
  shape.computeVertexNormals();
  return shape;
}

/** Tall: one goes round it. */
export function cart(): Geo {
  const g = new Geo();
  for (const x of [-0.44, 0.44]) {
    const axle = [x, 0.3, 0, 0, 0, Math.PI / 2] as const;
    g.cyl(0.3, 0.3, 0.09, axle, C.dark, 12).cyl(0.1, 0.1, 0.12, axle, '#AEBBC6', 6, { line: 0.5 });
  }
  g.box(0.92, 0.34, 1.24, [0, 0.47, 0], C.orange, { r: 0.05 }).card(rect(0.7, 0.18, 0.05), [0, 0.47, 0.62], C.white, { line: 0.7 });
  [C.red, C.green, C.yellow].forEach((colour, k) => g.card(oval(0.055, 0.055, 8), [0.2 * k - 0.2, 0.47, 0.64], colour, { line: 0.5 }));
  for (let k = 0; k < 12; k++) {
    const row = Math.floor(k / 4);
    const at = [-0.3 + 0.2 * (k % 4), 0.72 + 0.05 * (k % 3), -0.3 + 0.36 * row] as const;
    // Adding the row shifts the colours by one, so fruit in the same column differs: k = 0, 4 and
    // 8 take colours 0, 1 and 2.
    g.ball(0.125, 0.115, 0.125, at, FRUIT[(k + row) % 4] ?? C.red, 7, { line: 0.8 });
  }
  g.cyl(0.025, 0.025, 0.9, [0, 1.05, 0], C.steel, 5).cyl(0.05, 0.74, 0.34, [0, 1.56, 0], C.red, 8);
  // Every second side gets a white slice; the red umbrella shows between them.
  for (let k = 0; k < 8; k += 2) g.add(slice(k), [], C.white, { line: 0 });
  return g.ball(0.06, 0.07, 0.06, [0, 1.77, 0], C.yellow, 7);
}

/** Flat: one hops it; cones stand round it. */
export function pothole(): Geo {
  const g = new Geo();
  // `x` serves as z too, so an offset moves a layer diagonally. Each layer needs a greater y than
  // the one beneath, or they would flicker.
  const lay = (a: number, b: number, x: number, y: number, colour: string, line = 0) =>
    g.card(oval(a, b, 14), [x, y, x, -Math.PI / 2], colour, { line });
  lay(0.5, 0.5, 0, 0.01, '#7D8797', 1);
  lay(0.4, 0.4, 0, 0.02, '#12151F');
  lay(0.24, 0.2, 0.06, 0.03, '#4C8FCB');
  lay(0.1, 0.05, 0, 0.04, '#BDE3FF');
  return g;
}

export const cone = (): Geo =>
  new Geo()
    .box(0.3, 0.05, 0.3, [0, 0.025, 0], C.dark, { r: 0.01 })
    .cyl(0.02, 0.12, 0.5, [0, 0.3, 0], '#FF7A1A', 9)
    .cyl(0.062, 0.092, 0.12, [0, 0.26, 0], C.white, 9, { line: 0 });
