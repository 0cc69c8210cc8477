/*
 * Builds what lines the road: trees, a lamp, vehicles, crates, the canteen's gate and a pattern on
 * the ground. Models stand on y = 0 and show their detailed side towards +z. Flat details are
 * stacked in small steps of z, so moving or deepening a body means moving the cards on it as well.
 * Most builders start from `side` and pass `least` on to Geo untouched; `wheel` and `pennants` add
 * to a Geo that the caller already has.
 */
import { Geo, oval, rect } from '@/games/stage3d/toon/Geo';
import type { Signs } from '../signs';
import { C } from './colours';

const side = (least: number) => new Geo({ front: true, least });

/**
 * The quarter turn about z lays the axle along x. The hub is 0.03 wider than the tyre, so it shows
 * by 0.015 on both sides. Returning `g` lets the caller go on chaining.
 */
export const wheel = (g: Geo, x: number, y: number, z: number, r: number, w: number): Geo =>
  g
    .cyl(r, r, w, [x, y, z, 0, 0, Math.PI / 2], C.dark, 10)
    .cyl(r * 0.5, r * 0.5, w + 0.03, [x, y, z, 0, 0, Math.PI / 2], '#AEBBC6', 8, { line: 0.5 });

/** Pennants in a row, pointing down. */
function pennants(g: Geo, n: number, x: number, gap: number, y: number, z: number, size: number, colours: readonly string[], line: number): void {
  // `x` is the middle of the first pennant, and each is as wide as the gap, so neighbours touch.
  // Nine from -0.576 with a gap of 0.144 end at 0.576, which centres the row. Colours repeat in
  // turn, and an empty list gives red.
  for (let i = 0; i < n; i++) {
    const colour = colours[i % colours.length] ?? C.red;
    g.card([[-gap / 2, 0], [0, -size], [gap / 2, 0]], [x + gap * i, y, z], colour, { line }); // prettier-ignore
  }
}

/**
 * Balls of leaves as x, y, z, size and colour.
 */
const CROWNS = [
  [-0.18, 2.65, -0.5, 0.72, '#2F8410'],
  [0.66, 2.46, -0.12, 0.72, '#3A9413'],
  [-0.66, 2.34, 0.1, 0.68, '#3A9413'],
  [0, 3.16, 0, 0.8, '#4BA51F'],
  [0.1, 2.46, 0.5, 0.64, '#4BA51F'],
] as const;
/**
 * Highlights as x, y, z and size, drawn as thin discs without outlines.
 */
const SHINES = [[-0.3, 3.5, 0.6, 0.2], [-0.85, 2.6, 0.68, 0.16], [-0.12, 2.7, 1.04, 0.17], [0.6, 2.8, 0.5, 0.14]] as const; // prettier-ignore

export function neem(least = 0): Geo {
  const g = side(least);
  g.cyl(0.1, 0.24, 2.4, [0, 1.2, 0], '#A9713D', 7);
  g.cyl(0.5, 0.55, 0.24, [0, 0.12, 0], '#DA8A62', 10).cyl(0.53, 0.53, 0.08, [0, 0.26, 0], '#FFE4AE', 10);
  for (const [x, y, z, s, colour] of CROWNS) g.ball(s, s * 0.95, s * 0.85, [x, y, z], colour, 10);
  for (const [x, y, z, s] of SHINES) g.ball(s, s * 0.7, 0.1, [x, y, z], '#7ED348', 7, { line: 0, flat: true });
  return g;
}

/**
 * Three pieces make one frond, each given as distance from the crown, height, droop and width.
 * Further pieces sit lower and tilt more.
 */
const FROND = [[0.42, 0.16, -0.05, 0.23], [1.02, 0.02, -0.45, 0.2], [1.45, -0.28, -0.8, 0.12]] as const; // prettier-ignore

/** Bends to its right. */
export function palm(least = 0): Geo {
  const g = side(least);
  for (let k = 0; k < 6; k++) {
    // The sideways step grows with the square of k while the tilt grows evenly, which bends the
    // trunk. The last piece is at x 1.12 and y 2.92, and its upper end comes close to the crown at
    // 1.3 and 3.2. Pieces are 0.56 long but 0.53 apart, so no gap opens at the bends.
    const at = [0.044 * k * k + 0.02, 0.53 * k + 0.27, 0, 0, 0, -0.085 * k - 0.03] as const;
    g.cyl(0.12 - 0.008 * k, 0.17 - 0.008 * k, 0.56, at, k % 2 ? '#A9713D' : '#BB8450', 7);
  }
  for (let n = 0; n < 8; n++) {
    const a = (Math.PI * n) / 4 + 0.2;
    // Depth is halved, so the crown is wider than it is deep.
    const [dx, dz] = [Math.cos(a), Math.sin(a) * 0.5];
    for (const [d, y, droop, w] of FROND) {
      // The droop changes sign on the left, or those fronds would point upwards. For n = 0 the
      // outermost piece lands at x 2.72 and y 2.92.
      const at = [1.3 + dx * d, 3.2 + y, dz * d, 0, 0, dx > 0 ? droop : -droop] as const;
      g.ball(0.4, 0.1, w, at, n % 2 ? '#4BA51F' : '#2F8410', 6);
    }
  }
  return g.ball(0.14, 0.15, 0.14, [1.2, 3.02, 0.14], '#8A5A32', 7).ball(0.14, 0.15, 0.14, [1.45, 3, 0.1], '#8A5A32', 7);
}

