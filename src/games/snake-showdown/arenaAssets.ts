/*
 * Gathers what the drawing code needs for a view, so that colours, paints, fonts and fixed paths
 * needn't be made again in each frame. The baked art comes from the shared store, while the rest
 * belongs to this one object. Its `sync` part is working memory: syncSnap fills it from the newest
 * snapshot, reusing the builder, the lists and the spare sprite transforms.
 */
import { FontHinting, PaintStyle, type SkPath, type SkRect, type SkRSXform, type SkTypeface, Skia, StrokeCap, StrokeJoin } from '@shopify/react-native-skia';
import { makeGfx } from '../frames/gfx';
import { SS_FOOD_COLORS, SS_SKINS } from './arena';
import { COIN, FLOWER, getArenaArt, SPR } from './arenaArt';
import type { SnakeSnap } from './snap';
import { GROUND, SKIN_DARK, SKIN_LIGHT, SKIN_PATTERN_OF, SKIN_SPOT } from './snakeLook';

/**
 * So many body slots are made; syncSnap builds paths for no snake beyond them.
 */
export const MAX_SNAKES = 10;
/**
 * Sprite transforms kept ready for each colour. Once a colour has used up its 120, syncSnap leaves
 * out its further sweets.
 */
const FOOD_CAP = 120;

/** A body as two paths: the round part and the thin tail. The second pair is the moment before, with as many points. */
export interface BodyPaths {
  body: SkPath | null;
  tail: SkPath | null;
  /**
   * Length of the body that `body` and `tail` were built from, or 0 without paths. It decides
   * whether they can serve as the old pair next time.
   */
  points: number;
  oldBody: SkPath | null;
  oldTail: SkPath | null;
}

/**
 * The lengths are dash and gap by turns. With round caps a dash of 0.01 shrinks to a dot as wide
 * as the stroke, so [0.01, 27] gives a row of dots. The stroke width is left to whoever draws.
 */
const dashed = (cap: StrokeCap, dashes: number[]) => {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  paint.setStyle(PaintStyle.Stroke);
  paint.setStrokeCap(cap);
  paint.setStrokeJoin(StrokeJoin.Round);
  paint.setPathEffect(Skia.PathEffect.MakeDash(dashes));
  return paint;
};

/** All that a frame is drawn with, made once for a view. */
export function makeArenaAssets(density: number, display: SkTypeface | null, body: SkTypeface | null) {
  const colors = (list: readonly string[]) => list.map((hex) => Skia.Color(hex));
  const path = (d: string) => Skia.Path.MakeFromSVGString(d)!;
  // Source cells of a one-row sheet, measured in its pixels.
  const rects = (count: number, width: number, size: number) => Array.from({ length: count }, (_, i) => Skia.XYWHRect(i * width, 0, width, size));
  const art = getArenaArt(density);
  const small = body && Skia.Font(body, 12);
  // Letters stand where they belong, not on whole pixels.
  small?.setSubpixel(true);
  small?.setLinearMetrics(true);
  small?.setHinting(FontHinting.None);
  // Coins are baked at the density of the art, so their cells need converting: at 3 pixels a unit
  // a cell is 12 × 3 = 36 wide and the third begins at 72. Sweets are baked at 1, where SPR fits
  // as it is.
  const coinPx = art.coins.src.width / art.coins.w;
  return {
    art,
    g: makeGfx(),
    skin: colors(SS_SKINS),
    light: colors(SKIN_LIGHT),
    dark: colors(SKIN_DARK),
    spot: colors(SKIN_SPOT),
    pattern: SS_SKINS.map((_, skin) => SKIN_PATTERN_OF(skin)),
    gold: Skia.Color(GROUND.heart),
    zone: Skia.Color(GROUND.zone),
    void: Skia.Color(GROUND.void),
    ground: Skia.Color(GROUND.floor),
    tongue: Skia.Color('#FF4B5C'),
    /** By pattern. */
    bands: [dashed(StrokeCap.Butt, [18, 36]), dashed(StrokeCap.Butt, [18, 18]), dashed(StrokeCap.Round, [0.01, 27])],
    zoneDash: dashed(StrokeCap.Butt, [14, 18]),
    rimDash: dashed(StrokeCap.Round, [0.01, 5]),
    sprite: Skia.Paint(),
    head: path('M-.9 0C-.9-.72-.4-1.02.1-1.02C.74-1.02 1.1-.56 1.1 0C1.1.56.74 1.02.1 1.02C-.4 1.02-.9.72-.9 0Z'),
    brows: path('M.9 .12L.14 .6M.9-.12L.14-.6'),
    lids: path('M.44-.8V-.2M.44 .2V.8'),
    burst: [burst(1, 3), burst(0.66, 5), burst(0.34, 2)].map(path),
    arrows: path('M41-5 47 0 41 5M-41-5-47 0-41 5M-5 41 0 47 5 41M-5-41 0-47 5-41'),
    small,
    big: display && Skia.Font(display, 23),
    coin: rects(SS_SKINS.length, COIN * coinPx, COIN * coinPx),
    to: Skia.XYWHRect(0, 0, 1, 1),
    flowerTo: Skia.XYWHRect(-FLOWER / 2, -FLOWER / 2, FLOWER, FLOWER),
    /** What the newest snapshot was turned into. */
    sync: {
      of: null as SnakeSnap | null,
      /** Builds all paths. */
      builder: Skia.PathBuilder.Make(),
      bodies: Array.from({ length: MAX_SNAKES }, (): BodyPaths => ({ body: null, tail: null, points: 0, oldBody: null, oldTail: null })),
      cells: rects(SS_FOOD_COLORS.length, SPR, SPR),
      sources: SS_FOOD_COLORS.map((): SkRect[] => []),
      places: SS_FOOD_COLORS.map((): SkRSXform[] => []),
      spare: SS_FOOD_COLORS.map(() => Array.from({ length: FOOD_CAP }, () => Skia.RSXform(1, 0, 0, 0))),
    },
  };
}
export type ArenaAssets = ReturnType<typeof makeArenaAssets>;

/** A throw of colour powder: a star with soft points. */
function burst(size: number, wild: number): string {
  // Odd corners stay at 0.66 of the size, while even ones swing between 0.96 and 1.48 by a sine,
  // so the same arguments give the same star each time.
  const corners = Array.from({ length: 20 }, (_, i) => {
    const angle = (i * 2 * Math.PI) / 20;
    const far = size * (i % 2 ? 0.66 : 1.22 + 0.26 * Math.sin(i * wild));
    return [far * Math.cos(angle), far * Math.sin(angle)] as const;
  });
  // Curves run from midpoint to midpoint with the corners as control points, which rounds every
  // tip. For burst(1, 3) the corners (1.22, 0) and (0.628, 0.204) give the start, 0.924 0.102.
  const middle = (i: number) => {
    const [[ax, ay], [bx, by]] = [corners[i % 20]!, corners[(i + 1) % 20]!];
    return `${((ax + bx) / 2).toFixed(3)} ${((ay + by) / 2).toFixed(3)}`;
  };
  const curves = corners.slice(1).map(([x, y], i) => `Q${x.toFixed(3)} ${y.toFixed(3)} ${middle(i + 1)}`);
  return `M${middle(0)}${curves.join('')}Q${corners[0]![0].toFixed(3)} ${corners[0]![1].toFixed(3)} ${middle(0)}Z`;
}
