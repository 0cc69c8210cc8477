import { type Bend, STRAIGHT, bendX } from './bend';
import type { Light } from './hours';
import { type SpriteBatch, put, putLit } from './spriteBatch';
import type { SpriteSheet } from './spriteSheet';
import { type StreetLayout, scaleAt } from './streetLayout';

/** What stands beside the road, from the nearest to the farthest; the row repeats. */
export interface Roadside {
  cells: readonly number[];
  x: readonly number[];
  z: readonly number[];
  /** A lamp shines to this side; 0 for everything else. */
  lamp: readonly number[];
}

const STEP = 19.5;
const ROUND = 8 * STEP;
const SIGHT = 96;
const BEHIND = 5;
const LEFT = ['irani', 'copy', 'biryani', 'saloon', 'medical', 'tailor', 'lights', 'kites'];
const RIGHT = ['medical', 'biryani', 'kites', 'irani', 'saloon', 'lights', 'copy', 'tailor'];

/** `kerbs`: eight things that stand before the houses, each with its distance from the middle, in lanes; `mat` lies before every second door. */
export function makeRoadside(sheet: SpriteSheet, kerbs: readonly (readonly [id: string, x: number])[], mat?: string): Roadside {
  const things = LEFT.flatMap((_, i) =>
    [-1, 1].flatMap((side) => {
      const z = i * STEP + (side > 0 ? 8 : 0);
      const [kerb, x] = kerbs[side > 0 ? i : (i + 3) % 8]!;
      return [
        { id: (side > 0 ? RIGHT : LEFT)[i]!, x: side * 3.8, z: z + 5, lamp: 0 },
        { id: (side > 0 ? LEFT : RIGHT)[(i + 4) % 8]!, x: side * 3.9, z: z + 13, lamp: 0 },
        { id: side > 0 ? 'lampR' : 'lamp', x: side * 1.92, z: z + 9.5, lamp: -side },
        { id: kerb, x: side * x, z: z + 1, lamp: 0 },
        ...(mat ? [{ id: mat, x: side * 2.5, z: z + 11.4, lamp: 0 }] : []),
      ];
    }),
  )
    .map((thing) => ({ ...thing, z: thing.z % ROUND }))
    .toSorted((a, b) => a.z - b.z);
  return { cells: things.map(({ id }) => sheet.ids[id]!), x: things.map(({ x }) => x), z: things.map(({ z }) => z), lamp: things.map(({ lamp }) => lamp) };
}

/** Metres along the row, which begins anew after `ROUND`. */
function inRow(z: number): number {
  'worklet';
  return ((z % ROUND) + ROUND) % ROUND;
}

/** How much air lies before something this far away. */
export function airAt(z: number): number {
  'worklet';
  return Math.min(1, Math.max(0, (z - 9) / 78)) * 0.88;
}

export function putRoadside(batch: SpriteBatch, sheet: SpriteSheet, row: Roadside, layout: StreetLayout, light: Light, d: number, road: number, bend: Bend = STRAIGHT): void {
  'worklet';
  const { W, hY, bY, laneW } = layout;
  const { cells, x, z, lamp } = row;
  const count = cells.length;
  const start = inRow(d - BEHIND);
  // The farthest first: the last thing before the point where the row begins anew.
  let first = 0;
  while (first < count && z[first]! < start) first++;
  for (let step = count - 1; step >= 0; step--) {
    const i = (first + step) % count;
    const ahead = inRow(z[i]! - d + BEHIND) - BEHIND;
    if (ahead > SIGHT) continue;
    const s = scaleAt(ahead);
    const cell = cells[i]!;
    const lane = laneW * s;
    const left = road + (x[i]! + bendX(bend, ahead)) * lane;
    const half = (sheet.w[cell]! / sheet.px[cell]!) * 0.0075 * sheet.k[cell]! * lane;
    if (left + half < 0 || left - half > W) continue;
    const born = Math.min(1, (SIGHT - ahead) / 14);
    const foot = hY + (bY - hY) * s;
    putLit(batch, sheet, light, cell, left, foot, lane, 0, airAt(ahead), born);
    if (lamp[i] !== 0 && light.night > 0 && ahead < 60) {
      put(batch, sheet, sheet.ids.halo!, left + lamp[i]! * 0.3 * lane, foot - 2.78 * lane, 0.013 * lane, 0, 1, 0.87, 0.45, light.night * (1 - airAt(ahead)) * 0.8);
    }
  }
}
