/*
 * Draws a face as SVG markup from a row that names its eyes, brows and mouth. `EYES` and `MOUTHS`
 * hold one small drawing per name, each round its own 0,0, and `face` puts them in place round a
 * point between the eyes. That whole group is then moved and zoomed at once, so a shift of the
 * look carries brows, cheeks and face wear along.
 */
import { MAW, PINK, TONGUE, YELLOW } from '../palette';
import { HEART, STAR } from '../shapes';
import { INK, WHITE, at, fill, line, oval } from '../svg';
import type { Tone } from './body';
import { ON_FACE, type Worn } from './wear';

/**
 * Multiplying by `s` turns the two lids in opposite directions. At -20 the left eye turns by 20
 * and the right one by -20, which lowers both inner ends to a glare; at 12 the outer ends droop.
 */
const lidded = (tilt: number) => (s: number) => at(0, 0, fill('M -12.4,-4 A 12.5,17 0 1 0 12.4,-4 Z', INK) + oval(-3.5, 1, 3.6, 3.4, WHITE) + line('M -16,-4 L 16,-4', 6.5), { turn: s * tilt });

/** Each eye is drawn round its own centre; `s` is -1 for the left one and 1 for the right one. */
const EYES = {
  open: () => oval(0, 0, 12.5, 17.5, INK) + oval(-3.8, -7, 4.6, 5.2, WHITE) + oval(4.5, 3.5, 2, 2, WHITE),
  wide: () => oval(0, -2, 15, 21, INK) + oval(-4.5, -10, 6, 7, WHITE) + oval(6, 3, 3, 3, WHITE),
  wet: () =>
    oval(0, 0, 13.5, 18, INK) +
    fill('M -10,7 Q 0,21 10,7 Q 0,13 -10,7 Z', '#8BDCFF') +
    oval(-4, -6, 5.5, 6, WHITE) +
    oval(5, 1, 2.6, 2.6, WHITE),
  shock: () => oval(0, 0, 15, 19, WHITE, `stroke="${INK}" stroke-width="5.5"`) + oval(0, 1, 4.2, 5, INK),
  happy: () => line('M -13,6 Q 0,-16 13,6', 7.5),
  calm: () => line('M -13,-3 Q 0,11 13,-3', 7),
  wink: (s: number) => line('M -13,3 Q 1,-12 14,5', 7.5, INK, `transform="scale(${s} 1)"`),
  squeeze: (s: number) => line('M 11,-10 L -9,0 L 11,10', 7, INK, `transform="scale(${s} 1)"`),
  sly: lidded(0),
  fierce: lidded(-20),
  tired: lidded(12),
  heart: () =>
    fill(HEART, PINK, `transform="scale(1.25)" stroke="${INK}" stroke-width="4.5" stroke-linejoin="round" paint-order="stroke"`) +
    oval(-8, -9, 3.4, 3, WHITE),
  // The bridge comes with the right lens alone, or it would be drawn twice. Its x from -34 to -14
  // is measured from that eye at 24, so it spans -10 to 10 across the nose.
  shades: (s: number) =>
    line(`M ${s * 18},-6 L ${s * 40},-10`, 6) +
    (s > 0 ? line('M -34,-6 Q -24,-12 -14,-6', 6) : '') +
    fill('M -19,-11 Q 0,-15 19,-11 Q 22,14 2,15 Q -20,15 -19,-11 Z', INK, `transform="scale(${s} 1)" stroke="${INK}" stroke-width="5" stroke-linejoin="round"`) +
    line('M -9,4 L 1,-7 M 1,6 L 8,-2', 4.5, '#6F8794'),
  cinema: (s: number) =>
    (s > 0 ? line('M -30,-4 L -18,-4', 7) : '') +
    fill('M -17,-13 L 17,-13 L 15,11 L -15,11 Z', s < 0 ? '#FF4B5C' : '#2BC4F5', `stroke="${WHITE}" stroke-width="6" stroke-linejoin="round"`) +
    fill('M -21,-17 L 21,-17 L 19,15 L -19,15 Z', 'none', `stroke="${INK}" stroke-width="4.5" stroke-linejoin="round"`) +
    line('M -8,4 L 2,-7', 4, WHITE, 'opacity=".8"'),
  star: () => oval(0, 0, 15, 18, INK) + fill(STAR, YELLOW, 'transform="scale(.85)"'),
} satisfies Record<string, (s: number) => string>;
type Eye = keyof typeof EYES;

/**
 * `inside` follows the outlined shape, so teeth and tongue lie on top of it.
 */
