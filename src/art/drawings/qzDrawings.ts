/*
 * Describes glossy pictures as lists of layers, kept as plain data and built once when the module
 * loads. A layer is painted either with the gradient of a named role or with a plain colour, and
 * may be raised on a ledge, outlined or reduced to its line. The helpers fix the usual
 * combinations, so a drawing reads as a stack: parts behind, bodies, details, and last a highlight
 * where there is one. The gradients and the ledge aren't made here, so the renderer must turn
 * roles and flags into paint and keep the order of the layers.
 */
import { QZ_SHINE, type QZBodyRole, type QZRole } from './qzPalette';
import { box, circle } from './shapes';

/**
 * The helpers set either `role` or `color`, but the type allows both or neither, so a layer
 * written by hand must take care to choose one. The one in `wave` has a filled palm and fingers
 * that are bare two-point strokes: these enclose no area and get their thickness from the line of
 * 2.6.
 */
export interface QZLayer {
  /**
   * May join several outlines, as the head and shoulders in `crowd` do. They then count as one
   * shape, painted and raised together.
   */
  d: string;
  /** Paints with the role's gradient, from the top of the shape to its bottom. */
  role?: QZRole;
  /**
   * Plain paint used in place of a role, for marks that shouldn't shade from top to bottom.
   */
  color?: string;
  /**
   * Set through `flat` alone among the helpers, and undefined when the caller gives none.
   */
  opacity?: number;
  /** Stands on a darker ledge. */
  raised?: boolean;
  /** Width of the line round the shape, in the same paint: it softens corners. */
  line?: number;
  /** Only the line. */
  open?: boolean;
}

const body = (role: QZBodyRole, d: string, line = 1): QZLayer => ({ d, role, raised: true, line });
/**
 * A raised stroke with no fill, for shapes that are all line, like the arrows of `repost`. The
 * width has no default, because it alone decides how thick the shape looks.
 */
const tube = (role: QZBodyRole, d: string, line: number): QZLayer => ({ d, role, raised: true, line, open: true });
/**
 * Gradient paint with neither ledge nor line, so the path keeps its exact size. It suits parts set
 * into or laid over a body, such as the straps of `chest`. It accepts the wider QZRole, and
 * 'fireCore' is passed to this helper alone.
 */
const glow = (role: QZRole, d: string): QZLayer => ({ d, role });
/**
 * Plain fill, with white at part opacity used to lighten a body while its gradient still shows. In
 * `shield` a white left half at 0.25 makes two facets out of one body; `gem` does the same with
 * 0.45 and 0.25.
 */
const flat = (color: string, d: string, opacity?: number): QZLayer => ({ d, color, opacity });
/**
 * `open` keeps the path from being filled, which matters for curves like the trophy's handles. The
 * colour comes first and the width last, so the default of 1.6 can be left out.
 */
const line = (color: string, d: string, width = 1.6): QZLayer => ({ d, color, line: width, open: true });
/**
 * A highlight stroke in the shared shine colour. It has to be the last layer, as it is wherever it
 * is used, or a later body or mark could cover it. It calls `line` while the table is being built,
 * so both must stay declared above the table.
 */
const shine = (d: string): QZLayer => line(QZ_SHINE, d, 1.3);

/**
 * For marks and for see-through overlays, which need an opacity passed to `flat`.
 */
const WHITE = '#FFFFFF';
/**
 * A plain colour for dark marks, not to be confused with the role 'navy', which is a gradient.
 * `clapper` uses both: the role for its board and this constant for the stripes.
 */
const NAVY = '#22303A';
/**
 * The tips are rounded by arcs in the path itself, in addition to the softening line from `body`.
 * At the top, an arc of radius 1.1 spans 2 units and rises about 0.64 above y = 3.3, to 2.66; half
 * of the line of 1 takes the star up to about 2.16.
 */
const STAR = 'M11 3.3a1.1 1.1 0 0 1 2 0l2.1 4.4 4.8.7c1 .1 1.3 1.2.6 1.9l-3.5 3.3.9 4.8c.1.9-.8 1.5-1.6 1.1L12 17.2l-4.3 2.3c-.8.4-1.7-.2-1.6-1.1l.9-4.8-3.5-3.3c-.7-.7-.4-1.8.6-1.9l4.8-.7Z';
/**
 * Four curves between tips that lie 7.5 units from the centre at (10, 10.5), so the spark runs
 * from x = 2.5 to 17.5. The centre is left of the middle of the grid, which leaves room for the
 * two small sparks at the right of `sparkle`.
 */
