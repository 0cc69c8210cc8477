import type { CropRect } from '@/media/cropPresets';
import { coveringScale, type Size } from '@/media/crop/photoFrame';

/** All in pixels: a cover as it is stored at most, the least that is sharp, and the small copy. */
const COVER_W = 1600;
const COVER_H = 900;
const COVER_MIN_W = 800;
const COVER_MIN_H = 450;
export const COVER_SMALL_W = 640;
export const COVER_SMALL_H = 360;

export const COVER_MAX_BYTES = 1_400_000;

const MAX_ZOOM = 4;

/** Never enlarges. */
export function coverOutputSize({ width }: CropRect): Size {
  const kept = Math.min(COVER_W, Math.round(width));
  return { width: kept, height: Math.round((kept * COVER_H) / COVER_W) };
}

/** As far as the cover stays sharp; 1 when the photo has no pixels to spare. */
export function coverMaxZoom(photo: Size): number {
  const widest = COVER_W / coveringScale(photo, { width: COVER_W, height: COVER_H });
  return Math.min(MAX_ZOOM, Math.max(1, widest / COVER_MIN_W));
}

/** Two pixels are lost to rounding. */
const coverCropSharp = ({ width, height }: CropRect): boolean => width >= COVER_MIN_W - 2 && height >= COVER_MIN_H - 2;

export function coverCropProblem(photo: Size, crop: CropRect): string | null {
  if (coverCropSharp(crop)) return null;
  return photo.width < COVER_MIN_W || photo.height < COVER_MIN_H
    ? `This photo is too small for a cover. Pick one at least ${COVER_MIN_W}x${COVER_MIN_H}.`
    : 'Zoomed in too far. Zoom out a little so the cover stays sharp.';
}

const STORED_COVER = /\/media\/cover\/[\da-f-]{36}\/[\da-f]{24}$/i;

/** The address to load for a cover that is shown so many pixels wide. */
export const coverRenderUrl = (url: string, width: number): string =>
  width <= COVER_SMALL_W && STORED_COVER.test(url) ? `${url}/${COVER_SMALL_W}` : url;
