/** Pictures made by rule, four bytes a pixel, rows first. */
export type Pixels = Uint8Array<ArrayBuffer>;
type Rgb = readonly [r: number, g: number, b: number];

/**
 * Asks for the pixels row by row. Missing colours become 0 and a missing opacity 255, so three
 * channels make an opaque picture.
 */
export function paintPixels(w: number, h: number, paint: (column: number, row: number) => readonly number[]): Pixels {
  const out = new Uint8Array(w * h * 4);
  for (let row = 0, i = 0; row < h; row++) {
    for (let column = 0; column < w; column++, i += 4) {
      const [r = 0, g = 0, b = 0, a = 255] = paint(column, row);
      out[i] = byte(r);
      out[i + 1] = byte(g);
      out[i + 2] = byte(b);
      out[i + 3] = byte(a);
    }
  }
  return out;
}

/**
 * Clamped here because a Uint8Array wraps round instead: 256 would be stored as 0.
 */
const byte = (value: number) => Math.min(255, Math.max(0, Math.round(value)));

/** A disc whose opacity depends on the distance from its centre, 0 to 1. */
function discPixels(n: number, grey: number, alpha: (d: number) => number): Pixels {
  // For n = 5 this is 2, and a corner lies at 1.41, beyond the disc. A single pixel has middle 0,
  // hence the division by 1 instead.
  const middle = (n - 1) / 2;
  return paintPixels(n, n, (column, row) => {
    const d = Math.hypot(column - middle, row - middle) / (middle || 1);
    return [grey, grey, grey, d < 1 ? 255 * alpha(d) : 0];
  });
}

/**
 * Halfway out the glow is down to about 0.17, while the shadow below still has 0.56.
 */
export const glowPixels = (n: number): Pixels => discPixels(n, 255, (d) => (1 - d) ** 2 * (0.35 + 0.65 * (1 - d)));
export const shadowPixels = (n: number): Pixels => discPixels(n, 0, (d) => (1 - d * d) ** 2);

export function streakPixels(w: number, h: number): Pixels {
  // From 0 at either edge to 1 in the middle: 0, 0.5, 1, 0.5, 0 for n = 5. It needs n of at least
  // 2.
  const ridge = (i: number, n: number) => 1 - Math.abs((2 * i) / (n - 1) - 1);
  return paintPixels(w, h, (column, row) => [255, 255, 255, 255 * ridge(column, w) ** 1.5 * ridge(row, h) ** 0.8]);
}

export const gradientPixels = (n: number, from: Rgb, to: Rgb): Pixels =>
  paintPixels(2, n, (_, row) => from.map((channel, k) => channel + ((to[k] ?? 0) - channel) * (n > 1 ? row / (n - 1) : 0)));
