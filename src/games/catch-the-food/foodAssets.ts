/*
 * Gathers what the drawing code needs into one object: sprites and sky fitted to the layout, the
 * shared batch, light and bend, and colours already parsed. Sprites depend on the lane width, the
 * pixel density and the skater, so a change in any of these calls for a new object.
 */
import { Skia } from '@shopify/react-native-skia';
import { type GlassFonts, makeGfx } from '../frames/gfx';
import { makeBackdropKit } from '../frames/street/backdrop';
import type { Bend } from '../frames/street/bend';
import { makeLight } from '../frames/street/hours';
import { makeSpriteBatch } from '../frames/street/spriteBatch';
import type { StreetLayout } from '../frames/street/streetLayout';
import { catchArt } from './art/catchArt';
import { FOOD_TINT } from './foodKinds';
import type { Skater } from './skater';

export interface FoodLayout extends StreetLayout {
  /** Where the head of the screen ends. */
  top: number;
}

/** All that a frame is drawn with, made once for a layout. */
export function makeFoodAssets(layout: FoodLayout, density: number, fonts: GlassFonts | null, skater: Skater) {
  // Skia gives red, green, blue and alpha as numbers from 0 to 1, which putParticles passes on by
  // index.
  const color = (hex: string) => Skia.Color(hex);
  return {
    sprites: catchArt.getSprites(layout.laneW, density, skater),
    sky: catchArt.getSky(layout, density),
    kit: makeBackdropKit(),
    batch: makeSpriteBatch(),
    g: makeGfx(),
    light: makeLight(),
    bend: { near: 0, far: 0 } satisfies Bend as Bend,
    fonts,
    tints: FOOD_TINT.map((hex) => color(hex)),
    colors: {
      yellow: color('#FFC21A'),
      orange: color('#FF8A1E'),
      red: color('#FF4B4B'),
      green: color('#41A615'),
      purple: color('#8A52C9'),
      pink: color('#E8417F'),
      cyan: color('#63D8FF'),
      blue: color('#1C7FD0'),
      sky: color('#3FA9F5'),
    },
  };
}
/**
 * Taken from the return value, so a new entry above reaches the drawing functions without a second
 * declaration.
 */
export type FoodAssets = ReturnType<typeof makeFoodAssets>;