const SPARK = 'M10 3c1 5 2.5 6.5 7.5 7.5-5 1-6.5 2.5-7.5 7.5-1-5-2.5-6.5-7.5-7.5C7.5 9.5 9 8 10 3Z';

/** The glossy pictures on the 24 × 24 grid, lowest layer first. The medals are drawn by `Medal`. */
export const QZ_DRAWINGS = {
  flame: [
    body('fire', 'M5 14C4.2 9 8.3 7.5 8.7 2c3.3 1.1 5.2 3.2 5.7 5.5.9-.8 1.3-1.9 1.1-3.1 3.2 2.4 4.8 5.8 4.4 9.7-.4 4.3-3.5 7-7.5 7S5.6 18.6 5 14Z'),
    glow('fireCore', 'M8.8 16.2c0-3 2.5-3.8 3.2-6.5 2.3 1.5 3.8 3.8 3.5 6.5-.2 2-1.6 3.3-3.3 3.3s-3.4-1.3-3.4-3.3Z'),
    shine('M7 12.3c.3-1.7 1.3-2.9 2.2-4.4'),
  ],
  ice: [
    body('ice', 'M12 2.2l8 4.4v9.8l-8 4.4-8-4.4V6.6Z', 1.4),
    flat(WHITE, 'M12 2.6l7.5 4.2L12 11 4.5 6.8Z', 0.6),
    line('#1C8FC4', 'M12 11.2v9', 1),
    shine('M6.5 10.2v4.3M15 15.5l2.5-1.4'),
  ],
  trophy: [
    line('#F5A400', 'M7 5H4c0 3.8 1.5 6 4.2 6.5M17 5h3c0 3.8-1.5 6-4.2 6.5', 2),
    flat('#B66F00', 'M10.7 13h2.6v6h-2.6Z'),
    body('gold', 'M8 18.5h8v2.3H8Z', 1.2),
    body('gold', 'M7 2.5h10v7a5 5 0 0 1-10 0Z', 1.2),
    flat(WHITE, 'M12 4.8l1 2.1 2.3.3-1.7 1.6.4 2.3-2-1.1-2 1.1.4-2.3-1.7-1.6 2.3-.3Z', 0.85),
    shine('M8 4.3v4.5'),
  ],
  crown: [
    body('gold', 'M4.3 19 2.7 7.7l5.4 3.6L12 4l3.9 7.3 5.4-3.6L19.7 19Z', 1.6),
    line('#B66F00', 'M5.5 16.7h13', 1.2),
    flat('#F0353F', circle(12, 13.2, 1.5)),
    flat('#1C8FE6', circle(7.5, 14, 1.1)),
    flat('#1C8FE6', circle(16.5, 14, 1.1)),
    shine('M4.5 10.5l.4 2.7M11 7.8 9.8 10'),
  ],
  bolt: [body('gold', 'M13.8 2 5 12.8h5.6L9 21l10-11.6h-6.2Z', 1.6), shine('M12 5 7.8 10.6')],
  star: [body('gold', STAR), shine('M6 10l2.5-.4M10.3 7.3 9.8 8.4')],
  target: [
    body('red', circle(11, 12.5, 8.5)),
    flat(WHITE, circle(11, 12.5, 6.3)),
    glow('red', circle(11, 12.5, 4)),
    flat(WHITE, circle(11, 12.5, 1.6)),
    line(NAVY, 'M11 12.5 18 5.5', 1.7),
    body('blue', 'M17 6.8V4l2.7-2.5.6 2.2 2.2.6L20 7Z', 0.8),
  ],
  gamepad: [
    body('purple', 'M8 5.5h8c2.3 0 4.1 1.5 4.7 3.8l1.2 5.2c.8 3.5-3 5.3-5.2 2.8L15 15.5H9l-1.7 1.8c-2.2 2.5-6 .7-5.2-2.8l1.2-5.2C3.9 7 5.7 5.5 8 5.5Z'),
    line(WHITE, 'M8 8.5v4M6 10.5h4', 1.9),
    flat('#FFE36E', circle(15, 12, 1.3)),
    flat(WHITE, circle(17.5, 9.5, 1.3)),
    shine('M4.4 11.5 5 9.2'),
  ],
  clapper: [
    body('navy', 'M3.5 10h17v8.5a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2Z'),
    body('silver', 'M3.3 6.8 19 2.5l.9 3.3L4.2 10Z'),
    flat(NAVY, 'M6.7 5.9l2.6-.7 2.4 2.7-2.6.7ZM12 4.4l2.6-.7L17 6.4l-2.6.7Z'),
    flat('#FFC23D', 'M10 12.5v5.2l4.6-2.6Z'),
    shine('M5.5 12.5v3'),
  ],
  music: [
    body('pink', 'M9 5.7 20 3v11.7a3 2.7 0 1 1-2-2.5V7.6L11 9.3v8.4a3 2.7 0 1 1-2-2.5Z', 1.2),
    shine('M11 6.7l6.5-1.6'),
  ],
  chat: [
    body('blue', 'M6.5 3h11A3.5 3.5 0 0 1 21 6.5V13a3.5 3.5 0 0 1-3.5 3.5H12L7 20.8v-4.3h-.5A3.5 3.5 0 0 1 3 13V6.5A3.5 3.5 0 0 1 6.5 3Z'),
    flat(WHITE, circle(8, 9.9, 1.4)),
    flat(WHITE, circle(12, 9.9, 1.4)),
    flat(WHITE, circle(16, 9.9, 1.4)),
    shine('M5 7.2c.2-1.2.9-2 2-2.2'),
  ],
  repost: [
    tube('green', 'M4 11V9.5A3.5 3.5 0 0 1 7.5 6H19M15.5 2.5 19 6l-3.5 3.5M20 12v1.5a3.5 3.5 0 0 1-3.5 3.5H5M8.5 13.5 5 17l3.5 3.5', 2.9),
    shine('M7.5 5.6H15M9 16.6h6.5'),
  ],
  check: [body('green', circle(12, 11.5, 9)), line(WHITE, 'M7.5 11.9l3 3 6-6.3', 2.6), shine('M5.3 9.2c.6-1.7 1.7-2.9 3.3-3.7')],
  cross: [body('red', circle(12, 11.5, 9)), line(WHITE, 'M8.5 8l7 7M15.5 8l-7 7', 2.6), shine('M5.3 9.2c.6-1.7 1.7-2.9 3.3-3.7')],
  heart: [
    body('red', 'M12 6.3C10.9 4.3 9.2 3.2 7.3 3.2 4.5 3.2 2.3 5.4 2.3 8.4c0 5 4.7 9 8.5 11.6a2.1 2.1 0 0 0 2.4 0c3.8-2.6 8.5-6.6 8.5-11.6 0-3-2.2-5.2-5-5.2-1.9 0-3.6 1.1-4.7 3.1Z'),
    shine('M4.7 9.3c-.1-2 .8-3.3 2.4-3.6'),
  ],
  pin: [
    body('red', 'M12 2a7.5 7.5 0 0 0-7.5 7.5c0 4.5 3.6 7.7 6.4 10.9a1.5 1.5 0 0 0 2.2 0c2.8-3.2 6.4-6.4 6.4-10.9A7.5 7.5 0 0 0 12 2Z'),
    flat(WHITE, circle(12, 9.5, 3)),
    shine('M6.7 9.3c.1-2 1-3.5 2.5-4.3'),
  ],
  calendar: [
    body('silver', box(3.5, 4.5, 17, 16)),
    glow('red', 'M3 9.5V7.5a3.5 3.5 0 0 1 3.5-3.5h11A3.5 3.5 0 0 1 21 7.5v2Z'),
    line('#677D8C', 'M8 2.5v3.5M16 2.5v3.5', 2),
    flat('#677D8C', `${circle(8, 13, 1.2)}${circle(12, 13, 1.2)}${circle(16, 13, 1.2)}${circle(8, 17, 1.2)}`),
    flat('#F0353F', circle(12, 17, 1.7)),
  ],
  party: [
    body('purple', 'M7.5 8.5l8 8L4 20.7a.9.9 0 0 1-1.2-1.2Z', 1.2),
    flat('#FFE36E', 'M6 12.5l5.5 5.6-2.2.8-4.2-4.2Z'),
    line('#FF4F9A', 'M13 9.5c2.7-1.2 1.3-4 4-5', 1.9),
    line('#1C8FE6', 'M15.5 13c1.5-2 3.3.6 5.5-1.3', 1.9),
    flat('#F5A400', circle(11.5, 4.2, 1.4)),
    flat('#45B000', circle(20.5, 7.8, 1.4)),
    flat('#F0353F', circle(19.5, 17, 1.3)),
  ],
  gift: [
    body('pink', 'M4.5 11h15v8a1.5 1.5 0 0 1-1.5 1.5H6A1.5 1.5 0 0 1 4.5 19Z'),
    line('#F5A400', 'M12 7C10.7 3.5 9 2.3 7.7 2.8c-2 .8-1 4.2 4.3 4.2M12 7c1.3-3.5 3-4.7 4.3-4.2 2 .8 1 4.2-4.3 4.2', 1.9),
    body('pink', 'M3.5 7.3h17v3.4h-17Z', 1.2),
    glow('gold', 'M10.3 6.8h3.4v14.2h-3.4Z'),
    shine('M5 9h3M6.5 13.5v4'),
  ],
  chest: [
    body('bronze', 'M3.5 12h17v7a1.5 1.5 0 0 1-1.5 1.5H5A1.5 1.5 0 0 1 3.5 19Z'),
    body('bronze', 'M3.5 10.5V8.5A5.5 5.5 0 0 1 9 3h6a5.5 5.5 0 0 1 5.5 5.5v2Z'),
    glow('gold', 'M6 4.2A6 6 0 0 1 8.2 3v17.9H6ZM15.8 3A6 6 0 0 1 18 4.2v16.7h-2.2Z'),
    body('gold', box(10, 9.3, 4, 5, 1)),
    flat('#7A3F14', circle(12, 11.7, 0.9)),
    shine('M10.2 4.8h3.6'),
  ],
  coin: [
    body('gold', circle(12, 11.5, 9)),
    line('#B66F00', circle(12, 11.5, 6.7), 0.9),
    line('#8A4B00', 'M9 8.3h6M9 11h6M10 8.3c3.9 0 3.9 5.4 0 5.4H9.3l4 2.8', 1.5),
    shine('M4.8 9.5c.6-1.8 1.8-3.1 3.5-3.9'),
  ],
  gem: [
    body('blue', 'M7 3.5h10l4.5 5.7L12 20.5 2.5 9.2Z', 1.4),
    flat(WHITE, 'M7 3.5l2 5.7h6l2-5.7Z', 0.45),
    flat(WHITE, 'M9 9.2h6l-3 11Z', 0.25),
    line(WHITE, 'M3 9.2h18', 0.8),
    shine('M5.3 7.6 7 5.5'),
  ],
  rocket: [
    glow('fire', 'M9.3 17.5h5.4c0 2.2-1 3.8-2.7 5.5-1.7-1.7-2.7-3.3-2.7-5.5Z'),
    body('red', 'M8 10.5 4 14.7v4L8.5 17ZM16 10.5l4 4.2v4L15.5 17Z'),
    body('silver', 'M12 1.3c3.2 2.3 4.5 5.5 4.5 9 0 2.4-.5 4.7-1.3 6.5H8.8C8 15 7.5 12.7 7.5 10.3c0-3.5 1.3-6.7 4.5-9Z'),
    glow('red', 'M12 .8c1.7 1.2 2.9 2.7 3.7 4.5H8.3C9.1 3.5 10.3 2 12 .8Z'),
    flat('#0C5FA8', circle(12, 10, 2.4)),
    glow('blue', circle(12, 10, 1.7)),
    shine('M9.3 12.5c.1 1 .2 1.8.5 2.7'),
  ],
  timer: [
    line('#677D8C', 'M12 2v3M9.8 1.8h4.4M18.5 5.7l1.2-1.2', 2),
    body('teal', circle(12, 12.8, 8)),
    flat(WHITE, circle(12, 12.8, 5.9)),
    glow('red', 'M12 6.9a5.9 5.9 0 0 1 5.9 5.9H12Z'),
    line(NAVY, 'M12 12.8V8.9', 1.7),
    flat(NAVY, circle(12, 12.8, 1.2)),
  ],
  crowd: [
    body('blue', `${circle(5.8, 8, 2.5)}M1.8 17.3c0-3.3 1.5-5.3 4-5.3s4 2 4 5.3Z`),
    body('pink', `${circle(18.2, 8, 2.5)}M14.2 17.3c0-3.3 1.5-5.3 4-5.3s4 2 4 5.3Z`),
    body('gold', `${circle(12, 7.5, 3.2)}M6.5 20c0-4.5 2-7.3 5.5-7.3s5.5 2.8 5.5 7.3Z`, 1.2),
    shine('M10 7c.1-1 .7-1.6 1.5-1.8M8.7 17.5c.2-1.3.7-2.2 1.5-2.8'),
  ],
  mic: [
    line('#677D8C', 'M5.5 10.5a6.5 6.5 0 0 0 13 0M12 17v3.5', 2),
    body('navy', 'M8 20.3h8v.7H8Z', 1.3),
    body('purple', box(8, 1.8, 8, 13, 4)),
    line('#6A2BB0', 'M8.3 9.5h7.4', 1.3),
    shine('M10 4.5v2.8'),
  ],
  brain: [
    body('pink', 'M11.5 4.5A3 3 0 0 0 6.3 4.3 3.3 3.3 0 0 0 3.5 8a3.5 3.5 0 0 0-.7 5.5A3.5 3.5 0 0 0 5.5 18a3.3 3.3 0 0 0 6 1.3Zm1 0a3 3 0 0 1 5.2-.2A3.3 3.3 0 0 1 20.5 8a3.5 3.5 0 0 1 .7 5.5 3.5 3.5 0 0 1-2.7 4.5 3.3 3.3 0 0 1-6 1.3Z'),
    line('#B81E62', 'M12 4.5v15M9 7.5c-.3 1.5-1.5 2.2-3 2M9 12.5c-1.7-.3-3 .6-3.2 2.2M15 7.5c.3 1.5 1.5 2.2 3 2M15 12.5c1.7-.3 3 .6 3.2 2.2', 1.3),
    shine('M5.2 7.2c.1-.8.6-1.4 1.4-1.6'),
  ],
  dice: [
    body('silver', box(3.5, 3, 17, 17, 4)),
    flat(NAVY, `${circle(8, 7.5, 1.6)}${circle(16, 7.5, 1.6)}${circle(8, 15.5, 1.6)}${circle(16, 15.5, 1.6)}`),
    flat('#F0353F', circle(12, 11.5, 1.9)),
  ],
  sparkle: [
    body('gold', SPARK),
    body('gold', 'M18.7 13.5c.5 2.3 1.2 3 3.3 3.5-2.1.5-2.8 1.2-3.3 3.5-.5-2.3-1.2-3-3.3-3.5 2.1-.5 2.8-1.2 3.3-3.5Z', 0.8),
    body('gold', 'M19 2c.3 1.5.8 2 2.2 2.3-1.4.3-1.9.8-2.2 2.3-.3-1.5-.8-2-2.2-2.3C18.2 4 18.7 3.5 19 2Z', 0.8),
    shine('M6.2 10.2c1.5-.5 2.3-1.2 2.8-2.6'),
  ],
  bulb: [
    body('silver', 'M9 16.5h6v2.7A1.8 1.8 0 0 1 13.2 21h-2.4A1.8 1.8 0 0 1 9 19.2Z'),
    line('#677D8C', 'M9.3 18.8h5.4', 1),
    body('gold', 'M12 1.8a7 7 0 0 0-4.5 12.4c.9.8 1.3 1.5 1.5 2.3h6c.2-.8.6-1.5 1.5-2.3A7 7 0 0 0 12 1.8Z'),
    line('#B66F00', 'M9.8 9.5 11 11l1-1.3L13 11l1.2-1.5M12 11v4.5', 1.2),
    shine('M7.3 8.3c.2-1.7 1.1-2.9 2.5-3.6'),
  ],
  shield: [
    body('blue', 'M12 2l7.5 2.8V11c0 4.5-3 7.8-7.5 9.7C7.5 18.8 4.5 15.5 4.5 11V4.8Z', 1.4),
    flat(WHITE, 'M12 2v18.7C7.5 18.8 4.5 15.5 4.5 11V4.8Z', 0.25),
    line(WHITE, 'M8.3 11l2.7 2.7 4.8-5.2', 2.3),
  ],
  lock: [
    line('#677D8C', 'M7.8 11V7.3a4.2 4.2 0 0 1 8.4 0V11', 2.6),
    line('#F4F8FB', 'M7.5 9V7.3A4.2 4.2 0 0 1 11 3.1', 1),
    body('gold', box(4.5, 10, 15, 10.5, 2.5)),
    flat('#8A4B00', `${circle(12, 14, 1.6)}M11.2 14h1.6l.5 3.5h-2.6Z`),
    shine('M6.5 13v3.5'),
  ],
  globe: [
    body('blue', circle(12, 11.5, 9)),
    glow('green', 'M5 5.3C6.7 3.7 8.7 2.7 11 2.5c1.5.9 1.3 2.3-.2 2.8-1.3.4-.8 1.7-2.1 2.1-1.3.4-.7 1.8-1.9 2.4-1.5.7-2.5-.4-3.7.2.2-1.8.9-3.4 1.9-4.7ZM13.5 9.5c1.5-1.3 4-1 5.2.1 1 .9 1.3 2 2.3 2.3-.2 2.5-1.3 4.7-3.1 6.3-1.5.2-1.7-1.2-1.5-2.4.2-1.5-1.2-1.4-2.3-2.1-1.4-.9-1.9-3-.6-4.2ZM5.5 13.5c1.8-.3 4 .8 4.3 2.5.2 1.3-.8 2-.8 3.8-2.3-.9-4.2-2.7-5.2-5 .4-.7 1-1.2 1.7-1.3Z'),
    shine('M14.5 4.5c1.6.6 2.9 1.6 3.8 3'),
  ],
  robot: [
    line('#677D8C', 'M12 6V3.5M2.7 11v4M21.3 11v4', 2),
    flat('#F0353F', circle(12, 2.7, 1.6)),
    body('teal', box(4.5, 5.5, 15, 14.5, 4)),
    glow('navy', box(6.5, 8.3, 11, 6.2, 3)),
    flat('#CFF3FF', `${circle(9.5, 11.4, 1.4)}${circle(14.5, 11.4, 1.4)}`),
    line('#0B7563', 'M9.5 17.2h5', 1.5),
  ],
  wave: [
    { d: 'M8 9 5.5 5.8M10.3 7.5 8 3.8M13 7.3 11.3 3.8M16 13.5l1.7-4.3M15.7 14.5c-.2 2.2-1.5 3.7-3.5 3.8-2 .1-3.7-.8-5-2.5L4.5 12 6.5 9.8 14 7.5Z', role: 'gold', raised: true, line: 2.6 },
    line('#1C8FE6', 'M17.5 2.8c1.7.6 2.9 1.8 3.5 3.5M3 17.5c.6 1.7 1.8 2.9 3.5 3.5', 1.7),
  ],
  eyes: [
    body('silver', 'M7.3 4c2.5 0 4.3 3.2 4.3 7.5S9.8 19 7.3 19 3 15.8 3 11.5 4.8 4 7.3 4ZM16.7 4c2.5 0 4.3 3.2 4.3 7.5s-1.8 7.5-4.3 7.5-4.3-3.2-4.3-7.5S14.2 4 16.7 4Z'),
    glow('navy', 'M6.5 8.7c1.4 0 2.4 1.5 2.4 3.5s-1 3.5-2.4 3.5-2.4-1.5-2.4-3.5 1-3.5 2.4-3.5ZM15.9 8.7c1.4 0 2.4 1.5 2.4 3.5s-1 3.5-2.4 3.5-2.4-1.5-2.4-3.5 1-3.5 2.4-3.5Z'),
    flat(WHITE, `${circle(6, 10.8, 0.9)}${circle(15.4, 10.8, 0.9)}`),
  ],
  book: [
    body('blue', 'M2.5 5.5h19v14h-7.5l-2 1.2-2-1.2H2.5Z', 1.2),
    glow('silver', 'M12 5.5C10.2 3.7 7.5 3 4.5 3.2v13.5c3-.2 5.7.5 7.5 2.3 1.8-1.8 4.5-2.5 7.5-2.3V3.2C16.5 3 13.8 3.7 12 5.5Z'),
    line('#677D8C', 'M12 5.8v12.5', 1.2),
    line('#9FB3C2', 'M6.5 7c1.3 0 2.3.3 3.3.8M6.5 10.5c1.3 0 2.3.3 3.3.8M17.5 7c-1.3 0-2.3.3-3.3.8M17.5 10.5c-1.3 0-2.3.3-3.3.8', 1.2),
  ],
  chart: [
    body('pink', box(3.5, 13.5, 4.3, 7, 1)),
    body('gold', box(9.9, 9, 4.3, 11.5, 1)),
    body('green', box(16.3, 4, 4.3, 16.5, 1)),
    line('#1C8FE6', 'M3.5 9 7 6.3l2.5 1L14 2.8', 1.9),
    shine('M17.7 6.5v4M11.3 11.3v2.5'),
  ],
} satisfies Record<string, QZLayer[]>;
