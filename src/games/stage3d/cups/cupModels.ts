/*
 * Makes the shapes of the cup scene as coloured Geo recipes, which the caller builds into meshes.
 * Heights start from the table top at y = 0, and a card turned by FLAT lies on it facing up.
 * Details sit a little off the surface that they decorate, so that the two do not fight for the
 * same depth. The string of lights and the candle also give out their positions, which the glow
 * sprites use to meet the modelled bulbs and flame.
 */
import { Geo, type Points, oval, rect } from '../toon/Geo';
import { HEART_CURVES, HEART_START } from '../hearts/heartShape';
import { CubicBezierCurve, Vector2 } from 'three';
import type { CupSpec, CupTheme } from './cupLook';

const CLAY = '#C8713C';
const FLAT = -Math.PI / 2;
/** A cup's height; it stands on its mouth. */
const HIGH = 0.86;

/** Its outside from the rim on the table to the foot in the air, as radius and height. */
const OUTSIDE: Points = [
  [0.395, 0], [0.41, 0.015], [0.4, 0.06], [0.38, 0.18], [0.35, 0.36], [0.315, 0.56], [0.28, 0.74], [0.255, 0.835], [0.23, HIGH], [0, HIGH],
]; // prettier-ignore
const INSIDE: Points = [[0, 0.78], [0.25, 0.76], [0.285, 0.58], [0.32, 0.38], [0.35, 0.2], [0.37, 0.06], [0.395, 0]]; // prettier-ignore

/** The outside's radius at a height. */
function radiusAt(y: number): number {
  // Starting at index 2 leaves a point before the one found. For y = 0.32 it finds height 0.36, so
  // the radius lies between 0.38 at 0.18 and 0.35 at 0.36: about 0.357. Above the cup nothing is
  // found and the fallbacks give 0.4.
  const above = OUTSIDE.findIndex(([, height], i) => i > 1 && height >= y);
  const [[r0, y0], [r1, y1]] = [OUTSIDE[above - 1] ?? [0.4, 0], OUTSIDE[above] ?? [0.4, 1]];
  return r0 + ((r1 - r0) * (y - y0)) / (y1 - y0 || 1);
}

/** A clay cup with a painted band, as the tea stall gives it. */
export function cupGeo({ segments }: CupSpec, { accent }: CupTheme): Geo {
  const g = new Geo().profile(OUTSIDE, [], CLAY, segments).profile(INSIDE, [], '#8F4A24', segments, { line: 0 });
  const band = (from: number, to: number, colour: string) => {
    // Stands 0.006 outside the clay, or the paint would flicker through it.
    const edge = (y: number) => [radiusAt(y) + 0.006, y] as const;
    g.profile([edge(from), edge(to)], [], colour, segments, { line: 0 });
  };
  band(0.22, 0.42, '#FBE6C2');
  band(0.17, 0.2, accent);
  band(0.44, 0.47, accent);
  for (const y of [0.58, 0.68]) band(y, y + 0.02, '#AD5C2C');
  for (let k = 0; k < 12; k++) {
    // Twelve leaves at steps of 30 degrees, each turned by its own angle to face outward. Their
    // 0.008 puts them just over the pale band.
    const a = (Math.PI * k) / 6;
    const r = radiusAt(0.32) + 0.008;
    const leaf: Points = [[0, -0.06], [0.045, 0], [0, 0.06], [-0.045, 0]]; // prettier-ignore
    g.card(leaf, [r * Math.sin(a), 0.32, r * Math.cos(a), 0, a], accent, { line: 0 });
  }
  return g.card(oval(0.16, 0.16, 14), [0, HIGH, 0, FLAT], '#AD5C2C', { line: 0 });
}

const RADIUS = 6.2;

/** A round table of planks. */
export function tableGeo({ wood }: CupTheme): Geo {
  const g = new Geo({ line: 0 }).cyl(RADIUS, RADIUS - 0.1, 0.18, [0, -0.09, -1.2], wood, 48, { flat: true });
  for (let k = -6; k < 7; k++) {
    // A seam is as long as the round top is deep at that x: 12.4 in the middle, about 4.9 at k =
    // 6. At k = 7 the seam would be at 6.65, beyond the radius, and the root would be NaN.
    const chord = 2 * Math.sqrt(RADIUS ** 2 - (k * 0.95) ** 2);
    g.card(rect(0.045, chord * 0.99), [k * 0.95, 0, -1.2, FLAT], '#5E3820', { line: 0 });
    for (let m = 0; m < 3; m++) {
      // Adding 30 keeps the remainder from going negative, as k * 5 goes down to -30. The grain
      // marks thus shift by 0 to 1.2 in an uneven pattern from plank to plank.
      const z = 2.4 - m * 2.1 - ((k * 5 + 30) % 7) * 0.2;
      if (Math.abs(k) < 5) g.card(rect(0.02, 0.7, 0.01, 1), [k * 0.95 + 0.3 + 0.13 * m, 0, z, FLAT], '#7A4A2C', { line: 0 });
    }
  }
  return g;
}

