import { Skia } from '@shopify/react-native-skia';
import { PixelRatio } from 'react-native';
import { makeArtShelf } from '../../frames/artLease';
import { type BakedImage, bake } from '../../frames/bake';
import type { Drawings } from '../../frames/drawings';
import { type Painter, makePainter } from '../../frames/painter';
import { SHEET_WIDTH, type SpriteSheet, place } from '../../frames/street/spriteSheet';
import { MOODS } from '../blobShape';
import { RADII, SPECIAL_TIER, TIER_N } from '../snacks';
import jarDrawings from './jarDrawings.json';

const DRAWN = jarDrawings as unknown as Drawings;
/** The jar's pieces are drawn for a jar this wide. */
export const DRAWN_U = 300;
/** Faces are painted for snacks of these radii, in points, and only ever scaled down. */
export const FACE_BUCKETS: readonly number[] = [30, 58, 96];
/** Snacks grow a little when they are born. */
const GROWN = 1.08;

export function faceBucket(px: number): number {
  'worklet';
  for (let i = 0; i < FACE_BUCKETS.length; i++) if (FACE_BUCKETS[i]! >= px) return i;
  return FACE_BUCKETS.length - 1;
}

/** Pixels for a point. More than two can't be told apart on things that move. */
export const bakeK = (): number => Math.min(2, Math.max(1, PixelRatio.get()));

interface Plan {
  /** Its name on the sheet, and that of its drawing. */
  id: string;
  drawing: string;
  /** Pixels for a unit of its grid. */
  px: number;
}

/** Everything that moves, and how large it is painted for a jar of `u` points. */
export function bakePlan(u: number, k: number): Plan[] {
  const round = (drawing: string, r: number, density: number): Plan => ({ id: drawing, drawing, px: (r * density) / 100 });
  const flat = (drawing: string, scale: number): Plan => ({ id: drawing, drawing, px: scale * k });
  return [
    ...RADII.map((r, tier) => round(`snack${tier}`, r * u * GROWN, Math.min(k, 1.6))),
    ...FACE_BUCKETS.flatMap((r, bucket) => MOODS.map((mood) => ({ ...round(mood, r, k), id: `${mood}${bucket}` }))),
    ...['bomb', 'wildTop', 'spark'].map((id) => round(id, RADII[SPECIAL_TIER]! * u, k)),
    ...[0, 1, 2, 3, 4].map((tier) => flat(`tongs${tier}`, u / DRAWN_U)),
    flat('burst', 0.8),
    flat('blast', 0.8),
    flat('crumb', 0.25),
    flat('puff', 0.2),
    flat('bead', 0.16),
    flat('shade', 0.7),
  ];
}

export interface MascotArt {
  sheet: SpriteSheet;
  /** By tier. */
  snacks: readonly number[];
  /** A mood in a bucket is at `bucket * MOOD_N + mood`. */
  faces: readonly number[];
  tongs: readonly number[];
  jarBack: BakedImage;
  jarFront: BakedImage;
}

function bakeSheet(plan: readonly Plan[], paint: Painter): SpriteSheet {
  const cells = plan.map(({ id, drawing, px }) => {
    const drawn = DRAWN.drawings[drawing]!;
    return { id, px, drawn, w: Math.ceil(drawn.w * px), h: Math.ceil(drawn.h * px), x: 0, y: 0 };
  });
  const { img } = bake(SHEET_WIDTH, place(cells), 1, (canvas) => {
    for (const { drawn, px, w, h, x, y } of cells) {
      canvas.save();
      canvas.clipRect(Skia.XYWHRect(x, y, w, h), 1, false);
      canvas.translate(x, y);
      canvas.scale(px, px);
      paint(canvas, drawn.ops);
      canvas.restore();
    }
  });
  return {
    image: img,
    x: cells.map(({ x }) => x),
    y: cells.map(({ y }) => y),
    w: cells.map(({ w }) => w),
    h: cells.map(({ h }) => h),
    footX: cells.map(({ drawn, px }) => drawn.foot[0]! * px),
    footY: cells.map(({ drawn, px }) => drawn.foot[1]! * px),
    px: cells.map(({ px }) => px),
    k: [],
    shadow: [],
    haze: [],
    glow: [],
    ids: Object.fromEntries(cells.map(({ id }, i) => [id, i])),
  };
}

function paintAll(u: number, k: number): MascotArt {
  const paint = makePainter(DRAWN);
  const piece = (id: string) => {
    const { w, h, ops } = DRAWN.drawings[id]!;
    return bake(w, h, (u / DRAWN_U) * k, (canvas) => paint(canvas, ops));
  };
  const sheet = bakeSheet(bakePlan(u, k), paint);
  const at = (id: string) => sheet.ids[id]!;
  return {
    sheet,
    snacks: Array.from({ length: TIER_N }, (_, tier) => at(`snack${tier}`)),
    faces: FACE_BUCKETS.flatMap((_, bucket) => MOODS.map((mood) => at(`${mood}${bucket}`))),
    tongs: [0, 1, 2, 3, 4].map((tier) => at(`tongs${tier}`)),
    jarBack: piece('jarBack'),
    jarFront: piece('jarFront'),
  };
}

export const mascotShelf = makeArtShelf<MascotArt>();

/** Painted once for a jar of this width. */
export function getMascotArt(u: number): MascotArt {
  const k = bakeK();
  return mascotShelf.get(`${Math.round(u)}|${k}`, () => paintAll(u, k));
}