/** Its arm reaches to the right. */
export function lamp(least = 0): Geo {
  const pole = '#5A6773';
  const g = side(least).box(0.36, 0.3, 0.36, [0, 0.15, 0], C.steel, { r: 0.04 });
  // A turn of 1.37 makes the arm nearly level. It runs from about x -0.04 to 0.64 and so joins the
  // pole to the lamp's head, which begins at 0.45.
  g.cyl(0.06, 0.075, 2.7, [0, 1.5, 0], pole, 6).cyl(0.045, 0.045, 0.7, [0.3, 2.9, 0, 0, 0, 1.37], pole, 6);
  g.box(0.5, 0.15, 0.24, [0.7, 2.95, 0], '#FFF3B8', { r: 0.04 });
  g.box(0.05, 0.62, 0.36, [0.1, 2.1, 0.06], C.orange).card(rect(0.34, 0.6), [0.24, 2.1, 0.1], C.orange);
  return g.card([[0, -0.16], [0.1, 0], [0, 0.16], [-0.1, 0]], [0.24, 2.1, 0.12], C.white, { line: 0.5 }); // prettier-ignore
}

/** A painted lorry from behind. */
export function truck(signs: Signs, least = 0): Geo {
  const g = side(least);
  for (const x of [-0.55, 0.55]) for (const z of [-1.1, 1.05]) wheel(g, x, 0.3, z, 0.3, 0.24);
  // The body is centred on z -0.1, so the face one sees is at 1.45. The sign and panels start at
  // 1.46, and the diamonds follow at 1.48 and 1.5.
  g.box(1.4, 1.5, 3.1, [0, 1.25, -0.1], '#F58A1E', { r: 0.08 }).sign(signs.king, 1.28, [0, 1.84, 1.46], { line: 0.6 });
  pennants(g, 9, -0.576, 0.144, 1.71, 1.47, 0.13, [C.yellow, C.blue], 0.4);
  for (const x of [-0.32, 0.32]) {
    const diamond = (w: number, h: number) => [[0, -h], [w, 0], [0, h], [-w, 0]] as const; // prettier-ignore
    g.card(rect(0.54, 0.66, 0.04), [x, 1.2, 1.46], '#3FA4F5', { line: 0.8 });
    g.card(diamond(0.15, 0.2), [x, 1.2, 1.48], C.white, { line: 0.6 });
    g.card(diamond(0.07, 0.09), [x, 1.2, 1.5], C.pink, { line: 0 });
  }
  g.sign(signs.horn, 1.2, [0, 0.72, 1.46], { line: 0.7 }).box(1.46, 0.16, 0.2, [0, 0.46, 1.5], C.steel, { r: 0.03 });
  // The lights belong to the bumper, whose face is at 1.6, not to the body.
  for (const x of [-0.55, 0.55]) g.card(rect(0.18, 0.08), [x, 0.46, 1.61], '#FF5A50', { line: 0.5 });
  return g;
}

export function auto(signs: Signs, least = 0): Geo {
  const g = side(least);
  for (const x of [-0.42, 0.42]) g.box(0.2, 0.34, 0.34, [x, 0.17, 0.5], C.dark, { r: 0.06 });
  g.box(1.04, 0.56, 1.7, [0, 0.48, 0], '#48B31A', { r: 0.1 }).box(1, 0.72, 1.5, [0, 1.1, -0.02], C.yellow, { r: 0.18 });
  // The yellow top ends at z 0.73, further back than the green body at 0.85, so window and
  // pennants need a smaller z than the lights and the plate.
  g.card(rect(0.6, 0.34, 0.1), [0, 1.16, 0.735], '#2E3A57', { line: 0.8 });
  pennants(g, 8, -0.385, 0.11, 0.93, 0.74, 0.09, [C.red, C.blue], 0);
  for (const x of [-0.38, 0.38]) g.card(rect(0.16, 0.13, 0.04), [x, 0.58, 0.86], '#FF4A45', { line: 0.7 });
  return g.sign(signs.plate, 0.36, [0, 0.55, 0.86], { line: 0.7 }).box(0.92, 0.09, 0.12, [0, 0.3, 0.9], '#5A6773', { r: 0.02 });
}

