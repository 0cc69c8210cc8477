import { BlendMode, FilterMode, MipmapMode, type SkCanvas, Skia, type SkImage, type SkPaint, type SkPoint, type SkRect, type SkRSXform, VertexMode } from '@shopify/react-native-skia';

const SAMPLING = { filter: FilterMode.Linear, mipmap: MipmapMode.Linear };

/** Pieces of one picture, each at its place and in its tint, in a single call. Import this only from files that draw. */
export function drawSprites(canvas: SkCanvas, image: SkImage, pieces: SkRect[], places: SkRSXform[], paint: SkPaint, tints?: Float32Array[]): void {
  'worklet';
  canvas.drawAtlas(image, pieces, places, paint, BlendMode.Modulate, tints, SAMPLING);
}

/** A fan of triangles round its first point, covered with what lies at the same places of the paint's picture. */
export function drawFan(canvas: SkCanvas, points: SkPoint[], texture: SkPoint[], paint: SkPaint): void {
  'worklet';
  const fan = Skia.MakeVertices(VertexMode.TriangleFan, points, texture);
  canvas.drawVertices(fan, BlendMode.SrcOver, paint);
  fan.dispose();
}
