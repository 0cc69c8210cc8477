import { BlendMode, type SkImage, Skia } from '@shopify/react-native-skia';
import { bake } from '../bake';
import type { Drawing, Drawings } from '../drawings';
import { type Painter, makePainter } from '../painter';

/** All sprites of a street in one picture, so that one call draws them all. Lists go by the sprite's number. */
export interface SpriteSheet {
  image: SkImage;
  x: readonly number[];
  y: readonly number[];
  w: readonly number[];
  h: readonly number[];
  /** The point that stands on the road, in pixels of the sprite. */
  footX: readonly number[];
  footY: readonly number[];
  /** Pixels for a unit of its grid. */
  px: readonly number[];
  /** Units times this make one lane of 100. */
  k: readonly number[];
  shadow: readonly number[];
  /** The sprite as a small white shape, to be tinted with haze; what glows in it at night, or -1. */
  haze: readonly number[];
  glow: readonly number[];
  ids: Readonly<Record<string, number>>;
}

const GAP = 4;
export const SHEET_WIDTH = 2048;
/** Cheap phones take no picture of more than 4096, and have little memory. */
const HIGHEST = 3400;
const HAZE_SIZE = 0.3;
const GLOW_SIZE = 0.6;
/** What stands beside the road is large, and seen from afar for most of its way. */
const LARGE = 1.5;

interface Cell {
  id: string;
  drawing: Drawing;
  paint: Painter;
  px: number;
  w: number;
  h: number;
  x: number;
  y: number;
  kind: 'plain' | 'haze' | 'glow';
  flip: boolean;
}

/** Finds room for each in rows of `SHEET_WIDTH`, and answers how high they are together. */
export function place(cells: readonly { w: number; h: number; x: number; y: number }[]): number {
  let x = 0;
  let y = 0;
  let row = 0;
  for (const cell of cells.toSorted((a, b) => b.h - a.h)) {
    if (x + cell.w + GAP > SHEET_WIDTH) {
      x = 0;
      y += row;
      row = 0;
    }
    cell.x = x;
    cell.y = y;
    x += cell.w + GAP;
    row = Math.max(row, cell.h + GAP);
  }
  return y + row;
}

function cellsOf(sets: readonly Drawings[], scale: number, mirrored: readonly string[]): Cell[] {
  const cells: Cell[] = [];
  for (const set of sets) {
    const paint = makePainter(set);
    for (const [id, drawing] of Object.entries(set.drawings)) {
      const px = drawing.k > LARGE ? Math.min(3.2, 0.6 * scale * drawing.k) : Math.min(4.5, scale * drawing.k);
      const add = (name: string, kind: Cell['kind'], size: number, flip: boolean) =>
        cells.push({ id: name, drawing, paint, px: px * size, w: Math.ceil(drawing.w * px * size), h: Math.ceil(drawing.h * px * size), x: 0, y: 0, kind, flip });
      for (const flip of mirrored.includes(id) ? [false, true] : [false]) {
        const name = flip ? `${id}R` : id;
        add(name, 'plain', 1, flip);
        add(name, 'haze', HAZE_SIZE, flip);
        if (drawing.glow) add(name, 'glow', GLOW_SIZE, flip);
      }
    }
  }
  return cells;
}

/** `scale`: pixels for a unit of a sprite that is as large as drawn; fewer, where they would need too large a picture. `mirrored` sprites come a second time, as `<id>R`. */
export function bakeSheet(sets: readonly Drawings[], scale: number, mirrored: readonly string[]): SpriteSheet {
  let cells = cellsOf(sets, scale, mirrored);
  let high = place(cells);
  for (let less = 0.95 * scale; high > HIGHEST; less *= 0.95) {
    cells = cellsOf(sets, less, mirrored);
    high = place(cells);
  }

  const white = Skia.Paint();
  white.setColorFilter(Skia.ColorFilter.MakeBlend(Skia.Color('white'), BlendMode.SrcIn));
  const { img } = bake(SHEET_WIDTH, high, 1, (canvas) => {
    for (const { drawing, paint, px, w, h, x, y, kind, flip } of cells) {
      const area = Skia.XYWHRect(x, y, w, h);
      canvas.save();
      canvas.clipRect(area, 1, false);
      if (kind === 'haze') canvas.saveLayer(white, area);
      canvas.translate(flip ? x + w : x, y);
      canvas.scale(flip ? -px : px, px);
      paint(canvas, kind === 'glow' ? drawing.glow! : drawing.ops);
      if (kind === 'haze') canvas.restore();
      canvas.restore();
    }
  });

  const find = (id: string, kind: Cell['kind']) => cells.findIndex((cell) => cell.id === id && cell.kind === kind);
  return {
    image: img,
    x: cells.map(({ x }) => x),
    y: cells.map(({ y }) => y),
    w: cells.map(({ w }) => w),
    h: cells.map(({ h }) => h),
    footX: cells.map(({ drawing, px, flip, w }) => (flip ? w - drawing.foot[0]! * px : drawing.foot[0]! * px)),
    footY: cells.map(({ drawing, px }) => drawing.foot[1]! * px),
    px: cells.map(({ px }) => px),
    k: cells.map(({ drawing }) => drawing.k),
    shadow: cells.map(({ drawing }) => drawing.shadow),
    haze: cells.map(({ id }) => find(id, 'haze')),
    glow: cells.map(({ id }) => find(id, 'glow')),
    ids: Object.fromEntries(cells.flatMap(({ id, kind }, i) => (kind === 'plain' ? [[id, i]] : []))),
  };
}
