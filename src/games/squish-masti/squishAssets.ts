/*
 * Gathers what a frame of the jar is drawn with into one bundle, so that paints and colours are
 * not made anew while drawing. The art is asked for by the jar's inner width `u`, and the soft
 * body is built from that same art.
 */
import { PaintStyle, Skia, StrokeCap } from '@shopify/react-native-skia';
import { hexRgb } from '@/core/hexRgb';
import { type GlassFonts, makeGfx } from '../frames/gfx';
import { makeSpriteBatch } from '../frames/street/spriteBatch';
import { getMascotArt } from './art/squishArt';
import { makeSoftBody } from './art/softBody';
import { TIERS } from './snacks';
import type { SquishLayout } from './squishLayout';

/**
 * Dash lengths alternate between drawn and bare, so they must come in pairs. Round caps add half
 * the width at both ends: 2, 9 at width 3 shows marks 5 long with gaps of 6.
 */
function dashed(color: string, width: number, ...dashes: number[]) {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  paint.setStyle(PaintStyle.Stroke);
  paint.setStrokeCap(StrokeCap.Round);
  paint.setStrokeWidth(width);
  paint.setColor(Skia.Color(color));
  paint.setPathEffect(Skia.PathEffect.MakeDash(dashes));
  return paint;
}

/** All that a frame is drawn with, made once for a layout. */
export function makeSquishAssets({ u }: SquishLayout, fonts: GlassFonts | null) {
  const art = getMascotArt(u);
  return {
    art,
    fonts,
    soft: makeSoftBody(art),
    batch: makeSpriteBatch(),
    g: makeGfx(),
    image: Skia.Paint(),
    to: Skia.XYWHRect(0, 0, 1, 1),
    /** By tier: to tint crumbs with, and to paint with. */
    tints: TIERS.map(({ color }) => hexRgb(color)),
    body: TIERS.map(({ color }) => Skia.Color(color)),
    chalk: dashed('#D9778A', 3, 2, 9),
    alarm: dashed('#E5322D', 4, 11, 8),
    ring: dashed('#FFFFFF', 2.2, 5, 5),
    colors: {
      glass: Skia.Color('#E9F7FF'),
      red: Skia.Color('#F3413F'),
      gold: Skia.Color('#FFC93C'),
    },
  };
}
export type SquishAssets = ReturnType<typeof makeSquishAssets>;