/**
 * Ten corners, 36 degrees apart, switch between the long and the short radius; the first one
 * points straight up.
 */
const star: Points = Array.from({ length: 10 }, (_, k) => {
  const a = Math.PI * (0.5 + 0.2 * k);
  const r = k % 2 ? 0.0775 : 0.17;
  return [r * Math.cos(a), r * Math.sin(a)] as const;
});

function heart(): Points {
  let from = new Vector2(...HEART_START);
  return HEART_CURVES.flatMap(([ax, ay, bx, by, x, y]) => {
    const to = new Vector2(x, y);
    // Six steps give seven points, and the first is dropped because the curve before it ended
    // there. The start of the outline is therefore kept only if the last curve comes back to it.
    const points = new CubicBezierCurve(from, new Vector2(ax, ay), new Vector2(bx, by), to).getPoints(6).slice(1);
    from = to;
    return points.map((point) => [point.x * 0.16, point.y * 0.16] as const);
  });
}

function chilli(g: Geo): void {
  const bends = [[0, 0, 0.062], [0.09, 0.015, 0.07], [0.18, 0.045, 0.06], [0.26, 0.095, 0.045], [0.32, 0.15, 0.025]] as const; // prettier-ignore
  for (const [x, z, r] of bends) g.ball(r * 1.5, r, r, [x - 0.15, 0.09, 0.05 - z, 0, x * 1.8], '#E5322D', 9, { line: 0.9 });
  g.cyl(0.018, 0.03, 0.12, [-0.27, 0.1, 0.06, 0, 0, 1.3], '#3E8E2F', 7);
}

/** What lies under a lifted cup: a card with the level's sign. */
export function cardGeo({ accent, emblem }: CupTheme): Geo {
  const g = new Geo().box(0.66, 0.03, 0.5, [0, 0.015, 0], '#FFF6E2', { r: 0.01 });
  // The smaller cream card lies 0.01 above the accent one and leaves a frame 0.025 wide.
  g.card(rect(0.58, 0.42, 0.03), [0, 0.03, 0, FLAT], accent, { line: 0 }).card(rect(0.53, 0.37, 0.02), [0, 0.04, 0, FLAT], '#FFF6E2', { line: 0 });
  if (emblem === 'chilli') chilli(g);
  else g.slab(emblem === 'star' ? star : heart(), 0.05, [0, 0.075, 0, FLAT], accent);
  return g;
}

/**
 * The string runs from x = -5 to 5 and sags by a sine: the ends hang at y = 2.2, the middle at
 * 1.45 and slightly nearer.
 */
export const bulbAt = (k: number, count: number): readonly [x: number, y: number, z: number] => {
  const u = k / (count - 1);
  const sag = Math.sin(Math.PI * u);
  return [-5 + 10 * u, 2.2 - 0.75 * sag, -5.2 + 0.3 * sag];
};

/** A string of lights over the far edge of the table. */
export function lightsGeo({ bulbs }: CupSpec, { bulb }: CupTheme): Geo {
  const g = new Geo({ line: 0.8 });
  for (let k = 0; k < bulbs; k++) {
    const [x, y, z] = bulbAt(k, bulbs);
    g.cyl(0.035, 0.045, 0.09, [x, y + 0.09, z], '#4A342A', 6).ball(0.085, 0.1, 0.085, [x, y, z], bulb, 9, { flat: true });
    const [nx, ny, nz] = bulbAt(k + 1, bulbs);
    const length = Math.hypot(nx - x, ny - y);
    const turn = Math.atan2(ny - y, nx - x);
    // The last bulb has no neighbour, so the point past the end is worked out but not used. The
    // wire is measured and turned in x and y alone; the small step in z is left out.
    if (k < bulbs - 1) g.card(rect(length, 0.025), [(x + nx) / 2, (y + ny) / 2 + 0.13, (z + nz) / 2, 0, 0, turn], '#2A1A14', { line: 0 });
  }
  return g;
}

export const CANDLE = [1.35, 0, -4.2] as const;

/**
 * The flame's ball is centred at 0.62, the height at which buildCups hangs the glow.
 */
export const candleGeo = (): Geo =>
  new Geo()
    .cyl(0.26, 0.28, 0.05, [0, 0.025, 0], '#C9CED6', 14)
    .cyl(0.16, 0.17, 0.42, [0, 0.25, 0], '#F8EBD2', 14)
    .cyl(0.015, 0.015, 0.08, [0, 0.49, 0], '#3A2A24', 5, { line: 0 })
    .ball(0.06, 0.13, 0.06, [0, 0.62, 0], '#FF9A2E', 9, { flat: true })
    .ball(0.03, 0.07, 0.03, [0, 0.59, 0.045], '#FFE9A3', 7, { line: 0, flat: true });
