import { AlphaType, ColorType, type SkCanvas, type SkImage, type SkRect, Skia } from '@shopify/react-native-skia';

/** A picture that was painted once and is only copied since. `w` and `h` are the points it was painted in. */
export interface BakedImage {
  img: SkImage;
  w: number;
  h: number;
  src: SkRect;
}

/** Paints in points, at so many pixels a point. */
export function bake(w: number, h: number, scale: number, paint: (canvas: SkCanvas) => void): BakedImage {
  const width = Math.max(1, Math.ceil(w * scale));
  const height = Math.max(1, Math.ceil(h * scale));
  const surface = Skia.Surface.Make(width, height) ?? Skia.Surface.MakeOffscreen(width, height);
  if (!surface) throw new Error('No surface to paint this game on.');
  const canvas = surface.getCanvas();
  canvas.scale(scale, scale);
  paint(canvas);
  surface.flush();
  const snapshot = surface.makeImageSnapshot();
  // Colours stand multiplied by their alpha, or soft edges would turn grey when a picture is scaled.
  const info = { width, height, alphaType: AlphaType.Premul, colorType: ColorType.RGBA_8888 };
  const pixels = snapshot.readPixels(0, 0, info) as Uint8Array | null;
  const own = pixels && Skia.Image.MakeImage(info, Skia.Data.fromBytes(pixels), 4 * width);
  if (own) snapshot.dispose();
  surface.dispose();
  return { img: own ?? snapshot, w, h, src: Skia.XYWHRect(0, 0, width, height) };
}