const maw = (d: string, inside: string) => fill(d, MAW, `stroke="${INK}" stroke-width="6" stroke-linejoin="round"`) + inside;
const MOUTHS = {
  none: () => '',
  smirk: () => line('M -19,0 Q 5,15 22,-6', 6.5) + line('M 18,-9 Q 24,-8 26,-3', 5),
  smile: () => line('M -15,-3 Q 0,11 15,-3', 6.5),
  grin: () => maw('M -23,-8 Q 0,-2 23,-8 Q 22,18 0,18 Q -22,18 -23,-8 Z', fill('M -19.5,-4.6 Q 0,0 19.5,-4.6 L 18,2 Q 0,7 -18,2 Z', WHITE) + fill('M -11,11 Q 0,4 11,11 Q 6,15 0,15 Q -6,15 -11,11 Z', TONGUE)),
  laugh: () => maw('M -30,-12 Q 0,-5 30,-12 Q 30,28 0,28 Q -30,28 -30,-12 Z', fill('M -26,-8 Q 0,-2 26,-8 L 24,1 Q 0,7 -24,1 Z', WHITE) + fill('M -17,18 Q 0,6 17,18 Q 10,25 0,25 Q -10,25 -17,18 Z', TONGUE)),
  o: () => maw('M 0,-9 C 9,-9 10,11 0,11 C -10,11 -9,-9 0,-9 Z', ''),
  scream: () => maw('M -19,-4 C -16,-14 16,-14 19,-4 C 24,10 22,24 14,25 Q 7,20 0,24 Q -7,28 -14,24 C -22,22 -24,10 -19,-4 Z', fill('M -13,20 Q -2,8 11,21 Q 6,18 0,21 Q -7,24 -13,20 Z', TONGUE)),
  wobble: () => line('M -17,4 Q -11,-7 -5,0 Q 1,7 6,-1 Q 11,-7 17,4', 6.5),
  snarl: () => maw('M -24,-2 Q 0,-14 24,-2 Q 27,14 20,15 Q 0,7 -20,15 Q -27,14 -24,-2 Z', fill('M -21,-1 Q 0,-11 21,-1 Q 23,10 18,11.5 Q 0,4 -18,11.5 Q -23,10 -21,-1 Z', WHITE) + line('M -11,-6 L -10,8 M 0,-7 L 0,6 M 11,-6 L 10,8 M -21,4 Q 0,-5 21,4', 3)),
  bleh: () =>
    fill('M -3,1 Q -6,24 7,25 Q 19,24 16,0 Z', TONGUE, `stroke="${INK}" stroke-width="5.5" stroke-linejoin="round"`) +
    line('M 6,6 L 7,16', 3, '#C92F55') +
    line('M -22,6 Q -10,-8 0,-1 Q 12,5 23,-4', 6.5),
  tongue: () =>
    fill('M -1,4 Q -1,22 9,21 Q 19,20 17,-1 Z', TONGUE, `stroke="${INK}" stroke-width="5" stroke-linejoin="round"`) +
    line('M -19,-3 Q 2,14 23,-8', 6.5),
  flat: () => line('M -14,2 L 15,0', 6.5),
  kiss: () => line('M -3,-8 Q 8,-7 2,0 Q 9,5 -3,9', 6),
};
export type Mouth = keyof typeof MOUTHS;

/** Tilt above 0 lowers the inner end (anger), below 0 raises it (worry). */
type Brow = [lift: number, tilt: number, bend: number];
/**
 * A higher `bend` raises both edges by the same amount, so the brow arches without getting
 * thicker. A lift of 6 puts it at y -34 from the middle of the face.
 */
const brow = (s: number, [lift, tilt, bend]: Brow) =>
  at(s * 24, -28 - lift, fill(`M -13,1 Q -2,${-bend - 5} 13,-1 Q 17,2 13,4 Q 0,${4 - bend} -11,8 Q -17,8 -13,1 Z`, INK), { turn: -s * tilt, sx: s, sy: 1 });

export type FaceLook = {
  /** One for both sides, or left and right. */
  eyes: Eye | [Eye, Eye];
  brows: Brow | [Brow, Brow];
  mouth: Mouth;
  /** How far the face has wandered from its place. */
  look?: [x: number, y: number];
  /** Strength of the cheeks' colour. */
  blush?: number;
  wear?: Worn[];
  zoom?: number;
  /** Size of the eyes and of the mouth, for pictures that move. */
  gape?: number;
  stare?: number;
};

/**
 * A single brow is an array too, so the test looks at the first entry: a number in [3, -4, 8], an
 * array in a pair.
 */
const isPair = (brows: Brow | [Brow, Brow]): brows is [Brow, Brow] => Array.isArray(brows[0]);

export function face(row: FaceLook, tone: Tone): string {
  // Wear that isn't in `ON_FACE` draws nothing here; `worn` in the figure code looks it up in
  // `ON_HEAD`.
  const { look: [dx, dy] = [0, 0], blush = 0, zoom = 1, gape = 1, stare = 1, wear = [] } = row;
  const [left, right] = Array.isArray(row.eyes) ? row.eyes : [row.eyes, row.eyes];
  const [leftBrow, rightBrow] = isPair(row.brows) ? row.brows : [row.brows, row.brows];
  const cheeks = [-43, 43].map((x) => oval(x, 17, 11, 7, tone.blush, `opacity="${blush}"`));
  // With `look` at [0, -12] the middle goes from (121,142) to (121,130). The mouth widens half as
  // fast as it opens: gape 0.5 gives half the height but 0.75 of the width. Wear comes last, so
  // that it covers eyes and brows.
  return at(
    121 + dx,
    142 + dy,
    [
      ...(blush ? cheeks : []),
      at(0, 29, MOUTHS[row.mouth](), { sx: (1 + gape) / 2, sy: gape }),
      at(-24, 0, EYES[left](-1), { sx: stare }),
      brow(-1, leftBrow),
      at(24, 0, EYES[right](1), { sx: stare }),
      brow(1, rightBrow),
      ...wear.map((name) => (name in ON_FACE ? ON_FACE[name as keyof typeof ON_FACE](tone) : '')),
    ].join(''),
    { sx: zoom },
  );
}
