/*
 * Readies the shared line paint; colour goes first, as setting it also replaces the alpha that
 * opacity then sets.
 */
import type { SkColor, SkPaint } from '@shopify/react-native-skia';
import type { Gfx } from '../frames/gfx';

/** The pen for lines, dipped anew. */
export function setStroke({ stroke }: Gfx, color: SkColor, opacity: number, width: number): SkPaint {
  'worklet';
  stroke.setColor(color);
  stroke.setAlphaf(opacity);
  stroke.setStrokeWidth(width);
  return stroke;
}
