import { BlendMode, FilterMode, MipmapMode, type SkCanvas, type SkImage, type SkPaint, type SkRect, type SkRSXform } from '@shopify/react-native-skia';

const SAMPLING = { filter: FilterMode.Linear, mipmap: MipmapMode.Linear };

/** Pieces of one picture, each at its place and in its tint, in a single call. Import this only from files that draw. */
export function drawSprites(canvas: SkCanvas, image: SkImage, pieces: SkRect[], places: SkRSXform[], paint: SkPaint, tints?: Float32Array[]): void {
  'worklet';
  canvas.drawAtlas(image, pieces, places, paint, BlendMode.Modulate, tints, SAMPLING);
}
