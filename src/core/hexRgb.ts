/**
 * Reads six hex digits as one number and shifts its bytes apart: "#FF8000" gives 255, 128, 0.
 */
export type Rgb = readonly [red: number, green: number, blue: number];

/** "#RRGGBB" as three bytes. */
export function hexRgb(hex: string): Rgb {
  const value = Number.parseInt(hex.slice(1, 7), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}
