import type { TextProps, ViewStyle } from 'react-native';
import { clamp } from '@/core/clamp';

/** How far text may grow with the phone's font size: anywhere, and where it is dense. */
export const BODY_MAX_SCALE = 1.35;
export const DENSE_MAX_SCALE = 1.2;
/** Below this width layouts take their narrow sizes. */
export const NARROW_WIDTH = 360;

export const dense = { maxFontSizeMultiplier: DENSE_MAX_SCALE };
export const shrinkCol: ViewStyle = { flex: 1, minWidth: 0 };

/** Props of a text that shrinks before it is cut. */
export const fitLines = (lines: number, minimumFontScale = 0.8, maxFontSizeMultiplier = DENSE_MAX_SCALE) =>
  ({
    numberOfLines: lines,
    adjustsFontSizeToFit: true,
    minimumFontScale,
    maxFontSizeMultiplier,
    ellipsizeMode: 'tail',
  }) satisfies TextProps;

export const fitOne = (minimumFontScale = 0.8, maxFontSizeMultiplier = DENSE_MAX_SCALE) =>
  fitLines(1, minimumFontScale, maxFontSizeMultiplier);

/** Up to two lines, but a single word stays on one: it would break in its middle. */
export const fitWords = (text: string, minimumFontScale = 0.7) => fitLines(text.trim().includes(' ') ? 2 : 1, minimumFontScale);

export const fitAll = (lines = 1, minimumFontScale = 0.6) =>
  ({ ...fitLines(lines, minimumFontScale), ellipsizeMode: 'clip' }) satisfies TextProps;

export const effectiveScale = (fontScale: number, cap = DENSE_MAX_SCALE): number => Math.min(cap, Math.max(1, fontScale));

/** A guess, for layouts that must decide before anything is measured. */
export const labelWidth = (text: string, fontSize: number, extra = 0, fontScale = 1): number =>
  text.length * (fontSize * effectiveScale(fontScale) * 0.58 + extra);

/** Words stay whole, so that lines aren't filled. */
const FILLED = 0.85;

/** The size at which a text fits `width` in so many lines. A browser shrinks nothing by itself. */
export function fitSize(text: string, fontSize: number, width: number, { lines = 1, smallest = 0.7 } = {}): number {
  const line = labelWidth(text, fontSize) / (lines > 1 ? lines * FILLED : 1);
  const words = text.split(' ').map((word) => labelWidth(word, fontSize));
  return fontSize * clamp(width / Math.max(line, ...words), smallest, 1);
}

interface StatTileLayout {
  cols: number;
  /** The width of one tile. */
  basis: number;
  labelLines: 1 | 2;
}

export function statTileLayout(
  width: number,
  count: number,
  { gap = 8, fixed = 56, minLabel = 72, fontScale = 1 } = {},
): StatTileLayout {
  const label = minLabel * effectiveScale(fontScale);
  const tiles = Math.max(1, count);
  const fitting = Math.max(1, Math.min(tiles, Math.floor((width + gap) / (label + fixed + gap))));
  const twoNarrow = fitting === 1 && tiles >= 2 && 0.55 * label <= (width - gap) / 2 - fixed;
  const cols = twoNarrow ? 2 : fitting;
  return { cols, basis: Math.floor((width - gap * (cols - 1)) / cols), labelLines: twoNarrow ? 2 : 1 };
}
