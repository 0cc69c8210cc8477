import { hexRgb, type Rgb } from '@/core/hexRgb';

const decode = (v: number) => (v <= 0.04045 ? v / 12.92 : ((v + 0.055) / 1.055) ** 2.4);

/** "#RRGGBB" in linear light, as materials and instances want it. */
export function hexToLinear(hex: string): Rgb {
  const [r, g, b] = hexRgb(hex);
  return [decode(r / 255), decode(g / 255), decode(b / 255)];
}

/** Toward white at level 1, toward black at 0. */
export const mixTo = ([r, g, b]: Rgb, level: number, t: number): Rgb => [
  r + (level - r) * t,
  g + (level - g) * t,
  b + (level - b) * t,
];
