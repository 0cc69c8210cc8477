/**
 * Copies a style sheet while scaling three numeric properties by fixed factors; strings, nested
 * values and array styles pass through as they are, and the input isn't changed.
 */
export const COMFORT_TEXT = 1.08;
export const COMFORT_TARGET = 1.1;

/**
 * Rounds to the nearest half: 20 × 1.08 = 21.6 gives 21.5.
 */
const toHalf = (value: number) => Math.round(value * 2) / 2;

const RESIZE: Readonly<Record<string, (size: number) => number>> = {
  fontSize: (size) => toHalf(size * COMFORT_TEXT),
  lineHeight: (size) => toHalf(size * COMFORT_TEXT),
  minHeight: (size) => Math.round(size * COMFORT_TARGET),
};

const resized = (style: object) =>
  Object.fromEntries(
    Object.entries(style).map(([key, value]) => {
      // The own-key check keeps inherited names such as "constructor" from being taken for a
      // resizer.
      const resize = Object.hasOwn(RESIZE, key) && typeof value === 'number' ? RESIZE[key] : undefined;
      return [key, resize ? resize(value) : value];
    }),
  );

/** The same style sheet with larger text and taller rows, for the comfort layout. */
export function comfortize<T extends object>(sheet: T): T {
  return Object.fromEntries(
    Object.entries(sheet).map(([name, style]) => [
      name,
      style && typeof style === 'object' && !Array.isArray(style) ? resized(style) : style,
    ]),
  ) as T;
}