export function scooter(least = 0): Geo {
  const body = '#7FD3FA';
  // The wheel's height equals its radius, which puts it exactly on the ground. `wheel` returns the
  // Geo it was given, so the body is added to the same one.
  const g = wheel(side(least), 0, 0.19, 0.5, 0.19, 0.12);
  g.box(0.4, 0.44, 0.6, [0, 0.56, 0.3], body, { r: 0.12 }).box(0.34, 0.13, 0.6, [0, 0.84, 0.2], '#6E431D', { r: 0.05 });
  g.box(0.44, 0.72, 0.14, [0, 0.66, -0.42], body, { r: 0.06 }).box(0.66, 0.07, 0.08, [0, 1.16, -0.44], C.dark);
  for (const x of [-0.32, 0.32]) g.ball(0.07, 0.07, 0.04, [x, 1.28, -0.42], '#DCEBF7', 6);
  return g.box(0.18, 0.08, 0.05, [0, 0.64, 0.62], '#FF4A45', { line: 0.6 });
}

/** Fruit crates, stacked behind the shop. */
export function bigCrates(least = 0): Geo {
  const g = side(least);
  // Each row is x, base height and turn. The third crate starts at 0.4, just above the two below,
  // which end at 0.39.
  for (const [x, y, turn] of [[-0.26, 0, 0.1], [0.27, 0, -0.12], [0, 0.4, 0.25]] as const) {
    g.box(0.46, 0.38, 0.46, [x, y + 0.2, 0, 0, turn], '#C98A4B', { r: 0.02 });
    for (const band of [0.1, 0.3]) g.card(rect(0.44, 0.05), [x, y + band, 0.245, 0, turn], '#9E6534', { line: 0 });
  } // prettier-ignore
  for (let k = 0; k < 4; k++) g.ball(0.09, 0.09, 0.09, [-0.14 + 0.095 * k, 0.82, 0.1], k % 2 ? '#FF9600' : C.red, 6, { line: 0.7 });
  return g;
}

/** The canteen's gate over the road. */
export function gate(signs: Signs): Geo {
  const g = side(0);
  for (const x of [-2.1, 2.1]) {
    g.box(0.42, 3.3, 0.42, [x, 1.65, 0], C.yellow, { r: 0.06 }).box(0.56, 0.4, 0.56, [x, 0.2, 0], C.steel, { r: 0.05 });
    // A slanted band as wide as the stripe's place on the pillar allows: its right end is 0.3
    // higher than its left.
    const stripe = [[-0.2, -0.2], [0.2, 0.1], [0.2, 0.34], [-0.2, 0.04]] as const; // prettier-ignore
    for (let k = 0; k < 4; k++) g.card(stripe, [x, 0.8 + 0.62 * k, 0.215], C.red, { line: 0 });
    g.ball(0.17, 0.17, 0.17, [x * 0.93, 3.5, 0.05], '#FFE58A', 8);
  }
  g.box(4.9, 0.22, 0.4, [0, 3.2, 0], C.blue, { r: 0.04 }).box(3.1, 0.86, 0.14, [0, 3.62, 0.12], '#7A1210', { r: 0.03 });
  g.sign(signs.canteen, 2.94, [0, 3.62, 0.2], { line: 0.6 });
  const colours = [C.red, C.green, C.yellow, C.pink, C.blue];
  for (let i = 0; i < 15; i++) {
    // Half a sine wave makes the string sag: y is 3.08 at both ends and 2.92 at the middle
    // pennant, i = 7.
    const y = 3.08 - 0.16 * Math.sin((Math.PI * i) / 14);
    g.card([[-0.13, 0], [0, -0.24], [0.13, 0]], [-1.8 + 0.257 * i, y, 0.21], colours[i % 5] ?? C.red, { line: 0.6 }); // prettier-ignore
  }
  return g;
}

/** Powder on the ground before a door. */
export function rangoli(): Geo {
  const g = new Geo({ line: 0 });
  const lay = (points: ReturnType<typeof oval>, x: number, y: number, z: number, colour: string, turn = 0) =>
    g.card(points, [x, y, z, -Math.PI / 2, 0, turn], colour);
  lay(oval(0.62, 0.62, 16), 0, 0.02, 0, '#FF6FB5');
  lay(oval(0.46, 0.46, 16), 0, 0.03, 0, '#FFC800');
  for (let k = 0; k < 8; k++) {
    const a = (Math.PI * k) / 4;
    // Laying a card down sends its upward direction to -z, hence the minus sign. With it, place
    // and turn agree and each petal points away from the middle: for k = 2 it lies at z -0.36 with
    // its long side along z.
    lay(oval(0.16, 0.07, 8), 0.36 * Math.cos(a), 0.04, -0.36 * Math.sin(a), k % 2 ? '#1CB0F6' : '#E8392B', a);
  }
  lay(oval(0.14, 0.14, 10), 0, 0.05, 0, '#58CC02');
  return g;
}
