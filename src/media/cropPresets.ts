/** The shapes that a photo can be cut to, in the order in which the composer offers them. */

interface CropPreset {
  id: string;
  label: string;
  /** Width to height; null keeps the photo's own shape. */
  ratio: number | null;
}

/** Whole pixels of the source. */
export interface CropRect {
  originX: number;
  originY: number;
  width: number;
  height: number;
}

export const CROP_PRESETS: readonly CropPreset[] = [
  { id: 'original', label: 'Original', ratio: null },
  { id: '1:1', label: '1:1', ratio: 1 },
  { id: '4:5', label: '4:5', ratio: 0.8 },
  { id: '16:9', label: '16:9', ratio: 16 / 9 },
  { id: '9:16', label: '9:16', ratio: 9 / 16 },
];

/** Faces are above the middle of a tall photo. */
const TALL_BIAS = 0.4;

export const presetRatio = (id: string): number | null => CROP_PRESETS.find((preset) => preset.id === id)?.ratio ?? null;

/** The largest part of that shape; `bias` is how far down it lies, 0 to 1. */
export function centerCrop(width: number, height: number, ratio: number, bias = 0.5): CropRect | null {
  if (!(width > 0 && height > 0 && ratio > 0)) return null;
  const wide = width / height > ratio;
  const keptWidth = wide ? Math.max(1, Math.floor(height * ratio)) : width;
  const keptHeight = wide ? height : Math.max(1, Math.floor(width / ratio));
  const down = Math.min(1, Math.max(0, bias));
  return {
    originX: Math.floor((width - keptWidth) / 2),
    originY: Math.floor((height - keptHeight) * down),
    width: keptWidth,
    height: keptHeight,
  };
}

/** Null when the photo already has the shape, or there is nothing to cut. */
export function cropForPreset(
  width: number | null | undefined,
  height: number | null | undefined,
  id: string,
): CropRect | null {
  const ratio = presetRatio(id);
  if (!ratio || !width || !height || Math.abs(width / height - ratio) <= 0.01) return null;
  return centerCrop(width, height, ratio, ratio < 1 ? TALL_BIAS : 0.5);
}
