const LONG_HEX = /^#([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})/i;
const SHORT_HEX = /^#([0-9a-f])([0-9a-f])([0-9a-f])/i;
const RGB = /rgba?\((\d+),\s*(\d+),\s*(\d+)/i;

function channels(colour: string): number[] | null {
  const hex = LONG_HEX.exec(colour) ?? SHORT_HEX.exec(colour);
  if (hex) return hex.slice(1, 4).map((digits) => parseInt(digits.padStart(2, digits), 16));
  return RGB.exec(colour)?.slice(1, 4).map(Number) ?? null;
}

/** Whether dark marks read better on the colour than white ones. Colours it can't read count as dark. */
export function isLight(colour: string): boolean {
  const [red, green, blue] = channels(colour) ?? [];
  if (red === undefined || green === undefined || blue === undefined) return false;
  return 2126 * red + 7152 * green + 722 * blue > 165 * 10_000;
}
