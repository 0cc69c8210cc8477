/*
 * Draws a cover picture with Skia and returns it as base64 WebP. The drawing goes from back to
 * front: a dark gradient, a warm glow, the flame and a round play badge. Positions and most sizes
 * are fractions of the canvas, so portrait and landscape share the same code. Without Skia, a
 * surface or an encoded image the caller gets null.
 */
import type { SkCanvas, SkPaint } from '@shopify/react-native-skia';
import { MASCOT } from '@/art/drawings/brandArt';
import { getSkia } from '@/platform/loadCanvas';

const ORANGE = '#FF9600';
const INK = '#0E1A1F';

type Library = typeof import('@shopify/react-native-skia');

/** Draws the flame behind a play badge: the cover of a video that gives no frame. Null without a canvas. */
export function makeMascotCover(width = 720, height = 1280): { base64: string; width: number; height: number } | null {
  const library = getSkia();
  if (!library) return null;
  try {
    const { Skia, ImageFormat } = library;
    // The second way of making a surface is tried only when the first one returns null.
    const surface = Skia.Surface.MakeOffscreen(width, height) ?? Skia.Surface.Make(width, height);
    if (!surface) return null;
    drawCover(library, surface.getCanvas(), width, height);
    surface.flush();
    const image = surface.makeImageSnapshot();
    const base64 = image.encodeToBase64(ImageFormat.WEBP, 78);
    // Each object has its own try, so a failing dispose neither stops the other one nor loses the
    // base64 that is already made.
    for (const used of [image, surface]) {
      try {
        used.dispose();
      } catch {
        // It goes with the next collection.
      }
    }
    return base64 ? { base64, width, height } : null;
  } catch {
    // A drawing error also ends as null, so callers have one case to handle for "no cover".
    return null;
  }
}

function drawCover(library: Library, canvas: SkCanvas, width: number, height: number): void {
  const { Skia, PaintStyle, TileMode } = library;
  const fill = (color: string) => {
    const paint = Skia.Paint();
    paint.setAntiAlias(true);
    paint.setColor(Skia.Color(color));
    return paint;
  };
  const line = (color: string, thickness: number) => {
    const paint = fill(color);
    paint.setStyle(PaintStyle.Stroke);
    paint.setStrokeWidth(thickness);
    return paint;
  };
  const page = Skia.XYWHRect(0, 0, width, height);
  // The glow and the flame share this centre, a little above half the height: 360, 537.6 on a 720
  // by 1280 canvas.
  const middle = { x: width / 2, y: 0.42 * height };

  const ground = Skia.Paint();
  const night = ['#3A1A5E', '#1B1030', '#07070A'].map((color) => Skia.Color(color));
  ground.setShader(Skia.Shader.MakeLinearGradient({ x: 0, y: 0 }, { x: width, y: height }, night, [0, 0.55, 1], TileMode.Clamp));
  canvas.drawRect(page, ground);
  const glow = Skia.Paint();
  const warmth = ['rgba(255,150,0,0.35)', 'rgba(255,150,0,0)'].map((color) => Skia.Color(color));
  glow.setShader(Skia.Shader.MakeRadialGradient(middle, 0.55 * width, warmth, [0, 1], TileMode.Clamp));
  canvas.drawRect(page, glow);

  // The shorter side sets the flame's height, so it also fits a wide cover: 302.4 at 720 by 1280
  // and 170.1 at 720 by 405.
  drawFlame(Skia, canvas, middle, 0.42 * Math.min(width, height), { fill, line });

  // At 720 by 1280 the badge is centred on 360, 896 with a radius of 72.
  const [x, y, radius] = [width / 2, 0.7 * height, 0.1 * width];
  canvas.drawCircle(x, y, radius, fill('rgba(255,255,255,0.16)'));
  canvas.drawCircle(x, y, radius, line('rgba(255,255,255,0.7)', 4));
  // The tip reaches further right than the back edge reaches left, 36 against 21.6 for a radius of
  // 72, which balances the triangle in the circle.
  const triangle = Skia.Path.MakeFromSVGString(
    `M${x - 0.3 * radius} ${y - 0.45 * radius}L${x + 0.5 * radius} ${y}L${x - 0.3 * radius} ${y + 0.45 * radius}Z`,
  );
  if (triangle) canvas.drawPath(triangle, fill('#FFFFFF'));
}

interface Paints {
  fill: (color: string) => SkPaint;
  line: (color: string, thickness: number) => SkPaint;
}

function drawFlame(Skia: Library['Skia'], canvas: SkCanvas, middle: { x: number; y: number }, tall: number, { fill, line }: Paints): void {
  const { bounds, stroke, silhouette, shine, face, eyes } = MASCOT;
  const scale = tall / bounds.h;
  const draw = (path: string, ...paints: SkPaint[]) => {
    const shape = Skia.Path.MakeFromSVGString(path);
    if (shape) for (const paint of paints) canvas.drawPath(shape, paint);
  };
  canvas.save();
  // Canvas transforms apply to the points in reverse order: the drawing's corner moves to the
  // origin, is scaled, then is placed so that its middle lands on the given point.
  canvas.translate(middle.x - (bounds.w * scale) / 2, middle.y - tall / 2);
  canvas.scale(scale, scale);
  canvas.translate(-bounds.x, -bounds.y);
  // The fill comes before the outline, which would otherwise lose its inner half. Its thickness is
  // in the drawing's units and scales along.
  draw(silhouette, fill(ORANGE), line(INK, stroke));
  for (const { cx, cy, rx, ry } of eyes) canvas.drawOval(Skia.XYWHRect(cx - rx, cy - ry, 2 * rx, 2 * ry), fill(INK));
  draw(shine, fill('#FFFFFF'));
  draw(face, line(INK, stroke));
  canvas.restore();
}
