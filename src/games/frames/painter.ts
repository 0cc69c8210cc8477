/*
 * Turns lists of number codes into Skia calls. A painter keeps one paint and the paths it has
 * parsed so far, and each op looks up its path and brush by index in the set it was made from. The
 * paint is shared by all ops, so whatever one of them sets and the next does not overwrite has to
 * be undone.
 */
import { PaintStyle, type SkCanvas, type SkPath, Skia, StrokeCap, StrokeJoin, TileMode } from '@shopify/react-native-skia';
import type { Drawings, Op } from './drawings';

/** Paints the drawings of one set. */
export type Painter = (canvas: SkCanvas, ops: readonly Op[]) => void;

export function makePainter({ paths, brushes }: Drawings): Painter {
  const shapes: (SkPath | undefined)[] = [];
  // Parsed on first use and kept. A path that can't be parsed becomes an empty one, so filling it
  // draws nothing.
  const shape = (at: number) => (shapes[at] ??= Skia.Path.MakeFromSVGString(paths[at]!) ?? Skia.PathBuilder.Make().build());
  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  paint.setStrokeCap(StrokeCap.Round);
  paint.setStrokeJoin(StrokeJoin.Round);

  const dip = (at: number, opacity: number) => {
    const brush = brushes[at]!;
    if (typeof brush === 'string') {
      const color = Skia.Color(brush);
      // A fade left over from an earlier op would otherwise win over the plain colour.
      paint.setShader(null);
      paint.setColor(color);
      // The brush's own alpha counts too: a colour at 0.5 with opacity 0.5 is painted at 0.25.
      paint.setAlphaf(opacity * color[3]!);
      return;
    }
    const [x1, y1, x2, y2, ...colors] = brush as [number, number, number, number, ...string[]];
    paint.setShader(Skia.Shader.MakeLinearGradient(Skia.Point(x1, y1), Skia.Point(x2, y2), colors.map((color) => Skia.Color(color)), null, TileMode.Clamp)); // prettier-ignore
    paint.setAlphaf(opacity);
  };

  return (canvas, ops) => {
    for (const [verb, ...rest] of ops) {
      const [first = 0, brush = 0, opacity = 1, width = 1, ...dashes] = rest;
      if (verb === 0) {
        dip(brush, opacity);
        paint.setStyle(PaintStyle.Fill);
        canvas.drawPath(shape(first), paint);
      } else if (verb === 1) {
        dip(brush, opacity);
        paint.setStyle(PaintStyle.Stroke);
        paint.setStrokeWidth(width);
        // Skia wants dashes in pairs of on and off, so an odd list is laid down twice: [4, 2, 1]
        // becomes [4, 2, 1, 4, 2, 1].
        if (dashes.length > 0) paint.setPathEffect(Skia.PathEffect.MakeDash(dashes.length % 2 ? [...dashes, ...dashes] : dashes));
        canvas.drawPath(shape(first), paint);
        if (dashes.length > 0) paint.setPathEffect(null);
      } else if (verb === 2) {
        const [a, b, c, d, e, f] = rest as [number, number, number, number, number, number];
        canvas.save();
        // The six numbers come column by column, as in SVG, and the matrix is written row by row.
        canvas.concat([a, c, e, b, d, f, 0, 0, 1]);
      } else if (verb === 3) {
        canvas.save();
        canvas.clipPath(shape(first), 1, true);
      } else {
        // Takes back one `save`, so each 2 or 3 needs its own 4, or the move or cut stays on for
        // later drawings.
        canvas.restore();
      }
    }
  };
}
