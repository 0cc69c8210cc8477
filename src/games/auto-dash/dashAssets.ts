import { Skia, TileMode } from '@shopify/react-native-skia';
import { type GlassFonts, makeGfx } from '../frames/gfx';
import { makeBackdropKit } from '../frames/street/backdrop';
import { makeLight } from '../frames/street/hours';
import { makeSpriteBatch } from '../frames/street/spriteBatch';
import type { StreetLayout } from '../frames/street/streetLayout';
import { dashArt } from './art/dashArt';

const OBJECTS = 18 + 56;

export interface DashLayout extends StreetLayout {
  /** Where the head of the screen ends. */
  top: number;
}

/** Headlights reach a little way. */
function fadingLight() {
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  const colors = [Skia.Color('#FFE296'), Skia.Color('#FFE29600')];
  paint.setShader(Skia.Shader.MakeLinearGradient(Skia.Point(0, 0), Skia.Point(0, -100), colors, null, TileMode.Clamp));
  return paint;
}

/** All that a frame is drawn with, made once for a layout. */
export function makeDashAssets(layout: DashLayout, density: number, fonts: GlassFonts | null) {
  const color = (hex: string) => Skia.Color(hex);
  return {
    sprites: dashArt.getSprites(layout.laneW, density),
    sky: dashArt.getSky(layout, density),
    kit: makeBackdropKit(),
    batch: makeSpriteBatch(),
    g: makeGfx(),
    light: makeLight(),
    fonts,
    /** Hazards by their slot, pickups after them: how far away, and which comes first. */
    depth: Array.from({ length: OBJECTS }, () => 0),
    order: Array.from({ length: OBJECTS }, (_, i) => i),
    beam: Skia.Path.MakeFromSVGString('M-30 0L30 0L66 -100L-66 -100Z')!,
    beamPaint: fadingLight(),
    colors: {
      yellow: color('#FFC21A'),
      cyan: color('#63D8FF'),
      red: color('#FF4B4B'),
      purple: color('#C9A6FF'),
      orange: color('#FF9A2E'),
      night: color('#0A1230'),
    },
  };
}
export type DashAssets = ReturnType<typeof makeDashAssets>;
